/*
 * Pins the days on which the renewal questions start and stop. A fake clock is set to noon of a
 * chosen day, and the functions are asked on both sides of each limit.
 */
import {
  checkCardNotNeededConfirmations,
  checkCardShouldHaveArrived,
  hasBeenRecentlyReissued,
  isExpiringNextMonthAndToBeReissued,
} from './card-renewal';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
/**
 * A date and time without a zone is read as local time, like the days in the functions under test.
 */
const at = (today: string) => vi.setSystemTime(new Date(`${today}T12:00`));

// The question stops on the 15th, and the card must expire on the very last day of next month, so
// 30 January fails.
it.each([
  ['2025-12-14', '2026-01-31', true, true],
  ['2025-12-15', '2026-01-31', true, false],
  ['2025-12-14', '2026-01-30', true, false],
  ['2026-01-14', '2026-02-28', true, true],
  ['2025-12-14', '2026-01-31', false, false], // the address is confirmed
])('on %s a card until %s asks where to send its successor', (today, expiryDate, ask, expected) => {
  at(today);
  const card = { expiryDate, toBeReissued: true };
  expect(isExpiringNextMonthAndToBeReissued(card, ask)).toBe(expected);
});

// An expiry on 31 January opens the window on 1 December; both ends count.
it.each([
  ['2025-11-30', false],
  ['2025-12-01', true],
  ['2026-01-31', true],
  ['2026-02-01', false],
])('on %s the customer is asked whether a hardly used card is needed: %s', (today, expected) => {
  at(today);
  const card = { cardId: 'a', expiryDate: '2026-01-31', toBeReissued: false };
  expect(checkCardNotNeededConfirmations(card)).toBe(expected);
  expect(checkCardNotNeededConfirmations(card, [card])).toBe(false);
});

// Exactly 20 days is neither on its way nor late, because both comparisons are strict.
it.each([
  ['19 days', '2025-12-12', '2026-01-31', 'on its way'],
  ['20 days', '2025-12-11', '2026-01-31', 'neither'],
  ['21 days', '2025-12-10', '2026-01-31', 'late'],
  ['before there was this service', '2025-12-10', '2024-10-31', 'neither'],
])('a card that was produced %s ago is %s', (_, produced, previousExpiryDate, expected) => {
  at('2025-12-31');
  const card = {
    cardId: 'a',
    expiryDate: '2029-01-31',
    previousExpiryDate,
    lastProductionDate: `${produced}T08:00`,
    toBeReissued: true,
  };
  expect(hasBeenRecentlyReissued(card)).toBe(expected === 'on its way');
  expect(checkCardShouldHaveArrived(card)).toBe(expected === 'late');
  expect(checkCardShouldHaveArrived(card, [card])).toBe(false);
});
