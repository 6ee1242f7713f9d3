/*
 * Turns the creation, confirmation and cancellation of schedules into calls of `ApiClient`, with
 * the account in the path. Transfers and BPAY payments have separate paths, and only transfers
 * have a step that confirms with a code.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { ScheduledPaymentReply } from '../payments/payment-replies';
import type { ValidateScheduledPaymentRequest } from '../payments/payment-requests';
import type { CancelScheduledRequest, ScheduledPaymentRequest } from './scheduled-transfer';

/** Payments that are to leave later, once or again and again. */
@Service()
export class ScheduledPaymentsApiService {
  private readonly api = inject(ApiClient);

  /** To a BSB account, or to one of the customer's own accounts. */
  createScheduledPayment(
    accountId: string,
    request: ScheduledPaymentRequest,
  ): Observable<ScheduledPaymentReply> {
    // The body goes out as it is given, so empty fields have to be removed before, as
    // `cleanScheduledRequest` does.
    return this.api.post(`accounts/${accountId}/scheduled/transfer`, request);
  }

  /** Sends it again with the customer's security code. */
  validateScheduledPayment(
    accountId: string,
    body: ValidateScheduledPaymentRequest,
  ): Observable<ScheduledPaymentReply> {
    return this.api.post(`accounts/${accountId}/scheduled/transfer/validate`, body);
  }

  createScheduledBpay(
    accountId: string,
    request: ScheduledPaymentRequest,
  ): Observable<ScheduledPaymentReply> {
    return this.api.post(`accounts/${accountId}/scheduled/bpay`, request);
  }

  /**
   * Serves transfers between own accounts, too: the effects send both kinds of cancellation here,
   * and only BPAY elsewhere.
   */
  cancelScheduledPayment(
    accountId: string,
    transferId: string,
    params: CancelScheduledRequest,
  ): Observable<unknown> {
    // The id goes into the path; the spread passes a copy of the other details for the query.
    return this.api.deleteWithQueryParams(
      `accounts/${accountId}/scheduled/transfer/${transferId}`,
      { ...params },
    );
  }

  cancelScheduledBpay(
    accountId: string,
    transferId: string,
    params: CancelScheduledRequest,
  ): Observable<unknown> {
    return this.api.deleteWithQueryParams(`accounts/${accountId}/scheduled/bpay/${transferId}`, {
      ...params,
    });
  }
}
