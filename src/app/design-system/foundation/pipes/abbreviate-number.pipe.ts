/*
 * Shortens a number by dividing it by the largest unit that leaves at least 1, then cuts the
 * decimals and adds sign and suffix.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { calculateMultiplication } from '../../../core/helpers/exact-arithmetic';

interface AbbreviationSettings {
  /** Decimals that are kept. */
  decimalPlace?: number;
  /**
   * When off, a negative value loses its minus too: -1500 gives 1.5k.
   */
  withSign?: boolean;
  floor?: boolean;
  ceil?: boolean;
}

/**
 * Largest first, because the search stops at the first unit that fits.
 */
const units: [suffix: string, size: number][] = [
  ['t', 1e12],
  ['b', 1e9],
  ['m', 1e6],
  ['k', 1e3],
];

/** A short number for the marks of a chart: 1.5k. */
@Pipe({ name: 'abbreviateNumber' })
export class AbbreviateNumberPipe implements PipeTransform {
  transform(
    value: number | null | undefined,
    { decimalPlace = 1, withSign = false, floor, ceil }: AbbreviationSettings = {},
  ): string | null {
    if (value === null || value === undefined || Number.isNaN(value)) {
      return null;
    }
    if (value === 0) {
      return '0';
    }
    const roundTenths = floor ? Math.floor : ceil ? Math.ceil : null;
    let number = Math.abs(value);
    let suffix = '';
    for (const [unit, size] of units) {
      const quotient = Math.abs(value) / size;
      // Rounding to tenths comes before the comparison, so it can lift a value into the next unit:
      // with ceil, 999,999 is 0.999999 million, becomes 1 and gives 1m instead of 999.9k.
      const rounded = roundTenths ? roundTenths(quotient * 10) / 10 : quotient;
      if (rounded >= 1) {
        [number, suffix] = [rounded, unit];
        break;
      }
    }
    // Further decimals are cut, not rounded. A plain 1.15 * 100 gives 114.99..., which would be
    // cut to 1.14, hence the helper.
    const power = 10 ** decimalPlace;
    const sign = withSign ? (value < 0 ? '-' : '+') : '';
    return `${sign}${Math.trunc(calculateMultiplication(number, power)) / power}${suffix}`;
  }
}
