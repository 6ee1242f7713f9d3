import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ScheduledPaymentsEffects } from './scheduled-payments.effects';
import { scheduledPaymentsSlice } from './scheduled-payments.slice';

export function provideScheduledPaymentsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(scheduledPaymentsSlice),
    provideEffects(ScheduledPaymentsEffects),
  ]);
}
