/*
 * Bundles the slice and its effects into environment providers; the spec registers them beside the
 * root store and root effects.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { PayToEffects } from './pay-to.effects';
import { payToSlice } from './pay-to.slice';

export function providePayToState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(payToSlice), provideEffects(PayToEffects)]);
}
