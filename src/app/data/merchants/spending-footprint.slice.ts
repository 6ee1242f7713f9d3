/*
 * Holds the spending by category for the chosen period, with the state of its loading. A request
 * keeps the earlier categories until the answer, a success replaces them, and a failure sets them
 * to null. A reset goes back to the initial state, which already counts as loading.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { SpendingCategory } from './spending-footprint';

export const SpendingFootprintActions = createActionGroup({
  source: 'SpendingFootprint',
  events: {
    /** Of the period that the customer chose. */
    GetSpendingFootprint: emptyProps(),
    GetSpendingFootprintSuccess: props<{ payload: SpendingCategory[] }>(),
    GetSpendingFootprintError: props<{ payload: string }>(),
    ResetSpendingFootprint: emptyProps(),
  },
});

const load = operation({
  loading: 'spendingFootprintLoading',
  done: 'spendingFootprintLoaded',
  error: 'spendingFootprintError',
});

/**
 * The loading flag must come after `load.idle` to override it. Pages can thus show loading before
 * the first request is sent, and again after a reset.
 */
const initialState = {
  categories: null as SpendingCategory[] | null,
  ...load.idle,
  /** Until the first answer. */
  spendingFootprintLoading: true,
};
type SpendingFootprintState = typeof initialState;

/**
 * Success and failure build the whole state without the old one, so a field added to the state
 * must be set there too.
 */
export const spendingFootprintSlice = createFeature({
  name: StoreFeatureKey.spendingFootprint,
  reducer: createReducer(
    initialState,
    on(SpendingFootprintActions.getSpendingFootprint, (state): SpendingFootprintState => ({
      ...state,
      ...load.running,
    })),
    on(
      SpendingFootprintActions.getSpendingFootprintSuccess,
      (_, { payload }): SpendingFootprintState => ({ categories: payload, ...load.succeeded }),
    ),
    on(
      SpendingFootprintActions.getSpendingFootprintError,
      (_, { payload }): SpendingFootprintState => ({ categories: null, ...load.failed(payload) }),
    ),
    on(SpendingFootprintActions.resetSpendingFootprint, (): SpendingFootprintState => initialState),
  ),
});

export const {
  selectCategories: selectSpendingFootprintCategories,
  selectSpendingFootprintError,
  selectSpendingFootprintLoaded,
  selectSpendingFootprintLoading,
} = spendingFootprintSlice;

/**
 * Undefined while there are no categories, but an empty array when they were loaded and have no
 * sub-categories. Names from all categories form one flat list: A and B in one and C in another
 * give A, B, C.
 */
export const selectSpendingFootprintSubCategoryNames = createSelector(
  selectSpendingFootprintCategories,
  (categories) =>
    categories?.flatMap(({ subCategories }) => (subCategories ?? []).map(({ name }) => name)),
);
