import { AmountSign } from '../../../core/model/money';
import type { Account } from '../../../data/accounts/account';
import { money } from '../../../design-system/display/money';

/** An amount in the account's currency, with a sign only below zero. */
export function shownAmount(value: number, { balance }: Pick<Account, 'balance'>): string {
  return money(value, balance?.currency, value < 0 ? AmountSign.negative : AmountSign.none);
}
