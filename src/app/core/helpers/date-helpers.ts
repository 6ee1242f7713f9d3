import { differenceInCalendarDays, format, parseISO } from 'date-fns';

export const dateHelpers = {
  /** "2026-03-01" becomes "01-03-2026". */
  convertSimpleDateFnsFormatToAusDateFnsFormat(date: string): string {
    return date.split('-').reverse().join('-');
  },

  /** Calendar days in the device's time zone: 0 for today, below 0 for past days. */
  getDifferenceInDaysFromToday(date: Date | string): number {
    return differenceInCalendarDays(dateOf(date), new Date());
  },

  /** True on the day itself, too. */
  isDayAndMonthAnniversary(date: Date | string): boolean {
    const [day, today] = [dateOf(date), new Date()];
    return day.getDate() === today.getDate() && day.getMonth() === today.getMonth();
  },

  /** The first and the last day of the financial year that the date lies in. */
  getCurrentFinancialYear(date = new Date()): { from: Date; to: Date } {
    const year = date.getFullYear() - (date.getMonth() < 6 ? 1 : 0);
    return { from: new Date(year, 6, 1), to: new Date(year + 1, 5, 30) };
  },

  /** Sent with searches, exports and insights, whose days begin at the customer's midnight. */
  getDeviceTimezone(): string {
    return Intl.DateTimeFormat().resolvedOptions().timeZone;
  },

  /** Sorts ISO 8601 texts, the newest first. What is not a date counts as new. */
  compareISODates(a: string | undefined, b: string | undefined): number {
    const [timeOfA, timeOfB] = [timeOf(a), timeOf(b)];
    return timeOfA === timeOfB ? 0 : timeOfB - timeOfA;
  },
};

/** "1st July". */
export function formatShortReadableDate(date: Date | string): string {
  return format(dateOf(date), 'do MMMM');
}

/** Plain dates are days in the device's time zone. */
function dateOf(date: Date | string): Date {
  return typeof date === 'string' ? parseISO(date) : date;
}

function timeOf(date = ''): number {
  const time = Date.parse(date);
  return Number.isNaN(time) ? Infinity : time;
}
