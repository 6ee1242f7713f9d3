/*
 * Registers the cards slice together with both classes of effects, so that one call sets up the
 * state and what reacts to its actions.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CardsEffects } from './cards.effects';
import { cardsSlice } from './cards.slice';
import { WalletEffects } from './wallet.effects';

export function provideCardsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(cardsSlice),
    provideEffects(CardsEffects, WalletEffects),
  ]);
}
