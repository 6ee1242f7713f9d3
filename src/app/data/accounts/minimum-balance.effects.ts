/*
 * Turns actions for low-balance alerts into calls to the bank and reports each outcome as a
 * success or error action. If a call for a single alert gets no answer, the list that the bank
 * holds decides whether the change was made. For an update, isSame compares the two, and a top-up
 * that was not sent matches whatever is held.
 */
import { inject, Service } from '@angular/core';
import { concatMap, switchMap } from 'rxjs';
import { onceMore, orAsk } from '../../core/errors/or-ask';
import { callEffect } from '../../core/store/call-effect';
import type { MinimumBalanceAlert } from './minimum-balance-alerts';
import { minimumBalanceAlertActions as alerts } from './minimum-balance-alerts.actions';
import { MinimumBalanceService } from './minimum-balance.service';

@Service()
export class MinimumBalanceEffects {
  private readonly minimumBalanceService = inject(MinimumBalanceService);
  /**
   * Shared by the three effects that ask the bank what it holds. Each lost answer needs a fresh
   * list, not one read earlier.
   */
  private readonly held$ = this.minimumBalanceService.getMinimumBalanceAlerts();

  /**
   * The actions in outdatedBy change the alerts, so a list asked for before one of them may still
   * show the old state.
   */
  readonly getMinimumBalanceAlerts$ = callEffect(
    alerts.getMinimumBalanceAlerts,
    switchMap,
    () => this.minimumBalanceService.getMinimumBalanceAlerts(),
    {
      success: (payload) => alerts.getMinimumBalanceAlertsSuccess({ payload }),
      failure: ({ message }) => alerts.getMinimumBalanceAlertsError({ error: message }),
      outdatedBy: [
        alerts.createMinimumBalanceAlertSuccess,
        alerts.updateMinimumBalanceAlertSuccess,
        alerts.deleteMinimumBalanceAlertSuccess,
        alerts.deleteMinimumBalanceAllAlertsSuccess,
      ],
    },
  );

  /**
   * Account and amount must both match: after a request for 50, a held alert of 50 counts as
   * created, one of 40 does not. The alert found becomes the payload of success.
   */
  readonly createMinimumBalanceAlert$ = callEffect(
    alerts.createMinimumBalanceAlert,
    concatMap,
    ({ payload: { accountId, amount } }) =>
      this.minimumBalanceService
        .createMinimumBalanceAlert(accountId, amount)
        .pipe(
          orAsk(this.held$, (held) =>
            held.find((alert) => alert.accountId === accountId && alert.amount === amount),
          ),
        ),
    {
      success: (payload) => alerts.createMinimumBalanceAlertSuccess({ payload }),
      failure: ({ message }) => alerts.createMinimumBalanceAlertError({ error: message }),
      reload: () => alerts.getMinimumBalanceAlerts(),
    },
  );

  readonly updateMinimumBalanceAlert$ = callEffect(
    alerts.updateMinimumBalanceAlert,
    concatMap,
    ({ payload }) =>
      this.minimumBalanceService
        .updateMinimumBalanceAlert(payload)
        .pipe(orAsk(this.held$, (held) => held.some((alert) => isSame(alert, payload)))),
    {
      // The answer is ignored, so the state takes over the alert as it was sent.
      success: (_, { payload }) => alerts.updateMinimumBalanceAlertSuccess({ payload }),
      failure: ({ message }) => alerts.updateMinimumBalanceAlertError({ error: message }),
      reload: () => alerts.getMinimumBalanceAlerts(),
    },
  );

  /**
   * Done means that no held alert belongs to the account, which is also true of an empty list. A
   * refusal is checked too, since an earlier try may already have deleted the alert.
   */
  readonly deleteMinimumBalanceAlert$ = callEffect(
    alerts.deleteMinimumBalanceAlert,
    concatMap,
    ({ accountId }) =>
      this.minimumBalanceService.deleteMinimumBalanceAlert(accountId).pipe(
        orAsk(this.held$, (held) => held.every((alert) => alert.accountId !== accountId), {
          evenIfRefused: true,
        }),
      ),
    {
      success: (_, { accountId }) => alerts.deleteMinimumBalanceAlertSuccess({ accountId }),
      failure: ({ message }) => alerts.deleteMinimumBalanceAlertError({ error: message }),
      reload: () => alerts.getMinimumBalanceAlerts(),
    },
  );

  /**
   * Deleting everything twice leaves the same result as once, so the call can be repeated without
   * first asking what is held.
   */
  readonly deleteMinimumBalanceAllAlerts$ = callEffect(
    alerts.deleteMinimumBalanceAllAlerts,
    concatMap,
    // No page waits for it, and nobody would try again.
    () => onceMore(this.minimumBalanceService.deleteMinimumBalanceAllAlerts()),
    {
      success: () => alerts.deleteMinimumBalanceAllAlertsSuccess(),
      failure: ({ message }) => alerts.deleteMinimumBalanceAllAlertsError({ error: message }),
    },
  );
}

/** A request leaves out the top-up that stays as it is. */
const isSame = (held: MinimumBalanceAlert, sent: MinimumBalanceAlert) =>
  held.accountId === sent.accountId &&
  held.amount === sent.amount &&
  held.preselectedAmount === (sent.preselectedAmount ?? held.preselectedAmount) &&
  held.preselectedFromAccountId ===
    (sent.preselectedFromAccountId ?? held.preselectedFromAccountId);
