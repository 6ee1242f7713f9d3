import type { ScheduledFrequency } from '../../../core/model/dates';
import type { ScheduledRecurringOptions } from '../../../data/scheduled-payments/scheduled-transfer';

/** When the payment goes out, and how it repeats. Without a date it goes out now. */
export type ScheduledOptions = Omit<ScheduledRecurringOptions, 'frequency'> & {
  frequency: ScheduledFrequency | null;
};
