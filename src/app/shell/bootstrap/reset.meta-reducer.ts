import type { ActionReducer } from '@ngrx/store';
import type { ClientStorageState } from '../../core/storage/client-storage.slice';
import { clientStorageAfterReset } from '../../core/storage/client-storage.slice';
import { AppActions } from '../../core/store/app.actions';
import { StoreFeatureKey } from '../../core/store/store-feature-key';

type RootState = Record<string, unknown>;

/** Returns every slice to its initial state, the logged-in ones included. */
export function getResetStateReducer(reducer: ActionReducer<RootState>): ActionReducer<RootState> {
  return (state, action) => {
    if (action.type === AppActions.fullResetState.type) {
      return reducer(undefined, action);
    }
    if (action.type === AppActions.resetState.type && state) {
      const { healthCheck, clientStorage } = StoreFeatureKey;
      const kept = {
        [healthCheck]: state[healthCheck],
        [clientStorage]: clientStorageAfterReset(state[clientStorage] as ClientStorageState),
      };
      return reducer(kept, action);
    }
    return reducer(state, action);
  };
}
