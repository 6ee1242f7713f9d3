/*
 * Checks the schedule updates with a table in which each row names a rule, builds a schedule and
 * lists the expected fields. The schedules are built inside functions, because the rows are read
 * before beforeEach has fixed the clock. Most rows vary one weekly schedule.
 */
import { notScheduled, scheduleUpdates } from './schedule-updates';
import type { ScheduledOptions } from './scheduled-options';

// Months count from zero, so today is 2025-03-01 in local time. Only Date is faked; real timers
// keep running.
beforeEach(() => vi.useFakeTimers({ now: new Date(2025, 2, 1, 23, 30), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

const weekly: ScheduledOptions = {
  ...notScheduled,
  transferDate: '2025-03-08',
  frequency: 'Weekly',
};
const { setFrequency, setNumberOfPayments, setTransferDate } = scheduleUpdates;

it.each<[string, () => ScheduledOptions, Partial<ScheduledOptions>]>([
  ['today means now', () => setTransferDate(weekly, '2025-03-01'), notScheduled],
  [
    'a new date after the end clears the end',
    () => setTransferDate({ ...weekly, endDate: '2025-03-20' }, '2025-03-21'),
    { endDate: null, frequency: 'Weekly' },
  ],
  [
    'an end that follows from a count moves along',
    () => setTransferDate(setNumberOfPayments(weekly, 4), '2025-04-01'),
    { endDate: '2025-04-22', numberOfTransfers: 4 },
  ],
  [
    'one payment does not repeat',
    () => setNumberOfPayments(weekly, 1),
    { frequency: 'Never', numberOfTransfers: null, endDate: null },
  ],
  [
    'the last day of a short month',
    () => setNumberOfPayments({ ...weekly, transferDate: '2026-01-31', frequency: 'Monthly' }, 2),
    { endDate: '2026-02-28' },
  ],
  [
    'never has no end',
    () => setFrequency(setNumberOfPayments(weekly, 4), 'Never'),
    { endDate: null, numberOfTransfers: null },
  ],
])('%s', (_, options, expected) => {
  // Compares just the listed fields, so a row says nothing about the rest.
  expect(options()).toMatchObject(expected);
});
