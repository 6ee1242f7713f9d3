/*
 * Gathers what other features may take from the log-in feature: providers for its store parts, and
 * a few exported services, actions and a slice. The log-in state and the one-time codes are
 * registered apart, so a route can have one without the other.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AuthEffects } from './state/auth.effects';
import { LoginChallengeEffects } from './state/login-challenge.effects';
import { MfaLoginEffects } from './state/mfa-login.effects';
import { mfaLoginSlice } from './state/mfa-login.slice';
import { OtpEffects } from './state/otp.effects';
import { otpSlice } from './state/otp.slice';
import { PasskeyEffects } from './state/passkey.effects';

export { DashboardNavigationService } from './after-login/dashboard-navigation.service';
export { MfaLoginActions } from './state/mfa-login.actions';
export { OtpService } from './state/otp.service';
export { OtpActions, otpSlice } from './state/otp.slice';

/** For every route that leads to a log-in page; it may be provided twice. */
export function provideAuthState(): EnvironmentProviders {
  // NgRx runs an effects class once however often it is registered, so a second call does not
  // double the requests to the bank.
  return makeEnvironmentProviders([
    provideState(mfaLoginSlice),
    provideEffects(AuthEffects, PasskeyEffects, LoginChallengeEffects, MfaLoginEffects),
  ]);
}

/** The one-time codes of logged-in customers. */
export function provideOtpState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(otpSlice), provideEffects(OtpEffects)]);
}
