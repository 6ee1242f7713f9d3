import { Pipe, PipeTransform } from '@angular/core';
import { currencyFormatter, currencyHelpers } from '../../../core/helpers/currency-helpers';

/** An amount with its sign in front. The settings are the currency pipe's, and may hold an `AmountSign`. */
@Pipe({ name: 'currencyWithSymbol' })
export class CurrencyWithSymbolPipe implements PipeTransform {
  transform(
    value: number | string | null | undefined,
    ...settings: (string | undefined)[]
  ): string {
    return currencyHelpers.formatCurrencyValue(currencyFormatter, value, ...settings);
  }
}

/** The digits setting that leaves out the cents of a whole amount. */
export function getRemoveTrailingZerosDigitsInfo(value: unknown): string {
  const number = typeof value === 'string' ? parseFloat(value) : value;
  if (typeof number !== 'number' || Number.isNaN(number)) {
    return '1.0-3';
  }
  return Number.isInteger(number) ? '1.0-2' : '1.2';
}
