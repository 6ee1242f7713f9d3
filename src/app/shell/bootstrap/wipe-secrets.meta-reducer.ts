import type { ActionReducer } from '@ngrx/store';
import type { TokensState } from '../../core/store/tokens.slice';
import type { CardDetails } from '../../data/cards/card';

interface Secrets {
  tokens?: TokensState;
  cards?: { cardDetails: CardDetails | null };
}

const secretRecords = (state?: Secrets) => [state?.tokens, state?.cards?.cardDetails];

/**
 * A selector that nobody reads any more holds on to the last state that it saw, until the log-out. So what opens a
 * session or pays by card is wiped out of its record as soon as that leaves the state.
 */
export function wipeSecrets<State extends Secrets>(
  reducer: ActionReducer<State>,
): ActionReducer<State> {
  return (state, action) => {
    const next = reducer(state, action);
    const kept = secretRecords(next);
    for (const record of secretRecords(state).filter((record) => !kept.includes(record))) {
      for (const [name, value] of Object.entries(record ?? {})) {
        if (typeof value === 'string') {
          Reflect.set(record!, name, null); // in development the state is frozen, and keeps them
        }
      }
    }
    return next;
  };
}
