/*
 * Derives what a transaction list and its searches should show from the accounts state. A list
 * counts as finished only when no next page id is left and a load has succeeded, because the id is
 * also absent before anything is loaded. The list is shown when it has days or refunds, while a
 * page is being appended, or when nothing is loading and no error is set.
 */
import { createSelector } from '@ngrx/store';
import { selectAccountsLoadError, selectFerrowAccountError } from '../accounts/accounts.selectors';
import { accountsFeature } from '../accounts/accounts.slice';

const {
  selectTransactions,
  selectPendingRefundTransactions,
  selectTransactionsNextPageId,
  selectTransactionsLoading,
  selectTransactionsLoaded,
  selectTransactionsAppending,
  selectTransactionsLoadError,
  selectTransactionsSearchNextPageId,
  selectTransactionsSearchResult,
  selectTransactionsSearchSuccess,
  selectTransactionsSearchAppendingSuccess,
  selectAccountsTransactionsSearchResultsSummary,
  selectAccountsTransactionsSearchSuccess,
  selectAccountsTransactionsSearchAppendingSuccess,
} = accountsFeature;

/**
 * The transactions' own error wins; the accounts' error shows only without one.
 */
export const selectAccountsOrTransactionsLoadError = createSelector(
  selectTransactionsLoadError,
  selectAccountsLoadError,
  (transactions, accounts) => transactions || accounts,
);

export const selectHasNoMoreTransactions = createSelector(
  selectTransactionsNextPageId,
  selectTransactionsLoaded,
  (nextPageId, loaded) => loaded && !nextPageId,
);

/** What was loaded stays on the screen while it is loaded again, and when that fails. */
export const selectShouldDisplayTransactions = createSelector(
  selectTransactions,
  selectPendingRefundTransactions,
  selectTransactionsAppending,
  selectTransactionsLoading,
  selectTransactionsLoadError,
  selectFerrowAccountError,
  (days, refunds, appending, loading, error, ferrowError) =>
    days.length > 0 || refunds.length > 0 || appending || !(loading || error || ferrowError),
);

/**
 * An error switches scrolling off even though a next page id remains, so scrolling does not ask
 * for that page again.
 */
export const selectShouldShowInfiniteScroll = createSelector(
  selectTransactionsNextPageId,
  selectTransactionsLoadError,
  selectFerrowAccountError,
  (nextPageId, error, ferrowError) => !!nextPageId && !error && !ferrowError,
);

/** Of the search inside one account, as the next one. */
export const selectNoMoreTransactionsResults = createSelector(
  selectTransactionsSearchNextPageId,
  selectTransactionsSearchSuccess,
  selectTransactionsSearchAppendingSuccess,
  (nextPageId, found, appended) => !nextPageId && (found || appended),
);

/**
 * An empty list alone proves nothing, since the list is also emptied when a search starts; the
 * success flag tells the two apart.
 */
export const selectNoTransactionsResults = createSelector(
  selectTransactionsSearchSuccess,
  selectTransactionsSearchResult,
  (found, days) => found && days.length === 0,
);

/** Of the search across accounts. */
export const selectNoMoreAccountsTransactionsResults = createSelector(
  selectAccountsTransactionsSearchResultsSummary,
  selectAccountsTransactionsSearchSuccess,
  selectAccountsTransactionsSearchAppendingSuccess,
  (summary, found, appended) => !summary?.nextPageId && (found || appended),
);
