/*
 * Tests how reloads and further pages are joined to the known rows. Lists are written as short
 * texts, newest first: `days` builds groups from them, and `shown` turns a result back into the
 * same form with the next page id at its end.
 */
import type { Transaction, TransactionDayGroup } from '../../../data/transactions/transaction';
import { LoadedTransactions, withFirstPage, withNextPage } from './loaded-transactions';

/** "3: a b" are the rows a and b of the third day. Row e is pending. */
const days = (...texts: string[]): TransactionDayGroup[] =>
  texts.map((text) => {
    // '3: e d' gives the third of the month with the rows e and d. The day must be a single digit.
    const [day, ids] = text.split(': ');
    const dateCompleted = `2026-03-0${day}T00:00:00+11:00`;
    const items = ids.split(' ').map((id) => {
      const type = id === 'e' ? 'Pending' : 'Regular';
      return { id, type, completed: dateCompleted } as Transaction;
    });
    return { dateCompleted, items };
  });
const page = (nextPageId: string, ...texts: string[]) => ({
  transactions: days(...texts),
  pendingRefundTransactions: [],
  nextPageId,
});
const known: LoadedTransactions = {
  days: days('3: e d', '2: c b', '1: a'),
  pendingRefunds: [],
  nextPageId: 'after a',
};
/**
 * Character 9 of '2026-03-03T…' is the last digit of the day.
 */
const shown = (list: LoadedTransactions) => [
  ...list.days.map(
    ({ dateCompleted, items }) => `${dateCompleted[9]}: ${items.map(({ id }) => id).join(' ')}`,
  ),
  list.nextPageId,
];

// In the first case the page ends with c, so b and a stay below it and 'after a' still tells where
// to go on. An empty next page id becomes null.
it.each([
  [
    'new rows on top',
    page('after c', '4: f', '3: e d', '2: c'),
    ['4: f', '3: e d', '2: c b', '1: a', 'after a'],
  ],
  [
    'no pending row any more, so it may have moved',
    page('after c', '3: d', '2: c'),
    ['3: d', '2: c', 'after c'],
  ],
  ['nothing in common, so perhaps a gap', page('after x', '5: y x'), ['5: y x', 'after x']],
  ['all that there is', page('', '3: e'), ['3: e', null]],
])('a reload brings %s', (_, reply, expected) => {
  expect(shown(withFirstPage(known, reply))).toEqual(expected);
});

it('adds a page below, with the day that both share, and no row twice', () => {
  // Row a is known already and dropped, while z joins it on day 1.
  const list = withNextPage(known, page('', '1: a z', '0: y'));
  expect(shown(list)).toEqual(['3: e d', '2: c b', '1: a z', '0: y', null]);
});

it('shows a pending refund once, until it has arrived', () => {
  const refund = { id: 'r', completed: '2026-03-03T09:00:00+11:00' } as Transaction;
  const withRefund = { ...page('more', '3: e d'), pendingRefundTransactions: [refund] };
  const twice = withNextPage(withFirstPage(undefined, withRefund), withRefund);
  expect(twice.pendingRefunds).toEqual([refund]);
  // The reloaded page reaches back to the refund's day without listing it as pending, so it is
  // gone.
  expect(withFirstPage(twice, page('more', '3: e d')).pendingRefunds).toEqual([]);
});
