/** How the account list is grouped. */
export const AccountListGroupBy = { BANK: 'bank', ACCOUNT: 'account' } as const;
export type AccountListGroupBy = (typeof AccountListGroupBy)[keyof typeof AccountListGroupBy];

/** Tiles of the bill planner that the customer can dismiss. */
export const BillPlannerActionTile = {
  PAYCYCLE: 'PAYCYCLE',
  CONNECT_ACCOUNTS: 'CONNECT_ACCOUNTS',
  SPOTTED_BILLS_REVIEW: 'SPOTTED_BILLS_REVIEW',
} as const;
export type BillPlannerActionTile =
  (typeof BillPlannerActionTile)[keyof typeof BillPlannerActionTile];

export const BillPlannerTab = { MONTHLY: 'MONTHLY', PAYCYCLE: 'PAYCYCLE' } as const;
export type BillPlannerTab = (typeof BillPlannerTab)[keyof typeof BillPlannerTab];

/** How often the customer is paid, and the period of the views of income and spending. */
export const InsightsFrequency = {
  WEEKLY: 'Weekly',
  FORTNIGHTLY: 'Fortnightly',
  MONTHLY: 'Monthly',
} as const;
export type InsightsFrequency = (typeof InsightsFrequency)[keyof typeof InsightsFrequency];

/** Offered beside the frequencies: the view follows the customer's paydays. */
export const payCycleLabel = 'Pay cycle';

export const SavingsGraphTimeFrame = {
  oneMonth: '1M',
  threeMonths: '3M',
  sixMonths: '6M',
  twelveMonths: '12M',
} as const;
export type SavingsGraphTimeFrame =
  (typeof SavingsGraphTimeFrame)[keyof typeof SavingsGraphTimeFrame];

export const AppPreferencesVersion = { V1: 1 } as const;
