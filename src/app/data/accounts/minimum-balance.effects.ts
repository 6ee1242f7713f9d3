import { inject, Service } from '@angular/core';
import { concatMap, switchMap } from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { minimumBalanceAlertActions as alerts } from './minimum-balance-alerts.actions';
import { MinimumBalanceService } from './minimum-balance.service';

@Service()
export class MinimumBalanceEffects {
  private readonly minimumBalanceService = inject(MinimumBalanceService);

  readonly getMinimumBalanceAlerts$ = callEffect(
    alerts.getMinimumBalanceAlerts,
    switchMap,
    () => this.minimumBalanceService.getMinimumBalanceAlerts(),
    {
      success: (payload) => alerts.getMinimumBalanceAlertsSuccess({ payload }),
      failure: ({ message }) => alerts.getMinimumBalanceAlertsError({ error: message }),
    },
  );

  readonly createMinimumBalanceAlert$ = callEffect(
    alerts.createMinimumBalanceAlert,
    concatMap,
    ({ payload: { accountId, amount } }) =>
      this.minimumBalanceService.createMinimumBalanceAlert(accountId, amount),
    {
      success: (payload) => alerts.createMinimumBalanceAlertSuccess({ payload }),
      failure: ({ message }) => alerts.createMinimumBalanceAlertError({ error: message }),
    },
  );

  readonly updateMinimumBalanceAlert$ = callEffect(
    alerts.updateMinimumBalanceAlert,
    concatMap,
    ({ payload }) => this.minimumBalanceService.updateMinimumBalanceAlert(payload),
    {
      success: (_, { payload }) => alerts.updateMinimumBalanceAlertSuccess({ payload }),
      failure: ({ message }) => alerts.updateMinimumBalanceAlertError({ error: message }),
    },
  );

  readonly deleteMinimumBalanceAlert$ = callEffect(
    alerts.deleteMinimumBalanceAlert,
    concatMap,
    ({ accountId }) => this.minimumBalanceService.deleteMinimumBalanceAlert(accountId),
    {
      success: (_, { accountId }) => alerts.deleteMinimumBalanceAlertSuccess({ accountId }),
      failure: ({ message }) => alerts.deleteMinimumBalanceAlertError({ error: message }),
    },
  );

  readonly deleteMinimumBalanceAllAlerts$ = callEffect(
    alerts.deleteMinimumBalanceAllAlerts,
    concatMap,
    () => this.minimumBalanceService.deleteMinimumBalanceAllAlerts(),
    {
      success: () => alerts.deleteMinimumBalanceAllAlertsSuccess(),
      failure: ({ message }) => alerts.deleteMinimumBalanceAllAlertsError({ error: message }),
    },
  );
}
