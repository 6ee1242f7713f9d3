/*
 * Registers the profile slice and its effects together. The root store and effects must be
 * provided as well, as the spec does.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ProfileEffects } from './profile.effects';
import { profileSlice } from './profile.slice';

export function provideProfileState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(profileSlice), provideEffects(ProfileEffects)]);
}
