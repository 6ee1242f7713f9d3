import {
  addHours,
  differenceInCalendarDays,
  format,
  isSameDay,
  isWeekend,
  parseISO,
  previousFriday,
} from 'date-fns';
import { ApiDateFormat, Weekday } from '../../core/model/dates';
import { stringHelpers } from '../../core/helpers/string-helpers';
import type { AppPreferences, PeriodPreferences } from '../customer/customer-preferences';
import { InsightsFrequency } from '../customer/preference-values';
import { getPeriodStart, type PeriodRule } from './insights-periods';

/** How often the customer is paid, and how much. */
export interface PayCycle {
  /** Null until the back end knows it. */
  payCycleId: string | null;
  customerId: string;
  data: PayCycleData;
}

export interface PayCycleData {
  /** Dollars; 0 when the customer gave none. */
  amount: number;
  frequency?: InsightsFrequency;
  nickname: string;
  /** A payday, ISO text. When it lies ahead, it is the next one. */
  startDate?: string;
  /** Of the month, in a monthly cycle. */
  day?: number;
  /** In a weekly cycle: 0 is Sunday. */
  weekday?: number;
  accountNumber?: unknown;
  transactionId?: unknown;
}

export interface NextPayday {
  daysUntilPayday: number;
  payDate: Date;
}

/**
 * The payday that a start date means. The app keeps the midnight with which it begins, in UTC; the phone may
 * be in another time zone since. Thirteen hours later it is the same day for every midnight from Honolulu to
 * Auckland.
 */
function paydayOf(startDate: string): Date {
  const text = startDate.endsWith('Z')
    ? addHours(parseISO(startDate), 13).toISOString()
    : startDate;
  return parseISO(text.slice(0, ApiDateFormat.length));
}

const weekdays = Object.values(Weekday);
const weekdayName = (number: number): Weekday => weekdays[(number + 6) % 7];

/** What periods that follow the paydays keep as their beginning. */
export function getPayCyclePreferenceValue({ data }: PayCycle): string | null {
  switch (data.frequency) {
    case InsightsFrequency.WEEKLY:
      return data.weekday === undefined ? null : weekdayName(data.weekday);
    case InsightsFrequency.FORTNIGHTLY:
      return data.startDate ? format(paydayOf(data.startDate), ApiDateFormat) : null;
    default:
      return data.day ? String(data.day) : null;
  }
}

/** The cycles from payday to payday; none while the frequency is open. */
export function getPayCyclePeriods(payCycle: PayCycle | null | undefined): PeriodRule | null {
  const frequency = payCycle?.data.frequency;
  return payCycle && frequency ? { frequency, value: getPayCyclePreferenceValue(payCycle) } : null;
}

/** Today or later. With `exact` false, a payday at a weekend comes on the Friday before. */
export function getNextPayday(
  payCycle: PayCycle | null | undefined,
  exact = true,
): NextPayday | null {
  const today = new Date();
  const next = (payDate: Date) => ({
    daysUntilPayday: differenceInCalendarDays(payDate, today),
    payDate,
  });
  const { startDate } = payCycle?.data ?? {};
  const first = startDate ? paydayOf(startDate) : today;
  if (first > today) {
    return next(first);
  }
  const rule = getPayCyclePeriods(payCycle);
  if (!rule) {
    return null;
  }
  return (
    [0, 1, 2]
      .map((periodsLater) => getPeriodStart(rule, today, periodsLater))
      .map((payday) => next(exact || !isWeekend(payday) ? payday : previousFriday(payday)))
      .find(({ daysUntilPayday }) => daysUntilPayday >= 0) ?? null
  );
}

