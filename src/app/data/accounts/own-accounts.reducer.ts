/*
 * Keeps what the customer has entered for opening and closing accounts, and the progress of
 * creating, renaming, closing and the check for missing details. Each of these four has its own
 * loading, done and error keys, all spread into one flat state. The effects send the success and
 * error actions that end what a request action started.
 */
import { createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import type { AccountActivity, NewAccountRequest, ReferenceId } from './own-accounts';
import { ownAccountActions } from './own-accounts.actions';

/**
 * Starting again clears the last created id, so a page cannot take the previous account for the
 * new one.
 */
const creation = operation({
  loading: 'accountCreating',
  done: 'accountCreated',
  error: 'accountCreationError',
});
const renaming = operation({
  loading: 'accountRenaming',
  done: 'accountRenamed',
  error: 'accountRenameError',
});
/**
 * The receiving account survives both success and failure of a closing; only the reset clears it,
 * along with the flags.
 */
const closing = operation({
  loading: 'accountClosing',
  done: 'accountClosed',
  error: 'accountCloseError',
});
/**
 * The ids found earlier stay while a new check runs and after it fails, so the list alone does not
 * tell whether the check succeeded.
 */
const missing = operation({
  loading: 'accountsMissingEaaSofLoading',
  done: 'accountsMissingEaaSofLoaded',
  error: 'accountsMissingEaaSofError',
});

/**
 * Starting values, from which the state's type is derived; the casts stop null and the empty lists
 * from narrowing it. accountRequested is set when creation starts, cleared by success or by an
 * error with a code, and kept after an error without one, so that the same request with its
 * requestId can be sent again.
 */
export const ownAccountsState = {
  accountActivity: null as AccountActivity | null,
  sourceOfFunds: [] as ReferenceId[],
  ...creation.idle,
  accountIdLastCreated: null as string | null,
  /** The last one, unless the bank has said yes or no. */
  accountRequested: null as NewAccountRequest | null,
  ...renaming.idle,
  accountToTransferOutstandingBalance: null as string | null,
  ...closing.idle,
  accountsMissingEaaSof: [] as string[],
  ...missing.idle,
};
/**
 * Each handler names this as its return type, so a misspelt key written there fails to compile
 * instead of adding a stray field.
 */
type OwnAccountsState = typeof ownAccountsState;

/** The new name in the list of accounts is set by the reducer of that list. */
export const ownAccountsReducer = createReducer(
  ownAccountsState,

  on(ownAccountActions.setAccountActivity, (state, { payload }): OwnAccountsState => ({
    ...state,
    accountActivity: payload,
  })),
  on(ownAccountActions.setOpenNewAccountSourceOfFunds, (state, { payload }): OwnAccountsState => ({
    ...state,
    sourceOfFunds: payload,
  })),
  on(ownAccountActions.createAccount, (state, { payload }): OwnAccountsState => ({
    ...state,
    ...creation.running,
    accountIdLastCreated: null,
    accountRequested: payload,
  })),
  on(ownAccountActions.createAccountSuccess, (state, { payload }): OwnAccountsState => ({
    ...state,
    ...creation.succeeded,
    accountIdLastCreated: payload.accountId,
    accountRequested: null,
  })),
  on(ownAccountActions.createAccountError, (state, { error }): OwnAccountsState => ({
    ...state,
    ...creation.failed(error),
    accountRequested: error.code ? null : state.accountRequested,
  })),

  on(ownAccountActions.renameAccount, (state): OwnAccountsState => ({
    ...state,
    ...renaming.running,
  })),
  on(ownAccountActions.renameAccountSuccess, (state): OwnAccountsState => ({
    ...state,
    ...renaming.succeeded,
  })),
  on(ownAccountActions.renameAccountError, (state, { error }): OwnAccountsState => ({
    ...state,
    ...renaming.failed(error),
  })),

  on(
    ownAccountActions.setAccountToTransferOutstandingBalance,
    (state, { payload }): OwnAccountsState => ({
      ...state,
      accountToTransferOutstandingBalance: payload,
    }),
  ),
  on(ownAccountActions.closeAccount, (state): OwnAccountsState => ({
    ...state,
    ...closing.running,
  })),
  on(ownAccountActions.closeAccountSuccess, (state): OwnAccountsState => ({
    ...state,
    ...closing.succeeded,
  })),
  on(ownAccountActions.closeAccountError, (state, { error }): OwnAccountsState => ({
    ...state,
    ...closing.failed(error),
  })),
  on(ownAccountActions.closeAccountReset, (state): OwnAccountsState => ({
    ...state,
    ...closing.idle,
    accountToTransferOutstandingBalance: null,
  })),

  on(ownAccountActions.getAccountsMissingEaaSof, (state): OwnAccountsState => ({
    ...state,
    ...missing.running,
  })),
  on(ownAccountActions.getAccountsMissingEaaSofSuccess, (state, { payload }): OwnAccountsState => ({
    ...state,
    ...missing.succeeded,
    accountsMissingEaaSof: payload,
  })),
  on(ownAccountActions.getAccountsMissingEaaSofError, (state, { error }): OwnAccountsState => ({
    ...state,
    ...missing.failed(error),
  })),
);
