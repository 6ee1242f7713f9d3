/*
 * Loads the promotion contents and keeps them in the store as a record. `getPromotion` marks the
 * load as running and starts the effect, which calls the API and dispatches success with the whole
 * record or error with the message. `RunningPromotionService` reads the record and picks one entry
 * from it.
 */
import { inject, Service } from '@angular/core';
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { switchMap } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { callEffect } from '../../core/store/call-effect';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { PromotionContent } from './promotion';

/**
 * The keys are promotion names: `RunningPromotionService` looks an entry up by the `name` of its
 * config. A name without an entry gives undefined at run time, though the type does not say so.
 */
type Promotions = Record<string, PromotionContent>;

export const PromotionsActions = createActionGroup({
  source: 'Promotion',
  events: {
    GetPromotion: emptyProps(),
    GetPromotionSuccess: props<{ payload: Promotions }>(),
    GetPromotionError: props<{ payload: string }>(),
    ResetPromotions: emptyProps(),
  },
});

const load = operation({
  loading: 'promotionLoading',
  done: 'promotionLoaded',
  error: 'promotionLoadError',
});
/**
 * Null means that no contents have arrived yet, which differs from an empty record. The success
 * reducer builds the state without spreading the old one, so a field added here must be set there
 * too; an error keeps the contents loaded before.
 */
const initialState = { promotions: null as Promotions | null, ...load.idle };
type PromotionsState = typeof initialState;

/** What the bank says in its promotions, by their names. */
export const promotionsSlice = createFeature({
  name: StoreFeatureKey.promotions,
  reducer: createReducer(
    initialState,
    on(PromotionsActions.getPromotion, (state): PromotionsState => ({ ...state, ...load.running })),
    on(PromotionsActions.getPromotionSuccess, (_, { payload }): PromotionsState => ({
      promotions: payload,
      ...load.succeeded,
    })),
    on(PromotionsActions.getPromotionError, (state, { payload }): PromotionsState => ({
      ...state,
      ...load.failed(payload),
    })),
    on(PromotionsActions.resetPromotions, (): PromotionsState => initialState),
  ),
});

@Service()
export class PromotionEffects {
  private readonly api = inject(ApiClient);

  /**
   * A newer request replaces one still under way, as `switchMap` is the operator passed.
   */
  readonly getPromotion$ = callEffect(
    PromotionsActions.getPromotion,
    switchMap,
    () => this.api.get<Promotions>('promotions'),
    {
      success: (payload) => PromotionsActions.getPromotionSuccess({ payload }),
      failure: ({ message }) => PromotionsActions.getPromotionError({ payload: message }),
    },
  );
}
