import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ExternalBanksEffects } from './external-banks.effects';
import { externalBanksSlice } from './external-banks.slice';

/** Banks whose accounts the customer can connect. The connected accounts lie with the customer's own. */
export function provideExternalBanksState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(externalBanksSlice),
    provideEffects(ExternalBanksEffects),
  ]);
}
