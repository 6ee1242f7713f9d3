import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { SessionAwareApiClient } from '../../core/api/session-aware-api-client';
import type { CustomerDetails, FinancialCrimeRefresh } from './customer-details';

@Service()
export class CustomerDetailsService {
  private readonly api = inject(SessionAwareApiClient);

  getCustomerDetails(): Observable<CustomerDetails> {
    return this.api.get('customer-details');
  }

  getCustomerFinancialCrimeStatus(): Observable<FinancialCrimeRefresh> {
    return this.api.get('refresh-status');
  }
}
