/*
 * Declares the messages by which savings goals are loaded, created, changed and deleted, and by
 * which the goal being entered is kept. A request is followed by its success or its error, which
 * the effects send and the reducer records.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { NewSavingsGoal, SavingsGoal, SavingsGoalChange } from './savings-goal';

/**
 * Fixes the payload type without calling `props` yet: the calls follow in the group below.
 */
const failure = props<{ error: string }>;
/**
 * Request and success share this shape, so the reducer can write the saved parts into the goal
 * with the id.
 */
const change = props<{ payload: { goalId: string; savingsGoal: SavingsGoalChange } }>;

/** Part of `AccountsActions`. */
export const savingsGoalActions = createActionGroup({
  source: 'Accounts',
  events: {
    GetSavingsGoals: emptyProps(),
    GetSavingsGoalsSuccess: props<{ payload: SavingsGoal[] }>(),
    GetSavingsGoalsError: failure(),
    ResetGetSavingsGoals: emptyProps(),

    CreateSavingsGoal: props<{ payload: NewSavingsGoal }>(),
    CreateSavingsGoalSuccess: props<{ payload: SavingsGoal }>(),
    CreateSavingsGoalError: failure(),

    UpdateSavingsGoal: change(),
    UpdateSavingsGoalSuccess: change(),
    UpdateSavingsGoalError: failure(),

    DeleteSavingsGoal: props<{ goalId: string }>(),
    DeleteSavingsGoalSuccess: props<{ payload: string }>(),
    DeleteSavingsGoalError: failure(),

    /** Fills in the goal that the customer sets up or changes. */
    SetSelectedSavingsGoal: props<{ payload: SavingsGoal }>(),
    ResetSelectedSavingsGoal: emptyProps(),
    SetSavingsGoalAmountAndDate: props<{ payload: { amount: number; dateToAchieve: string } }>(),
    ResetSavingsGoalTransferId: emptyProps(),
  },
});
