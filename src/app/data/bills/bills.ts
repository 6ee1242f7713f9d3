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
  /** Filled in from a transaction. */
  TRANSACTION: 'TRANSACTION',
} as const;
export type BillType = (typeof BillType)[keyof typeof BillType];

export const BillFrequencyLabel: Record<BillFrequency, string> = {
  DAILY: 'Daily',
  WEEKLY: 'Weekly',
  FORTNIGHTLY: 'Fortnightly',
  EVERY_FOUR_WEEKS: 'Every four weeks',
  MONTHLY: 'Monthly',
  EVERY_TWO_MONTHS: 'Every two months',
  QUARTERLY: 'Quarterly',
  HALF_YEARLY: 'Half-yearly',
  YEARLY: 'Yearly',
};
export const billFrequencyOptions = Object.values(BillFrequency).map((value) => ({
  text: BillFrequencyLabel[value],
  value,
}));

/** The back end may send others. */
export const isBillFrequency = (value: unknown): value is BillFrequency =>
  Object.values<unknown>(BillFrequency).includes(value);

export const billNameMaxLength = 60;
export const billDescriptionMaxLength = 280;
