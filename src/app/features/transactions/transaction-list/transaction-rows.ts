import type { Transaction, TransactionDayGroup } from '../../../core/api/transactions/transaction';
import { TransactionType } from '../../../core/model/transactions';

/** One transaction of a long list, with all that shows where it stands. */
export interface TransactionRow {
  transaction: Transaction;
  /** On the first one of a day: the day. */
  day?: string;
  isFirst: boolean;
  isLast: boolean;
  /** Of a pending transaction: the text of its badge. */
  pendingText?: string;
}

export function toTransactionRows(
  days: readonly TransactionDayGroup[],
  pendingRefunds: readonly Transaction[],
): TransactionRow[] {
  const rows: TransactionRow[] = [];
  const add = (transactions: readonly Transaction[], day?: string, pendingText?: string) =>
    transactions.forEach((transaction, i) =>
      rows.push({
        transaction,
        day: i === 0 ? day : undefined,
        isFirst: i === 0,
        isLast: i === transactions.length - 1,
        pendingText:
          pendingText ?? (transaction.type === TransactionType.Pending ? 'Pending' : undefined),
      }),
    );
  add(pendingRefunds, undefined, 'Pending refund');
  days.forEach(({ dateCompleted, items }) => add(items, dateCompleted));
  return rows;
}
