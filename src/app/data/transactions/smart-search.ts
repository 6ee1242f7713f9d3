import { format, parseISO, subMonths } from 'date-fns';
import { CmsContentVersion } from '../../core/content/cms-data.service';
import type { TransactionSearch } from './transaction-search.actions';
import {
  AmountTransactionType,
  ExcludedTransactionType,
  ExcludeTransactionType,
  TransactionSearchDirection,
} from './transactions';

/** How a customer narrows a search across accounts. What is empty or absent narrows nothing. */
export interface SmartSearchFilters {
  accountIds: readonly string[];
  direction?: AmountTransactionType;
  fromAmount?: number;
  toAmount?: number;
  /** The first and the last day, "yyyy-MM-dd". */
  fromDate: string;
  toDate: string;
  /** Ids. */
  categories: readonly number[];
  /** Names. */
  spendingFootprintSubCategories: readonly string[];
  /** As the customer reads them. */
  excludeTransactionTypes: readonly string[];
}

const { pendingTransactions, transfersBetweenInternalAccounts } = ExcludeTransactionType;
/** Where the everyday account is called "Pay". */
const transfersWithPay = 'Transfers between your Pay and Save';

const excludedTypes: Partial<Record<string, ExcludedTransactionType>> = {
  [pendingTransactions]: ExcludedTransactionType.pending,
  [transfersBetweenInternalAccounts]: ExcludedTransactionType.internal,
  [transfersWithPay]: ExcludedTransactionType.internal,
};

const day = (date: Date | string) =>
  format(typeof date === 'string' ? parseISO(date) : date, 'yyyy-MM-dd');
const unlessEmpty = <T>(list: readonly T[]) => (list.length ? [...list] : undefined);

export const smartSearchHelpers = {
  /** Three months ago, unless the caller names a day. */
  getSmartSearchFromDate: (date?: Date | string): string => day(date || subMonths(new Date(), 3)),

  /** Today, unless the caller names a day. */
  getSmartSearchToDate: (date?: Date | string): string => day(date || new Date()),

  mapTransactionDirection(
    direction: AmountTransactionType | undefined,
  ): TransactionSearchDirection | undefined {
    switch (direction) {
      case AmountTransactionType.incoming:
        return TransactionSearchDirection.Credit;
      case AmountTransactionType.outgoing:
        return TransactionSearchDirection.Debit;
      default:
        return undefined;
    }
  },

  /** What customers can leave out, in the words of the content. */
  getExcludeOptions: (version: CmsContentVersion | undefined): string[] => [
    pendingTransactions,
    version === CmsContentVersion.version1 ? transfersWithPay : transfersBetweenInternalAccounts,
  ],

  mapExcludeTransactionTypes: (labels: readonly string[]): ExcludedTransactionType[] =>
    labels.flatMap((label) => excludedTypes[label] ?? []),

  formatSearchTransactionsParams: (
    filters: SmartSearchFilters,
    query: string,
    limit: number,
  ): TransactionSearch => ({
    accountId: unlessEmpty(filters.accountIds),
    direction: smartSearchHelpers.mapTransactionDirection(filters.direction),
    excludeTransactionType: unlessEmpty(
      smartSearchHelpers.mapExcludeTransactionTypes(filters.excludeTransactionTypes),
    ),
    fromAmount: filters.fromAmount,
    fromDate: filters.fromDate,
    limit,
    query: query || undefined,
    toAmount: filters.toAmount,
    toDate: filters.toDate,
    spendingFootprintSubCategory: unlessEmpty(filters.spendingFootprintSubCategories),
    categoryIds: unlessEmpty(filters.categories),
  }),
};
