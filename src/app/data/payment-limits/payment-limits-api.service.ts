/*
 * Reads and changes the daily payment limits through the shared API client; both calls give back
 * the full set of limits.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { PaymentLimits, PaymentLimitsUpdate } from './payment-limits';

const needs = ['bpay', 'externalTransfer', 'limitSteps'];

@Service()
export class PaymentLimitsApiService {
  private readonly api = inject(ApiClient);

  getPaymentLimits(): Observable<PaymentLimits> {
    return this.api.get('payment-limits', {}, { needs });
  }

  /**
   * The store puts the reply straight into its state as the new limits, so an empty one won't do.
   */
  updatePaymentLimits(update: PaymentLimitsUpdate): Observable<PaymentLimits> {
    return this.api.patch('payment-limits', update, { mayBeEmpty: false, needs });
  }
}
