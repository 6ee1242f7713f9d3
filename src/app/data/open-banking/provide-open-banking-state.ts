import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { OpenBankingEffects } from './open-banking.effects';
import { openBankingFeature } from './open-banking.slice';

/** With whom the customer shares data. Nothing is loaded until somebody looks. */
export function provideOpenBankingState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(openBankingFeature),
    provideEffects(OpenBankingEffects),
  ]);
}
