import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideState } from '@ngrx/store';
import { stepUpSlice } from '../../core/store/step-up.slice';
import { provideAuthState } from '../../features/auth/public-api';

/**
 * The slices, effects and services of the logged-in area. Each feature adds its `provide…State()`.
 * The log-in pages lie under /home too, so nothing here may count on a session when it is registered.
 */
export function provideLoggedInState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(stepUpSlice), provideAuthState()]);
}
