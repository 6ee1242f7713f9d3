import { Pipe, PipeTransform } from '@angular/core';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';

const dayNames: Record<number, string> = { [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' };

/** A date that says so when it is today or next to it: "Today, 5 Mar 2024". */
@Pipe({ name: 'dateWithToday' })
export class DateWithTodayPipe implements PipeTransform {
  /** `dayPattern` stands before the date of other days; without `withDate` the day's name stands alone. */
  transform(
    value: string | number | Date | null | undefined,
    dayPattern: string | null,
    datePattern: string,
    withDate = true,
  ): string {
    if (!value) {
      return '';
    }
    const date = typeof value === 'string' ? parseISO(value) : new Date(value);
    const name = dayNames[differenceInCalendarDays(date, new Date())];
    if (name) {
      return withDate ? `${name}, ${format(date, datePattern)}` : name;
    }
    return format(date, dayPattern ? `${dayPattern}, ${datePattern}` : datePattern);
  }
}
