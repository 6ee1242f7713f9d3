/*
 * Bundles the two scheduled payment slices with their effects, for one entry in an environment
 * injector.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { EditScheduledPaymentEffects } from './edit-scheduled-payment.effects';
import { editScheduledPaymentSlice } from './edit-scheduled-payment.slice';
import { ScheduledPaymentsEffects } from './scheduled-payments.effects';
import { scheduledPaymentsSlice } from './scheduled-payments.slice';

export function provideScheduledPaymentsState(): EnvironmentProviders {
  // `provideState` and `provideEffects` build on the root store, so `provideStore` must be in
  // place as well. Environment providers can't go into a component's own `providers`.
  return makeEnvironmentProviders([
    provideState(scheduledPaymentsSlice),
    provideState(editScheduledPaymentSlice),
    provideEffects(ScheduledPaymentsEffects, EditScheduledPaymentEffects),
  ]);
}
