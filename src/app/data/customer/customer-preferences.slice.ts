import { createFeature, createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import {
  defaultCustomerPreferences,
  mergeCustomerPreferences,
} from './customer-preferences-document';
import { CustomerPreferencesActions } from './customer-preferences.actions';

const load = operation({
  loading: 'customerPreferencesGetting',
  done: 'customerPreferencesGotten',
  error: 'customerPreferencesGettingError',
});
const save = operation({
  loading: 'customerPreferencesSyncing',
  done: 'customerPreferencesSync',
  error: 'customerPreferencesSyncingError',
});
const rename = operation({
  loading: 'updateNicknameLoading',
  done: 'updateNicknameSuccess',
  error: 'updateNicknameError',
});

const initialState = {
  customerPreferences: defaultCustomerPreferences,
  ...load.idle,
  ...save.idle,
  ...rename.idle,
};
type CustomerPreferencesState = typeof initialState;

export const customerPreferencesSlice = createFeature({
  name: StoreFeatureKey.customerPreferences,
  reducer: createReducer(
    initialState,

    on(CustomerPreferencesActions.getCustomerPreferences, (state): CustomerPreferencesState => ({
      ...state,
      ...load.running,
    })),
    on(
      CustomerPreferencesActions.getCustomerPreferencesSuccess,
      (state, { payload }): CustomerPreferencesState => ({
        ...state,
        ...load.succeeded,
        customerPreferences: mergeCustomerPreferences(state.customerPreferences, payload),
      }),
    ),
    on(
      CustomerPreferencesActions.getCustomerPreferencesError,
      (state, { payload }): CustomerPreferencesState => ({ ...state, ...load.failed(payload) }),
    ),
    on(
      CustomerPreferencesActions.resetGetCustomerPreferences,
      (state): CustomerPreferencesState => ({ ...state, ...load.idle }),
    ),

    on(
      CustomerPreferencesActions.setCustomerPreferences,
      (state, { payload }): CustomerPreferencesState => ({
        ...state,
        customerPreferences: mergeCustomerPreferences(state.customerPreferences, payload),
      }),
    ),
    on(CustomerPreferencesActions.syncCustomerPreferences, (state): CustomerPreferencesState => ({
      ...state,
      ...save.running,
    })),
    on(
      CustomerPreferencesActions.syncCustomerPreferencesSuccess,
      (state): CustomerPreferencesState => ({
        ...state,
        ...save.succeeded,
      }),
    ),
    on(
      CustomerPreferencesActions.syncCustomerPreferencesError,
      (state, { payload }): CustomerPreferencesState => ({
        ...state,
        ...save.failed(payload),
      }),
    ),
    on(
      CustomerPreferencesActions.resetSyncCustomerPreferences,
      (state): CustomerPreferencesState => ({
        ...state,
        ...save.idle,
      }),
    ),

    on(CustomerPreferencesActions.updateCustomerNickname, (state): CustomerPreferencesState => ({
      ...state,
      ...rename.running,
    })),
    on(
      CustomerPreferencesActions.updateCustomerNicknameSuccess,
      (state, { payload }): CustomerPreferencesState => ({
        ...state,
        ...rename.succeeded,
        customerPreferences: { ...state.customerPreferences, name: payload },
      }),
    ),
    on(
      CustomerPreferencesActions.updateCustomerNicknameError,
      (state, { payload }): CustomerPreferencesState => ({ ...state, ...rename.failed(payload) }),
    ),
    on(
      CustomerPreferencesActions.updateCustomerNicknameReset,
      (state): CustomerPreferencesState => ({ ...state, ...rename.idle }),
    ),

    on(
      CustomerPreferencesActions.resetCustomerPreferencesState,
      (): CustomerPreferencesState => initialState,
    ),
  ),
});
