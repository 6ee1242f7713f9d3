import { Pipe, PipeTransform } from '@angular/core';
import { format, toDate } from 'date-fns';
import { parseISO } from 'date-fns/parseISO';

/** When a payment was made: 09:05am, Mon 3 Jun 2024. */
@Pipe({ name: 'transactionDate' })
export class TransactionDatePipe implements PipeTransform {
  transform(date: string | number | Date | null | undefined): string {
    if (!date) {
      return '';
    }
    return format(
      typeof date === 'string' ? parseISO(date) : toDate(date),
      'hh:mmaaa, E d MMM yyyy',
    );
  }
}
