/*
 * Maps the reading, saving and carrying out of income splits to HTTP calls under one base path,
 * without keeping state or handling errors, which is left to the caller.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type {
  SetAsideAllocation,
  SplitIncomePaymentRequest,
  SplitIncomePaymentResult,
  SplitIncomePreference,
} from './set-aside';

const path = 'money-system-preferences';

/** The splits of pays: those that the bank remembers, and those that it makes now. */
@Service()
export class MoneySystemPreferencesService {
  private readonly api = inject(ApiClient);

  getMoneySystemPreferences(): Observable<SplitIncomePreference[]> {
    return this.api.getList(`${path}/split-income-preference`);
  }

  createMoneySystemPreferences(split: SetAsideAllocation): Observable<SplitIncomePreference> {
    return this.api.post(`${path}/split-income-preference`, split);
  }

  /**
   * Replaces the whole split under its id. The reply is untyped, so the store builds the saved
   * split from what it sent.
   */
  updateMoneySystemPreferences(split: SetAsideAllocation, id: string): Observable<unknown> {
    return this.api.put(`${path}/split-income-preference/${id}`, split);
  }

  /**
   * Can succeed as a request although payments failed: those are counted from `error` in the
   * result.
   */
  splitIncomePayment(
    sourceAccountId: string,
    request: SplitIncomePaymentRequest & { audit: unknown },
  ): Observable<SplitIncomePaymentResult> {
    return this.api.post(`${path}/accounts/${sourceAccountId}/split-income`, request);
  }
}
