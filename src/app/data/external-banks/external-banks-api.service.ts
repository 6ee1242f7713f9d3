/*
 * Makes the HTTP calls about other banks: listing those that can be connected, getting the token
 * for the widget and deleting connected accounts. An answer without `banks` becomes an empty list,
 * so callers needn't check for it.
 */
import { inject, Service } from '@angular/core';
import { forkJoin, map, Observable, of } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { type ExternalBank, orderExternalBanksByFullName } from './external-bank';

interface Banks {
  banks?: ExternalBank[];
}

@Service()
export class ExternalBanksApiService {
  private readonly api = inject(ApiClient);

  /** By name. */
  getExternalBanks(): Observable<ExternalBank[]> {
    return this.api
      .get<Banks>('banks')
      .pipe(map(({ banks }) => orderExternalBanksByFullName(banks)));
  }

  getPopularExternalBanks(): Observable<ExternalBank[]> {
    // Keeps the order of the answer, unlike the full list, which is sorted.
    return this.api.get<Banks>('banks/popular').pipe(map(({ banks }) => banks ?? []));
  }

  /** Opens the aggregator's widget, once. */
  getConnectionBearerToken(): Observable<{ userToken: string }> {
    return this.api.post('banks/external/bearer/token', {});
  }

  deleteExternalAccount(accountId: string): Observable<unknown> {
    return this.api.delete(`banks/external/accounts/${accountId}`);
  }

  /** All accounts of one log-in at a bank. Fails when one of them stays. */
  disconnectExternalAccountProvider(accountIds: string[]): Observable<unknown> {
    // `forkJoin` of an empty array completes without a value, so `of([])` supplies one. Two ids
    // mean two deletions at once and one value when both are done.
    return accountIds.length > 0
      ? forkJoin(accountIds.map((accountId) => this.deleteExternalAccount(accountId)))
      : of([]);
  }
}
