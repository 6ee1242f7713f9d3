/*
 * Words the distance to a due date in calendar days, whatever the time of day.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { parseISO } from 'date-fns/parseISO';

/** How far off a due date is: "In 3 days". */
@Pipe({ name: 'dateCountdown' })
export class DateCountdownPipe implements PipeTransform {
  transform(value: string | number | Date | null | undefined): string {
    if (!value) {
      return '';
    }
    // parseISO reads a bare date as local midnight; new Date would take it as UTC and could shift
    // the day.
    const date = typeof value === 'string' ? parseISO(value) : new Date(value);
    const days = differenceInCalendarDays(date, new Date());
    if (days < 0) {
      return 'Due date has passed';
    }
    // Only 0 and 1 have a word; from 2 on the lookup is undefined and the count steps in.
    return ['Today', 'Tomorrow'][days] ?? `In ${days} days`;
  }
}
