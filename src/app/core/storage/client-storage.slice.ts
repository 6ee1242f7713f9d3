import { createFeature, createReducer, on } from '@ngrx/store';
import type { CallError } from '../errors/call-error';
import { StoreFeatureKey } from '../store/store-feature-key';
import type { ClientStorageItems } from './client-storage-key';
import { ClientStorageActions } from './client-storage.actions';

export interface ClientStorageState {
  items: ClientStorageItems;
  storageGotten: boolean;
  storageGetError: CallError | null;
}

const initialState: ClientStorageState = {
  items: {},
  storageGotten: false,
  storageGetError: null,
};

export const clientStorageSlice = createFeature({
  name: StoreFeatureKey.clientStorage,
  reducer: createReducer(
    initialState,
    on(ClientStorageActions.getClientStorageSuccess, (state, { payload }): ClientStorageState => ({
      ...state,
      // What was written while the storage was being read is newer.
      items: { ...payload, ...state.items },
      storageGotten: true,
      storageGetError: null,
    })),
    on(ClientStorageActions.getClientStorageError, (state, { payload }): ClientStorageState => ({
      ...state,
      storageGetError: payload,
    })),
    on(
      ClientStorageActions.setClientStorageItemsSuccess,
      (state, { payload }): ClientStorageState => ({
        ...state,
        items: { ...state.items, ...payload },
      }),
    ),
    on(
      ClientStorageActions.deleteClientStorageItemsSuccess,
      (state, { payload }): ClientStorageState => ({
        ...state,
        items: { ...state.items, ...Object.fromEntries(payload.map((key) => [key, null])) },
      }),
    ),
  ),
});

/** What stays when the app forgets its customer: the sign-up's id, and that the storage was read. */
export function clientStorageAfterReset(state: ClientStorageState | undefined): ClientStorageState {
  const applicationId = state?.items.applicationId;
  return {
    ...initialState,
    storageGotten: state?.storageGotten ?? false,
    items: applicationId ? { applicationId } : {},
  };
}
