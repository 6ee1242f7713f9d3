import { CurrencyWithSymbolPipe } from '../foundation/pipes/currency-with-symbol.pipe';

/** The big number of a screen sets its cents smaller, so that the dollars are read at a glance. */
export function splitCents(text: string): { dollars: string; cents: string } {
  const cents = /(?<=\d)\.\d\d$/.exec(text)?.[0] ?? '';
  return { dollars: cents ? text.slice(0, -cents.length) : text, cents };
}

const formatter = new CurrencyWithSymbolPipe();

/** An amount with its sign and the "$" of its currency. */
export function money(
  amount: number | string | null | undefined,
  currency: string | undefined,
  ...settings: string[]
): string {
  return formatter.transform(amount, currency, 'symbol-narrow', ...settings);
}
