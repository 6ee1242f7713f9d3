/*
 * Checks the date arithmetic of bills: when they fall due, how the planner's periods join up, and
 * what a period adds up to. The functions under test read the clock themselves, so tests that
 * depend on today set it through `now`. Expected days are written as text and compared in local
 * time.
 */
import type { Bill } from './bill';
import { getDueDates, getNextDueDate, toBillDate } from './bill-dates';
import { addNextPeriods, buildTimelinePeriods, getUpcomingBills } from './bill-timeline';

/**
 * Built from the local parts of the date, since `toISOString` would give the UTC day, which can be
 * the day before or after.
 */
const day = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((n) => `${n}`.padStart(2, '0'))
    .join('-');
const bill = (date: string, frequency: string | null, more: Partial<Bill> = {}) =>
  ({ billId: 'b', name: 'Rent', amount: 10, date, frequency, ...more }) as Bill;

// The fake clock also replaces `Date`, and the real one is put back so that no test inherits a set
// day.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());
const now = (text: string) => vi.setSystemTime(new Date(text));

// The day of the month is kept from the first date, not from the previous one: 31 January gives 28
// February, but then 31 March again. In the same way 29 February returns in 2028. A frequency that
// is not known makes the bill due once.
it.each([
  ['2025-01-31', 'MONTHLY', '2025-02-28', '2025-03-31', '2025-04-30'],
  ['2024-02-29', 'YEARLY', '2025-02-28', '2026-02-28', '2027-02-28', '2028-02-29'],
  ['2025-01-01', 'FORTNIGHTLY', '2025-02-12', '2025-02-26', '2025-03-12', '2025-03-26'],
  ['2025-03-05', 'EVERY_TERM', '2025-03-05'],
])('a bill due on %s (%s) comes again on %s', (date, frequency, ...expected) => {
  // Noon on the last expected day closes the range, so a due day too many before it would show up.
  const to = new Date(`${expected.at(-1)}T12:00`);
  expect(getDueDates(bill(date, frequency), new Date(2025, 1, 2), to).map(day)).toEqual(expected);
});

it('takes the day that is written, with the offset of that day', () => {
  now('2025-03-10T12:00');
  // Two offsets far apart must give the same written day, whatever the time zone of the machine.
  expect(day(getNextDueDate('2025-03-20T00:00:00+11:00', 'WEEKLY'))).toBe('2025-03-20');
  expect(day(getNextDueDate('2025-03-20T00:00:00-08:00', 'WEEKLY'))).toBe('2025-03-20');
  // October can have another offset than the March day set as today, so the text must carry the
  // offset of its own date to lead back to the same instant.
  const october = new Date(2025, 9, 20);
  expect(new Date(toBillDate(october))).toEqual(october);
});

const cycle = (data: object) => ({
  selectedTab: 'PAYCYCLE' as const,
  selectedPayCycle: { data } as never,
});
// The first period must contain today, even if it began earlier. With pay on day 31, 10 February
// lies in the cycle from 31 January, and the next begins on the 28th, the last day of February.
// With a first pay on 22 March, two fortnights are counted back to 22 February.
it.each([
  [
    '2025-02-10',
    { selectedTab: 'MONTHLY' as const },
    '2025-02-01 2025-02-28',
    '2025-03-01 2025-03-31',
  ],
  [
    '2025-03-19',
    cycle({ frequency: 'Weekly', weekday: 5 }),
    '2025-03-14 2025-03-20',
    '2025-03-21 2025-03-27',
  ],
  [
    '2025-02-10',
    cycle({ frequency: 'Monthly', day: 31 }),
    '2025-01-31 2025-02-27',
    '2025-02-28 2025-03-30',
  ],
  // The first pay is three weeks ahead.
  [
    '2025-03-01',
    cycle({ frequency: 'Fortnightly', startDate: '2025-03-22' }),
    '2025-02-22 2025-03-07',
    '2025-03-08 2025-03-21',
  ],
])('on %s the planner of %o begins with %s', (today, preferences, ...expected) => {
  now(`${today}T12:00`);
  const periods = addNextPeriods([], preferences);
  // The second call returns the old periods as well, so `slice(3)` keeps just the three new ones.
  // Six different texts then show that no period was repeated.
  const texts = [...periods, ...addNextPeriods(periods, preferences).slice(3)].map(
    ({ startDate, endDate }) => `${day(startDate)} ${day(endDate)}`,
  );
  expect(texts.slice(0, 2)).toEqual(expected);
  // The next step goes on where the first ended.
  expect(new Set(texts).size).toBe(6);
});

it('adds up what is still due in the month, the largest first on a day', () => {
  now('2025-03-10T12:00');
  const bills = [
    bill('2025-03-03', 'WEEKLY', { amount: 0.1 }),
    bill('2025-02-17', 'MONTHLY', { name: 'Phone', amount: 0.2 }),
    bill('2025-03-09', 'YEARLY', { name: 'Club' }),
  ];
  const [march] = buildTimelinePeriods(bills, addNextPeriods([], { selectedTab: 'MONTHLY' }));
  // The weekly bill is due on the 10th, 17th, 24th and 31st, the phone on the 17th: 4 × 10 + 20 =
  // 60 cents, or 0.6. Adding the fractions directly could leave a rounding error. The club was due
  // on the 9th, before today, and is not counted.
  expect(march).toMatchObject({ timelineItemCount: 5, totalBillsAmount: 0.6 });
  expect([...march.timelineItemGroup.keys()]).toEqual([
    '2025-03-10',
    '2025-03-17',
    '2025-03-24',
    '2025-03-31',
  ]);
  expect(march.timelineItemGroup.get('2025-03-17')!.map(({ name }) => name)).toEqual([
    'Phone',
    'Rent',
  ]);
  // The weekly bill alone has more than seven due days in the 15 months ahead, so this shows the
  // limit.
  expect(getUpcomingBills(bills)).toHaveLength(7);
});
