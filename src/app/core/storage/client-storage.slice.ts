import { createFeature, createReducer, on } from '@ngrx/store';
import type { CallError } from '../errors/call-error';
import { StoreFeatureKey } from '../store/store-feature-key';
import type { ClientStorageItems } from './client-storage-key';
import { ClientStorageActions } from './client-storage.actions';

export interface ClientStorageState {
  items: ClientStorageItems;
  storageGotten: boolean;
  storageGetError: CallError | null;
  /** Nobody had logged in on this phone when the app was started. */
  isInstall: boolean;
}

const initialState: ClientStorageState = {
  items: {},
  storageGotten: false,
  storageGetError: null,
  isInstall: true,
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
      isInstall: !payload.deviceUuid || !payload.customerId,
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

/** What stays when the app forgets its customer: the sign-up's id, and how the storage was found. */
export function clientStorageAfterReset(state: ClientStorageState | undefined): ClientStorageState {
  const applicationId = state?.items.applicationId;
  return {
    ...(state ?? initialState),
    storageGetError: null,
    items: applicationId ? { applicationId } : {},
  };
}
