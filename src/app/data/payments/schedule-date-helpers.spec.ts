/*
 * Checks the date of the last payment in a series, and the label that tells a single payment from
 * a repeating one.
 */
import { ScheduledFrequency } from '../../core/model/dates';
import {
  isRecurringSchedule,
  scheduleDateHelpers,
  scheduleRepeatLabel,
} from './schedule-date-helpers';

// The count includes the first payment, so Monthly with 2 moves one month on. The second row would
// end on 28 March if the months were added one by one through 28 February.
it.each([
  ['2026-01-31', 'Monthly', 2, '2026-02-28'],
  ['2026-01-31', 'Monthly', 3, '2026-03-31'],
  ['2024-02-29', 'Yearly', 2, '2025-02-28'],
  ['2026-04-01', 'Fortnightly', 3, '2026-04-29'],
  ['2026-11-30', 'Quarterly', 2, '2027-02-28'],
  ['2026-04-04', 'Daily', 3, '2026-04-06'],
  ['2026-04-04', 'Never', 1, '2026-04-04'],
] as const)('a payment from %s, %s, %s times ends on %s', (start, frequency, count, end) => {
  const last = scheduleDateHelpers.calculateLastTransferDate(
    start,
    ScheduledFrequency[frequency],
    count,
  );
  expect(last).toBe(end);
});

it('knows that one daily payment does not repeat', () => {
  expect(scheduleRepeatLabel('Daily', 1)).toBe('Never');
  expect(isRecurringSchedule('Daily', 1)).toBe(false);
  expect(isRecurringSchedule('Daily', 2)).toBe(true);
  expect(scheduleRepeatLabel('HalfYearly')).toBe('Half-yearly');
});
