/** Offered in this order. */
export const BillFrequency = {
  DAILY: 'DAILY',
  WEEKLY: 'WEEKLY',
  FORTNIGHTLY: 'FORTNIGHTLY',
  EVERY_FOUR_WEEKS: 'EVERY_FOUR_WEEKS',
  MONTHLY: 'MONTHLY',
  EVERY_TWO_MONTHS: 'EVERY_TWO_MONTHS',
  QUARTERLY: 'QUARTERLY',
  HALF_YEARLY: 'HALF_YEARLY',
  YEARLY: 'YEARLY',
} as const;
export type BillFrequency = (typeof BillFrequency)[keyof typeof BillFrequency];

/** Where a bill comes from. */
export const BillType = {
  MANUAL: 'MANUAL',
  /** Found among the transactions and accepted by the customer. */
  SPOTTED: 'SPOTTED',
  /** The entry of the timeline that opens an empty form. */
  NEW_BILL: 'NEW_BILL',
  /** Filled in from a transaction. */
  TRANSACTION: 'TRANSACTION',
} as const;
export type BillType = (typeof BillType)[keyof typeof BillType];

export const billNameMaxLength = 60;
export const billDescriptionMaxLength = 280;
