import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action, ActionCreator, Creator } from '@ngrx/store';
import {
  catchError,
  type concatMap,
  type exhaustMap,
  from,
  map,
  mergeMap,
  Observable,
  of,
  OperatorFunction,
  type switchMap,
} from 'rxjs';
import type { CallError } from '../errors/call-error';
import { toCallError } from '../errors/http-error-helpers';

type AnyCreator = ActionCreator<string, Creator>;
type Outcome = Action | Action[];
type Operator = typeof switchMap | typeof exhaustMap | typeof concatMap | typeof mergeMap;
type Flatten = (
  carryOut: (action: Action) => Observable<Action>,
) => OperatorFunction<Action, Action>;

interface Outcomes<Trigger extends AnyCreator, Reply> {
  success: (reply: Reply, action: ReturnType<Trigger>) => Outcome;
  /** `failed` is what the call threw, for an effect that must look closer. */
  failure: (error: CallError, action: ReturnType<Trigger>, failed: unknown) => Outcome;
}

/**
 * An effect that sends one call for each action and tells its outcome. The operator says what happens to
 * an action that comes while a call runs: `switchMap` to read, `exhaustMap` where a second tap must not
 * count, `concatMap` for saves in order, `mergeMap` for items that have nothing to do with one another.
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
  { success, failure }: Outcomes<Trigger, Reply>,
): Observable<Action> {
  const actions$ = inject(Actions);
  const triggers = Array.isArray(trigger) ? trigger : [trigger];
  const carryOut = (taken: Action) => {
    const action = taken as ReturnType<Trigger>;
    return call(action).pipe(
      map((reply) => success(reply, action)),
      catchError((failed: unknown) => of(failure(toCallError(failed), action, failed))),
      mergeMap((outcome) => from(Array.isArray(outcome) ? outcome : [outcome])),
    );
  };
  return createEffect(() =>
    actions$.pipe(
      ofType(...triggers.map(({ type }) => type)),
      (operator as unknown as Flatten)(carryOut),
    ),
  );
}
