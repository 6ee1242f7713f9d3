import type { SavingsGoalFrequency } from '../../core/model/dates';

/** A balance that a savings account is to reach. The app shows and edits one for each account. */
export interface SavingsGoal {
  goalId: string;
  accountId: string;
  /** Dollars. */
  amount: number;
  /** "yyyy-MM-dd". */
  dateToAchieve: string;
  frequency: SavingsGoalFrequency;
  /** The recurring transfer that feeds the account. */
  transferId?: string | null;
}

export type NewSavingsGoal = Omit<SavingsGoal, 'goalId'>;

/** As the customer has entered it, not yet saved. Without an id it is a new one. */
export type EnteredSavingsGoal = NewSavingsGoal & { goalId: string | null };

/** The parts of a goal that can be changed. A missing `transferId` takes the transfer off the goal. */
export type SavingsGoalChange = Omit<SavingsGoal, 'goalId' | 'accountId'>;

/** The recurring transfer that feeds a goal, while the goal is set up or changed. */
export const ScheduledTransferFlow = {
  /** A new one is being set up. */
  SetupTransfer: 'SetupTransfer',
  /** The one that there is follows the goal. */
  EditTransfer: 'EditTransfer',
} as const;
export type ScheduledTransferFlow =
  (typeof ScheduledTransferFlow)[keyof typeof ScheduledTransferFlow];
