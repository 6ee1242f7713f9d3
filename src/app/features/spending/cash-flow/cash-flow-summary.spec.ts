/*
 * Checks the label and the dates of a period's total for months and weeks, running and past, seen
 * from one fixed day.
 */
import { CashFlowPeriod } from '../../../data/cash-flow/cash-flow';
import { summarise } from './cash-flow-summary';

it.each([
  [
    CashFlowPeriod.Monthly,
    '2026-12-01',
    '2026-12-31',
    'Total this month',
    '1 December - 31 December 2026',
  ],
  [
    CashFlowPeriod.Monthly,
    '2026-11-01',
    '2026-11-30',
    'Total last month',
    '1 November - 30 November 2026',
  ],
  [
    CashFlowPeriod.Monthly,
    '2026-10-01',
    '2026-10-31',
    'Total in October',
    '1 October - 31 October 2026',
  ],
  // Sunday still belongs to the week that began on Monday.
  [CashFlowPeriod.Weekly, '2026-12-21', '2026-12-27', 'Total this week', '21 December - Today'],
  [
    CashFlowPeriod.Weekly,
    '2025-12-22',
    '2025-12-28',
    'Total week of 22 Dec',
    '22 December - 28 December 2025',
  ],
])('names a period of the length %s from %s', (length, periodStart, periodEnd, label, details) => {
  // Months count from 0, so this is 27 December 2026, a Sunday. Just Date is faked; real timers
  // keep running.
  vi.useFakeTimers({ now: new Date(2026, 11, 27, 9), toFake: ['Date'] });
  const total = { period: { periodStart, periodEnd }, length, amount: -45.5, count: 1 };
  // Without merchant stats the summary is this one row, and a count of 1 keeps the noun singular.
  expect(summarise(total, null)).toEqual([
    { label, details, value: '-$45.50', more: '1 transaction' },
  ]);
  vi.useRealTimers();
});
