/*
 * Puts a due date into words: how far away it is, then the day itself.
 */
import { format } from 'date-fns';
import { ComingUpDaysPipe } from '../../design-system/display/pipes/coming-up-days.pipe';

/**
 * One instance, made without injection, serves every call.
 */
const distance = new ComingUpDaysPipe();

/** "Due in 5 days • Mon 24 Mar". */
export const formatBillDueText = (date: Date): string =>
  `Due ${distance.transform(date, 'in').toLowerCase()} • ${format(date, 'E d MMM')}`;
