/*
 * Turns each account operation into one HTTP call through `ApiClient` and hands the reply on as it
 * came. It keeps no state and catches no errors: sorting out closed accounts and dispatching
 * actions is left to the callers.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { takesLong } from '../../core/api/http-request.interceptor';
import { AccountsType } from './accounts';
import type { AccountListReply } from './account';
import type { OffsetBenefits, OffsetChange } from './offsets';
import type { CreatedAccount, NewAccountRequest } from './own-accounts';

/**
 * Leaving a field out and passing `undefined` come to the same, so callers can hand on optional
 * values unchecked.
 */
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
  private readonly api = inject(ApiClient);

  /**
   * The defaults also apply to `undefined`: a refresh of all accounts dispatched without a payload
   * has no `externalRefresh`, and asks with false.
   */
  getAccounts({
    externalRefresh = false,
    refresh = false,
    type = AccountsType.internal,
  }: AccountListQuery): Observable<AccountListReply> {
    const query = { externalRefresh, refresh, type };
    // Only a request that involves other banks gets the `takesLong` options; `refresh` alone does
    // not.
    return this.api.get('accounts', query, externalRefresh ? takesLong : {});
  }

  /** The same list from what the bank knows already: quick, with fewer details. */
  getAccountsSummary(): Observable<AccountListReply> {
    return this.api.get('accounts/summary', { externalRefresh: false });
  }

  createAccount(request: NewAccountRequest): Observable<CreatedAccount> {
    return this.api.post('accounts', request);
  }

  /**
   * Sends the nickname alone; the id travels in the path.
   */
  renameAccount(accountId: string, nickname: string): Observable<unknown> {
    return this.api.put(`accounts/${accountId}/nickname`, { nickname });
  }

  /** What is left goes to the account of the second id. */
  closeAccount(
    accountId: string,
    accountIdToTransferOutstandingBalance: string | null | undefined,
    audit: object,
  ): Observable<unknown> {
    // An absent target must not appear in the body: spreading null or undefined adds nothing, so
    // the body is then just `audit`. With the target "B" it is `audit` plus
    // `accountIdToTransferOutstandingBalance: "B"`.
    return this.api.post(
      `accounts/${accountId}/close`,
      {
        audit,
        ...(accountIdToTransferOutstandingBalance && { accountIdToTransferOutstandingBalance }),
      },
      { mayBeEmpty: true },
    );
  }

  /**
   * The ids come wrapped in an object, not as a bare array.
   */
  getAccountsMissingEaaSof(): Observable<{ invalidAccountIds: string[] }> {
    return this.api.get('accounts/missing-eaa-sof');
  }

  getOffsetBenefits(loanId: string): Observable<OffsetBenefits> {
    return this.api.get(`accounts/${loanId}/offset-benefits`);
  }

  /**
   * The change is posted whole as the body; the loan it belongs to is named only in the path.
   */
  setOffsetAccounts(loanId: string, change: OffsetChange): Observable<unknown> {
    return this.api.post(`accounts/${loanId}/offsets`, change, { mayBeEmpty: true });
  }
}
