import { Pipe, PipeTransform } from '@angular/core';
import { dateHelpers } from '../../../core/helpers/date-helpers';
import { stringHelpers } from '../../../core/helpers/string-helpers';

/** How far away a day is: "Today", "Tomorrow", 3 days, 1 day ago. */
@Pipe({ name: 'comingUpDays' })
export class ComingUpDaysPipe implements PipeTransform {
  /** The prefix stands before a number of days to come only. */
  transform(date: string | Date | null | undefined, prefix = '', spaceAfterPrefix = true): string {
    if (!date) {
      return '';
    }
    const days = dateHelpers.getDifferenceInDaysFromToday(date);
    if (days === 0) {
      return 'Today';
    }
    if (days === 1) {
      return 'Tomorrow';
    }
    const count = Math.abs(days);
    const text = `${count} ${stringHelpers.makePlural('day', count)}`;
    if (days < 0) {
      return `${text} ago`;
    }
    return prefix ? prefix + (spaceAfterPrefix ? ' ' : '') + text : text;
  }
}
