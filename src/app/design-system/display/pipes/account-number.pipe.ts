import { Pipe, PipeTransform } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';

@Pipe({ name: 'accountNumber' })
export class AccountNumberPipe implements PipeTransform {
  transform(accountNumber: string | null | undefined): string {
    return formatters.formatAccountNumber(accountNumber ?? '');
  }
}
