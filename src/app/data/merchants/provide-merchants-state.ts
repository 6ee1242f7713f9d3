/*
 * Registers both footprint slices along with the effects that serve them. They belong together:
 * the effects class handles requests of both, and the merchants slice listens for the reset of the
 * spending footprint.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { MerchantsEffects } from './merchants.effects';
import { merchantsSlice } from './merchants.slice';
import { spendingFootprintSlice } from './spending-footprint.slice';

/** What the customer spends, by category and by merchant. */
export function provideMerchantsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(spendingFootprintSlice),
    provideState(merchantsSlice),
    provideEffects(MerchantsEffects),
  ]);
}
