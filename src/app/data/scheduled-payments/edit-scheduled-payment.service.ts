/*
 * Sends a changed scheduled payment to the bank with a PUT, on one path for transfers and another
 * for BPAY. Nothing is sent until the returned Observable is subscribed to, and each further
 * subscription may send the change again.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { EditScheduledPaymentReply } from './edit-scheduled-payment.slice';
import type { ScheduledPaymentRequest } from './scheduled-transfer';

@Service()
export class EditScheduledPaymentService {
  private readonly api = inject(ApiClient);

  /**
   * The ids go into the path as they are; accountId is the paying account, transferId the
   * payment's id before the change.
   */
  editScheduledTransfer(
    accountId: string,
    transferId: string,
    request: ScheduledPaymentRequest,
  ): Observable<EditScheduledPaymentReply> {
    return this.api.put(`accounts/${accountId}/scheduled/transfer/${transferId}`, request, {
      mayBeEmpty: false,
    });
  }

  editScheduledBpay(
    accountId: string,
    transferId: string,
    request: ScheduledPaymentRequest,
  ): Observable<EditScheduledPaymentReply> {
    return this.api.put(`accounts/${accountId}/scheduled/bpay/${transferId}`, request, {
      mayBeEmpty: false,
    });
  }
}
