/*
 * Keeps the occupations and the progress of their loading. `OccupationEffects` answers
 * `getOccupations` with success, which replaces the list, or with error, which records the
 * message. An error leaves the earlier occupations in place, whereas the reference data slice
 * empties the list whose load failed.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Occupation } from './reference-data';

export const OccupationActions = createActionGroup({
  source: 'Occupation',
  events: {
    GetOccupations: emptyProps(),
    GetOccupationsSuccess: props<{ payload: Occupation[] }>(),
    GetOccupationsError: props<{ payload: string }>(),
    ResetOccupations: emptyProps(),
  },
});

/**
 * Names the state fields that follow the load; `idle`, `running`, `succeeded` and `failed` are
 * spread into the state to set them.
 */
const load = operation({
  loading: 'occupationsLoading',
  done: 'occupationsLoaded',
  error: 'occupationsLoadError',
});

/**
 * `resetOccupations` returns to this object. It does not clear the reply remembered by
 * `OccupationApiService`, so the next request can be answered from there.
 */
const initialState = { occupations: [] as Occupation[], ...load.idle };
type OccupationState = typeof initialState;

export const occupationSlice = createFeature({
  name: StoreFeatureKey.occupation,
  reducer: createReducer(
    initialState,
    on(OccupationActions.getOccupations, (state): OccupationState => ({
      ...state,
      ...load.running,
    })),
    on(OccupationActions.getOccupationsSuccess, (state, { payload }): OccupationState => ({
      ...state,
      ...load.succeeded,
      occupations: payload,
    })),
    on(OccupationActions.getOccupationsError, (state, { payload }): OccupationState => ({
      ...state,
      ...load.failed(payload),
    })),
    on(OccupationActions.resetOccupations, (): OccupationState => initialState),
  ),
});

export const { selectOccupations } = occupationSlice;
