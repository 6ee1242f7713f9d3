/*
 * Registers the slice and the effects of shared accounts as environment providers; provideStore
 * and provideEffects must set up the roots, as the spec does.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { SharedAccountsEffects } from './shared-accounts.effects';
import { sharedAccountsSlice } from './shared-accounts.slice';

export function provideSharedAccountsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(sharedAccountsSlice),
    provideEffects(SharedAccountsEffects),
  ]);
}
