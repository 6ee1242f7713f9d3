/*
 * Checks which cards count as usable for an account, and which accounts are left without one.
 * Small factories build a valid account and card, and each case overrides just what it is about.
 */
import { format } from 'date-fns';
import type { Account } from '../accounts/account';
import type { Card, CardReplacement } from './card';
import { cardHelper } from './card-helper';

const account = (id: string, more: Partial<Account> = {}): Account => ({
  id,
  type: 'TRANSACTION',
  label: id,
  bankId: 1,
  status: 'ACTIVE',
  ...more,
});
const card = (cardId: string, more: Partial<Card> = {}): Card => ({
  cardId,
  cardNumber: 'XXXXXXXXXXXX4242',
  cardStatus: 'normal',
  expiryDate: '2099-12-31',
  accountIds: ['spend'],
  ...more,
});
/**
 * The replaced card is 'a', the one under test, so the reason alone decides whether it is still
 * found.
 */
const completed = (reason: CardReplacement['reason']): CardReplacement[] => [
  { prevCardId: 'a', status: 'COMPLETED', reason },
];

it.each<[string, Partial<Card>, Partial<Account>, CardReplacement[], boolean]>([
  ['any letter case', { cardStatus: 'NORMAL' as never }, { status: 'active' as never }, [], true],
  ['on its last day', { expiryDate: format(new Date(), 'yyyy-MM-dd') }, {}, [], true],
  ['expired', { expiryDate: '2020-01-31' }, {}, [], false],
  ['a closed account', {}, { status: 'CLOSED' }, [], false],
  ['replaced after a loss', {}, {}, completed('LOST'), false],
  ['replaced because it was damaged', {}, {}, completed('DAMAGED'), true],
])('finds a card of a status: %s', (_, ofCard, ofAccount, replacements, isFound) => {
  // The card 'other' belongs to an account that isn't passed in, so it must not turn up in any
  // row.
  const found = cardHelper.findCardsByStatus(
    'normal',
    [account('spend', ofAccount)],
    [card('a', ofCard), card('other', { accountIds: ['save'] })],
    true,
    replacements,
  );
  expect(found.map(({ cardId, cardNumber }) => [cardId, cardNumber])).toEqual(
    isFound ? [['a', '4242']] : [],
  );
});

it('tells which account has no card that works', () => {
  // 'spend' has a valid card and 'bills' isn't a transaction account, which leaves 'trip', whose
  // card expired.
  const accounts = [account('spend'), account('trip'), account('bills', { type: 'BILLS' })];
  const cards = [card('a'), card('b', { accountIds: ['trip'], expiryDate: '2020-01-31' })];
  expect(cardHelper.findAccountsWithoutValidCards(accounts, cards)).toMatchObject([
    { accountId: 'trip', cardId: null, cardStatus: 'expired' },
  ]);
});
