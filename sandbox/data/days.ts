import { TZDate } from '@date-fns/tz';
import { max } from 'date-fns/max';
import { startOfDay } from 'date-fns/startOfDay';

/** Where the bank and its customers are. */
export const timeZone = 'Australia/Sydney';

/** The ISO time at "HH:mm" so many days ago; days to come are below zero. */
export function at(daysAgo: number, time: string): string {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const [year = 0, month = 0, day = 0] = dayOf(Date.now(), timeZone).split('-').map(Number);
  const moment = new TZDate(year, month - 1, day - daysAgo, hours, minutes, 0, timeZone);
  return new Date(+moment).toISOString();
}

/** So many minutes ago, but still today. */
export function today(minutesAgo: number): string {
  const now = TZDate.tz(timeZone);
  return new Date(+max([+now - minutesAgo * 60_000, startOfDay(now)])).toISOString();
}

/** "yyyy-MM-dd" of a moment, in the zone of whoever asks. */
export function dayOf(moment: string | number, zone: string): string {
  const format =
    formats.get(zone) ?? new Intl.DateTimeFormat('en-CA', { timeZone: zone, dateStyle: 'short' });
  formats.set(zone, format);
  return format.format(new Date(moment));
}

/** By time zone: making one takes longer than writing a hundred days. */
const formats = new Map<string, Intl.DateTimeFormat>();

/** "yyyy-MM-dd" of a day to come, where the bank is. */
export const inDays = (days: number): string => dayOf(at(-days, '12:00'), timeZone);
