/*
 * Tracks two kinds of removal, of one external account and of a provider's accounts together, each
 * with its own loading, done and error fields in one flat state. Every case spreads the old state
 * first and its own operation's fields after it, so one kind leaves the flags of the other alone.
 */
import { createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { externalAccountActions } from './external-accounts.actions';

const deletion = operation({
  loading: 'externalAccountDeleting',
  done: 'externalAccountDeleted',
  error: 'externalAccountError',
});
/**
 * These names must differ from those of `deletion`: both sets are spread into one object, where an
 * equal name would let one overwrite the other.
 */
const disconnection = operation({
  loading: 'externalAccountProviderDeleting',
  done: 'externalAccountProviderDeleted',
  error: 'disconnectExternalAccountProviderError',
});

/** What becomes of accounts at other banks that the customer removes. The list itself loses them too. */
export const externalAccountsState = { ...deletion.idle, ...disconnection.idle };
type ExternalAccountsState = typeof externalAccountsState;

/**
 * No account id is kept here, so two deletions under way at once share the same three fields and
 * the latest action decides what they show.
 */
export const externalAccountsReducer = createReducer(
  externalAccountsState,
  on(externalAccountActions.deleteExternalAccount, (state): ExternalAccountsState => ({
    ...state,
    ...deletion.running,
  })),
  on(externalAccountActions.deleteExternalAccountSuccess, (state): ExternalAccountsState => ({
    ...state,
    ...deletion.succeeded,
  })),
  on(
    externalAccountActions.deleteExternalAccountError,
    (state, { error }): ExternalAccountsState => ({ ...state, ...deletion.failed(error) }),
  ),

  on(externalAccountActions.disconnectExternalAccountProvider, (state): ExternalAccountsState => ({
    ...state,
    ...disconnection.running,
  })),
  on(
    externalAccountActions.disconnectExternalAccountProviderSuccess,
    (state): ExternalAccountsState => ({ ...state, ...disconnection.succeeded }),
  ),
  on(
    externalAccountActions.disconnectExternalAccountProviderError,
    (state, { error }): ExternalAccountsState => ({ ...state, ...disconnection.failed(error) }),
  ),
);
