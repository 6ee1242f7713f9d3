/*
 * Reads the insights state for the pages: the slice's own selectors are passed on, and a few more
 * combine them with each other or with the accounts. Whether to-dos are known is judged by the
 * upcoming payments, which a whole load fills and a refresh leaves alone.
 */
import { createSelector } from '@ngrx/store';
import { accountsFeature } from '../accounts/accounts.slice';
import { insightsSlice } from './insights.slice';

export const {
  selectInsightsError,
  selectInsightsGotten,
  selectInsightsRefreshing,
  selectTodos,
  selectAppBasedTodos,
  selectOneTimePasscode,
  selectScheduledTransfers,
  selectUpcomingPayments,
  selectInOut,
  selectInOutError,
  selectInOutGotten,
  selectInOutGetting,
  selectInsightsInterest,
  selectPeriodicBalancesError,
  selectPeriodicBalancesGetting,
  selectPeriodicBalancesGotten,
  selectSavingAccountDailyBalances,
  selectSavingAccountWeeklyBalances,
  selectSelectedPredictedPayment,
  selectSelectedScheduled,
} = insightsSlice;

/**
 * A failed load counts as ended too, so that waiting for it can stop.
 */
export const selectInsightsGottenOrError = createSelector(
  selectInsightsGotten,
  selectInsightsError,
  (gotten, error) => gotten || !!error,
);

/** A refresh leaves the to-dos as they are. */
export const selectTodosKnown = createSelector(
  insightsSlice.selectUpcomingPayments,
  (upcomingPayments) => upcomingPayments !== null,
);

/**
 * Those from the bank come first, then those that the app added.
 */
export const selectAllTodos = createSelector(
  selectTodos,
  selectAppBasedTodos,
  (todos, ofTheApp) => [...todos, ...ofTheApp],
);

/** The own account that pays the scheduled payment which is open. */
export const selectSelectedScheduledAccount = createSelector(
  accountsFeature.selectInternalAccounts,
  selectSelectedScheduled,
  (accounts, scheduled) =>
    scheduled ? accounts.find(({ number }) => number === scheduled.accountNumber) : undefined,
);

/**
 * Each call builds a new selector with its own cache, so keep the result rather than calling this
 * again for every read. Gives undefined while no transfers are loaded or none has the id.
 */
export const selectScheduledTransferByTransferId = (id: string) =>
  createSelector(selectScheduledTransfers, (transfers) =>
    transfers?.scheduledTransferDetails.find(({ transferId }) => transferId === id),
  );
