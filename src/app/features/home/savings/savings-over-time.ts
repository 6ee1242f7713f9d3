/*
 * Picks the balances that a savings period covers and puts their change into words. balancesOf
 * looks up which history and how many points belong to the period and takes that many from the
 * end; describeChange compares the first and last balance of such a stretch. Neither keeps any
 * state.
 */
import { format, parseISO } from 'date-fns';
import {
  calculateDifference,
  calculatePercentageDifference,
  getBalancesWithMinimumOfZero,
} from '../../../core/helpers/exact-arithmetic';
import { AmountSign } from '../../../core/model/money';
import { SavingsGraphTimeFrame } from '../../../data/customer/preference-values';
import type { PeriodicBalance } from '../../../data/insights/insights';
import { money } from '../../../design-system/display/money';

/**
 * Both lists must run from oldest to newest, since their ends are taken as the latest balances.
 */
export interface SavingsBalances {
  dailyBalances: PeriodicBalance[];
  weeklyBalances: PeriodicBalance[];
}

/** What each button shows: so many points, one for each day or week. */
const periods: Record<SavingsGraphTimeFrame, [list: keyof SavingsBalances, points: number]> = {
  [SavingsGraphTimeFrame.oneMonth]: ['dailyBalances', 30],
  [SavingsGraphTimeFrame.threeMonths]: ['dailyBalances', 90],
  [SavingsGraphTimeFrame.sixMonths]: ['weeklyBalances', 26],
  [SavingsGraphTimeFrame.twelveMonths]: ['weeklyBalances', 52],
};

/** The last balances of the period. */
export function balancesOf(
  balances: SavingsBalances,
  timeFrame: SavingsGraphTimeFrame,
): PeriodicBalance[] {
  const [list, points] = periods[timeFrame];
  // A history shorter than the period comes back whole: 45 days stay 45 when 90 are wanted.
  return getBalancesWithMinimumOfZero(balances[list]).slice(-points);
}

/** "+$120.00 (5%)", and how a screen reader begins it. */
export function describeChange(
  shown: readonly PeriodicBalance[],
  currency: string,
): { text: string; spoken: string } {
  // An empty list counts as 0 to 0, and a single balance is both first and last, so either reads
  // "No change".
  const [first, last] = [shown.at(0)?.amount ?? 0, shown.at(-1)?.amount ?? 0];
  const difference = calculateDifference(first, last);
  if (difference === 0) {
    return { text: 'No change', spoken: '' };
  }
  const sign = difference > 0 ? AmountSign.positive : AmountSign.negative;
  // The amount already carries the sign. A percentage of 0 is left out of the text, as in the
  // change from 0 to 50.
  const percentage = Math.abs(calculatePercentageDifference(first, last));
  return {
    text: money(difference, currency, sign) + (percentage ? ` (${percentage}%)` : ''),
    spoken: difference > 0 ? 'Increased by' : 'Decreased by',
  };
}

/** "Mar 2026". */
export const monthOf = (date: string) => format(parseISO(date), 'MMM yyyy');
