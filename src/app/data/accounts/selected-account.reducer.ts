/*
 * Holds what is known about the selected account: its ids, the last page of its transactions, how
 * the last request for them ended, and the details of one transaction. Selecting another account
 * empties the transaction part, and each request then raises one flag that its outcome lowers
 * again. No request is sent from here: the reducer only turns the actions into the next state. Two
 * constants, one for an empty list and one for idle flags, are spread into many cases, so the
 * order of the spreads decides what survives.
 */
import { createReducer, on } from '@ngrx/store';
import type { Transaction, TransactionDayGroup } from '../transactions/transaction';
import { selectedAccountActions } from './selected-account.actions';

/**
 * Spread into the first state, and again when another account is selected or the selection is
 * reset, so that one account's transactions never stand under another's id.
 */
const nothingLoaded = {
  /** The last page received. The page that shows the account puts the pages together. */
  transactions: [] as TransactionDayGroup[],
  pendingRefundTransactions: [] as Transaction[],
  /** Null when there are no more. */
  transactionsNextPageId: null as string | null,
  transactionsLoading: false,
  transactionsRefreshing: false,
  transactionsAppending: false,
  transactionsLoaded: false,
  transactionsLoadError: null as string | null,
};

/**
 * The casts widen the nulls and empty arrays. Without them the type derived below would allow null
 * alone, and no id, error or details could be stored.
 */
export const selectedAccountState = {
  selectedAccountId: null as string | null,
  /** The same id again when the selected account is at another bank. */
  selectedExternalAccountId: null as string | null,
  ...nothingLoaded,
  transactionDetails: null as Transaction | null,
  transactionDetailsError: null as string | null,
};
type SelectedAccountState = typeof selectedAccountState;

/**
 * At most one of these four flags is true at a time. Each case that starts or ends a request
 * spreads this first and then sets its own flag; spread after it, this would switch that flag off
 * again.
 */
const notRunning = {
  transactionsLoading: false,
  transactionsRefreshing: false,
  transactionsAppending: false,
  transactionsLoaded: false,
};

/**
 * Selecting the same id again returns the same state object, so the loaded page stays and
 * selectors see no change. The id of an account at another bank outlives a selection only if both
 * ids are equal: with "a" as the external id, selecting "b" clears it.
 */
export const selectedAccountReducer = createReducer(
  selectedAccountState,

  on(selectedAccountActions.selectAccount, (state, { accountId }): SelectedAccountState =>
    accountId === state.selectedAccountId
      ? state
      : {
          ...state,
          ...nothingLoaded,
          selectedAccountId: accountId,
          selectedExternalAccountId:
            state.selectedExternalAccountId === accountId ? accountId : null,
        },
  ),
  on(
    selectedAccountActions.selectExternalAccount,
    (state, { accountId }): SelectedAccountState => ({
      ...state,
      selectedExternalAccountId: accountId,
    }),
  ),
  on(selectedAccountActions.resetSelectedAccount, (state): SelectedAccountState => ({
    ...state,
    ...nothingLoaded,
    selectedAccountId: null,
    selectedExternalAccountId: null,
  })),

  on(selectedAccountActions.getTransactions, (state): SelectedAccountState => ({
    ...state,
    ...notRunning,
    transactionsLoading: true,
    transactionsLoadError: null,
  })),
  on(selectedAccountActions.refreshTransactions, (state): SelectedAccountState => ({
    ...state,
    ...notRunning,
    transactionsRefreshing: true,
  })),
  on(selectedAccountActions.appendTransactions, (state): SelectedAccountState => ({
    ...state,
    ...notRunning,
    transactionsAppending: true,
    transactionsLoadError: null,
  })),
  on(selectedAccountActions.getTransactionsSuccess, (state, { payload }): SelectedAccountState => ({
    ...state,
    ...notRunning,
    transactions: payload.transactions,
    pendingRefundTransactions: payload.pendingRefundTransactions,
    transactionsNextPageId: payload.nextPageId || null,
    transactionsLoaded: true,
    transactionsLoadError: null,
  })),
  on(selectedAccountActions.getTransactionsError, (state, { error }): SelectedAccountState => ({
    ...state,
    ...notRunning,
    // Tells the page which request failed, until it has shown the error and resets.
    transactionsAppending: state.transactionsAppending,
    transactionsLoadError: error,
  })),
  on(selectedAccountActions.getTransactionsReset, (state): SelectedAccountState => ({
    ...state,
    ...notRunning,
    transactionsLoading: state.transactionsLoading,
    transactionsLoadError: null,
  })),
  on(
    selectedAccountActions.ferrowHomeLoanAccountTransactionsError,
    (state): SelectedAccountState => ({ ...state, ...notRunning, transactionsLoadError: null }),
  ),

  on(selectedAccountActions.getTransactionDetails, (state): SelectedAccountState => ({
    ...state,
    transactionDetails: null,
    transactionDetailsError: null,
  })),
  on(
    selectedAccountActions.getTransactionDetailsSuccess,
    (state, { payload }): SelectedAccountState => ({ ...state, transactionDetails: payload }),
  ),
  on(
    selectedAccountActions.getTransactionDetailsError,
    (state, { error }): SelectedAccountState => ({ ...state, transactionDetailsError: error }),
  ),
);
