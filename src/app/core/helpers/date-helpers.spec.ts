/*
 * Checks the date helpers where clocks and calendars disagree. Day counts run in three time zones
 * with a frozen clock; sorting and financial years are checked once, in the zone of the machine.
 */
import { dateHelpers } from './date-helpers';

describe.each(['Australia/Sydney', 'America/New_York', 'UTC'])('in %s', (zone) => {
  beforeAll(() => void vi.stubEnv('TZ', zone));
  afterAll(() => void vi.unstubAllEnvs());
  afterEach(() => vi.useRealTimers());

  // Without this, a zone that failed to take effect would go unnoticed, and the cases below would
  // pass without testing it.
  it('runs in that time zone', () => {
    expect(dateHelpers.getDeviceTimezone()).toBe(zone);
  });

  // In Sydney the clocks go back on 5 April 2026, in New York they go forward on 8 March.
  it.each([
    [[2026, 3, 5, 0, 0], '2026-04-06', 1],
    [[2026, 3, 5, 23, 59], '2026-04-06', 1],
    [[2026, 3, 4, 23, 59], '2026-04-06', 2],
    [[2026, 2, 8, 0, 30], '2026-03-09', 1],
    [[2026, 2, 8, 23, 30], '2026-03-08', 0],
    [[2026, 2, 9, 0, 1], '2026-03-08', -1],
  ] as const)(
    'counts calendar days at %j to %s',
    ([year, month, date, hour, minute], day, days) => {
      // Months count from 0, so `[2026, 3, 5]` is 5 April. In Sydney that day has 25 hours, yet
      // from its midnight to the next must count as 1.
      vi.useFakeTimers({ now: new Date(year, month, date, hour, minute) });
      expect(dateHelpers.getDifferenceInDaysFromToday(day)).toBe(days);
    },
  );
});

it('sorts by the moment, whatever the offset, with undated rows first', () => {
  // In UTC these are 15:30 and 16:10 on 4 April, the reverse of their order as text.
  const earlier = '2026-04-05T02:30:00+11:00';
  const later = '2026-04-05T02:10:00+10:00';
  const sorted = [earlier, '', later].toSorted(dateHelpers.compareISODates);
  expect(sorted).toEqual(['', later, earlier]);
});

it.each([
  [new Date(2026, 5, 30, 23, 59), 2025],
  [new Date(2026, 6, 1), 2026],
])('knows that %s lies in the financial year from July %s', (date, year) => {
  expect(dateHelpers.getCurrentFinancialYear(date)).toEqual({
    from: new Date(year, 6, 1),
    to: new Date(year + 1, 5, 30),
  });
});
