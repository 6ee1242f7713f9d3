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

/** The parts of a goal that can be changed. A missing `transferId` takes the transfer off the goal. */
export type SavingsGoalChange = Omit<SavingsGoal, 'goalId' | 'accountId'>;

export const SavingsGoalFrequency = {
  WEEKLY: 'WEEKLY',
  FORTNIGHTLY: 'FORTNIGHTLY',
  MONTHLY: 'MONTHLY',
  /** The customer does not know yet. */
  UNKNOWN: 'UNKNOWN',
} as const;
export type SavingsGoalFrequency = (typeof SavingsGoalFrequency)[keyof typeof SavingsGoalFrequency];
