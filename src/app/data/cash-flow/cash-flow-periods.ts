import {
  addDays,
  addMonths,
  addWeeks,
  format,
  getWeek,
  nextMonday,
  parseISO,
  startOfMonth,
  subDays,
} from 'date-fns';
import { ApiDateFormat } from '../../core/model/dates';
import { InsightsFrequency } from '../customer/preference-values';
import { InsightsHelper } from '../insights/insights-periods';
import { getPayCyclePeriods, type PayCycle } from '../insights/pay-day';
import { CashFlowFrequency, type CashFlowItem, CashFlowPeriod } from './cash-flow';

/** How many periods the pages compare. */
export const periodsCompared = 12;

export function getCashFlowPeriod(
  frequency: CashFlowFrequency,
  payCycleFrequency?: InsightsFrequency,
): CashFlowPeriod {
  switch (frequency === CashFlowFrequency.PayCycle ? payCycleFrequency : frequency) {
    case InsightsFrequency.WEEKLY:
      return CashFlowPeriod.Weekly;
    case InsightsFrequency.FORTNIGHTLY:
      return CashFlowPeriod.Fortnightly;
    default:
      return CashFlowPeriod.Monthly;
  }
}

/** The first day after the period. Weeks begin on Monday; fortnights end before the Monday of an odd week. */
export function getPeriodEndDate(period: CashFlowPeriod, date = new Date()): string {
  const monday = nextMonday(date);
  const isOdd = getWeek(monday, { weekStartsOn: 1, firstWeekContainsDate: 1 }) % 2 === 1;
  switch (period) {
    case CashFlowPeriod.Weekly:
      return format(monday, ApiDateFormat);
    case CashFlowPeriod.Fortnightly:
      return format(isOdd ? monday : addWeeks(monday, 1), ApiDateFormat);
    default:
      return format(startOfMonth(addMonths(date, 1)), ApiDateFormat);
  }
}

/** The last day of the current cycle: here the bank does not expect the day after it. */
export function getPayCyclePeriodEndDate(payCycle: PayCycle): string {
  const rule = getPayCyclePeriods(payCycle);
  return rule
    ? format(InsightsHelper.getDatesFromCustomerPreferences(rule).to, ApiDateFormat)
    : getPeriodEndDate(CashFlowPeriod.Monthly);
}

/** The first day of so many periods that end before a day. */
export function getPeriodsStartDate(
  period: CashFlowPeriod,
  endDate: string,
  count: number,
): string {
  return format(move(parseISO(endDate), period, -count), ApiDateFormat);
}

/** The last day of the period that begins on a day. */
export function getPeriodEnd(date: string, period: CashFlowPeriod): string {
  return format(subDays(move(parseISO(date), period, 1), 1), ApiDateFormat);
}

/** "month" for "Monthly". */
export function getFrequencyNoun(frequency: CashFlowFrequency): string {
  const nouns: Record<CashFlowFrequency, string> = {
    [CashFlowFrequency.PayCycle]: 'pay cycle',
    [CashFlowFrequency.Weekly]: 'week',
    [CashFlowFrequency.Fortnightly]: 'fortnight',
    [CashFlowFrequency.Monthly]: 'month',
  };
  return nouns[frequency] ?? '';
}

/** For a chart without data; the last one is the current period. */
export function createEmptyCashFlowItems(
  period: CashFlowPeriod,
  end = getPeriodEndDate(period),
): CashFlowItem[] {
  return Array.from({ length: periodsCompared }, (_, index) => ({
    date: getPeriodsStartDate(period, end, periodsCompared - index),
    in: 0,
    out: 0,
  }));
}

function move(date: Date, period: CashFlowPeriod, count: number): Date {
  switch (period) {
    case CashFlowPeriod.Weekly:
      return addDays(date, 7 * count);
    case CashFlowPeriod.Fortnightly:
      return addDays(date, 14 * count);
    default:
      return addMonths(date, count);
  }
}
