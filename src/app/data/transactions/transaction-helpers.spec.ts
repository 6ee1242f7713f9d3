/*
 * Checks the texts, names and page merging of transactionHelpers, and the details that
 * createTransactionMeta makes of a transaction. The rows hold only the fields a case needs and are
 * cast to the full type, so a helper that starts reading another field will find it undefined
 * here.
 */
import type { Account } from '../accounts/account';
import type { Transaction, TransactionDayGroup } from './transaction';
import { transactionHelpers } from './transaction-helpers';
import { createTransactionMeta } from './transaction-meta';

const merchant = { merchantName: 'Corner Coffee', merchantLocation: 'Newtown' };

// In turn: merchant data wins over the bank's text, sensitive merchant data is passed over and the
// text ends at its line break, a transfer joins both texts, and a bare row falls back to its type.
it.each([
  [{ type: 'Card', lwc: merchant, shortDescription: 'POS 123' }, 'Corner Coffee Newtown'],
  [
    { type: 'Card', lwc: { ...merchant, isSensitive: true }, shortDescription: 'POS 123\nSYD' },
    'POS 123',
  ],
  [
    { type: 'OutgoingTransfer', shortDescription: 'To Save', description: 'Holiday' },
    'To Save - Holiday',
  ],
  [{ type: 'Other' }, 'Other'],
])('describes the row %j as "%s"', (transaction, text) => {
  const row = transaction as Transaction;
  expect(transactionHelpers.getTransactionGroupItemDescription(row)).toBe(text);
});

it('joins the day that two pages share', () => {
  // Plain labels can stand for dates because mergeTransactions only compares them for equality.
  const day = (dateCompleted: string, ...ids: string[]) =>
    ({ dateCompleted, items: ids.map((id) => ({ id })) }) as TransactionDayGroup;
  const shown = [day('Tue', '1'), day('Mon', '2')];
  expect(transactionHelpers.mergeTransactions(shown, [day('Mon', '3'), day('Sun', '4')])).toEqual([
    day('Tue', '1'),
    day('Mon', '2', '3'),
    day('Sun', '4'),
  ]);
  // With an empty list on either side there is no shared day to look for, and the other list comes
  // back unchanged.
  expect(transactionHelpers.mergeTransactions(shown, [])).toEqual(shown);
  expect(transactionHelpers.mergeTransactions([], shown)).toEqual(shown);
});

const payee = { legalName: 'Kim Lee', number: '123456789', bsb: '999001' };

// A PayID takes the place of the account number, which is otherwise split into groups of three
// digits.
it.each([
  [
    'a payment by PayID',
    {
      type: 'OutgoingNPP',
      debitOrCredit: 'DR',
      to: { ...payee, payId: 'kim@example.com', payIdType: 'Email' },
    },
    { title: 'Kim Lee', accountNumber: 'kim@example.com', isPayId: true, useInitials: true },
  ],
  [
    'a payment to an account',
    { type: 'OutgoingDirectEntry', debitOrCredit: 'DR', to: payee, from: { legalName: 'Me' } },
    { title: 'Kim Lee', accountNumber: '123 456 789', bsb: '999-001', isPayId: false },
  ],
  [
    'a bill',
    { type: 'BPAYPayment', bpayBiller: { name: 'Water', code: '1234', crn: '99' } },
    { title: 'Water', isBpay: true, billerCode: '1234', billerRef: '99' },
  ],
  [
    'a refund on its way',
    { type: 'PendingRefund', shortDescription: 'Shoes' },
    { title: 'Shoes', isPending: true, pendingText: 'Pending refund', hideDescription: true },
  ],
  [
    'a purchase with its category',
    { type: 'Card', description: 'POS 1', categoryData: { name: 'food', displayName: 'Food' } },
    { title: 'POS 1', tilesGroups: [[{ title: 'Category', description: 'Food' }]] },
  ],
])('makes the details of %s', (_, transaction, details) => {
  // toMatchObject ignores fields that a case does not list, so each case pins down only what is
  // special to it.
  expect(createTransactionMeta(transaction as Transaction)).toMatchObject(details);
});

it('names own accounts as the customer does', () => {
  const transaction = { to: { number: '1' }, from: { number: '2' } } as Transaction;
  const accounts = [{ number: '1', nickname: 'Holiday' }, { number: '2' }] as Account[];
  // The second account has no nickname, so its party gains no such field.
  expect(transactionHelpers.setTransactionAccountsNickname(transaction, accounts)).toEqual({
    to: { number: '1', nickname: 'Holiday' },
    from: { number: '2' },
  });
});
