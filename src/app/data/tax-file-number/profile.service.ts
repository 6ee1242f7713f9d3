/*
 * Reads the tax file number status from the `tfn` endpoint and posts a new number to the same
 * path.
 */
import { inject, Service } from '@angular/core';
import { Observable, throwError } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';

export interface TfnStatusReply {
  /**
   * Text rather than a boolean: 'false' is truthy, so it has to be compared with the literal.
   */
  isTfnSupplied?: 'true' | 'false';
  taxFileNumberStatus?: 'Quoted' | 'Not Quoted';
}

@Service()
export class ProfileService {
  private readonly api = inject(ApiClient);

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
