/*
 * Turns each payment question or order into one request through `ApiClient` and hands back its
 * reply as an observable. It keeps no state and handles no failures itself, so the caller must
 * tell a refusal from a lost answer. Creating a payment, confirming it with a code and asking for
 * its status share one base path, and the status is found by the `paymentRequestId` that went out
 * in the body.
 */
import { HttpContext } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { TIME_LIMIT } from '../../core/api/http-request.interceptor';
import { removeEverythingExceptAscii } from './payment-helpers';
import type {
  AccountValidationReply,
  BillerLookupReply,
  BsbLookupReply,
  PayIdLookupReply,
  PaymentReply,
} from './payment-replies';
import type {
  AccountValidationRequest,
  BpayRequest,
  BsbLookupRequest,
  PayIdLookupRequest,
  PaymentRequest,
  ValidatePaymentRequest,
} from './payment-requests';

/** Milliseconds until a question for a payment's status is given up. */
const statusTimeLimit = 15_000;

@Service()
export class PaymentsApiService {
  private readonly api = inject(ApiClient);

  /** Compares the name that the customer typed with the account's. */
  validateBsbAccount(body: AccountValidationRequest): Observable<AccountValidationReply> {
    return this.api.post('accounts/validation', body);
  }

  lookupBSB(body: BsbLookupRequest): Observable<BsbLookupReply> {
    return this.api.post('transactions/resolve-bsb', body);
  }

  lookupPayId(body: PayIdLookupRequest): Observable<PayIdLookupReply> {
    return this.api.post('transactions/resolve-alias', body);
  }

  lookupBpayBiller(billerCode: string): Observable<BillerLookupReply> {
    // Encoded because the code becomes part of the path: a slash or question mark in it would
    // otherwise change the address.
    return this.api.get(`transactions/resolve-bpay-biller/${encodeURIComponent(billerCode)}`);
  }

  createPayment(
    accountId: string,
    bankId: number | string,
    body: PaymentRequest,
  ): Observable<PaymentReply> {
    // A missing or empty name skips the clean-up and stays as it is, as in a transfer between own
    // accounts.
    const name = body.name && removeEverythingExceptAscii(body.name);
    // The cleaned name goes into a copy, so the caller's request keeps the name as typed.
    return this.api.post(
      paymentPath(accountId, bankId),
      name === undefined ? body : { ...body, name },
    );
  }

  /** Sends a payment again with the customer's security code. */
  validatePayment(
    accountId: string,
    bankId: number | string,
    body: ValidatePaymentRequest,
  ): Observable<PaymentReply> {
    return this.api.post(`${paymentPath(accountId, bankId)}/validate`, body);
  }

  /** What became of a payment, by the id that it was sent with. */
  getPayment(
    accountId: string,
    bankId: number | string,
    paymentRequestId: string,
  ): Observable<PaymentReply> {
    // The context stays inside the app, where the interceptor's token carries the limit; 15
    // seconds apply to this question only, not to the payment itself.
    const context = new HttpContext().set(TIME_LIMIT, statusTimeLimit);
    return this.api.get(`${paymentPath(accountId, bankId)}/${paymentRequestId}`, {}, { context });
  }

  createBpay(accountId: string, body: BpayRequest): Observable<PaymentReply> {
    return this.api.post(`accounts/${accountId}/bpay/immediate`, body);
  }
}

/**
 * For account `a` at bank 1 this gives `accounts/a/bank/1/transactions/payment`.
 */
const paymentPath = (accountId: string, bankId: number | string) =>
  `accounts/${accountId}/bank/${bankId}/transactions/payment`;
