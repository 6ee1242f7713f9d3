import { inject, Service } from '@angular/core';
import { Observable, throwError } from 'rxjs';
import { SessionAwareApiClient } from '../../core/api/session-aware-api-client';

export interface TfnStatusReply {
  isTfnSupplied?: 'true' | 'false';
  taxFileNumberStatus?: 'Quoted' | 'Not Quoted';
}

@Service()
export class ProfileService {
  private readonly api = inject(SessionAwareApiClient);

  setTaxFileNumber(taxFileNumber: string): Observable<void> {
    return this.api.post('tfn', { taxFileNumber }, { mayBeEmpty: true });
  }

  /** The bank has no operation for it. */
  setTfnExemptionReason(): Observable<never> {
    return throwError(() => new Error('Do not call this.'));
  }

  getTfnStatus(): Observable<TfnStatusReply> {
    return this.api.get('tfn');
  }
}
