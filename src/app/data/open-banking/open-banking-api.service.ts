/*
 * Gives each open-banking call of the app its path, method and reply type, and sends it through
 * ApiClient. Nothing is caught or kept here: the effects subscribe, judge a failure and pass
 * results to the store.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type {
  DisclosureChange,
  OpenBankingArrangement,
  OpenBankingAuthorisation,
  OpenBankingMemberAccount,
} from './open-banking';

@Service()
export class OpenBankingApiService {
  private readonly api = inject(ApiClient);

  getArrangements(): Observable<{ arrangements: OpenBankingArrangement[] }> {
    return this.api.get('open-banking/arrangements');
  }

  /** The newest version comes first. */
  getAuthorisationsByArrangementId(
    arrangementId: string,
  ): Observable<{ authorisations: OpenBankingAuthorisation[] }> {
    return this.api.get(`open-banking/arrangement/${arrangementId}/authorisations`);
  }

  revokeConsent(authorisationId: string): Observable<unknown> {
    // The reply is typed unknown because nobody reads it; the effects go by the id they sent.
    return this.api.post(`open-banking/consent/${authorisationId}/revoke`, '', {
      mayBeEmpty: true,
    });
  }

  getMemberAccounts(): Observable<OpenBankingMemberAccount[]> {
    // The effects and reducers read account and disclosure of an entry without a guard, so both
    // are named here.
    return this.api.getList(
      'open-banking/my/accounts',
      {},
      { needs: ['account', 'disclosure', 'owners'] },
    );
  }

  modifyAccountDisclosureOption(accountId: string, change: DisclosureChange): Observable<unknown> {
    return this.api.patch(`open-banking/accounts/${accountId}/disclosure`, change);
  }
}
