/*
 * Bundles the financial-crime slice and its effects into one set of environment providers, so that
 * whoever installs it gets state and side effects together.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { FinancialCrimeEffects } from './financial-crime.effects';
import { financialCrimeSlice } from './financial-crime.slice';

export function provideFinancialCrimeState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(financialCrimeSlice),
    provideEffects(FinancialCrimeEffects),
  ]);
}
