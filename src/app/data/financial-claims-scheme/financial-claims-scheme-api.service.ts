/*
 * Sends the details of an account at another bank to the fcs endpoint. The reply is typed unknown:
 * a caller learns success or failure.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { AlternateBankingDetails } from './alternate-banking-details';

@Service()
export class FinancialClaimsSchemeApiService {
  private readonly api = inject(ApiClient);

  /** Takes the place of what was sent before. */
  setAlternateBankingDetails(details: AlternateBankingDetails): Observable<unknown> {
    return this.api.put('fcs', details);
  }
}
