/*
 * Keeps two versions of the preferences: what the customer sees, with unsaved changes, and what
 * the bank was last known to hold. Once something is held, a load uses the difference between them
 * to put the unsaved changes on top of the new document. A successful save of the document moves
 * only the held version, as the customer may have changed more in the meantime. Loading, saving
 * and renaming each have their own loading, done and error fields.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { withChanges } from '../../core/helpers/with-changes';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { CustomerPreferences } from './customer-preferences';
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

/** Of the views of income and spending. */
const periodFields = ['frequency', 'frequencyPreferenceIsPayCycle', 'value'];

/**
 * A reset returns to this, too; with nothing held, the next change loads the document before it is
 * merged.
 */
const initialState = {
  /** With the changes that are not saved yet. */
  customerPreferences: defaultCustomerPreferences,
  /** As the bank had them when it last said so; null until then. */
  heldPreferences: null as CustomerPreferences | null,
  ...load.idle,
  ...save.idle,
  ...rename.idle,
};
/**
 * As the return type of the reducers it lets the compiler reject a misspelled key.
 */
type CustomerPreferencesState = typeof initialState;

/**
 * A failed save keeps the customer's changes, so that a later save can send them. A new nickname
 * is written to both versions: were the held one left at the old name, the next load would take
 * the new name for an unsaved change and put it over what another device chose.
 */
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
      (state, { payload }): CustomerPreferencesState => {
        // The payload may be partial, such as a copy from the device, and gets the defaults for
        // what it lacks.
        const heldPreferences = mergeCustomerPreferences(defaultCustomerPreferences, payload);
        // On the first load nothing is held, so the state is compared with itself, no changes are
        // found and the new document is taken as it is. Later, with a held order of a, b and a
        // shown order of b, a, the shown order stays, while fields that the customer left alone
        // take the bank's values.
        const before = state.heldPreferences ?? state.customerPreferences;
        return {
          ...state,
          ...load.succeeded,
          heldPreferences,
          customerPreferences: withChanges(
            heldPreferences,
            before,
            state.customerPreferences,
            periodFields,
          ),
        };
      },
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
      (state, { payload }): CustomerPreferencesState => ({
        ...state,
        ...save.succeeded,
        heldPreferences: payload,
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
        heldPreferences: state.heldPreferences && { ...state.heldPreferences, name: payload },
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
