/*
 * Holds the merchants of the spending footprint's period and the payments to the one merchant that
 * is selected. The two parts have their own data, flags and error, and a request for one leaves
 * the other alone. The reducer stores replies as they come, and the selectors at the end sort them
 * for display. Resetting the spending footprint also drops the merchant list, but not the
 * selection.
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
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import {
  type MerchantFootprint,
  merchantFootprintHelpers,
  type SelectedMerchant,
  type SelectedMerchantRequest,
} from './spending-footprint';
import { SpendingFootprintActions } from './spending-footprint.slice';

interface Failure {
  errorMessage: string;
}
/**
 * Not called here, so that both error events can make their payload definition from it.
 */
const failure = props<{ payload: Failure }>;

export const MerchantsActions = createActionGroup({
  source: 'Merchants',
  events: {
    /** Of the spending footprint's period. */
    GetMerchantsFootprint: emptyProps(),
    GetMerchantsFootprintSuccess: props<{ payload: MerchantFootprint[] }>(),
    GetMerchantsFootprintError: failure(),

    GetSelectedMerchant: props<{ payload: SelectedMerchantRequest }>(),
    GetSelectedMerchantSuccess: props<{ payload: SelectedMerchant }>(),
    GetSelectedMerchantError: failure(),
    ClearSelectedMerchant: emptyProps(),

    ResetMerchants: emptyProps(),
  },
});

interface MerchantsState {
  /**
   * Null until a reply has come, and again after a failure or a reset; an empty array is a reply
   * without merchants.
   */
  merchantsFootprint: MerchantFootprint[] | null;
  merchantsFootprintLoading: boolean;
  /**
   * Stays true during a reload, as the earlier list is kept until the new reply or a failure.
   */
  merchantsFootprintLoaded: boolean;
  merchantsFootprintError: Failure | null;
  /** The merchant whose payments are shown. */
  selectedMerchantUuid: string | null;
  selectedMerchant: SelectedMerchant | null;
  selectedMerchantLoading: boolean;
  selectedMerchantLoaded: boolean;
  selectedMerchantError: Failure | null;
}

/**
 * Shared by the initial state, a new selection and the clearing, so a field added to the selection
 * belongs here too.
 */
const noSelection = {
  selectedMerchantUuid: null,
  selectedMerchant: null,
  selectedMerchantLoading: false,
  selectedMerchantLoaded: false,
  selectedMerchantError: null,
};
const initialState: MerchantsState = {
  merchantsFootprint: null,
  merchantsFootprintLoading: false,
  merchantsFootprintLoaded: false,
  merchantsFootprintError: null,
  ...noSelection,
};

/**
 * A new selection spreads `noSelection` first and sets the id and the loading flag after it; the
 * other way round, both would be wiped. The previous merchant's payments are thus gone before the
 * new ones arrive. A failed search keeps the id, so the error still belongs to a known merchant.
 */
export const merchantsSlice = createFeature({
  name: StoreFeatureKey.merchants,
  reducer: createReducer(
    initialState,
    on(MerchantsActions.getMerchantsFootprint, (state): MerchantsState => ({
      ...state,
      merchantsFootprintLoading: true,
      merchantsFootprintError: null,
    })),
    on(MerchantsActions.getMerchantsFootprintSuccess, (state, { payload }): MerchantsState => ({
      ...state,
      merchantsFootprint: payload,
      merchantsFootprintLoading: false,
      merchantsFootprintLoaded: true,
    })),
    on(MerchantsActions.getMerchantsFootprintError, (state, { payload }): MerchantsState => ({
      ...state,
      merchantsFootprint: null,
      merchantsFootprintLoading: false,
      merchantsFootprintLoaded: false,
      merchantsFootprintError: payload,
    })),

    // The merchants are those of the same period.
    on(SpendingFootprintActions.resetSpendingFootprint, (state): MerchantsState => ({
      ...state,
      merchantsFootprint: null,
      merchantsFootprintLoaded: false,
    })),

    on(MerchantsActions.getSelectedMerchant, (state, { payload }): MerchantsState => ({
      ...state,
      ...noSelection,
      selectedMerchantUuid: payload.merchantGuid,
      selectedMerchantLoading: true,
    })),
    on(MerchantsActions.getSelectedMerchantSuccess, (state, { payload }): MerchantsState => ({
      ...state,
      selectedMerchant: payload,
      selectedMerchantLoading: false,
      selectedMerchantLoaded: true,
    })),
    on(MerchantsActions.getSelectedMerchantError, (state, { payload }): MerchantsState => ({
      ...state,
      selectedMerchantLoading: false,
      selectedMerchantError: payload,
    })),
    on(MerchantsActions.clearSelectedMerchant, (state): MerchantsState => ({
      ...state,
      ...noSelection,
    })),

    on(MerchantsActions.resetMerchants, (): MerchantsState => initialState),
  ),
});

/**
 * The raw list and the raw selection are left out, since the sorted selectors below take their
 * names.
 */
export const {
  selectMerchantsFootprintError,
  selectMerchantsFootprintLoading,
  selectMerchantsFootprintLoaded,
  selectSelectedMerchantError,
  selectSelectedMerchantLoading,
  selectSelectedMerchantUuid,
} = merchantsSlice;

/**
 * Null becomes an empty array here, so the loaded flag has to tell "not loaded" from "no
 * merchants". The helper sorts a copy, because state must not be changed in place.
 */
export const selectMerchantsFootprint = createSelector(
  merchantsSlice.selectMerchantsFootprint,
  merchantFootprintHelpers.sortMerchants,
);
/**
 * Unlike the list above, null stays null while nothing is selected or the payments are still on
 * their way.
 */
export const selectSelectedMerchant = createSelector(
  merchantsSlice.selectSelectedMerchant,
  merchantFootprintHelpers.sortTransactions,
);
