/*
 * Bundles the payment slice and its effects as environment providers, which Angular accepts for a
 * route or the whole application but not for a component.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { PaymentEffects } from './payment.effects';
import { paymentSlice } from './payment.slice';

export function providePaymentState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(paymentSlice), provideEffects(PaymentEffects)]);
}
