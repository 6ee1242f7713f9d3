import type { Transaction, TransactionDayGroup } from '../../../data/transactions/transaction';
import { TransactionType } from '../../../data/transactions/transactions';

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

/** An account that is opened again has its rows, thousands of them, already. */
const known = new WeakMap<readonly TransactionDayGroup[], readonly TransactionRow[]>();

export function toTransactionRows(
  days: readonly TransactionDayGroup[],
  pendingRefunds: readonly Transaction[],
): readonly TransactionRow[] {
  const rows =
    known.get(days) ?? days.flatMap(({ dateCompleted, items }) => toGroup(items, dateCompleted));
  known.set(days, rows);
  return pendingRefunds.length
    ? [...toGroup(pendingRefunds, undefined, 'Pending refund'), ...rows]
    : rows;
}

function toGroup(
  transactions: readonly Transaction[],
  day?: string,
  pendingText?: string,
): TransactionRow[] {
  return transactions.map((transaction, i) => ({
    transaction,
    day: i === 0 ? day : undefined,
    isFirst: i === 0,
    isLast: i === transactions.length - 1,
    pendingText:
      pendingText ?? (transaction.type === TransactionType.Pending ? 'Pending' : undefined),
  }));
}
