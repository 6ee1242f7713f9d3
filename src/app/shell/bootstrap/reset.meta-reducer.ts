/*
 * Wraps the root reducer and changes only the state that it is given: none for a full reset, two
 * slices for a partial one, the present state for other actions. The wrapped reducer still sees
 * the action itself.
 */
import type { ActionReducer } from '@ngrx/store';
import type { ClientStorageState } from '../../core/storage/client-storage.slice';
import { clientStorageAfterReset } from '../../core/storage/client-storage.slice';
import { AppActions } from '../../core/store/app.actions';
import { StoreFeatureKey } from '../../core/store/store-feature-key';

/** Returns every slice to its initial state, the logged-in ones included. */
export function getResetStateReducer<State extends object>(
  reducer: ActionReducer<State>,
): ActionReducer<State> {
  return (state, action) => {
    if (action.type === AppActions.fullResetState.type) {
      return reducer(undefined, action);
    }
    // Without a state there is nothing to keep, and the last line builds the initial one.
    if (action.type === AppActions.resetState.type && state) {
      const { healthCheck, clientStorage } = StoreFeatureKey;
      const slices = state as Record<string, unknown>;
      const kept = {
        [healthCheck]: slices[healthCheck],
        [clientStorage]: clientStorageAfterReset(slices[clientStorage] as ClientStorageState),
      };
      // A slice missing from `kept` reaches its reducer as undefined, and so starts anew.
      return reducer(kept as State, action);
    }
    return reducer(state, action);
  };
}
