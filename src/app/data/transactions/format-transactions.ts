/*
 * Turns the rows of a reply into display rows and sorts them into local days. Each row first
 * passes through formatTransaction, which adds the icon, the click flag and the text; then refunds
 * are split off and the rest goes to groupByDay. Other page fields, such as nextPageId, pass
 * through as they came, and rows are copied rather than changed.
 */
import { formatISO, isValid, parseISO, startOfDay } from 'date-fns';
import { dateHelpers } from '../../core/helpers/date-helpers';
import { currencyFormatter, currencyHelpers } from '../../core/helpers/currency-helpers';
import type {
  AccountTransactionsReply,
  AccountTransactionsResult,
  Transaction,
  TransactionDayGroup,
} from './transaction';
import { transactionHelpers } from './transaction-helpers';
import { TransactionType } from './transactions';

export function formatTransaction(transaction: Transaction): Transaction {
  const { type, typeCode, debitOrCredit, shortDescription, value } = transaction;
  return {
    ...transaction,
    clickable: type !== TransactionType.MiscellaneousNarration && !!debitOrCredit,
    icon: transactionHelpers.mapTransactionIcon(type, typeCode),
    shortDescription: transactionHelpers.isBonusInterest(transaction)
      ? `${shortDescription ?? ''} ${currencyHelpers.formatCurrencyValue(currencyFormatter, value?.amount, value?.currency, 'symbol-narrow')}`
      : shortDescription,
  };
}

/** One page of an account by day. Refunds on their way stand apart; other pending rows lead their day. */
export function formatGetAccountTransactions({
  transactions = [],
  ...page
}: AccountTransactionsReply): AccountTransactionsResult {
  const rows = transactions.map(formatTransaction);
  const isRefund = ({ type }: Transaction) => type === TransactionType.PendingRefund;
  return {
    ...page,
    pendingRefundTransactions: rows.filter(isRefund),
    transactions: groupByDay(rows.filter((row) => !isRefund(row))),
  };
}

/** By the days of the device's time zone, the newest first. */
function groupByDay(rows: Transaction[]): TransactionDayGroup[] {
  const days = new Map<string, Transaction[]>();
  for (const row of rows) {
    // A missing or unreadable date gives an Invalid Date here, and the row then counts as today's.
    const completed = parseISO(row.completed ?? '');
    // The key is local midnight, so rows from 23:30 and from 00:30 an hour later get different
    // groups.
    const day = formatISO(startOfDay(isValid(completed) ? completed : new Date()));
    days.set(day, [...(days.get(day) ?? []), row]);
  }
  const isPending = ({ type }: Transaction) => type === TransactionType.Pending;
  // The sort is stable: b minus a gives 1 when only b is pending, which moves b forward, and rows
  // of equal rank keep their order of arrival.
  return [...days]
    .map(([dateCompleted, items]) => ({
      dateCompleted,
      items: items.sort((a, b) => Number(isPending(b)) - Number(isPending(a))),
    }))
    .sort((a, b) => dateHelpers.compareISODates(a.dateCompleted, b.dateCompleted));
}
