import { Pipe, PipeTransform } from '@angular/core';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { money } from '../money';

const currencySuffixRanges = [
  { suffix: 'K', min: 1_000, max: 999_999 },
  { suffix: 'M', min: 1_000_000, max: 999_999_999 },
];

/** A short amount: $1.5K. */
@Pipe({ name: 'currencyWithSuffix' })
export class CurrencyWithSuffixPipe implements PipeTransform {
  transform(amount: number): string {
    const sign = amount < 0 ? AmountSign.negative : AmountSign.none;
    const range = currencySuffixRanges.find(({ min, max }) => amount >= min && amount <= max);
    const short = money(amount / (range?.min ?? 1), DefaultCurrency, sign, '1.0-2');
    return short + (range?.suffix ?? '');
  }
}
