import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Action, ActionCreator, Creator, Store } from '@ngrx/store';
import { filter, take, takeUntil } from 'rxjs';
import { AuthActions } from './auth.actions';

type AnyCreator = ActionCreator<string, Creator>;

const requestsOf = new WeakMap<Action, readonly Action[]>();

/**
 * Notes which actions an outcome answers, so that nobody takes it for the answer to another one. `callEffect`
 * does it; an effect of another kind does it itself if somebody waits for what comes of it, also when it only
 * hands an action on as another one.
 */
export function answerTo<Outcome extends Action>(
  requests: Action | readonly Action[],
  outcome: Outcome,
): Outcome {
  requestsOf.set(outcome, [requests].flat());
  return outcome;
}

const isAnswerTo = (action: Action, outcome: Action): boolean =>
  !!requestsOf.get(outcome)?.some((request) => request === action || isAnswerTo(action, request));

/**
 * For a page that starts something and goes on with what comes of it: gives a function that sends an action
 * and resolves with its outcome, never with that of another action. After a logout it never resolves.
 *
 *     private readonly outcomeOf = injectOutcome();
 *     const { type } = await this.outcomeOf(PlantsActions.water({ id }), PlantsActions.waterSuccess, PlantsActions.waterError);
 */
export function injectOutcome() {
  const store = inject(Store);
  const actions$ = inject(Actions);
  return <Outcomes extends AnyCreator[]>(
    action: Action,
    ...outcomes: Outcomes
  ): Promise<ReturnType<Outcomes[number]>> =>
    new Promise((resolve) => {
      actions$
        .pipe(
          ofType(...outcomes.map(({ type }) => type)),
          filter((outcome) => !requestsOf.has(outcome) || isAnswerTo(action, outcome)),
          take(1),
          takeUntil(actions$.pipe(ofType(AuthActions.logout, AuthActions.revokeAccess))),
        )
        .subscribe((outcome) => resolve(outcome as ReturnType<Outcomes[number]>));
      store.dispatch(action);
    });
}

/**
 * The same for the loading page: resolves with the success, and rejects with the `error` or `payload` of the failure.
 *
 *     private readonly successOf = injectSuccess();
 *     void this.routingService.navigateToLoading({
 *       load: () => this.successOf(PlantsActions.water({ id }), PlantsActions.waterSuccess, PlantsActions.waterError),
 *       loadedAction: () => …,
 *       errorAction: (error) => …,
 *     });
 */
export function injectSuccess() {
  const outcomeOf = injectOutcome();
  return async <Success extends AnyCreator>(
    action: Action,
    success: Success,
    ...failures: AnyCreator[]
  ): Promise<ReturnType<Success>> => {
    const outcome: { type?: string; error?: unknown; payload?: unknown } = await outcomeOf(
      action,
      success,
      ...failures,
    );
    if (outcome.type !== success.type) {
      throw outcome.error ?? outcome.payload;
    }
    return outcome as ReturnType<Success>;
  };
}
