/*
 * Writes a start and an end date as one range, by default with the year only at the end.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';

type DateValue = string | number | Date | null | undefined;

/**
 * Either end falls back to the present moment when it is missing or empty. Strings go through
 * parseISO, so a bare date keeps its local day.
 */
const formatDay = (value: DateValue, pattern: string) =>
  format(
    typeof value === 'string' && value ? parseISO(value) : new Date(value || Date.now()),
    pattern,
  );

/** "1 Mar - 31 Mar 2024"; an open end is today. */
@Pipe({ name: 'period' })
export class PeriodPipe implements PipeTransform {
  transform(
    { startDate, endDate }: { startDate?: DateValue; endDate?: DateValue },
    startPattern = 'd MMM',
    endPattern = 'd MMM yyyy',
  ): string {
    return `${formatDay(startDate, startPattern)} - ${formatDay(endDate, endPattern)}`;
  }
}
