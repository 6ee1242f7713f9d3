/*
 * Shows that the sensitive flag alone hides a merchant: the heading falls back to the short
 * description, and no groups of tiles are made.
 */
import type { Transaction } from '../../../data/transactions/transaction';
import { createTransactionMeta } from '../../../data/transactions/transaction-meta';
import { transactionHeading } from './transaction-heading';

it('says nothing of a merchant that is nobody else’s business', () => {
  const lwc = { merchantName: 'Riverside Clinic', merchantInternalSecondaryCategory: 'Health' };
  const payment = { type: 'Card', shortDescription: 'VISA 4242', lwc } as Transaction;
  // Equal to `payment` but for the flag, so any difference comes from it.
  const discreet = { ...payment, lwc: { ...lwc, isSensitive: true } };
  expect(transactionHeading(payment)).toBe('Riverside Clinic');
  expect(transactionHeading(discreet)).toBe('VISA 4242');
  expect(createTransactionMeta(discreet)?.tilesGroups).toEqual([]);
});
