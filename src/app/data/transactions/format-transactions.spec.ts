/*
 * Checks how raw rows become what the app lists: grouping by local day, pending order, refunds
 * apart, the date fallback, and the click and text rules for single rows. Moments are built in
 * local time and passed as ISO text, so the expected days follow the time zone of the machine that
 * runs the tests.
 */
import type { Transaction } from './transaction';
import { formatGetAccountTransactions, formatTransaction } from './format-transactions';

const row = (id: string, completed?: string, type = 'Card') =>
  ({ id, completed, type, debitOrCredit: 'DR' }) as Transaction;

/** A moment by the device's clock. */
const local = (day: number, hours: number, minutes: number) =>
  new Date(2026, 2, day, hours, minutes).toISOString();

it('groups a page by the days of the device, pending rows first and refunds apart', () => {
  const { transactions, pendingRefundTransactions, nextPageId } = formatGetAccountTransactions({
    nextPageId: 'p2',
    transactions: [
      row('after midnight', local(3, 0, 30)),
      row('before midnight', local(2, 23, 30)),
      row('pending', local(2, 9, 0), 'Pending'),
      row('refund', local(2, 8, 0), 'PendingRefund'),
    ],
  });
  // The pending row is from 9:00 and comes after the 23:30 row in the input, yet it leads their
  // day.
  expect(transactions.map(({ items }) => items.map(({ id }) => id))).toEqual([
    ['after midnight'],
    ['pending', 'before midnight'],
  ]);
  expect(new Date(transactions[0].dateCompleted)).toEqual(new Date(2026, 2, 3));
  expect(pendingRefundTransactions.map(({ id }) => id)).toEqual(['refund']);
  expect(nextPageId).toBe('p2');
});

it('counts a row without a date as of today', () => {
  const { transactions } = formatGetAccountTransactions({ transactions: [row('new')] });
  // setHours returns the changed time in milliseconds, here today's local midnight.
  expect(new Date(transactions[0].dateCompleted).getTime()).toBe(new Date().setHours(0, 0, 0, 0));
});

// Narration rows are not clickable; with a debit or credit mark they also gain the amount.
it.each([
  ['a card payment', { type: 'Card', debitOrCredit: 'DR' }, true, 'Text'],
  ['information', { type: 'MiscellaneousNarration' }, false, 'Text'],
  ['bonus interest', { type: 'MiscellaneousNarration', debitOrCredit: 'CR' }, false, 'Text +$4.12'],
])('formats %s', (_, fields, clickable, shortDescription) => {
  const value = { amount: '4.12', currency: 'AUD' };
  const transaction = { shortDescription: 'Text', value, ...fields } as Transaction;
  expect(formatTransaction(transaction)).toMatchObject({ clickable, shortDescription });
});
