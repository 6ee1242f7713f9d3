import { CurrencyPipe } from '@angular/common';
import { currencyHelpers } from '../../core/helpers/currency-helpers';

const formatter = new CurrencyPipe('en-US');

/** An amount with its sign and the "$" of its currency. */
export function money(
  amount: number | string | null | undefined,
  currency: string | undefined,
  ...settings: string[]
): string {
  return currencyHelpers.formatCurrencyValue(
    formatter,
    amount,
    currency,
    'symbol-narrow',
    ...settings,
  );
}
