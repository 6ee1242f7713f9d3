/*
 * Reads and writes the customer's preferences at the back end, as one JSON document under a single
 * path.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { CustomerPreferences, PartialCustomerPreferences } from './customer-preferences';

@Service()
export class CustomerPreferencesApiService {
  private readonly api = inject(ApiClient);

  /** What the customer never set may be missing. */
  getCustomerPreferences(): Observable<PartialCustomerPreferences> {
    return this.api.get('customer-preferences');
  }

  /**
   * Needs the complete document and not only the changes, since a PUT replaces what is held.
   */
  setCustomerPreferences(preferences: CustomerPreferences): Observable<void> {
    return this.api.put('customer-preferences', preferences);
  }
}
