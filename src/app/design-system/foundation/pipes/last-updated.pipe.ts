/*
 * Words the age of a moment: the largest fitting unit within a day, the date after that, and
 * nothing beyond a year unless asked.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';
import { stringHelpers } from '../../../core/helpers/string-helpers';

/**
 * Largest unit first, since the first match wins. The last number is the least count a unit is
 * used for, so 9 seconds match none.
 */
const units: [unit: string, seconds: number, from: number][] = [
  ['hour', 3600, 1],
  ['minute', 60, 1],
  ['second', 1, 10],
];

const day = 24 * 3600;

/** How old something is: "Updated 3 hours ago"; from a day on its date. */
@Pipe({ name: 'lastUpdated' })
export class LastUpdatedPipe implements PipeTransform {
  /** What is older than a year shows only with `showOld`. */
  transform(
    value: string | number | Date | null | undefined,
    prefix = 'Updated ',
    withTime = false,
    showOld = false,
  ): string {
    if (!value) {
      return '';
    }
    const date = typeof value === 'string' ? parseISO(value) : new Date(value);
    // Whole seconds; a moment in the future gives a negative age, which fits no unit and ends as
    // "just now".
    const age = Math.trunc((Date.now() - date.getTime()) / 1000);
    // 366 days, so that a leap year still counts as within the year.
    if (age >= 366 * day && !showOld) {
      return '';
    }
    if (age >= day) {
      return prefix + format(date, withTime ? 'd MMM yyyy h:mm aaa' : 'd MMM yyyy');
    }
    for (const [unit, seconds, from] of units) {
      const count = Math.trunc(age / seconds);
      if (count >= from) {
        return `${prefix}${count} ${stringHelpers.makePlural(unit, count)} ago`;
      }
    }
    // Ages of 3 to 9 seconds end here.
    if (age > 2) {
      return `${prefix}a few seconds ago`;
    }
    return prefix ? `${prefix}just now` : 'Just now';
  }
}
