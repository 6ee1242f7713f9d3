/*
 * Holds the known goals, the progress of the four requests on them and the goal that is being
 * entered. Successes also change the list: a load replaces it, a creation swaps out the account's
 * earlier goal, an update merges the saved parts and a deletion filters by id. The merge first
 * sets `transferId` to null, so a change that lacks it takes the transfer off. A running load
 * keeps the earlier loaded flag, so goals loaded before still count as loaded.
 */
import { createReducer, on } from '@ngrx/store';
import type { SavingsGoalFrequency } from '../../core/model/dates';
import { operation } from '../../core/store/operation';
import type { SavingsGoal } from './savings-goal';
import { savingsGoalActions } from './savings-goals.actions';

/**
 * The four operations name separate fields, so the reload that follows an update doesn't wipe out
 * that update's result. The reducer spreads `idle`, `running`, `succeeded` or `failed(error)` into
 * the state.
 */
const load = operation({
  loading: 'savingsGoalsLoading',
  done: 'savingsGoalsLoaded',
  error: 'savingsGoalsError',
});
const creation = operation({
  loading: 'savingsGoalCreating',
  done: 'savingsGoalCreated',
  error: 'savingsGoalCreateError',
});
const update = operation({
  loading: 'savingsGoalUpdating',
  done: 'savingsGoalUpdated',
  error: 'savingsGoalUpdateError',
});
const deletion = operation({
  loading: 'savingsGoalDeleting',
  done: 'savingsGoalDeleted',
  error: 'savingsGoalDeleteError',
});

/** What the customer has entered for the goal that is set up or changed. Without an id it is a new one. */
const nothingSelected = {
  savingsGoalAmount: null as number | null,
  savingsGoalDateToAchieve: null as string | null,
  savingsGoalFrequency: null as SavingsGoalFrequency | null,
  savingsGoalId: null as string | null,
  savingsGoalTransferId: null as string | null,
};

/**
 * One flat object, so the field names of its parts must differ: a later spread would overwrite an
 * earlier one.
 */
export const savingsGoalsState = {
  savingsGoals: [] as SavingsGoal[],
  ...load.idle,
  ...creation.idle,
  ...update.idle,
  ...deletion.idle,
  ...nothingSelected,
};
/**
 * Derived from the starting values, which is why the empty ones above are cast: a bare null would
 * be typed as null alone and take no number or text later.
 */
type SavingsGoalsState = typeof savingsGoalsState;

/** The one that feeds the selected goal: a change on another device may have given it another id. */
function transferNow(
  { savingsGoalId, savingsGoalTransferId }: SavingsGoalsState,
  goals: readonly SavingsGoal[],
): string | null {
  // Finds nothing while a new goal is entered, as its id is null, and also when the goal is
  // missing from the loaded list.
  const goal = goals.find(({ goalId }) => goalId === savingsGoalId);
  // Entered "old" and loaded "new" gives "new"; loaded without a transfer gives null. If no goal
  // is found, the entered id stays. If the customer has taken the transfer off, the null stays
  // too: a load must not bring it back.
  return goal && savingsGoalTransferId ? (goal.transferId ?? null) : savingsGoalTransferId;
}

/** The goals that are known stay during a load and after one that fails. */
export const savingsGoalsReducer = createReducer(
  savingsGoalsState,

  on(savingsGoalActions.getSavingsGoals, (state): SavingsGoalsState => ({
    ...state,
    ...load.running,
    savingsGoalsLoaded: state.savingsGoalsLoaded,
  })),
  on(savingsGoalActions.getSavingsGoalsSuccess, (state, { payload }): SavingsGoalsState => ({
    ...state,
    ...load.succeeded,
    savingsGoals: payload,
    savingsGoalTransferId: transferNow(state, payload),
  })),
  on(savingsGoalActions.getSavingsGoalsError, (state, { error }): SavingsGoalsState => ({
    ...state,
    ...load.failed(error),
  })),
  on(savingsGoalActions.resetGetSavingsGoals, (state): SavingsGoalsState => ({
    ...state,
    ...load.idle,
  })),

  on(savingsGoalActions.createSavingsGoal, (state): SavingsGoalsState => ({
    ...state,
    ...creation.running,
  })),
  on(savingsGoalActions.createSavingsGoalSuccess, (state, { payload }): SavingsGoalsState => ({
    ...state,
    ...creation.succeeded,
    // It takes the place of the account's earlier goal.
    savingsGoals: [
      ...state.savingsGoals.filter(({ accountId }) => accountId !== payload.accountId),
      payload,
    ],
  })),
  on(savingsGoalActions.createSavingsGoalError, (state, { error }): SavingsGoalsState => ({
    ...state,
    ...creation.failed(error),
  })),

  on(savingsGoalActions.updateSavingsGoal, (state): SavingsGoalsState => ({
    ...state,
    ...update.running,
  })),
  on(savingsGoalActions.updateSavingsGoalSuccess, (state, { payload }): SavingsGoalsState => ({
    ...state,
    ...update.succeeded,
    savingsGoals: state.savingsGoals.map((goal) =>
      goal.goalId === payload.goalId ? { ...goal, transferId: null, ...payload.savingsGoal } : goal,
    ),
  })),
  on(savingsGoalActions.updateSavingsGoalError, (state, { error }): SavingsGoalsState => ({
    ...state,
    ...update.failed(error),
  })),

  on(savingsGoalActions.deleteSavingsGoal, (state): SavingsGoalsState => ({
    ...state,
    ...deletion.running,
  })),
  on(savingsGoalActions.deleteSavingsGoalSuccess, (state, { payload }): SavingsGoalsState => ({
    ...state,
    ...deletion.succeeded,
    savingsGoals: state.savingsGoals.filter(({ goalId }) => goalId !== payload),
  })),
  on(savingsGoalActions.deleteSavingsGoalError, (state, { error }): SavingsGoalsState => ({
    ...state,
    ...deletion.failed(error),
  })),
  on(savingsGoalActions.setSelectedSavingsGoal, (state, { payload }): SavingsGoalsState => ({
    ...state,
    savingsGoalAmount: payload.amount,
    savingsGoalDateToAchieve: payload.dateToAchieve,
    savingsGoalFrequency: payload.frequency,
    savingsGoalId: payload.goalId,
    savingsGoalTransferId: payload.transferId ?? null,
  })),
  on(savingsGoalActions.resetSelectedSavingsGoal, (state): SavingsGoalsState => ({
    ...state,
    ...nothingSelected,
  })),
  on(savingsGoalActions.setSavingsGoalAmountAndDate, (state, { payload }): SavingsGoalsState => ({
    ...state,
    savingsGoalAmount: payload.amount,
    savingsGoalDateToAchieve: payload.dateToAchieve,
  })),
  on(savingsGoalActions.resetSavingsGoalTransferId, (state): SavingsGoalsState => ({
    ...state,
    savingsGoalTransferId: null,
  })),
);
