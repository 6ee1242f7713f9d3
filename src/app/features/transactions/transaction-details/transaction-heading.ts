/*
 * Picks the heading of a transaction by its type: the other party, the merchant, the biller or a
 * description. Missing details and types without a case give an empty text, so the result can be
 * shown as it is.
 */
import type { Transaction } from '../../../data/transactions/transaction';
import { transactionDetailsHelpers } from '../../../data/transactions/transaction-meta';
import { TransactionType } from '../../../data/transactions/transactions';

/** Who was paid, or who paid. */
export function transactionHeading(transaction: Transaction): string {
  const { type, from, to, lwc, bpayBiller, description, shortDescription = '' } = transaction;
  switch (type) {
    case TransactionType.IncomingNPP:
      return transactionDetailsHelpers.getNppHeading(transaction, 'from');
    case TransactionType.OutgoingNPP:
      return transactionDetailsHelpers.getNppHeading(transaction, 'to');
    case TransactionType.IncomingTransfer:
      return from?.description ?? '';
    case TransactionType.OutgoingTransfer:
      return to?.description ?? '';
    case TransactionType.Card:
    case TransactionType.CardRefund:
    case TransactionType.Pending:
    case TransactionType.PendingRefund:
      // A sensitive merchant, missing merchant data and an empty name all end at the short
      // description: 'Riverside Clinic' becomes 'VISA 4242' once flagged.
      return (!lwc?.isSensitive && lwc?.merchantName) || shortDescription;
    case TransactionType.Other:
      return description || shortDescription;
    case TransactionType.BpayPayment:
      return bpayBiller?.name ?? '';
    default:
      return '';
  }
}
