import { CurrencyPipe } from '@angular/common';
import { AmountSign } from '../model/money';
import { currencyHelpers } from './currency-helpers';

const pipe = new CurrencyPipe('en-US');

it.each([
  [4.12, [], '+$4.12'],
  ['-1234.5', [], '-$1,234.50'],
  [0, [AmountSign.positive], '$0.00'],
  [-20, [AmountSign.none], '$20.00'],
  [20, [AmountSign.negative], '-$20.00'],
  ['', [], ''],
  [null, [], ''],
])('shows %s with the sign option %s as "%s"', (value, sign, text) => {
  const settings = ['AUD', ...sign, 'symbol-narrow'];
  expect(currencyHelpers.formatCurrencyValue(pipe, value, ...settings)).toBe(text);
});

it.each([
  [1234.5, false, '$1,234.50'],
  [1234, true, '$1,234'],
  [1234.5, true, '$1,234.50'],
  [0, true, '$0.00'],
  [undefined, true, ''],
])('writes %s (compact: %s) as "%s"', (amount, compact, text) => {
  expect(currencyHelpers.formatToCurrency(amount, compact)).toBe(text);
});
