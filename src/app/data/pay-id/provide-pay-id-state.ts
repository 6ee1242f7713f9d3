/*
 * Bundles the PayID reducer with its effects, so that one call registers both and neither is left
 * out.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { PayIdEffects } from './pay-id.effects';
import { payIdSlice } from './pay-id.slice';

export function providePayIdState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(payIdSlice), provideEffects(PayIdEffects)]);
}
