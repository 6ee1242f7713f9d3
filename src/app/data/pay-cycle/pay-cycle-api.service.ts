/*
 * Reads and writes a customer's pay cycles over REST, and fills in the data of a listed one that
 * comes without any, so that callers can read it unchecked.
 */
import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { getPayCycleOrDefault, type PayCycle } from '../insights/pay-day';

@Service()
export class PayCycleApiService {
  private readonly api = inject(ApiClient);

  getPayCycles(customerId: string): Observable<PayCycle[]> {
    const { data } = getPayCycleOrDefault(customerId, []);
    return this.api
      .getList<PayCycle>(`customer/${customerId}/paycycles`)
      .pipe(map((payCycles) => payCycles.map((one) => ({ ...one, data: one.data ?? data }))));
  }

  /**
   * Goes without a payCycleId: the reply brings it.
   */
  createPayCycle(customerId: string, payCycle: Omit<PayCycle, 'payCycleId'>): Observable<PayCycle> {
    return this.api.post(`customer/${customerId}/paycycles`, payCycle);
  }

  updatePayCycle(customerId: string, payCycle: PayCycle): Observable<unknown> {
    return this.api.put(`customer/${customerId}/paycycles/${payCycle.payCycleId}`, payCycle);
  }

  deletePayCycle(customerId: string, payCycleId: string): Observable<unknown> {
    return this.api.delete(`customer/${customerId}/paycycles/${payCycleId}`);
  }
}
