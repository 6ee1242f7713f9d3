import { dateHelpers } from '../../../core/helpers/date-helpers';
import type {
  AccountTransactionsResult,
  Transaction,
  TransactionDayGroup,
} from '../../../data/transactions/transaction';
import { TransactionType } from '../../../data/transactions/transactions';
import { transactionHelpers } from '../../../data/transactions/transaction-helpers';

/** What is known of an account's transactions: the newest ones without a gap. */
export interface LoadedTransactions {
  days: TransactionDayGroup[];
  pendingRefunds: Transaction[];
  /** Where older ones go on; null when all are there. */
  nextPageId: string | null;
}

/**
 * Puts the newest page on top of what is known. Without a row in common there may be a gap, and a pending row that is
 * not in the page may have moved or been paid: then the page stands alone.
 */
export function withFirstPage(
  known: LoadedTransactions | undefined,
  page: AccountTransactionsResult,
): LoadedTransactions {
  const fresh = toLoaded(page);
  const inPage = idsOf(page.transactions);
  const isInPage = ({ id }: Transaction) => inPage.has(id);
  const meeting = known?.days.findLastIndex(({ items }) => items.some(isInPage)) ?? -1;
  const isOutdated = known?.days.some(({ items }) =>
    items.some((item) => item.type === TransactionType.Pending && !isInPage(item)),
  );
  if (!known || meeting < 0 || isOutdated || !fresh.nextPageId) {
    return fresh;
  }

  const [sharedDay, ...olderDays] = known.days.slice(meeting);
  const olderItems = sharedDay.items.slice(sharedDay.items.findLastIndex(isInPage) + 1);
  const older = olderItems.length ? [{ ...sharedDay, items: olderItems }, ...olderDays] : olderDays;
  const end = page.transactions.at(-1)!.dateCompleted;
  return {
    days: transactionHelpers.mergeTransactions(fresh.days, older),
    pendingRefunds: withNew(
      fresh.pendingRefunds,
      known.pendingRefunds.filter(
        ({ completed }) => dateHelpers.compareISODates(end, completed) < 0,
      ),
    ),
    nextPageId: known.nextPageId,
  };
}

/** Adds the next page below. Rows that have moved on to it meanwhile are not shown twice. */
export function withNextPage(
  known: LoadedTransactions,
  page: AccountTransactionsResult,
): LoadedTransactions {
  const shown = idsOf(known.days);
  const days = page.transactions
    .map((day) => ({ ...day, items: day.items.filter(({ id }) => !shown.has(id)) }))
    .filter(({ items }) => items.length > 0);
  return {
    days: transactionHelpers.mergeTransactions(known.days, days),
    pendingRefunds: withNew(known.pendingRefunds, page.pendingRefundTransactions),
    nextPageId: page.nextPageId || null,
  };
}

function toLoaded(page: AccountTransactionsResult): LoadedTransactions {
  return {
    days: page.transactions,
    pendingRefunds: page.pendingRefundTransactions,
    nextPageId: page.nextPageId || null,
  };
}

function idsOf(days: readonly TransactionDayGroup[]): Set<string> {
  return new Set(days.flatMap(({ items }) => items.map(({ id }) => id)));
}

function withNew(known: Transaction[], others: Transaction[]): Transaction[] {
  const ids = new Set(known.map(({ id }) => id));
  return [...known, ...others.filter(({ id }) => !ids.has(id))];
}
