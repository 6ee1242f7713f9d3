/*
 * Registers the email verification slice and its effects together, because a resend that the slice
 * marks as running ends only through the actions those effects dispatch.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { EmailVerificationEffects } from './email-verification.effects';
import { emailVerificationSlice } from './email-verification.slice';

export function provideEmailVerificationState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(emailVerificationSlice),
    provideEffects(EmailVerificationEffects),
  ]);
}
