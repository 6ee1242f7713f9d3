/*
 * Checks which balances a period shows and how the change across them is worded.
 */
import { balancesOf, describeChange } from './savings-over-time';

const days = (...amounts: number[]) =>
  amounts.map((amount, i) => ({ amount, date: `2026-03-${String(i + 1).padStart(2, '0')}` }));

// Amounts run from -20 to 24. The last 30 start at -5, which is raised to 0; three months would
// take 90 and gets all 45.
it('shows the end of the history, debts as nothing', () => {
  const dailyBalances = days(...Array.from({ length: 45 }, (_, i) => i - 20));
  const balances = { dailyBalances, weeklyBalances: days(5) };
  const month = balancesOf(balances, '1M').map(({ amount }) => amount);
  expect([month.length, month[0], month.at(-1)]).toEqual([30, 0, 24]);
  expect(balancesOf(balances, '3M')).toHaveLength(45);
  expect(balancesOf(balances, '12M')).toHaveLength(1);
});

// Just the two ends count: 2400 to 2520 is up 120, whatever the 10 between them.
it.each([
  [[2400, 10, 2520], 'Increased by', '+$120.00 (5%)'],
  [[2400, 2280.5], 'Decreased by', '-$119.50 (5%)'],
  [[0, 50], 'Increased by', '+$50.00'],
  [[50, 20, 50], '', 'No change'],
  [[], '', 'No change'],
])('%o: %s %s', (amounts, spoken, text) => {
  expect(describeChange(days(...amounts), 'AUD')).toEqual({ spoken, text });
});
