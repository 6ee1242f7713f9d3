/*
 * Fetches what was spent in a period, summed by category or by merchant. Both calls take the same
 * query, so one period can serve for the two lists, and the caller has to format the days
 * beforehand.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { MerchantFootprint, SpendingCategory } from './spending-footprint';

/** Days as "yyyy-MM-dd", both included. */
export interface FootprintQuery {
  fromDate: string;
  toDate: string;
  timezone: string;
}

@Service()
export class MerchantsApiService {
  private readonly api = inject(ApiClient);

  getSpendingFootprint(query: FootprintQuery): Observable<SpendingCategory[]> {
    return this.api.getList('insights/spending-footprint', { ...query });
  }

  getMerchantFootprint(query: FootprintQuery): Observable<MerchantFootprint[]> {
    return this.api.getList('insights/spending-footprint-by-merchant', { ...query });
  }
}
