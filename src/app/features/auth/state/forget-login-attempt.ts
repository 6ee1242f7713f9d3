import type { Store } from '@ngrx/store';
import { AuthActions } from '../../../core/store/auth.actions';
import { TokensActions } from '../../../core/store/tokens.slice';

/** Before a new attempt: what is left of the last one would pass for its outcome. */
export function forgetLoginAttempt(store: Store): void {
  store.dispatch(AuthActions.resetLoginWithPasskey());
  store.dispatch(TokensActions.clearTokens());
  store.dispatch(AuthActions.requestAccessTokenReset());
}
