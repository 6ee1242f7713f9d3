import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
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
    return this.api
      .get<{ authorisations: OpenBankingAuthorisation[] }>(
        `open-banking/arrangement/${arrangementId}/authorisations`,
      )
      .pipe(
        map(({ authorisations }) => ({
          authorisations: authorisations.map((authorisation) => ({
            ...authorisation,
            mappedScopes: authorisation.mappedScopes.map(withoutLineBreak),
          })),
        })),
      );
  }

  revokeConsent(authorisationId: string): Observable<unknown> {
    return this.api.post(`open-banking/consent/${authorisationId}/revoke`, '', {
      mayBeEmpty: true,
    });
  }

  getMemberAccounts(): Observable<OpenBankingMemberAccount[]> {
    return this.api.get('open-banking/my/accounts');
  }

  modifyAccountDisclosureOption(accountId: string, change: DisclosureChange): Observable<unknown> {
    return this.api.patch(`open-banking/accounts/${accountId}/disclosure`, change);
  }
}

/** The bank's names are written for a page of its own. */
const withoutLineBreak = <Scope extends { name: string }>(scope: Scope): Scope => ({
  ...scope,
  name: scope.name.replace('<br>', ' '),
});
