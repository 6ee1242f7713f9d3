/*
 * Keeps the account lists of the store: own, external and closed accounts, with the loading flags
 * of three separate loads. The own list, the full list and the summary each have their own flags,
 * yet all three can write `internalAccounts`, so the order in which replies arrive matters. Once
 * `allAccountsLoaded` is set, a summary reply changes only its own flags. Closing, renaming and
 * disconnecting patch the lists in place, without waiting for a new load. Errors of single home
 * loans are kept apart, by account id.
 */
import { createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import type { Account, ExternalAccountProvider } from './account';
import { ownAccountActions } from './own-accounts.actions';
import { externalAccountActions } from '../external-banks/external-accounts.actions';
import { ExternalBanksActions } from '../external-banks/external-banks.actions';
import { accountListActions } from './account-lists.actions';
import { selectedAccountActions } from './selected-account.actions';

/**
 * The three names are fields of the state below, spread flat into it. The handlers of the full
 * list write `internalAccountsLoadError` as well: a failed full list counts as a failure of the
 * own accounts too.
 */
const internalLoad = operation({
  loading: 'internalAccountsLoading',
  done: 'internalAccountsLoaded',
  error: 'internalAccountsLoadError',
});
/**
 * `refreshAllAccounts` sets the loading and loaded flags by hand instead of spreading `idle`, so
 * an earlier `allAccountsLoadError` stays until the refresh is answered.
 */
const allLoad = operation({
  loading: 'allAccountsLoading',
  done: 'allAccountsLoaded',
  error: 'allAccountsLoadError',
});
/**
 * Separate from the other two, so that a summary that fails leaves the errors of the real lists
 * alone.
 */
const summaryLoad = operation({
  loading: 'accountsSummaryLoading',
  done: 'accountsSummaryLoaded',
  error: 'accountsSummaryError',
});

/**
 * Also the source of the state's type, hence the casts: a bare `[]` or `{}` would give a type that
 * takes no accounts and no ids. `ferrowAccountErrors` is emptied when the full list is asked for
 * or refreshed, not when a summary is. In between, a second message for the same id replaces the
 * first.
 */
export const accountListsState = {
  /** The customer's open accounts at this bank. */
  internalAccounts: [] as Account[],
  ...internalLoad.idle,
  internalAccountsRefreshing: false,
  externalAccounts: [] as ExternalAccountProvider[],
  ...allLoad.idle,
  allAccountsRefreshing: false,
  closedInternalAccounts: [] as Account[],
  ...summaryLoad.idle,
  /** What to tell about home loans of the sister brand that are not up to date, by account id. */
  ferrowAccountErrors: {} as Record<string, string>,
};
/**
 * Each handler names this as its return type, so a misspelt field written out in its object does
 * not compile.
 */
type AccountListsState = typeof accountListsState;

/** A load that fails leaves the accounts that are known: an old balance is better than none. */
export const accountListsReducer = createReducer(
  accountListsState,

  on(accountListActions.getInternalAccounts, (state): AccountListsState => ({
    ...state,
    ...internalLoad.running,
    internalAccountsRefreshing: false,
  })),
  on(accountListActions.refreshInternalAccounts, (state): AccountListsState => ({
    ...state,
    ...internalLoad.idle,
    internalAccountsRefreshing: true,
  })),
  on(accountListActions.getInternalAccountsSuccess, (state, { payload }): AccountListsState => ({
    ...state,
    ...internalLoad.succeeded,
    internalAccountsRefreshing: false,
    internalAccounts: payload,
  })),
  on(accountListActions.getInternalAccountsError, (state, { error }): AccountListsState => ({
    ...state,
    ...internalLoad.failed(error),
    internalAccountsRefreshing: false,
  })),

  on(ownAccountActions.closeAccountSuccess, (state, { payload }): AccountListsState => ({
    ...state,
    internalAccounts: state.internalAccounts.filter(({ id }) => id !== payload.accountId),
  })),
  on(ownAccountActions.renameAccountSuccess, (state, { payload }): AccountListsState => ({
    ...state,
    internalAccounts: state.internalAccounts.map((account) =>
      account.id === payload.accountId ? rename(account, payload.nickName) : account,
    ),
  })),

  on(
    ExternalBanksActions.connectExternalAccountsSuccess,
    (state, { externalAccounts, internalAccounts }): AccountListsState => ({
      ...state,
      externalAccounts,
      internalAccounts,
    }),
  ),
  on(
    externalAccountActions.deleteExternalAccountSuccess,
    (state, { payload }): AccountListsState => ({
      ...state,
      externalAccounts: state.externalAccounts
        .map((provider) => ({
          ...provider,
          accounts: provider.accounts.filter(({ id }) => id !== payload.accountId),
        }))
        .filter(
          ({ accounts, externalInfo }) =>
            accounts.length > 0 || externalInfo.externalId !== payload.externalId,
        ),
    }),
  ),
  on(
    externalAccountActions.disconnectExternalAccountProviderSuccess,
    (state, { payload }): AccountListsState => ({
      ...state,
      externalAccounts: state.externalAccounts.filter(
        ({ externalInfo }) => externalInfo.externalId !== payload.externalId,
      ),
    }),
  ),

  on(accountListActions.getAllAccounts, (state): AccountListsState => ({
    ...state,
    ...allLoad.running,
    allAccountsRefreshing: false,
    internalAccountsLoadError: null,
    ferrowAccountErrors: {},
  })),
  on(accountListActions.refreshAllAccounts, (state): AccountListsState => ({
    ...state,
    allAccountsLoading: false,
    allAccountsLoaded: false,
    allAccountsRefreshing: true,
    ferrowAccountErrors: {},
  })),
  on(accountListActions.getAllAccountsSuccess, (state, { payload }): AccountListsState => ({
    ...state,
    ...payload,
    ...allLoad.succeeded,
    allAccountsRefreshing: false,
    internalAccountsLoadError: null,
  })),
  on(accountListActions.getAllAccountsError, (state, { error }): AccountListsState => ({
    ...state,
    ...allLoad.failed(error),
    allAccountsRefreshing: false,
    internalAccountsLoadError: error,
  })),

  on(accountListActions.getAccountsSummary, (state): AccountListsState => ({
    ...state,
    ...summaryLoad.running,
  })),
  on(accountListActions.getAccountsSummarySuccess, (state, { payload }): AccountListsState => ({
    ...state,
    ...summaryLoad.succeeded,
    // The full list knows more.
    ...(!state.allAccountsLoaded && { ...payload, internalAccountsLoadError: null }),
  })),
  on(accountListActions.getAccountsSummaryError, (state, { error }): AccountListsState => ({
    ...state,
    ...summaryLoad.failed(error),
  })),

  on(accountListActions.setClosedInternalAccounts, (state, { payload }): AccountListsState => ({
    ...state,
    closedInternalAccounts: payload,
  })),
  on(
    accountListActions.ferrowHomeLoanAccountError,
    selectedAccountActions.ferrowHomeLoanAccountTransactionsError,
    (state, { accountId, errorMessage }): AccountListsState => ({
      ...state,
      ferrowAccountErrors: { ...state.ferrowAccountErrors, [accountId]: errorMessage },
    }),
  ),
);

/** The bank's own label stays the first one, however often the customer changes the name. */
function rename(account: Account, nickname: string): Account {
  // With the label "Everyday", a rename to "Holiday" stores "Everyday" here. A later rename to
  // "Car" finds it present and keeps it, although `label` is "Holiday" by then.
  const originalLabel = account.originalLabel ?? account.label;
  // A new object, since the one in the store must not be changed. The spread comes first so that
  // the three fields after it win.
  return { ...account, label: nickname, nickname, originalLabel };
}
