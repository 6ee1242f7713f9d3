/*
 * Checks the replacement service against a clock that stands still, with small builders for cards
 * and orders whose dates are given as days before today. The cases cover the edges of the two age
 * windows, the choice between two possible new cards, and the moment from which a damaged card
 * counts as produced again.
 */
import { TestBed } from '@angular/core/testing';
import type { Card, CardReplacement } from './card';
import { CardReplacementService } from './card-replacement.service';

const today = '2026-03-31';
/**
 * Counts in UTC, so the result doesn't depend on the time zone of the machine: 21 days before
 * 2026-03-31 is 2026-03-10 at 10:00Z.
 */
const daysAgo = (days: number, time = '10:00') => {
  const day = new Date(`${today}T${time}Z`);
  day.setUTCDate(day.getUTCDate() - days);
  return day.toISOString();
};
const card = (cardId: string, produced: number, more: Partial<Card> = {}): Card => ({
  cardId,
  cardNumber: '',
  cardStatus: 'normal',
  accountIds: [],
  lastProductionDate: daysAgo(produced),
  ...more,
});
/**
 * By default a completed order for a lost card, which can match only through a new card, not
 * through the old one itself.
 */
const order = (days: number, more: Partial<CardReplacement> = {}): CardReplacement => ({
  prevCardId: 'old',
  status: 'COMPLETED',
  reason: 'LOST',
  dateLodged: daysAgo(days),
  ...more,
});

// The service reads the current date by itself, so the clock has to agree with the date that
// daysAgo counts from.
beforeEach(() => void vi.useFakeTimers({ now: new Date(`${today}T12:00Z`) }));
afterEach(() => void vi.useRealTimers());

it.each([
  ['ordered 20 days ago', 20, {}, 'on its way'],
  ['ordered 21 days ago', 21, {}, 'late'],
  ['ordered 90 days ago', 90, {}, 'neither'],
  ['ordered in vain', 2, { status: 'FAILED' }, 'neither'],
] as const)('a card %s', (_, days, more, expected) => {
  // The new card is produced at the very time of the order, so only the order's age and status
  // decide the outcome.
  const service = TestBed.inject(CardReplacementService);
  const cards = [card('old', 400, { cardStatus: 'lost' }), card('new', days)];
  const orders = [order(days, more)];
  expect(service.hasBeenRecentlyReplaced(orders, cards, cards[1])).toBe(expected === 'on its way');
  expect(service.cardReplacementShouldHaveArrived(orders, cards, cards[1])).toBe(
    expected === 'late',
  );
  expect(service.isCardReplacement(cards[0], orders, cards)).toBe(false);
});

it.each([
  ['the one made next to it', [], [true, false]],
  ["the one of the lost card's account", ['spend'], [false, true]],
])('knows which of two new cards an order brought: %s', (_, accountIds, expected) => {
  const service = TestBed.inject(CardReplacementService);
  const old = card('old', 400, { cardStatus: 'lost', accountIds });
  const near = card('near', 0, { lastProductionDate: daysAgo(3, '10:30'), accountIds: ['bills'] });
  const far = card('far', 0, { lastProductionDate: daysAgo(3, '18:00'), accountIds: ['spend'] });
  // The farther card is listed first, so taking the first match would fail the first case. There
  // 30 minutes beat 8 hours; in the second case the nearer card drops out, as it belongs to
  // another account.
  const replaces = (shown: Card) => service.isCardReplacement(shown, [order(3)], [old, far, near]);
  expect([near, far].map(replaces)).toEqual(expected);
});

it('lets a damaged card be used until it has been produced again', () => {
  const service = TestBed.inject(CardReplacementService);
  const orders = [order(1, { reason: 'DAMAGED' })];
  expect(service.isDamagedCardPending(card('old', 400), orders)).toBe(true);
  // Same id, but made today and so after yesterday's order: the new card exists.
  expect(service.isDamagedCardPending(card('old', 0), orders)).toBe(false);
});
