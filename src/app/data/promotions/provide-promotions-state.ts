/*
 * Registers the promotions slice with its effects, so that a dispatched `getPromotion` both
 * changes the state and starts the call.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { PromotionEffects, promotionsSlice } from './promotions.slice';

export function providePromotionsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(promotionsSlice),
    provideEffects(PromotionEffects),
  ]);
}
