/*
 * Registers the transfers state and its effects together, as environment providers for an
 * application or route rather than a component.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { TransfersEffects } from './transfers.effects';
import { transfersSlice } from './transfers.slice';

export function provideTransfersState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(transfersSlice), provideEffects(TransfersEffects)]);
}
