/*
 * Turns requests for savings goals into calls to the bank and reports the outcome as success or
 * error actions. When a create or delete leaves open what happened, the bank's list is asked
 * before the outcome is settled. An update starts from the goal that the bank holds, so changes
 * made elsewhere are kept. Opening a savings account, a finished update and a failed create,
 * update or delete lead to a fresh load. The known goals come from the store, where the reducer
 * puts what these effects report.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { concatMap, filter, map, mergeMap, switchMap } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { isSameJson, withChanges } from '../../core/helpers/with-changes';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { saveChange } from '../../core/store/save-change';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { UiActions } from '../../core/store/ui.slice';
import { AccountType } from '../accounts/accounts';
import { accountsFeature } from '../accounts/accounts.slice';
import { selectedAccountActions } from '../accounts/selected-account.actions';
import type { SavingsGoalChange } from './savings-goal';
import { SavingsGoalApiService } from './savings-goal-api.service';
import { savingsGoalHelper } from './savings-goal-helper';
import { savingsGoalActions } from './savings-goals.actions';

@Service()
export class SavingsGoalsEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly savingsGoalService = inject(SavingsGoalApiService);
  /**
   * Read at the moment an update or a deletion starts: it tells what the app knew before, which
   * the bank's list can't.
   */
  private readonly goals = this.store.selectSignal(accountsFeature.selectSavingsGoals);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  /**
   * A newer load takes over from one still running. The three successes listed below change the
   * goals, so a list requested before them may lack what they did.
   */
  readonly getSavingsGoals$ = callEffect(
    savingsGoalActions.getSavingsGoals,
    switchMap,
    () => this.savingsGoalService.getSavingsGoals(),
    {
      success: (payload) => savingsGoalActions.getSavingsGoalsSuccess({ payload }),
      failure: ({ message }) => savingsGoalActions.getSavingsGoalsError({ error: message }),
      outdatedBy: [
        savingsGoalActions.createSavingsGoalSuccess,
        savingsGoalActions.updateSavingsGoalSuccess,
        savingsGoalActions.deleteSavingsGoalSuccess,
      ],
    },
  );

  /** Another device may have set the target or its transfer: whoever opens the account decides about both. */
  readonly loadAnew$ = createEffect(() =>
    this.actions$.pipe(
      ofType(selectedAccountActions.selectAccount),
      filter(({ accountId }) =>
        this.accounts().some(({ id, type }) => id === accountId && type === AccountType.Savings),
      ),
      map(() => savingsGoalActions.getSavingsGoals()),
    ),
  );

  /**
   * If the reply is lost, a goal of the same account with the same changeable parts counts as the
   * one created. Its id then comes from the bank's list.
   */
  readonly createSavingsGoal$ = callEffect(
    savingsGoalActions.createSavingsGoal,
    ignoreRepeats,
    ({ payload }) =>
      this.savingsGoalService
        .createSavingsGoal(payload)
        .pipe(
          orAsk(this.savingsGoalService.getSavingsGoals(), (goals) =>
            goals.find(
              (goal) =>
                goal.accountId === payload.accountId &&
                isSameJson(changeableIn(goal), changeableIn(payload)),
            ),
          ),
        ),
    {
      success: (payload) => savingsGoalActions.createSavingsGoalSuccess({ payload }),
      failure: ({ message }) => savingsGoalActions.createSavingsGoalError({ error: message }),
    },
  );

  /**
   * Updates run one after another, so a second one reads the bank's goal after the first is
   * finished.
   */
  readonly updateSavingsGoal$ = callEffect(
    savingsGoalActions.updateSavingsGoal,
    concatMap,
    ({ payload: { goalId, savingsGoal } }) => {
      const known = this.goals().find((goal) => goal.goalId === goalId);
      const held$ = this.savingsGoalService.getSavingsGoals().pipe(
        map((goals) => {
          const held = goals.find((goal) => goal.goalId === goalId);
          // Without this error a patch would go to an id that the bank no longer lists. The
          // failure also sets off `reload$`, which brings the store's list up to date.
          if (!held) {
            throw new Error('The goal is gone.');
          }
          return changeableIn(held);
        }),
      );
      // Compares three states, so that just the customer's own changes are laid over the bank's
      // goal. Known 1000 with transfer "old", entered 1200 with "old", held 1000 with "new": 1200
      // with "new" is saved. If the goal isn't known, the held one stands in, and whatever differs
      // from it counts as a change.
      return saveChange(held$, {
        change: (held) =>
          withChanges(held, known ? changeableIn(known) : held, changeableIn(savingsGoal)),
        save: (changed) => this.savingsGoalService.updateSavingsGoal(goalId, changed),
      });
    },
    {
      success: (savingsGoal, { payload: { goalId } }) =>
        savingsGoalActions.updateSavingsGoalSuccess({ payload: { goalId, savingsGoal } }),
      failure: ({ message }) => savingsGoalActions.updateSavingsGoalError({ error: message }),
    },
  );

  /** The list shows what was done: a goal can be saved or gone although nobody heard so. */
  readonly reload$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        savingsGoalActions.updateSavingsGoalSuccess,
        savingsGoalActions.createSavingsGoalError,
        savingsGoalActions.updateSavingsGoalError,
        savingsGoalActions.deleteSavingsGoalError,
      ),
      map(() => savingsGoalActions.getSavingsGoals()),
    ),
  );

  /**
   * Deletions may overlap. A refusal is checked against the list as well, since a goal that is
   * already gone can be refused with 404 and still counts as deleted.
   */
  readonly deleteSavingsGoal$ = callEffect(
    savingsGoalActions.deleteSavingsGoal,
    mergeMap,
    ({ goalId }) => {
      // If the goal isn't known, `accountId` is undefined and the check below rests on the goal's
      // id alone.
      const { accountId } = this.goals().find((goal) => goal.goalId === goalId) ?? {};
      return this.savingsGoalService.deleteSavingsGoal(goalId).pipe(
        orAsk(
          this.savingsGoalService.getSavingsGoals(),
          // Another device may have set a new one in its place: the customer hears of that before it goes, too.
          (goals) => goals.every((goal) => goal.goalId !== goalId && goal.accountId !== accountId),
          { evenIfRefused: true },
        ),
      );
    },
    {
      success: (_, { goalId }) => savingsGoalActions.deleteSavingsGoalSuccess({ payload: goalId }),
      failure: ({ message }) => savingsGoalActions.deleteSavingsGoalError({ error: message }),
    },
  );

  /** Keeps on the device which goals have celebrated, so that one does it again after it was raised. */
  readonly manageAchieved$ = createEffect(() =>
    this.actions$.pipe(
      ofType(UiActions.manageSavingsGoalsAchievedState),
      concatLatestFrom(() => [
        this.store.select(accountsFeature.selectSavingsGoals),
        this.store.select(accountsFeature.selectInternalAccounts),
        this.store.select(clientStorageSelectors.selectClientStorage),
      ]),
      concatMap(([{ payload: goalId }, goals, accounts, storage]): Action[] => {
        const reached = savingsGoalHelper.getSavingsGoalsAchieved(goals, accounts);
        if (reached.length === 0) {
          return [
            UiActions.resetSavingsGoalAnimationDisplayed(),
            UiActions.setSavingsGoalDialogVisibility({ payload: false }),
          ];
        }
        // Taking the id out first keeps it from being listed twice, and drops it when its goal is
        // no longer reached: at a balance of 5000, ["goal of trip"] becomes [] once that goal is
        // raised from 5000 to 9000.
        const others = (storage.savingsGoalAnimationDisplayed ?? []).filter((id) => id !== goalId);
        const isReached = reached.some((goal) => goal.goalId === goalId);
        const savingsGoalAnimationDisplayed = isReached && goalId ? [...others, goalId] : others;
        const payload = { savingsGoalAnimationDisplayed };
        return [ClientStorageActions.setClientStorageItems({ payload })];
      }),
    ),
  );
}

/**
 * Also leaves out a `transferId` that is null or empty, so a goal without a transfer looks the
 * same whether null or nothing was sent. The comparisons in create and update need that.
 */
const changeableIn = ({
  amount,
  dateToAchieve,
  frequency,
  transferId,
}: SavingsGoalChange): SavingsGoalChange => ({
  amount,
  dateToAchieve,
  frequency,
  ...(transferId && { transferId }),
});
