/*
 * Reads the progress of the statement requests from the accounts feature and combines the flags of
 * the two statement lists into single answers for a page.
 */
import { createSelector } from '@ngrx/store';
import { accountsFeature } from '../accounts/accounts.slice';

const {
  selectStatementsLoaded,
  selectStatementsLoading,
  selectStatementsError,
  selectStatementsMoravel1Loaded,
  selectStatementsMoravel1Loading,
  selectStatementsMoravel1Error,
} = accountsFeature;

export const {
  selectBulkStatementsLoading: selectGetMultipleAccountStatements,
  selectBulkStatementsLoaded: selectGetMultipleAccountStatementsSuccess,
  selectBulkStatementsError: selectGetMultipleAccountStatementsError,
} = accountsFeature;

/**
 * The loaded flag alone is not enough, because the reducer sets it after a failure as well.
 */
export const selectStatementsLoadedWithoutError = createSelector(
  selectStatementsLoaded,
  selectStatementsError,
  (loaded, error) => loaded && !error,
);

// Accounts from the earlier platform have two lists: one of them is enough to show.

export const selectStatementsOrStatementsMoravel1Loading = createSelector(
  selectStatementsLoading,
  selectStatementsMoravel1Loading,
  (loading, earlierLoading) => loading || earlierLoading,
);
export const selectStatementsAndStatementsMoravel1Error = createSelector(
  selectStatementsError,
  selectStatementsMoravel1Error,
  (error, earlierError) => !!error && !!earlierError,
);
/**
 * Both requests must have ended, but one may have failed. With one error, loaded flags of true and
 * true give true; with two errors `bothFailed` turns the result to false.
 */
export const selectStatementsAndStatementsMoravel1Loaded = createSelector(
  selectStatementsLoaded,
  selectStatementsMoravel1Loaded,
  selectStatementsAndStatementsMoravel1Error,
  (loaded, earlierLoaded, bothFailed) => loaded && earlierLoaded && !bothFailed,
);
