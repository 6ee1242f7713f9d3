import { CurrencyWithSymbolPipe } from '../foundation/pipes/currency-with-symbol.pipe';

const formatter = new CurrencyWithSymbolPipe();

/** An amount with its sign and the "$" of its currency. */
export function money(
  amount: number | string | null | undefined,
  currency: string | undefined,
  ...settings: string[]
): string {
  return formatter.transform(amount, currency, 'symbol-narrow', ...settings);
}
