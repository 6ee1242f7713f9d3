/*
 * Turns a frequency and a count into the words a customer reads, the label for analytics and the
 * date of the last payment. The displayed label and the recurring check share one rule:
 * scheduleRepeatLabel decides what counts as never repeating, and isRecurringSchedule just
 * compares its result. The date calculation stands apart and works from two step tables.
 */
import { addDays, addMonths, format, parseISO } from 'date-fns';
import { ApiDateFormat, ScheduledFrequency } from '../../core/model/dates';

export const scheduledFrequencyOptions = Object.values(ScheduledFrequency).map((value) => ({
  label: value === ScheduledFrequency.HalfYearly ? 'Half-yearly' : value,
  value,
}));

export function getFrequencyLabel(frequency: string | null | undefined): string {
  const option = scheduledFrequencyOptions.find(({ value }) => value === frequency);
  // A frequency outside the enum is shown as it came, and a missing one gives an empty text.
  return option?.label ?? frequency ?? '';
}

/** A single payment is stored as one daily payment. */
export function scheduleRepeatLabel(
  frequency: string | null | undefined,
  numberOfTransfers?: number | null,
): string {
  const single = frequency === ScheduledFrequency.Daily && numberOfTransfers === 1;
  return !frequency || single ? ScheduledFrequency.Never : getFrequencyLabel(frequency);
}

export function isRecurringSchedule(
  frequency: string | null | undefined,
  numberOfTransfers?: number | null,
): boolean {
  return scheduleRepeatLabel(frequency, numberOfTransfers) !== ScheduledFrequency.Never;
}

/** A schedule as analytics name it. */
export function getScheduleTrackingLabel(
  endDate: string | null | undefined,
  frequency: string | null | undefined,
  numberOfTransfers: number | null | undefined,
): string {
  if (!frequency) {
    return 'init';
  }
  const repeating = `repeating ${frequency}`;
  // The count is looked at before the end date, so a schedule with both is labelled by its number.
  // A count of 0 is taken as not set.
  if (numberOfTransfers) {
    return `${repeating}, number of transfers set`;
  }
  if (endDate) {
    return `${repeating}, end date set`;
  }
  return frequency === ScheduledFrequency.Never ? repeating : `${repeating}, no end set`;
}

/**
 * A frequency in neither table, such as Never, leaves the date where it is.
 */
const daysBetween: Partial<Record<string, number>> = { Daily: 1, Weekly: 7, Fortnightly: 14 };
const monthsBetween: Partial<Record<string, number>> = {
  Monthly: 1,
  Quarterly: 3,
  HalfYearly: 6,
  Yearly: 12,
};

export const scheduleDateHelpers = {
  /** Dates are "yyyy-MM-dd". Months are counted from the first date: 31 January, 28 February, 31 March. */
  calculateLastTransferDate(
    transferDate: string,
    frequency: ScheduledFrequency | null | undefined,
    count: number,
  ): string {
    const steps = count - 1;
    // No frequency stands in both tables, so at least one of the two shifts is 0. Fortnightly, 3
    // times from 2026-04-01, is 2 steps of 14 days: 28 days on, 2026-04-29.
    const days = steps * (daysBetween[frequency ?? ''] ?? 0);
    const months = steps * (monthsBetween[frequency ?? ''] ?? 0);
    return format(addMonths(addDays(parseISO(transferDate), days), months), ApiDateFormat);
  },
};
