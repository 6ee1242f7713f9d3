import {
  addDays,
  addMonths,
  differenceInCalendarDays,
  format,
  getDaysInMonth,
  isValid,
  parseISO,
  setDate,
  startOfDay,
  startOfMonth,
  subDays,
} from 'date-fns';
import { Weekday } from '../../core/model/dates';
import type { AppPreferences, PeriodPreferences } from '../customer/customer-preferences';
import { InsightsFrequency } from '../customer/preference-values';
import { InOutPeriod } from './insights';

/** How long periods are, and where they begin: see `PeriodPreferences`. */
export type PeriodRule = Pick<PeriodPreferences, 'frequency' | 'value'>;

/** Whole days in the device's time zone. The last one counts. */
export interface Period {
  from: Date;
  to: Date;
}

const weekdays: readonly string[] = Object.values(Weekday);
const aMonday = new Date(2024, 0, 1);

/**
 * The first day of the period that the day lies in, or of one so many periods later (earlier, below zero).
 * Months that begin after the 28th begin on the last day of a shorter month, and end before the next one.
 */
export function getPeriodStart(
  { frequency, value }: PeriodRule,
  day = new Date(),
  periodsLater = 0,
): Date {
  if (frequency === InsightsFrequency.WEEKLY) {
    const begin = addDays(aMonday, Math.max(0, weekdays.indexOf(value ?? '')));
    return startOnGrid(begin, 7, day, periodsLater);
  }
  if (frequency === InsightsFrequency.FORTNIGHTLY) {
    const begin = parseISO(value ?? '');
    return startOnGrid(isValid(begin) ? begin : aMonday, 14, day, periodsLater);
  }
  const startIn = (month: Date) =>
    setDate(month, Math.min(Math.max(1, parseInt(value ?? '') || 1), getDaysInMonth(month)));
  const month = startOfMonth(day);
  return startIn(addMonths(month, periodsLater - (startIn(month) > day ? 1 : 0)));
}

/** Periods follow one another in both directions from a day on which one begins. */
function startOnGrid(begin: Date, days: number, day: Date, periodsLater: number): Date {
  const since = differenceInCalendarDays(day, begin);
  const intoPeriod = ((since % days) + days) % days;
  return addDays(startOfDay(day), periodsLater * days - intoPeriod);
}

const defaultInOutPreferences = {
  frequency: InsightsFrequency.MONTHLY,
  numberOfPeriods: 12,
  value: '1',
};

export const InsightsHelper = {
  /** The period that the day lies in: of a preference, or of a pay cycle by `getPayCyclePeriods`. */
  getDatesFromCustomerPreferences(rule: PeriodRule, day = new Date()): Period {
    return { from: getPeriodStart(rule, day), to: subDays(getPeriodStart(rule, day, 1), 1) };
  },

  /** "Mon 3 Mar - Sun 9 Mar", for today. */
  getTileDateHeading(rule: PeriodRule): string {
    const { from, to } = InsightsHelper.getDatesFromCustomerPreferences(rule);
    return `${format(from, 'EEE d MMM')} - ${format(to, 'EEE d MMM')}`;
  },

  /** "fortnight" for "Fortnightly". */
  getFrequencyForMainHeading(frequency: InsightsFrequency): string {
    return frequency.slice(0, -2).toLowerCase();
  },
};

/**
 * From the first day of the oldest period to the last day of today's. The bank learns from these alone on which day
 * months begin. Where both ends are cut short, such as two 30ths for the 31st, one period more shows it.
 */
export function getInOutComparisonDates(
  preferences: Partial<AppPreferences['inOut']> | null | undefined,
): Period {
  const { frequency, value, numberOfPeriods } = { ...defaultInOutPreferences, ...preferences };
  const start = (periodsLater: number) =>
    getPeriodStart({ frequency, value }, new Date(), periodsLater);
  const count = numberOfPeriods || 12;
  const [first, next] = [start(1 - count), start(1)];
  const isDayHidden =
    frequency === InsightsFrequency.MONTHLY &&
    Math.max(first.getDate(), next.getDate()) < parseInt(value ?? '');
  return { from: isDayHidden ? start(-count) : first, to: subDays(next, 1) };
}

/** How the back end names the periods. */
export function getInOutPeriod(
  preferences: Pick<PeriodPreferences, 'frequency'> | null | undefined,
): InOutPeriod {
  switch (preferences?.frequency) {
    case InsightsFrequency.WEEKLY:
      return InOutPeriod.week;
    case InsightsFrequency.FORTNIGHTLY:
      return InOutPeriod.fortnight;
    default:
      return InOutPeriod.month;
  }
}
