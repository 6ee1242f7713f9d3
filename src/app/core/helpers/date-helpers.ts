import { differenceInCalendarDays, parseISO } from 'date-fns';

export const dateHelpers = {
  /** "2026-03-01" becomes "01-03-2026". */
  convertSimpleDateFnsFormatToAusDateFnsFormat(date: string): string {
    return date.split('-').reverse().join('-');
  },

  /** Calendar days in the device's time zone: 0 for today, below 0 for past days. */
  getDifferenceInDaysFromToday(date: Date | string): number {
    return differenceInCalendarDays(typeof date === 'string' ? parseISO(date) : date, new Date());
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

function timeOf(date = ''): number {
  const time = Date.parse(date);
  return Number.isNaN(time) ? Infinity : time;
}
