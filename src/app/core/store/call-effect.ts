import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action, ActionCreator, Creator } from '@ngrx/store';
import {
  catchError,
  concatMap,
  defer,
  EMPTY,
  finalize,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  Observable,
  of,
  OperatorFunction,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import type { CallError } from '../errors/call-error';
import { hasNoAnswer, toCallError } from '../errors/http-error-helpers';
import { isLostInTime, onceMore } from '../errors/or-ask';
import { AuthActions } from './auth.actions';
import { answerTo } from './outcome';

/**
 * For a `callEffect` where a second tap must not count: an action equal to the one before it, which still runs or
 * waits, is not carried out, and gets that one's outcome. Any other waits for its turn.
 */
export const ignoreRepeats = 'ignoreRepeats' as const;

type AnyCreator = ActionCreator<string, Creator>;
type Outcome = Action | Action[];
type Operator = typeof switchMap | typeof concatMap | typeof mergeMap | typeof ignoreRepeats;
/** The action that is carried out, and equal ones that its outcome answers, too. */
type Request = [Action, ...Action[]];
type Flatten = (
  carryOut: (request: Request) => Observable<Action>,
) => OperatorFunction<Request, Action>;

interface Options<Trigger extends AnyCreator, Reply> {
  success: (reply: Reply, action: ReturnType<Trigger>) => Outcome;
  /** `failed` is what the call threw, for an effect that must look closer. */
  failure: (error: CallError, action: ReturnType<Trigger>, failed: unknown) => Outcome;
  /**
   * For a change that is refused: loads again what was to be changed, since another device may have been quicker. Null
   * where nobody looks at it any more.
   */
  reload?: (action: ReturnType<Trigger>) => Action | null;
  /**
   * For a list or record that the app keeps: the changes after which a reply that is still on its way is old. The bank
   * is asked again. So it is, once, where no answer came.
   */
  outdatedBy?: AnyCreator[];
  /** For a read: what says that nobody wants the reply any more. It is dropped. */
  endedBy?: AnyCreator[];
}

/**
 * An effect that sends one call for each action and tells its outcome; `injectOutcome` finds the outcome of an
 * action again. The operator says what happens to an action that comes while a call runs:
 *
 * - `switchMap` to read: the latest counts.
 * - `ignoreRepeats` to submit: a second tap must not pay twice.
 * - `concatMap` for saves in order.
 * - `mergeMap` for items that have nothing to do with one another.
 *
 *     readonly getProducts$ = callEffect(ProductsActions.getProducts, switchMap, () => this.api.getProducts(), {
 *       success: (payload) => ProductsActions.getProductsSuccess({ payload }),
 *       failure: ({ message }) => ProductsActions.getProductsError({ payload: message }),
 *     });
 */
export function callEffect<Trigger extends AnyCreator, Reply>(
  trigger: Trigger | Trigger[],
  operator: Operator,
  call: (action: ReturnType<Trigger>) => Observable<Reply>,
  { success, failure, reload, outdatedBy = [], endedBy = [] }: Options<Trigger, Reply>,
): Observable<Action> {
  const actions$ = inject(Actions);
  const some = (creators: AnyCreator[]) =>
    actions$.pipe(ofType(...creators.map(({ type }) => type)));
  const loggedOut = [AuthActions.logout, AuthActions.revokeAccess];
  /** On their way or waiting for their turn, the oldest first. */
  let open: Request[] = [];

  const accept = (action: Action): Observable<Request> => {
    const last = open.at(-1);
    const isSame = !!last && JSON.stringify(last[0]) === JSON.stringify(action);
    if (isSame && operator === ignoreRepeats) {
      last.push(action);
      return EMPTY;
    }
    const request: Request = isSame && operator === switchMap ? [action, ...last] : [action];
    open.push(request);
    return of(request);
  };

  const ask = (action: ReturnType<Trigger>): Observable<Reply> => {
    const reply$ = defer(() => call(action));
    return outdatedBy.length + endedBy.length === 0
      ? reply$
      : some(outdatedBy).pipe(
          startWith(null),
          switchMap(() => (outdatedBy.length ? onceMore(reply$, isLostInTime) : reply$)),
          take(1),
          takeUntil(some([...endedBy, ...loggedOut])),
        );
  };

  const carryOut = (request: Request): Observable<Action> => {
    if (!open.includes(request)) {
      return EMPTY; // The customer has logged out while it waited.
    }
    const action = request[0] as ReturnType<Trigger>;
    return ask(action).pipe(
      map((reply) => success(reply, action)),
      catchError((failed: unknown) => {
        const again = hasNoAnswer(failed) ? null : reload?.(action);
        return of([failure(toCallError(failed), action, failed), again ?? []].flat());
      }),
      mergeMap((outcome) => from([outcome].flat())),
      map((outcome) => answerTo(request, outcome)),
      finalize(() => (open = open.filter((other) => other !== request))),
    );
  };

  const inTurn = (operator === ignoreRepeats ? concatMap : operator) as unknown as Flatten;
  return createEffect(() =>
    merge(
      some(loggedOut).pipe(
        tap(() => (open = [])),
        ignoreElements(),
      ),
      some([trigger].flat()).pipe(mergeMap(accept), inTurn(carryOut)),
    ),
  );
}
