/*
 * Posts the compliance answers of one customer to the bank. The customer's id goes in the path,
 * not in the body, and the reply may be empty.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { ComplianceUpdateRequest } from './compliance-update-request';

@Service()
export class FinancialCrimeService {
  private readonly api = inject(ApiClient);

  updateCustomerRefreshStatus(
    body: ComplianceUpdateRequest,
    customerId: string,
  ): Observable<unknown> {
    return this.api.post(`refresh-status/customer/${customerId}`, body, { mayBeEmpty: true });
  }
}
