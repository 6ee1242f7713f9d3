import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { SessionAwareApiClient } from '../../core/api/session-aware-api-client';
import type { PayIdAlias } from './pay-id-alias';

@Service()
export class PayIdService {
  private readonly api = inject(SessionAwareApiClient);

  /** The audit record carries the customer number that the customer sees. */
  getPayIdAliasAvailability(body: { audit: object }): Observable<PayIdAlias[]> {
    return this.api.post('npp/payid/aliases', body);
  }
}
