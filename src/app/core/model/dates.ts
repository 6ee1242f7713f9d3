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
