import { inject, Service } from '@angular/core';
import { concatMap, exhaustMap, mergeMap, switchMap } from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { SavingsGoalApiService } from './savings-goal-api.service';
import { savingsGoalActions } from './savings-goals.actions';

@Service()
export class SavingsGoalsEffects {
  private readonly savingsGoalService = inject(SavingsGoalApiService);

  readonly getSavingsGoals$ = callEffect(
    savingsGoalActions.getSavingsGoals,
    switchMap,
    () => this.savingsGoalService.getSavingsGoals(),
    {
      success: (payload) => savingsGoalActions.getSavingsGoalsSuccess({ payload }),
      failure: ({ message }) => savingsGoalActions.getSavingsGoalsError({ error: message }),
    },
  );

  readonly createSavingsGoal$ = callEffect(
    savingsGoalActions.createSavingsGoal,
    exhaustMap,
    ({ payload }) => this.savingsGoalService.createSavingsGoal(payload),
    {
      success: (payload) => savingsGoalActions.createSavingsGoalSuccess({ payload }),
      failure: ({ message }) => savingsGoalActions.createSavingsGoalError({ error: message }),
    },
  );

  readonly updateSavingsGoal$ = callEffect(
    savingsGoalActions.updateSavingsGoal,
    concatMap,
    ({ payload }) => this.savingsGoalService.updateSavingsGoal(payload.goalId, payload.savingsGoal),
    {
      success: (_, { payload }) => savingsGoalActions.updateSavingsGoalSuccess({ payload }),
      failure: ({ message }) => savingsGoalActions.updateSavingsGoalError({ error: message }),
    },
  );

  readonly deleteSavingsGoal$ = callEffect(
    savingsGoalActions.deleteSavingsGoal,
    mergeMap,
    ({ goalId }) => this.savingsGoalService.deleteSavingsGoal(goalId),
    {
      success: (_, { goalId }) => savingsGoalActions.deleteSavingsGoalSuccess({ payload: goalId }),
      failure: ({ message }) => savingsGoalActions.deleteSavingsGoalError({ error: message }),
    },
  );
}
