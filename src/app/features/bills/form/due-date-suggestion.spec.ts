/*
 * Checks, with the clock fixed, which due date is suggested after a payment and which date is sent
 * on saving.
 */
import type { BillFrequency } from '../../../data/bills/bills';
import { dateToSend, suggestDueDate } from './due-date-suggestion';

beforeEach(() => vi.useFakeTimers().setSystemTime(new Date('2025-02-10T12:00')));
afterEach(() => vi.useRealTimers());

// The search ends on 2026-02-09, so a yearly bill paid on 2025-02-10 just misses it and gives an
// empty text.
it.each([
  ['2025-02-10', 'MONTHLY', '2025-03-10'],
  ['2025-02-10', 'YEARLY', ''],
  ['2025-01-10', 'MONTHLY', '2025-02-10'],
  ['2024-12-31', 'MONTHLY', '2025-02-28'],
  ['2024-03-01', 'YEARLY', '2025-03-01'],
] as const)('paid on %s and repeated %s, the next one is due on %s', (paid, frequency, next) => {
  expect(suggestDueDate(paid, frequency)).toBe(next);
});

// Only the first row leaves both shown values unchanged and so keeps the 31st.
it.each([
  ['2025-02-28', 'MONTHLY', '2025-01-31'],
  ['2025-02-27', 'MONTHLY', '2025-02-27'],
  ['2025-02-28', 'WEEKLY', '2025-02-28'],
])(
  'a monthly bill of the 31st, saved with %s and %s, begins on %s',
  (nextDueDate, frequency, day) => {
    const chosen = { nextDueDate, frequency: frequency as BillFrequency };
    const sent = dateToSend({ date: '2025-01-31', frequency: 'MONTHLY' }, '2025-02-28', chosen);
    expect(sent.slice(0, 10)).toBe(day);
  },
);
