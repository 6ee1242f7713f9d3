/*
 * Pins down the edges of the export periods: first and last month, their number, and the turn of
 * the financial year.
 */
import { monthsOf, statementPeriods } from './statement-periods';

it.each([
  [new Date(2025, 4, 15), '12', ['2024-05', '2025-04'], 12],
  [new Date(2025, 2, 31), '3', ['2024-12', '2025-02'], 3],
  [new Date(2025, 4, 15), 'fy24', ['2023-07', '2024-06'], 12],
])('on %s, the period "%s" begins and ends with %s', (today, period, ends, count) => {
  const months = monthsOf(period, today);
  expect([months[0], months.at(-1)]).toEqual(ends);
  expect(months).toHaveLength(count);
});

// One day apart, 30 June still offers the year before, while 1 July offers the year just ended.
it.each([
  [new Date(2025, 5, 30), 'fy24', '1 Jul 2023 - 30 Jun 2024'],
  [new Date(2025, 6, 1), 'fy25', '1 Jul 2024 - 30 Jun 2025'],
])('on %s the last financial year is %s', (today, value, textBottom) => {
  expect(statementPeriods(today).at(-1)).toMatchObject({ value, textBottom });
});
