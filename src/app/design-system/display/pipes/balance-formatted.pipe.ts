import { Pipe, PipeTransform } from '@angular/core';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { money } from '../money';

/** An amount, or the balance to show of an account, with its sign. */
@Pipe({ name: 'balanceFormatted' })
export class BalanceFormattedPipe implements PipeTransform {
  transform(
    value: number | Pick<Account, 'type' | 'balance'> | null | undefined,
    showSign = true,
    showPositiveSign = true,
    currency: string | undefined = DefaultCurrency,
  ): string {
    if (!value && value !== 0) {
      return '';
    }
    const amount = typeof value === 'number' ? value : accountHelpers.balanceToShow(value);
    const code = typeof value === 'number' ? currency : value.balance?.currency;
    const positiveSign = showPositiveSign ? AmountSign.positive : AmountSign.none;
    const sign = (amount ?? 0) > 0 ? positiveSign : AmountSign.negative;
    return money(amount, code, showSign ? sign : AmountSign.none);
  }
}
