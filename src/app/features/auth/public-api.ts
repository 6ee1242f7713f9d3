import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideState } from '@ngrx/store';
import { mfaLoginSlice } from './state/mfa-login.slice';

export { MfaLoginActions } from './state/mfa-login.actions';

/** For every route that leads to a log-in page. */
export function provideAuthState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(mfaLoginSlice)]);
}
