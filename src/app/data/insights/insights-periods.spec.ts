/*
 * Checks how a customer's chosen rhythm turns into dates: first the single period around a given
 * day, then the whole range that a comparison covers. Both ends are inclusive, so a week from the
 * 4th ends on the 10th.
 */
import { format } from 'date-fns';
import { getInOutComparisonDates, InsightsHelper } from './insights-periods';

// A faked clock would otherwise stay stopped for the tests that follow.
afterEach(() => vi.useRealTimers());

const text = (date: Date) => format(date, 'yyyy-MM-dd');

// 4 March 2026 is a Wednesday.
it.each([
  ['Weekly', 'Wednesday', '2026-03-04', '2026-03-04', '2026-03-10'],
  ['Weekly', 'Wednesday', '2026-03-03', '2026-02-25', '2026-03-03'],
  ['Weekly', 'Sunday', '2026-03-02', '2026-03-01', '2026-03-07'],
  ['Fortnightly', '2026-02-22', '2026-03-04', '2026-02-22', '2026-03-07'],
  ['Fortnightly', '2026-02-18', '2026-03-04', '2026-03-04', '2026-03-17'],
  ['Fortnightly', '2026-03-07', '2026-03-04', '2026-02-21', '2026-03-06'],
  ['Fortnightly', '2026-04-01', '2026-03-04', '2026-03-04', '2026-03-17'],
  // Across the end of daylight saving.
  ['Fortnightly', '2026-03-30', '2026-04-13', '2026-04-13', '2026-04-26'],
  ['Monthly', '15', '2026-03-10', '2026-02-15', '2026-03-14'],
  ['Monthly', null, '2026-03-10', '2026-03-01', '2026-03-31'],
  ['Monthly', '31', '2026-02-28', '2026-02-28', '2026-03-30'],
  ['Monthly', '31', '2026-02-10', '2026-01-31', '2026-02-27'],
  ['Monthly', '31', '2026-03-30', '2026-02-28', '2026-03-30'],
  ['Monthly', '31', '2026-03-31', '2026-03-31', '2026-04-29'],
] as const)('%s from %s: %s lies in %s to %s', (frequency, value, day, from, to) => {
  // Half an hour before midnight, a slip in time zone or rounding would show as a wrong day. A
  // fortnight's start may lie ahead: from 7 March it is counted back 14 days to 21 February. A
  // month from the 31st begins on the last day of a shorter month, here 28 February.
  const period = InsightsHelper.getDatesFromCustomerPreferences(
    { frequency, value },
    new Date(`${day}T23:30`),
  );
  expect([text(period.from), text(period.to)]).toEqual([from, to]);
});

it.each([
  [null, '2025-04-01', '2026-03-31'],
  [{ frequency: 'Monthly', value: '31', numberOfPeriods: 2 }, '2026-01-31', '2026-03-30'],
  [{ frequency: 'Weekly', value: 'Monday', numberOfPeriods: 3 }, '2026-02-16', '2026-03-08'],
  [
    { frequency: 'Fortnightly', value: '2026-03-02', numberOfPeriods: 1 },
    '2026-03-02',
    '2026-03-15',
  ],
] as const)('compares the periods of %o from %s to %s', (preferences, from, to) => {
  // Months count from 0, so this is 4 March. Two months from the 31st are then 31 January to 27
  // February and 28 February to 30 March.
  vi.useFakeTimers({ now: new Date(2026, 2, 4, 9) });
  const range = getInOutComparisonDates(preferences);
  expect([text(range.from), text(range.to)]).toEqual([from, to]);
});

it('lets the bank see that months begin on the 31st, though the first and the next are cut short', () => {
  // On 10 February 2027 the current period began on 31 January, and the twelfth, counting back, on
  // 28 February 2026. The range is expected to start one period earlier, on 31 January 2026, so
  // that its first day is a 31st.
  vi.useFakeTimers({ now: new Date(2027, 1, 10, 9) });
  const preferences = { frequency: 'Monthly', value: '31', numberOfPeriods: 12 } as const;
  const { from, to } = getInOutComparisonDates(preferences);
  expect([text(from), text(to)]).toEqual(['2026-01-31', '2027-02-27']);
});
