import { Pipe, PipeTransform } from '@angular/core';
import { AmountSign, DefaultCurrency } from '../../core/model/money';
import { money } from '../../design-system/display/money';

/** "$45.00": bills are always to be paid, so there is no sign. */
@Pipe({ name: 'billAmount' })
export class BillAmountPipe implements PipeTransform {
  transform(amount: number | string | null | undefined): string {
    return money(amount, DefaultCurrency, AmountSign.none);
  }
}
