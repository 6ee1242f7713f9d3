/*
 * Keeps the state of two independent searches, one inside an account and one across accounts, plus
 * the status of an export. Each request moves through running to succeeded or failed, using the
 * patches that its `operation` supplies, while the handlers store the results beside that status.
 * Starting a new search first clears the old results and the append status; appending leaves the
 * results in place until the next page arrives. The two searches merge pages differently: the one
 * inside an account replaces its list, the one across accounts adds to it.
 */
import { createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import type { Transaction, TransactionDayGroup, TransactionSearchSummary } from './transaction';
import { type TransactionSearch, transactionSearchActions } from './transaction-search.actions';

/**
 * The three names are state keys. Handlers spread the patches `idle`, `running`, `succeeded` and
 * `failed(error)` into the state, so no two operations may share a key.
 */
const search = operation({
  loading: 'transactionsSearching',
  done: 'transactionsSearchSuccess',
  error: 'transactionsSearchError',
});
/**
 * Kept apart from `search` so that loading a further page, or failing to, does not alter the
 * status of the first one.
 */
const append = operation({
  loading: 'transactionsSearchAppending',
  done: 'transactionsSearchAppendingSuccess',
  error: 'transactionsSearchAppendingError',
});
const wideSearch = operation({
  loading: 'accountsTransactionsSearching',
  done: 'accountsTransactionsSearchSuccess',
  error: 'accountsTransactionsSearchError',
});
/**
 * On success the new transactions go after the stored ones: 20 held and 5 received make 25. The
 * summary is merged with the reply's fields winning, and the old `nextPageId` is cleared in
 * between, so a reply without one leaves undefined rather than the previous page's id.
 */
const wideAppend = operation({
  loading: 'accountsTransactionsSearchAppending',
  done: 'accountsTransactionsSearchAppendingSuccess',
  error: 'accountsTransactionsSearchAppendingError',
});
/**
 * Belongs to neither reset group below, so starting or resetting a search leaves the status of an
 * export alone.
 */
const download = operation({
  loading: 'transactionsSearchDownloadLoading',
  done: 'transactionsSearchDownloadLoaded',
  error: 'transactionsSearchDownloadError',
});

/**
 * Serves both as initial state and as the reset. When a search starts, `search.running` must be
 * spread after this, because the idle values in here would otherwise overwrite it. An empty or
 * missing page id is stored as null, and an append replaces the whole list because its action
 * already holds the earlier pages.
 */
const noSearch = {
  transactionsSearchResult: [] as TransactionDayGroup[],
  transactionsSearchNextPageId: null as string | null,
  ...search.idle,
  ...append.idle,
};

/**
 * The counterpart for the search across accounts. The request is stored when a search starts,
 * after this reset has cleared the previous one, and appending does not change it, so it keeps
 * describing the first page's criteria.
 */
const noWideSearch = {
  /** What the results answer: each page that searches knows by it whether they are its own. */
  accountsTransactionsSearchRequest: null as TransactionSearch | null,
  accountsTransactionsSearchResults: [] as Transaction[],
  accountsTransactionsSearchResultsSummary: null as TransactionSearchSummary | null,
  ...wideSearch.idle,
  ...wideAppend.idle,
};

/**
 * All keys lie flat in one object, so a name used in two of the groups would silently take the
 * later value.
 */
export const transactionSearchState = { ...noSearch, ...noWideSearch, ...download.idle };
/**
 * Derived from the initial value, which is why the null and empty-array fields above carry casts:
 * a bare `null` would allow no other value later.
 */
type TransactionSearchState = typeof transactionSearchState;

/** Searches inside one account, and across accounts. */
export const transactionSearchReducer = createReducer(
  transactionSearchState,

  on(transactionSearchActions.searchAccountTransactions, (state): TransactionSearchState => ({
    ...state,
    ...noSearch,
    ...search.running,
  })),
  on(
    transactionSearchActions.searchAccountTransactionsSuccess,
    (state, { payload }): TransactionSearchState => ({
      ...state,
      ...search.succeeded,
      transactionsSearchResult: payload.transactions,
      transactionsSearchNextPageId: payload.nextPageId || null,
    }),
  ),
  on(
    transactionSearchActions.searchAccountTransactionsError,
    (state, { error }): TransactionSearchState => ({ ...state, ...search.failed(error) }),
  ),
  on(transactionSearchActions.searchAccountTransactionsReset, (state): TransactionSearchState => ({
    ...state,
    ...noSearch,
  })),
  on(transactionSearchActions.appendSearchAccountTransactions, (state): TransactionSearchState => ({
    ...state,
    ...append.running,
  })),
  on(
    transactionSearchActions.appendSearchAccountTransactionsSuccess,
    (state, { transactions, nextPageId }): TransactionSearchState => ({
      ...state,
      ...append.succeeded,
      transactionsSearchResult: transactions,
      transactionsSearchNextPageId: nextPageId || null,
    }),
  ),
  on(
    transactionSearchActions.appendSearchAccountTransactionsError,
    (state, { error }): TransactionSearchState => ({ ...state, ...append.failed(error) }),
  ),

  on(
    transactionSearchActions.searchAccountsTransactions,
    (state, { payload }): TransactionSearchState => ({
      ...state,
      ...noWideSearch,
      ...wideSearch.running,
      accountsTransactionsSearchRequest: payload,
    }),
  ),
  on(
    transactionSearchActions.searchAccountsTransactionsSuccess,
    (state, { payload: { transactions, ...summary } }): TransactionSearchState => ({
      ...state,
      ...wideSearch.succeeded,
      accountsTransactionsSearchResults: transactions,
      accountsTransactionsSearchResultsSummary: summary,
    }),
  ),
  on(
    transactionSearchActions.searchAccountsTransactionsError,
    (state, { error }): TransactionSearchState => ({ ...state, ...wideSearch.failed(error) }),
  ),
  on(transactionSearchActions.searchAccountsTransactionsReset, (state): TransactionSearchState => ({
    ...state,
    ...noWideSearch,
  })),
  on(
    transactionSearchActions.appendSearchAccountsTransactions,
    (state): TransactionSearchState => ({ ...state, ...wideAppend.running }),
  ),
  on(
    transactionSearchActions.appendSearchAccountsTransactionsSuccess,
    (state, { payload: { transactions, ...summary } }): TransactionSearchState => ({
      ...state,
      ...wideAppend.succeeded,
      accountsTransactionsSearchResults: [
        ...state.accountsTransactionsSearchResults,
        ...transactions,
      ],
      accountsTransactionsSearchResultsSummary: {
        ...state.accountsTransactionsSearchResultsSummary,
        nextPageId: undefined, // the last page may not name it
        ...summary,
      },
    }),
  ),
  on(
    transactionSearchActions.appendSearchAccountsTransactionsError,
    (state, { error }): TransactionSearchState => ({ ...state, ...wideAppend.failed(error) }),
  ),

  on(transactionSearchActions.getSearchTransactionsExport, (state): TransactionSearchState => ({
    ...state,
    ...download.running,
  })),
  on(
    transactionSearchActions.getSearchTransactionsExportSuccess,
    (state): TransactionSearchState => ({ ...state, ...download.succeeded }),
  ),
  on(
    transactionSearchActions.getSearchTransactionsExportError,
    (state, { error }): TransactionSearchState => ({ ...state, ...download.failed(error) }),
  ),
);
