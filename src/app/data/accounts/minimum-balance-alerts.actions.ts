/*
 * Defines the actions for reading and changing minimum balance alerts. Each request has a success
 * and an error action to end it, and the reducer turns these into progress flags and an updated
 * list.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { MinimumBalanceAlert } from './minimum-balance-alerts';

/**
 * Not called yet: props with its type filled in. Each event calls it to get its own definition, as
 * in failure().
 */
const failure = props<{ error: string }>;
const alert = props<{ payload: MinimumBalanceAlert }>;
const account = props<{ accountId: string }>;

export const minimumBalanceAlertActions = createActionGroup({
  source: 'Accounts',
  events: {
    GetMinimumBalanceAlerts: emptyProps(),
    GetMinimumBalanceAlertsSuccess: props<{ payload: MinimumBalanceAlert[] }>(),
    GetMinimumBalanceAlertsError: failure(),

    CreateMinimumBalanceAlert: props<{ payload: { accountId: string; amount: number } }>(),
    CreateMinimumBalanceAlertSuccess: alert(),
    CreateMinimumBalanceAlertError: failure(),
    UpdateMinimumBalanceAlert: alert(),
    UpdateMinimumBalanceAlertSuccess: alert(),
    UpdateMinimumBalanceAlertError: failure(),
    ResetCreateAndUpdateMinimumBalanceAlert: emptyProps(),

    DeleteMinimumBalanceAlert: account(),
    DeleteMinimumBalanceAlertSuccess: account(),
    DeleteMinimumBalanceAlertError: failure(),
    DeleteMinimumBalanceAllAlerts: emptyProps(),
    DeleteMinimumBalanceAllAlertsSuccess: emptyProps(),
    DeleteMinimumBalanceAllAlertsError: failure(),
  },
});
