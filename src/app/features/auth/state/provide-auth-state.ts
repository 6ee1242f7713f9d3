import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AuthEffects } from './auth.effects';
import { LoginChallengeEffects } from './login-challenge.effects';
import { MfaLoginEffects } from './mfa-login.effects';
import { mfaLoginSlice } from './mfa-login.slice';
import { PasskeyEffects } from './passkey.effects';

/** For every route that leads to a log-in page; it may be provided twice. */
export function provideAuthState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(mfaLoginSlice),
    provideEffects(AuthEffects, PasskeyEffects, LoginChallengeEffects, MfaLoginEffects),
  ]);
}
