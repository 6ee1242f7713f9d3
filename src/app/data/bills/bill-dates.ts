import {
  addDays,
  addMonths,
  differenceInCalendarDays,
  differenceInCalendarMonths,
  formatISO,
  max,
  parseISO,
  startOfDay,
} from 'date-fns';
import type { Bill } from './bill';
import { BillFrequency } from './bills';

/** How far apart two due days are. */
const steps: Record<BillFrequency, { days: number } | { months: number }> = {
  [BillFrequency.DAILY]: { days: 1 },
  [BillFrequency.WEEKLY]: { days: 7 },
  [BillFrequency.FORTNIGHTLY]: { days: 14 },
  [BillFrequency.EVERY_FOUR_WEEKS]: { days: 28 },
  [BillFrequency.MONTHLY]: { months: 1 },
  [BillFrequency.EVERY_TWO_MONTHS]: { months: 2 },
  [BillFrequency.QUARTERLY]: { months: 3 },
  [BillFrequency.HALF_YEARLY]: { months: 6 },
  [BillFrequency.YEARLY]: { months: 12 },
};

/** The day that is written in the text, in whatever time zone; a moment in UTC is one on the device's calendar. */
export function billDayOf(date: string): Date {
  return date.endsWith('Z') ? startOfDay(parseISO(date)) : parseISO(date.slice(0, 10));
}

/** The start of the day with the offset that holds on that day. */
export const toBillDate = (day: Date): string => formatISO(startOfDay(day));

/**
 * The days on which a bill is due, from one day to another, both included. Each is counted from the stored
 * date, so a bill due on the 31st comes back to it after a short month. A bill of unknown frequency is due once.
 */
export function getDueDates(
  { date, frequency }: Pick<Bill, 'date' | 'frequency'>,
  from: Date,
  to: Date,
): Date[] {
  if (!date) {
    return [];
  }
  const first = billDayOf(date);
  const step = frequency && steps[frequency];
  if (!step) {
    return first >= startOfDay(from) && first <= to ? [first] : [];
  }
  const repeat = (count: number) =>
    'days' in step ? addDays(first, count * step.days) : addMonths(first, count * step.months);
  const passed =
    'days' in step
      ? differenceInCalendarDays(from, first) / step.days
      : differenceInCalendarMonths(from, first) / step.months;
  const dates: Date[] = [];
  for (let count = Math.max(0, Math.floor(passed)); repeat(count) <= to; count++) {
    if (repeat(count) >= startOfDay(from)) {
      dates.push(repeat(count));
    }
  }
  return dates;
}

/** From today on. Fewer, if the bill doesn't come again. */
export function getNextDueDates(bill: Pick<Bill, 'date' | 'frequency'>, count: number): Date[] {
  if (!bill.date) {
    return [];
  }
  const today = startOfDay(new Date());
  const last = addMonths(max([today, billDayOf(bill.date)]), 12 * count + 1);
  return getDueDates(bill, today, last).slice(0, count);
}

/** Today or later; the stored date of a bill that does not come again. */
export function getNextDueDate(date: string, frequency: BillFrequency | null): Date {
  const [next] = getNextDueDates({ date, frequency }, 1);
  return next ?? billDayOf(date);
}