/** The pay cycle with another frequency; the value is the ISO text of a payday. */
export function applyPayCycleFrequencySelection(
  payCycle: PayCycle | null,
  { frequency, value }: { frequency: InsightsFrequency; value: string },
): PayCycle | null {
  if (!payCycle) {
    return null;
  }
  const { accountNumber, amount, nickname, transactionId } = payCycle.data;
  const payday = parseISO(value);
  const next = getNextPayday(payCycle)?.payDate;
  // The 28th of February is a payday of the 31st too, and stays one.
  const isSame = payCycle.data.frequency === frequency && next && isSameDay(next, payday);
  const day = (isSame && payCycle.data.day) || payday.getDate();
  return {
    ...payCycle,
    data: {
      accountNumber,
      amount,
      nickname,
      transactionId,
      frequency,
      startDate: value,
      ...(frequency === InsightsFrequency.MONTHLY && { day }),
      ...(frequency === InsightsFrequency.WEEKLY && { weekday: payday.getDay() }),
    },
  };
}

/** A copy to edit; a blank one where there is none yet. */
export function getPayCycleOrDefault(
  customerId: string,
  payCycles: readonly PayCycle[],
  index = 0,
): PayCycle {
  return payCycles.length > 0
    ? structuredClone(payCycles[index])
    : { customerId, payCycleId: null, data: { amount: 0, nickname: 'Pay day' } };
}

/** The views of income and spending that follow the paydays take those of the pay cycle; without one, months. */
export function syncPreferencesWithPayCycle(
  payCycle: PayCycle | null | undefined,
  preferences: AppPreferences,
): AppPreferences {
  const { inOut, spendingFootprint } = preferences;
  const follows = (view: PeriodPreferences) => view?.frequencyPreferenceIsPayCycle === true;
  if (!follows(inOut) && !follows(spendingFootprint)) {
    return preferences;
  }
  const months = { frequency: InsightsFrequency.MONTHLY, value: null };
  const periods = getPayCyclePeriods(payCycle) ?? {
    ...months,
    frequencyPreferenceIsPayCycle: false,
  };
  return {
    ...preferences,
    ...(follows(inOut) && {
      inOut: { ...inOut, ...periods, ...(!payCycle && { numberOfPeriods: 12 }) },
    }),
    ...(follows(spendingFootprint) && { spendingFootprint: { ...spendingFootprint, ...periods } }),
  };
}

/** "Pay day in 3 days". */
export function getPayDayLabel(days: number, label = 'Pay day'): string {
  return `${label} ${days === 0 ? 'today' : `in ${days} day${days > 1 ? 's' : ''}`}`;
}

export const paydayDateFormat = 'E d MMM';

/** "$2,500.00 • Fri 14 Mar"; the date alone when no amount is known. */
export function getAmountAndDateLabel(amountText: string, date: Date): string {
  const day = format(date, paydayDateFormat);
  return amountText === '$0.00' ? day : `${amountText} • ${day}`;
}

/** "The 15th of the month", "Every second Friday", "Fridays". */
export function getPayCycleDescription({ data }: PayCycle): string {
  const { frequency, day, startDate, weekday } = data;
  if (frequency === InsightsFrequency.MONTHLY && day) {
    return `The ${day}${stringHelpers.getDayOrdinalSuffix(day)} of the month`;
  }
  if (frequency === InsightsFrequency.FORTNIGHTLY && startDate) {
    return `Every second ${format(paydayOf(startDate), 'EEEE')}`;
  }
  return frequency === InsightsFrequency.WEEKLY && weekday !== undefined
    ? `${weekdayName(weekday)}s`
    : '';
}

/** The next such day after today, as ISO text; the last of a month that is too short. */
export function getNextDateForDayOfMonth(day: number): string {
  const rule = { frequency: InsightsFrequency.MONTHLY, value: String(day) };
  return getPeriodStart(rule, new Date(), 1).toISOString();
}

/** Today or the next such day, as ISO text. Sunday is 0. */
export function getNextWeekdayIso(weekday: number): string {
  const rule = { frequency: InsightsFrequency.WEEKLY, value: weekdayName(weekday) };
  const isToday = new Date().getDay() === weekday;
  return getPeriodStart(rule, new Date(), isToday ? 0 : 1).toISOString();
}
