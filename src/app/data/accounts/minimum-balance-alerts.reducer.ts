/*
 * Keeps the list of minimum balance alerts and the progress of five operations on it. A request
 * action marks its operation as running, and the matching success or error action ends it. Only
 * success actions touch the list, so a failed request leaves the alerts as they were. The
 * operations have separate fields and can therefore run side by side without overwriting each
 * other's progress.
 */
import { createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import type { MinimumBalanceAlert } from './minimum-balance-alerts';
import { minimumBalanceAlertActions } from './minimum-balance-alerts.actions';

/**
 * Names the three fields that this operation owns. Its idle, running, succeeded and failed parts
 * are spread into the state below, so the names must be unique in the whole accounts slice.
 */
const load = operation({
  loading: 'minimumBalanceAlertsLoading',
  done: 'minimumBalanceAlertsLoaded',
  error: 'minimumBalanceAlertsError',
});
/**
 * Kept apart from the update, although one reset action returns both to idle.
 */
const creation = operation({
  loading: 'minimumBalanceAlertCreating',
  done: 'minimumBalanceAlertCreated',
  error: 'minimumBalanceAlertCreateError',
});
const update = operation({
  loading: 'minimumBalanceAlertUpdating',
  done: 'minimumBalanceAlertUpdated',
  error: 'minimumBalanceAlertUpdateError',
});
/**
 * For the alert of a single account; deleting all of them has its own fields below.
 */
const deletion = operation({
  loading: 'minimumBalanceAlertDeleting',
  done: 'minimumBalanceAlertDeleted',
  error: 'minimumBalanceAlertDeleteError',
});
const allDeletion = operation({
  loading: 'minimumBalanceAllAlertsDeleting',
  done: 'minimumBalanceAllAlertsDeleted',
  error: 'minimumBalanceAllAlertsDeleteError',
});

/**
 * Starts with an empty list and every operation idle. The slice spreads this object into its own
 * initial state.
 */
export const minimumBalanceAlertsState = {
  minimumBalanceAlerts: [] as MinimumBalanceAlert[],
  ...load.idle,
  ...creation.idle,
  ...update.idle,
  ...deletion.idle,
  ...allDeletion.idle,
};
type AlertsState = typeof minimumBalanceAlertsState;

/**
 * The list is meant to hold one alert per account. Creating removes an alert of the same account
 * and appends the new one: with alerts for A and B, a new one for A gives B, A. Updating replaces
 * in place, so the order stays, and changes nothing if the account has no alert. The return type
 * on each handler makes the compiler reject a misspelt field.
 */
export const minimumBalanceAlertsReducer = createReducer(
  minimumBalanceAlertsState,

  on(minimumBalanceAlertActions.getMinimumBalanceAlerts, (state): AlertsState => ({
    ...state,
    ...load.running,
  })),
  on(
    minimumBalanceAlertActions.getMinimumBalanceAlertsSuccess,
    (state, { payload }): AlertsState => ({
      ...state,
      ...load.succeeded,
      minimumBalanceAlerts: payload,
    }),
  ),
  on(minimumBalanceAlertActions.getMinimumBalanceAlertsError, (state, { error }): AlertsState => ({
    ...state,
    ...load.failed(error),
  })),

  on(minimumBalanceAlertActions.createMinimumBalanceAlert, (state): AlertsState => ({
    ...state,
    ...creation.running,
  })),
  on(
    minimumBalanceAlertActions.createMinimumBalanceAlertSuccess,
    (state, { payload }): AlertsState => ({
      ...state,
      ...creation.succeeded,
      minimumBalanceAlerts: [...without(state.minimumBalanceAlerts, payload.accountId), payload],
    }),
  ),
  on(
    minimumBalanceAlertActions.createMinimumBalanceAlertError,
    (state, { error }): AlertsState => ({ ...state, ...creation.failed(error) }),
  ),

  on(minimumBalanceAlertActions.updateMinimumBalanceAlert, (state): AlertsState => ({
    ...state,
    ...update.running,
  })),
  on(
    minimumBalanceAlertActions.updateMinimumBalanceAlertSuccess,
    (state, { payload }): AlertsState => ({
      ...state,
      ...update.succeeded,
      minimumBalanceAlerts: state.minimumBalanceAlerts.map((alert) =>
        alert.accountId === payload.accountId ? payload : alert,
      ),
    }),
  ),
  on(
    minimumBalanceAlertActions.updateMinimumBalanceAlertError,
    (state, { error }): AlertsState => ({ ...state, ...update.failed(error) }),
  ),
  on(minimumBalanceAlertActions.resetCreateAndUpdateMinimumBalanceAlert, (state): AlertsState => ({
    ...state,
    ...creation.idle,
    ...update.idle,
  })),

  on(minimumBalanceAlertActions.deleteMinimumBalanceAlert, (state): AlertsState => ({
    ...state,
    ...deletion.running,
  })),
  on(
    minimumBalanceAlertActions.deleteMinimumBalanceAlertSuccess,
    (state, { accountId }): AlertsState => ({
      ...state,
      ...deletion.succeeded,
      minimumBalanceAlerts: without(state.minimumBalanceAlerts, accountId),
    }),
  ),
  on(
    minimumBalanceAlertActions.deleteMinimumBalanceAlertError,
    (state, { error }): AlertsState => ({ ...state, ...deletion.failed(error) }),
  ),

  on(minimumBalanceAlertActions.deleteMinimumBalanceAllAlerts, (state): AlertsState => ({
    ...state,
    ...allDeletion.running,
  })),
  on(minimumBalanceAlertActions.deleteMinimumBalanceAllAlertsSuccess, (state): AlertsState => ({
    ...state,
    ...allDeletion.succeeded,
    minimumBalanceAlerts: [],
  })),
  on(
    minimumBalanceAlertActions.deleteMinimumBalanceAllAlertsError,
    (state, { error }): AlertsState => ({ ...state, ...allDeletion.failed(error) }),
  ),
);

/**
 * Gives a new array and leaves the one in the store untouched. An account without an alert is no
 * error: the same alerts come back.
 */
function without(alerts: readonly MinimumBalanceAlert[], accountId: string): MinimumBalanceAlert[] {
  return alerts.filter((alert) => alert.accountId !== accountId);
}
