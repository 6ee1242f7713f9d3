/*
 * Checks the limit rules at a fixed moment, noon UTC on 1 March 2026. The cases cover which limit
 * is in force, what is left of it, how remaining time reads, when the bank's day ends and whether
 * limits already match an update.
 */
import {
  getDailyLimit,
  getEndOfLimitDay,
  getRemainingDailyLimit,
  getRemainingTimeText,
  holdsUpdate,
} from './payment-limit-rules';
import type { PaymentLimitDetails, PaymentLimits } from './payment-limits';

const now = new Date('2026-03-01T12:00:00Z');
// `isFuture` and the default `new Date()` arguments read the system clock, so it has to stand
// still for the expected texts and limits to hold.
beforeEach(() => vi.useFakeTimers({ now }));
afterEach(() => vi.useRealTimers());

/**
 * The effective limit stays at 20,000 even when the expiry date has passed, like an answer that
 * has gone stale; the rules must then fall back to 5000.
 */
const raisedUntil = (expiryDate: string, used = 0): PaymentLimitDetails => ({
  currentEffectiveLimit: { dailyAmount: 20_000 },
  defaultLimit: { dailyAmount: 5000 },
  temporaryLimit: { dailyAmount: 20_000, expiryDate },
  currentDailyUsage: used,
});
const [active, ended] = ['2026-03-01T13:30:00Z', '2026-03-01T11:59:00Z'];

// In the third row 6000 is used of 5000, and the result stops at 0 instead of -1000. The last row
// has no temporary limit, so the effective one counts.
it.each([
  [raisedUntil(active, 1200.1), 20_000, 18_799.9],
  [raisedUntil(ended, 1200.1), 5000, 3799.9],
  [raisedUntil(ended, 6000), 5000, 0],
  [{ ...raisedUntil(active), temporaryLimit: undefined }, 20_000, 20_000],
])('shows the limit in force and what is left of it (%#)', (details, limit, left) => {
  expect(getDailyLimit(details)).toBe(limit);
  expect(getRemainingDailyLimit(details)).toBe(left);
});

it.each([
  ['2026-03-01T12:40:00Z', '40mins'],
  ['2026-03-01T13:00:00Z', '1hr'],
  ['2026-03-02T14:05:00Z', '26hrs 5mins'],
  ['2026-03-01T11:00:00Z', '0mins'],
])('until %s it is %s', (until, text) => expect(getRemainingTimeText(until)).toBe(text));

// Adelaide is 10.5 hours ahead of UTC in March: 13:00Z is 23:30 there, 30 minutes before midnight,
// while 13:30Z is midnight itself and already belongs to the next day.
it.each([
  ['2026-03-01T13:00:00Z', '30mins'],
  ['2026-03-01T13:30:00Z', '24hrs'],
  // Clocks go forward in the night to 4 October and back in the night to 5 April.
  ['2026-10-03T14:30:00Z', '23hrs'],
  ['2026-04-04T13:30:00Z', '25hrs'],
])('ends the day at midnight in Adelaide (%s)', (now, left) => {
  const from = new Date(now);
  expect(getRemainingTimeText(getEndOfLimitDay(from), from)).toBe(left);
});

it('knows a change again whose answer was lost', () => {
  const limits = (details: PaymentLimitDetails): PaymentLimits => ({
    externalTransfer: details,
    bpay: raisedUntil(ended),
    limitSteps: { externalTransfer: [], bpay: [] },
  });
  const temporary = { externalTransferLimit: 20_000, type: 'temporary' } as const;
  expect(holdsUpdate(limits(raisedUntil(active)), temporary)).toBe(true);
  expect(holdsUpdate(limits(raisedUntil(ended)), temporary)).toBe(false);
  // The standing limit was meant to end the temporary one.
  expect(holdsUpdate(limits(raisedUntil(active)), { externalTransferLimit: 5000 })).toBe(false);
  // The BPAY limits here hold an ended temporary limit and a default of 5000, which is what this
  // update wants.
  expect(holdsUpdate(limits(raisedUntil(ended)), { bpayLimit: 5000 })).toBe(true);
});
