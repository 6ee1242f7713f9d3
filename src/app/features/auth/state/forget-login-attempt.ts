import type { Store } from '@ngrx/store';
import { AuthActions } from '../../../core/store/auth.actions';
import { TokensActions } from '../../../core/store/tokens.slice';

/** Before a new attempt: loading pages react to changes only, so that nothing of the last one may be left. */
export function forgetLoginAttempt(store: Store): void {
  store.dispatch(AuthActions.resetLoginWithPasskey());
  store.dispatch(TokensActions.clearTokens());
  store.dispatch(AuthActions.requestAccessTokenReset());
}
