/*
 * Holds the state of the address lookup, a search and a validation that run independently, each
 * with its own progress fields and result. Reducers lay the patches of operation over the state.
 * ResetSearchState and ResetValidateState put back only the progress fields of their own part,
 * while StartSearch, ResetAddressState and a logout return everything to the initial state,
 * results included.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Address } from './address';

interface AddressState {
  /** One line for each address found. */
  searchResults: string[];
  searching: boolean;
  /**
   * With an empty searchResults, tells a search that found nothing from none made yet.
   */
  searched: boolean;
  searchError: string | null;
  /**
   * Stays through a failed validation and ResetValidateState, so read validated to learn whether
   * it answers the last request.
   */
  validateResult: Address | null;
  validating: boolean;
  validated: boolean;
  validateError: string | null;
}

/**
 * The type argument is fixed here without calling props; each event calls text() for its own
 * payload config.
 */
const text = props<{ payload: string }>;

export const AddressActions = createActionGroup({
  source: 'Address',
  events: {
    /** Forgets the last search and validation. */
    StartSearch: emptyProps(),
    SearchAddress: text(),
    SearchAddressSuccess: props<{ payload: string[] }>(),
    SearchAddressError: text(),
    /** The payload is an address on one line, chosen or typed. */
    ValidateAddress: text(),
    ValidateAddressSuccess: props<{ payload: Address }>(),
    ValidateAddressError: text(),
    ResetSearchState: emptyProps(),
    /** Keeps the validated address. */
    ResetValidateState: emptyProps(),
    ResetAddressState: emptyProps(),
  },
});

/**
 * The names tie the patches to fields of AddressState. They differ from those of validation, so a
 * search in progress does not touch the validation's fields.
 */
const search = operation({ loading: 'searching', done: 'searched', error: 'searchError' });
const validation = operation({ loading: 'validating', done: 'validated', error: 'validateError' });

const initialState: AddressState = {
  searchResults: [],
  validateResult: null,
  ...search.idle,
  ...validation.idle,
};

export const addressSlice = createFeature({
  name: StoreFeatureKey.address,
  reducer: createReducer(
    initialState,
    on(
      AddressActions.startSearch,
      AddressActions.resetAddressState,
      AuthActions.logout,
      (): AddressState => initialState,
    ),
    on(AddressActions.searchAddress, (state): AddressState => ({ ...state, ...search.running })),
    on(AddressActions.searchAddressSuccess, (state, { payload }): AddressState => ({
      ...state,
      ...search.succeeded,
      searchResults: payload,
    })),
    on(AddressActions.searchAddressError, (state, { payload }): AddressState => ({
      ...state,
      ...search.failed(payload),
    })),
    on(AddressActions.resetSearchState, (state): AddressState => ({ ...state, ...search.idle })),
    on(AddressActions.validateAddress, (state): AddressState => ({
      ...state,
      ...validation.running,
    })),
    on(AddressActions.validateAddressSuccess, (state, { payload }): AddressState => ({
      ...state,
      ...validation.succeeded,
      validateResult: payload,
    })),
    on(AddressActions.validateAddressError, (state, { payload }): AddressState => ({
      ...state,
      ...validation.failed(payload),
    })),
    on(AddressActions.resetValidateState, (state): AddressState => ({
      ...state,
      ...validation.idle,
    })),
  ),
});

/**
 * createFeature derives the selector names from the state's fields, so renaming a field breaks
 * this list; Address keeps them distinct where other slices are imported.
 */
export const {
  selectSearching: selectAddressSearching,
  selectSearchResults: selectAddressSearchResults,
  selectValidating: selectAddressValidating,
  selectValidated: selectAddressValidated,
  selectValidateResult: selectAddressValidateResult,
  selectValidateError: selectAddressValidateError,
} = addressSlice;
