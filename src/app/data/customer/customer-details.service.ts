import { HttpContext } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { TIME_LIMIT } from '../../core/api/http-request.interceptor';
import { ApiClient } from '../../core/api/api-client';
import type { AuditRecord } from '../payments/payment-requests';
import type {
  ChosenAddress,
  CustomerDetails,
  FinancialCrimeRefresh,
  TaxResidency,
} from './customer-details';

interface EmailUpdate {
  audit: AuditRecord;
  email: string;
  /** The earlier address was a PayID, which ends with it. */
  deregisterPayId?: boolean;
}

@Service()
export class CustomerDetailsService {
  private readonly api = inject(ApiClient);

  getCustomerDetails(): Observable<CustomerDetails> {
    return this.api.get('customer-details');
  }

  getCustomerFinancialCrimeStatus(): Observable<FinancialCrimeRefresh> {
    // A log-in waits for it; without an answer it goes on, as after a failure.
    const context = new HttpContext().set(TIME_LIMIT, 8000);
    return this.api.get('refresh-status', {}, { context });
  }

  /** For both addresses: its type says which one. */
  updateResidentialAddress(address: ChosenAddress): Observable<void> {
    return this.api.put('residential-address', address);
  }

  updateEmail(update: EmailUpdate): Observable<void> {
    return this.api.put('email', update);
  }

  setForeignTaxDetails(taxResidency: TaxResidency[]): Observable<void> {
    return this.api.put('tax-residency', { taxResidency });
  }
}
