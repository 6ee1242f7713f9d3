/*
 * Registers the slice that tracks loading and saving of sign-up progress, together with the
 * effects that make those calls, for an environment injector.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { RemoteStorageEffects } from './remote-storage.effects';
import { remoteStorageSlice } from './remote-storage.slice';

export function provideSavedProgressState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(remoteStorageSlice),
    provideEffects(RemoteStorageEffects),
  ]);
}
