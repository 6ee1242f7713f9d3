import { AmountSign, DefaultCurrency } from '../model/money';

interface CurrencyFormatter {
  transform(value: number, ...settings: (string | undefined)[]): string | null;
}

/** By their settings: a formatter takes longer to make than the amounts of a whole screen to write. */
const formats = new Map<string, Intl.NumberFormat>();

/** Takes the settings of Angular's currency pipe, which itself would weigh on the first screen. */
export const currencyFormatter: CurrencyFormatter = {
  transform(value, currency = 'USD', display = 'symbol', digits = '') {
    const settings = [currency, display, digits].join();
    const format = formats.get(settings) ?? createFormat(currency, display, digits);
    formats.set(settings, format);
    return format.format(value);
  },
};

function createFormat(currency: string, display: string, digits: string): Intl.NumberFormat {
  const [, , least, , most] = /^(\d+)?(\.(\d+)(-(\d+))?)?$/.exec(digits)?.slice(1) ?? [];
  return new Intl.NumberFormat('en-US', {
    style: 'currency',
    currency,
    currencyDisplay: display === 'symbol-narrow' ? 'narrowSymbol' : 'symbol',
    minimumFractionDigits: least ? Number(least) : undefined,
    maximumFractionDigits: most ? Number(most) : undefined,
  });
}

const signs: readonly unknown[] = Object.values(AmountSign);

export const currencyHelpers = {
  /**
   * An amount with its sign in front: "+$4.12". The settings are those of the currency pipe; an
   * `AmountSign` among them is shown whatever the amount's own sign. Nothing gives the empty text.
   */
  formatCurrencyValue(
    formatter: CurrencyFormatter,
    value: number | string | null | undefined,
    ...settings: (string | undefined)[]
  ): string {
    const amount = typeof value === 'string' ? parseFloat(value) : value;
    if (amount === null || amount === undefined || Number.isNaN(amount)) {
      return '';
    }
    const sign = settings.findIndex((setting) => signs.includes(setting));
    const [chosen] = sign < 0 ? [amount < 0 ? '-' : '+'] : settings.splice(sign, 1);
    const prefix = amount === 0 || chosen === AmountSign.none ? '' : chosen;
    return `${prefix}${formatter.transform(Math.abs(amount), ...settings) ?? ''}`;
  },

  /** An amount as "$1,234.50"; `compact` leaves out the cents of a whole amount other than 0. */
  formatToCurrency(amount: number | string | null | undefined, compact = false): string {
    const number = parseFloat(String(amount));
    if (Number.isNaN(number)) {
      return '';
    }
    const format = compact && number !== 0 && Number.isInteger(number) ? wholeDollars : dollars;
    return format.format(number);
  },

  /** An amount as the amount field holds it: "25.50". */
  setAmountDecimalValue(amount: number): string {
    return amount.toFixed(2);
  },
};

const currency = { style: 'currency', currency: DefaultCurrency } as const;
const dollars = new Intl.NumberFormat('en-AU', currency);
const wholeDollars = new Intl.NumberFormat('en-AU', { ...currency, maximumFractionDigits: 0 });
