/*
 * Compares the complete share text for a payee with an account and one with a PayID, and checks
 * which transactions may be shared. The cases are variations of one outgoing payment.
 */
import type { Transaction } from '../../../data/transactions/transaction';
import { shareReceiptHelpers } from './share-receipt-helpers';

const payment: Partial<Transaction> = {
  type: 'OutgoingNPP',
  value: { amount: '-1234.5', currency: 'AUD' },
  to: { legalName: 'Priya Nair', bsb: '670864', number: '12345678' },
  completed: '2024-03-05T15:15:00',
};

// '-1234.5' turns positive with two decimals, and 12345678 keeps its last four digits. The second
// case has no name, description or receipt number, and their spaces vanish with them.
it.each<[string, Partial<Transaction>, string]>([
  [
    'to an account',
    { ...payment, description: 'Dinner', receiptNumber: 'R1' },
    'Hey! I’ve paid $1,234.50 to Priya Nair (BSB: 670864 ACC: ****5678) for Dinner at 03:15pm on 5 Mar 2024 Ref: R1 via Moravel 💸',
  ],
  [
    'to a PayID',
    { ...payment, to: { payId: 'p@example.com', payIdType: 'Email' } },
    'Hey! I’ve paid $1,234.50 to (PayID: p@example.com) at 03:15pm on 5 Mar 2024 via Moravel 💸',
  ],
])('tells about a payment %s', (_, transaction, message) => {
  expect(shareReceiptHelpers.constructShareReceiptsMessage(transaction)).toBe(message);
});

it.each<[boolean, Partial<Transaction>]>([
  [true, payment],
  [false, { ...payment, type: 'IncomingNPP' }],
  [false, { ...payment, to: { bsb: '000000', number: '12345678' } }],
  [false, { ...payment, to: undefined }],
])('offers to share a payment: %s', (offered, transaction) => {
  expect(shareReceiptHelpers.canShare(transaction)).toBe(offered);
});
