/*
 * Tracks how loading and saving of the sign-up progress went, without keeping the progress itself.
 * The request actions set the flags to running, and the effects answer with success or error
 * actions that settle them. Loading and saving are independent, so one can run or fail while the
 * other is idle.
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
import type { SavedProgress } from './remote-storage.service';

export const RemoteStorageActions = createActionGroup({
  source: 'RemoteStorage',
  events: {
    /** The payload is the device's id. */
    LoadRemoteStorage: props<{ payload: string }>(),
    LoadRemoteStorageSuccess: emptyProps(),
    LoadRemoteStorageError: props<{ payload: string }>(),
    LoadRemoteStorageReset: emptyProps(),
    SaveRemoteStorage: props<{ payload: { deviceUuid: string; data: SavedProgress } }>(),
    SaveRemoteStorageSuccess: emptyProps(),
    SaveRemoteStorageError: props<{ payload: string }>(),
  },
});

/**
 * The field names differ from those of save because both sets lie side by side in one state.
 */
const load = operation({ loading: 'loading', done: 'loaded', error: 'loadError' });
const save = operation({ loading: 'saving', done: 'saved', error: 'saveError' });

/**
 * Holds nothing but flags and errors; the document to save travels in the payload of
 * saveRemoteStorage.
 */
const initialState = { ...load.idle, ...save.idle };
type RemoteStorageState = typeof initialState;

/**
 * The reset action and the log-in, access and log-out actions put only the load fields back to
 * idle. A finished load then no longer counts, while a save that is under way keeps its flags.
 */
export const remoteStorageSlice = createFeature({
  name: StoreFeatureKey.remoteStorage,
  reducer: createReducer(
    initialState,
    on(RemoteStorageActions.loadRemoteStorage, (state): RemoteStorageState => ({
      ...state,
      ...load.running,
    })),
    on(RemoteStorageActions.loadRemoteStorageSuccess, (state): RemoteStorageState => ({
      ...state,
      ...load.succeeded,
    })),
    on(RemoteStorageActions.loadRemoteStorageError, (state, { payload }): RemoteStorageState => ({
      ...state,
      ...load.failed(payload),
    })),
    on(
      RemoteStorageActions.loadRemoteStorageReset,
      AuthActions.login,
      AuthActions.loginSuccess,
      AuthActions.authorizeAccess,
      AuthActions.logout,
      AuthActions.revokeAccess,
      (state): RemoteStorageState => ({ ...state, ...load.idle }),
    ),
    on(RemoteStorageActions.saveRemoteStorage, (state): RemoteStorageState => ({
      ...state,
      ...save.running,
    })),
    on(RemoteStorageActions.saveRemoteStorageSuccess, (state): RemoteStorageState => ({
      ...state,
      ...save.succeeded,
    })),
    on(RemoteStorageActions.saveRemoteStorageError, (state, { payload }): RemoteStorageState => ({
      ...state,
      ...save.failed(payload),
    })),
  ),
});
