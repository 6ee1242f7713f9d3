/*
 * Registers the two bill slices and the effects that serve them as one bundle of environment
 * providers, so that a single call installs the whole bills state.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { BillsEffects } from './bills.effects';
import { billsSlice } from './bills.slice';
import { spottedBillsSlice } from './spotted-bills.slice';

export function provideBillsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(billsSlice),
    provideState(spottedBillsSlice),
    provideEffects(BillsEffects),
  ]);
}
