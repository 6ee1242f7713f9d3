/*
 * Registers the state of the one-time codes together with the effect that fills it.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { OtpEffects } from './otp.effects';
import { otpSlice } from './otp.slice';

/** The one-time codes of logged-in customers. */
export function provideOtpState(): EnvironmentProviders {
  // The effect reads its data from this slice, so neither is provided alone.
  return makeEnvironmentProviders([provideState(otpSlice), provideEffects(OtpEffects)]);
}
