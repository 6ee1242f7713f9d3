import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Action, ActionCreator, Creator, Store } from '@ngrx/store';
import { take, takeUntil } from 'rxjs';
import { AuthActions } from './auth.actions';

type AnyCreator = ActionCreator<string, Creator>;

/**
 * For a page that starts something and goes on with what comes of it: gives a function that sends an action
 * and resolves with the first of the outcomes. After a logout it never resolves.
 *
 *     private readonly carryOut = injectOutcome();
 *     const { type } = await this.carryOut(PlantsActions.water({ id }), PlantsActions.waterSuccess, PlantsActions.waterError);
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
          take(1),
          takeUntil(actions$.pipe(ofType(AuthActions.logout, AuthActions.revokeAccess))),
        )
        .subscribe((outcome) => resolve(outcome as ReturnType<Outcomes[number]>));
      store.dispatch(action);
    });
}
