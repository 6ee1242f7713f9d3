/*
 * Holds the clock at one minute to midnight on 1 March 2026 and checks which payments count as
 * scheduled, which come too late for a schedule, and what is left of a request once it is cleaned.
 */
import { ScheduledFrequency } from '../../core/model/dates';
import { scheduledPaymentRequestBuilders } from './scheduled-payment-request-builders';

const { cleanScheduledRequest, hasDayPassed, isScheduledPayment } = scheduledPaymentRequestBuilders;

afterEach(() => vi.useRealTimers());

it.each([
  ['2026-03-01', 'Never', false, true],
  ['2026-03-02', 'Never', true, false],
  ['2026-03-01', 'Weekly', true, false],
  // Chosen before midnight.
  ['2026-02-28', 'Never', false, true],
  ['2026-02-28', 'Weekly', true, true],
  [null, 'Weekly', false, false],
] as const)(
  'a payment on %s that repeats %s: scheduled %s, too late for a schedule %s',
  (transferDate, frequency, scheduled, passed) => {
    // Months count from zero, so 2 is March. The time is local, which makes "2026-03-01" still
    // today.
    vi.useFakeTimers({ now: new Date(2026, 2, 1, 23, 59) });
    expect(isScheduledPayment({ transferDate, frequency })).toBe(scheduled);
    expect(hasDayPassed({ transferDate, frequency })).toBe(passed);
  },
);

it('sends the count in place of the end, and nothing that is empty', () => {
  const schedule = { transferDate: '2026-03-02', endDate: '2026-05-02' };
  const base = { amount: 12.5, description: '', ...schedule };
  // The end date goes although it has a value, since a count of 3 is given.
  expect(cleanScheduledRequest({ ...base, frequency: 'Monthly', numberOfTransfers: 3 })).toEqual({
    amount: 12.5,
    transferDate: '2026-03-02',
    frequency: ScheduledFrequency.Monthly,
    numberOfTransfers: 3,
  });
  // "Never" is left out like an empty field.
  expect(cleanScheduledRequest({ ...base, frequency: 'Never', endDate: null })).toEqual({
    amount: 12.5,
    transferDate: '2026-03-02',
  });
});
