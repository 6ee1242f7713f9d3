/*
 * Bundles the fraud slice with its effects, which read the session id from that slice and so need
 * both installed.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { FraudEffects } from './fraud.effects';
import { fraudSlice } from './fraud.slice';

export function provideFraudState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(fraudSlice), provideEffects(FraudEffects)]);
}
