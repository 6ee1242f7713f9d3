/** Dates as the back end sends and expects them. */
export const ApiDateFormat = 'yyyy-MM-dd';
export const AusDateFormat = 'dd-MM-yyyy';
export const AusLongDateFormat = 'dd MMM yyyy';

/** How often a scheduled payment repeats. */
export const ScheduledFrequency = {
  Never: 'Never',
  Daily: 'Daily',
  Weekly: 'Weekly',
  Fortnightly: 'Fortnightly',
  Monthly: 'Monthly',
  Quarterly: 'Quarterly',
  HalfYearly: 'HalfYearly',
  Yearly: 'Yearly',
} as const;
export type ScheduledFrequency = (typeof ScheduledFrequency)[keyof typeof ScheduledFrequency];

export const RangeLimitUnit = { days: 'days', months: 'months', years: 'years' } as const;
export type RangeLimitUnit = (typeof RangeLimitUnit)[keyof typeof RangeLimitUnit];

export const DatepickerCloseButtonText = { cancel: 'Cancel', back: 'Back' } as const;
export type DatepickerCloseButtonText =
  (typeof DatepickerCloseButtonText)[keyof typeof DatepickerCloseButtonText];

/** How the end of a scheduled payment is chosen. */
export const ScheduleEndOption = {
  ChooseDate: 'CHOOSE_DATE',
  NumberOfPayments: 'NUMBER_OF_PAYMENTS',
  NoEndDate: 'NO_END_DATE',
} as const;
export type ScheduleEndOption = (typeof ScheduleEndOption)[keyof typeof ScheduleEndOption];

/** How often the customer puts money towards a savings goal. */
export const SavingsGoalFrequency = {
  WEEKLY: 'WEEKLY',
  FORTNIGHTLY: 'FORTNIGHTLY',
  MONTHLY: 'MONTHLY',
  /** The customer does not know yet. */
  UNKNOWN: 'UNKNOWN',
} as const;
export type SavingsGoalFrequency = (typeof SavingsGoalFrequency)[keyof typeof SavingsGoalFrequency];

/** Listed in this order wherever one is chosen. */
export const Weekday = {
  MONDAY: 'Monday',
  TUESDAY: 'Tuesday',
  WEDNESDAY: 'Wednesday',
  THURSDAY: 'Thursday',
  FRIDAY: 'Friday',
  SATURDAY: 'Saturday',
  SUNDAY: 'Sunday',
} as const;
export type Weekday = (typeof Weekday)[keyof typeof Weekday];
