/*
 * Runs the pay-day functions against a clock that each test sets itself, so that "today" is a
 * fixed date. The tables give a date, a pay cycle and the expected result; the later tests cover
 * the labels and the preferences that follow a pay cycle. Dates are compared as formatted text or
 * as the day of the month, in local time.
 */
import { format } from 'date-fns';
import { defaultCustomerPreferences } from '../customer/customer-preferences-document';
import {
  applyPayCycleFrequencySelection,
  getNextPayday,
  getPayCycleDescription,
  getPayDayLabel,
  type PayCycle,
  type PayCycleData,
  syncPreferencesWithPayCycle,
} from './pay-day';

// Real time returns after each test, or the frozen date would leak into the next one.
afterEach(() => vi.useRealTimers());

/**
 * Spreads the given fields last, so a test states only what matters to it and can still replace
 * the amount or the nickname.
 */
const payCycle = (data: Partial<PayCycleData>): PayCycle => ({
  payCycleId: '1',
  customerId: '2',
  data: { amount: 0, nickname: 'Pay day', ...data },
});

const monthly = (day: number) => ({ frequency: 'Monthly', day }) as const;
const weekly = (weekday: number) => ({ frequency: 'Weekly', weekday }) as const;
const fortnightly = (startDate: string) => ({ frequency: 'Fortnightly', startDate }) as const;

// The exact payday, and the business day on which the money comes.
it.each([
  ['2026-08-13', monthly(15), 'Sat 15 Aug', 'Fri 14 Aug'],
  ['2026-08-15', monthly(15), 'Sat 15 Aug', 'Tue 15 Sep'],
  ['2026-03-20', monthly(5), 'Sun 5 Apr', 'Fri 3 Apr'],
  ['2026-04-10', monthly(31), 'Thu 30 Apr', 'Thu 30 Apr'],
  ['2026-03-04', weekly(6), 'Sat 7 Mar', 'Fri 6 Mar'],
  ['2026-03-07', weekly(6), 'Sat 7 Mar', 'Fri 13 Mar'],
  ['2026-03-04', weekly(3), 'Wed 4 Mar', 'Wed 4 Mar'],
  ['2026-03-04', fortnightly('2026-02-22'), 'Sun 8 Mar', 'Fri 6 Mar'],
  ['2026-03-07', fortnightly('2026-02-22'), 'Sun 8 Mar', 'Fri 20 Mar'],
  // Midnight in Sydney and in Perth, wherever the phone is now.
  ['2026-03-04', fortnightly('2026-02-21T13:00:00.000Z'), 'Sun 8 Mar', 'Fri 6 Mar'],
  ['2026-03-04', fortnightly('2026-02-21T16:00:00.000Z'), 'Sun 8 Mar', 'Fri 6 Mar'],
  // The first payday is still to come.
  ['2026-03-04', fortnightly('2026-04-17'), 'Fri 17 Apr', 'Fri 17 Apr'],
  ['2026-03-04', { ...monthly(12), startDate: '2026-05-12' }, 'Tue 12 May', 'Tue 12 May'],
])('on %s, %o is paid on %s, at the bank on %s', (today, data, exact, atTheBank) => {
  // Without a "Z" the text is read as local time, so the calendar day is the intended one in
  // whatever zone the tests run.
  vi.useFakeTimers({ now: new Date(`${today}T10:00`) });
  // Asks twice, for the exact day and for the business day. On Saturday 15 August both differ by a
  // month: the exact payday is today, but its Friday is already past (-1 day), so the search goes
  // on to Tuesday 15 September.
  const paydays = [true, false].map((isExact) => getNextPayday(payCycle(data), isExact)!.payDate);
  expect(paydays.map((day) => format(day, 'E d MMM'))).toEqual([exact, atTheBank]);
});

it.each([
  ['2026-02-28', 31],
  ['2026-02-27', 27],
])('a payday of the 31st that is saved with %s is one of the %i.', (date, day) => {
  // On 10 February the next payday of the 31st is the 28th. Saving that same day keeps 31, while
  // the 27th is another day and replaces it.
  vi.useFakeTimers({ now: new Date(2026, 1, 10) });
  const value = new Date(`${date}T00:00`).toISOString();
  const changed = applyPayCycleFrequencySelection(payCycle(monthly(31)), {
    frequency: 'Monthly',
    value,
  });
  expect(changed!.data.day).toBe(day);
});

it('counts the days and names the cycle', () => {
  // Ten minutes before midnight on a Wednesday. Thursday still counts as one day away, because
  // calendar days are counted and not hours.
  vi.useFakeTimers({ now: new Date(2026, 2, 4, 23, 50) });
  const { daysUntilPayday } = getNextPayday(payCycle(weekly(4)))!;
  expect(getPayDayLabel(daysUntilPayday, 'Salary')).toBe('Salary in 1 day');
  // Sunday is 0, so this also proves that a falsy weekday is not taken for a missing one. A cycle
  // without a frequency has no description.
  expect(
    [monthly(22), fortnightly('2026-03-06'), weekly(0), {}].map((data) =>
      getPayCycleDescription(payCycle(data)),
    ),
  ).toEqual(['The 22nd of the month', 'Every second Friday', 'Sundays', '']);
});

it('turns the views that follow the paydays, and them alone', () => {
  const preferences = {
    ...defaultCustomerPreferences.appPreferences,
    spendingFootprint: {
      frequency: 'Weekly',
      value: 'Monday',
      frequencyPreferenceIsPayCycle: true,
    } as const,
  };
  // Weekday 4 becomes "Thursday" and replaces the stored Monday. With no pay cycle the view falls
  // back to months and its flag is cleared, so it stops following.
  const withPayCycle = syncPreferencesWithPayCycle(payCycle(weekly(4)), preferences);
  const without = syncPreferencesWithPayCycle(null, preferences);
  expect([withPayCycle.spendingFootprint, without.spendingFootprint]).toEqual([
    { frequency: 'Weekly', value: 'Thursday', frequencyPreferenceIsPayCycle: true },
    { frequency: 'Monthly', value: null, frequencyPreferenceIsPayCycle: false },
  ]);
  // Checks identity, not just equality: a view without the flag is handed on as the same object.
  expect(without.inOut).toBe(preferences.inOut);
});
