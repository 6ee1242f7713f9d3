import { Action, ActionCreator } from '@ngrx/store';
import { Actions, ofType } from '@ngrx/effects';
import { Observable, OperatorFunction, takeUntil } from 'rxjs';
import { switchMapOnce } from '../../../core/store/stream-operators';
import { AppActions } from '../../../core/store/app.actions';
import { AuthActions } from '../../../core/store/auth.actions';
import { TokensActions } from '../../../core/store/tokens.slice';

/** Each page dispatches one of these before it begins a log-in, and so does every logout. */
const attemptEnds: ActionCreator[] = [
  TokensActions.clearTokens,
  AuthActions.resetAuthState,
  AuthActions.revokeAccess,
  AppActions.resetState,
  AppActions.fullResetState,
];

/**
 * Carries out one step of a log-in. The same step again, as after a double tap, changes nothing while
 * its call is under way; a step with other values takes its place. When the attempt ends, so does the
 * call: its answer never reaches the next attempt.
 */
export function attempt<Step extends Action, Result>(
  actions$: Actions,
  carryOut: (step: Step) => Observable<Result>,
): OperatorFunction<Step, Result> {
  const ended$ = actions$.pipe(ofType(...attemptEnds));
  return switchMapOnce((step) => carryOut(step).pipe(takeUntil(ended$)));
}
