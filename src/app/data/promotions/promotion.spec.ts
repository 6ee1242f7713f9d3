/*
 * Checks both edges of the promotion window to the minute, with the clock set to a local time for
 * each row.
 */
import { isPromotionWindowOpen } from './promotion';

// The last two rows cover a single day and a start date in another format.
it.each([
  ['2026-03-09T23:59', '10/03/2026', '12/03/2026', false],
  ['2026-03-10T00:00', '10/03/2026', '12/03/2026', true],
  ['2026-03-12T23:59', '10/03/2026', '12/03/2026', true],
  ['2026-03-13T00:00', '10/03/2026', '12/03/2026', false],
  ['2026-03-10T12:00', '10/03/2026', '10/03/2026', false],
  ['2026-03-10T12:00', '2026-03-09', '12/03/2026', false],
])('at %s a promotion from %s to %s runs: %s', (now, start, end, isOpen) => {
  // Only `Date` is faked; timers stay real.
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  expect(isPromotionWindowOpen(start, end)).toBe(isOpen);
  vi.useRealTimers();
});
