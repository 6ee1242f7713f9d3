import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { AccountsType } from './accounts';
import { SessionAwareApiClient } from '../../core/api/session-aware-api-client';
import type { AccountListReply } from './account';

export interface AccountListQuery {
  /** The bank's own accounts when absent. */
  type?: AccountsType;
  /** Bring the balances up to date before answering. */
  refresh?: boolean;
  /** Ask the other banks too. */
  externalRefresh?: boolean;
}

@Service()
export class AccountsApiService {
  private readonly api = inject(SessionAwareApiClient);

  getAccounts({
    externalRefresh = false,
    refresh = false,
    type = AccountsType.internal,
  }: AccountListQuery): Observable<AccountListReply> {
    return this.api.get('accounts', { externalRefresh, refresh, type });
  }

  /** The same list from what the bank knows already: quick, with fewer details. */
  getAccountsSummary(): Observable<AccountListReply> {
    return this.api.get('accounts/summary', { externalRefresh: false });
  }
}
