import { Pipe, PipeTransform } from '@angular/core';

/** An account number of which only the last four digits can be read: x-5678. */
@Pipe({ name: 'accountNumberMask' })
export class AccountNumberMaskPipe implements PipeTransform {
  /** With `showMaskedDigits` there is an x for each hidden digit. A blank as separator disappears. */
  transform(
    accountNumber: string | null | undefined,
    showMaskedDigits = false,
    separator = '-',
  ): string {
    if (!accountNumber) {
      return '';
    }
    const hidden = accountNumber.slice(0, -4).replace(/\D/g, '');
    const mask = showMaskedDigits ? 'x'.repeat(hidden.length) : 'x';
    return `${mask}${separator}${accountNumber.slice(-4)}`.replace(/\s/g, '');
  }
}
