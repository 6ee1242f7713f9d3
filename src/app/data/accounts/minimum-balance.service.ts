/*
 * Translates operations on low-balance alerts into HTTP calls. An account has at most one alert,
 * so creating, changing and deleting it share one address and differ only in the method.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { MinimumBalanceAlert } from './minimum-balance-alerts';

@Service()
export class MinimumBalanceService {
  private readonly api = inject(ApiClient);

  getMinimumBalanceAlerts(): Observable<MinimumBalanceAlert[]> {
    return this.api.getList('accounts/minimum-balance-alerts');
  }

  createMinimumBalanceAlert(accountId: string, amount: number): Observable<MinimumBalanceAlert> {
    return this.api.post(pathOf(accountId), { amount });
  }

  updateMinimumBalanceAlert({
    accountId,
    amount,
    preselectedAmount,
    preselectedFromAccountId,
  }: MinimumBalanceAlert): Observable<unknown> {
    // Spreading undefined adds no key, so a top-up that was not given is absent from the body and
    // the bank leaves it as it is.
    return this.api.patch(pathOf(accountId), {
      amount,
      ...(preselectedAmount && { preselectedAmount }),
      ...(preselectedFromAccountId && { preselectedFromAccountId }),
    });
  }

  deleteMinimumBalanceAlert(accountId: string): Observable<unknown> {
    return this.api.delete(pathOf(accountId));
  }

  deleteMinimumBalanceAllAlerts(): Observable<unknown> {
    return this.api.delete('accounts/minimum-balance-alerts');
  }
}

/**
 * For account 'a' this gives accounts/a/minimum-balance-alert, with the singular ending; the list
 * of all alerts has the plural one.
 */
const pathOf = (accountId: string) => `accounts/${accountId}/minimum-balance-alert`;
