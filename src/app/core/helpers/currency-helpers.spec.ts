/*
 * Checks the texts that amounts turn into: with a sign, in dollars with or without cents, and
 * through the formatter that stands in for Angular's currency pipe.
 */
import { CurrencyPipe } from '@angular/common';
import { AmountSign } from '../model/money';
import { currencyFormatter, currencyHelpers } from './currency-helpers';

it.each([
  [4.12, [], '+$4.12'],
  ['-1234.5', [], '-$1,234.50'],
  [0, [AmountSign.positive], '$0.00'],
  [-20, [AmountSign.none], '$20.00'],
  [20, [AmountSign.negative], '-$20.00'],
  ['', [], ''],
  [null, [], ''],
])('shows %s with the sign option %s as "%s"', (value, sign, text) => {
  // The sign option sits between currency and display, so it must be taken out before the
  // formatter reads its settings by position.
  const settings = ['AUD', ...sign, 'symbol-narrow'];
  expect(currencyHelpers.formatCurrencyValue(currencyFormatter, value, ...settings)).toBe(text);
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

// The empty settings make both sides fall back to US dollars.
it.each([
  [1234.5, ['AUD', 'symbol-narrow']],
  [1234, ['AUD', 'symbol-narrow', '1.0-2']],
  [1234.567, ['AUD', 'symbol', '1.2']],
  [1234.567, ['AUD', 'symbol-narrow', '1.0-3']],
  [0.5, []],
])('writes %s with the settings %s as the currency pipe does', (amount, settings) => {
  // The pipe itself supplies the expected text; its locale has to match the "en-US" of the
  // formatter.
  const pipe = new CurrencyPipe('en-US');
  expect(currencyFormatter.transform(amount, ...settings)).toBe(
    pipe.transform(amount, ...settings),
  );
});
