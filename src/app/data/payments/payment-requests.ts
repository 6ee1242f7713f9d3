import type { ScheduledPaymentRequest } from '../scheduled-payments/scheduled-transfer';
import type { StepUpOtp } from '../security-code/step-up.service';
import type { AccountValidationReply, BsbLookupReply, PayIdLookupReply } from './payment-replies';
import type { AccountValidationPurpose, PayIdType } from './payments';

/** Who moves money, and from which device. */
export interface AuditRecord {
  additionalUserId: string;
  authentication: string;
  customerId: string | number | null;
  deviceId: string | null;
  userId: string | null;
}

/** Money that leaves now: to a BSB account, to a PayID or to an own account. */
export interface PaymentRequest extends Partial<AuditRecord> {
  /** Dollars. */
  amount: number;
  currency?: string;
  description?: string;
  /** By which the bank knows a second try again. */
  paymentRequestId: string;

  bsb?: string;
  accountNumber?: string;
  name?: string;
  /** What the look-up found. Direct entry needs none. */
  resolved?: Partial<PayIdLookupReply> | BsbLookupReply | AccountValidationReply;
  /** For the payee, in a real-time payment. */
  endToEndId?: string;
  /** The same in direct entry, or five digits of a transfer. */
  reference?: string;

  fromAccountId?: string;
  toAccountId?: string;
}

/** A payment once more, with the customer's security code. */
export interface ValidatePaymentRequest {
  otp: StepUpOtp;
  payment: PaymentRequest & { accountId: string; bankId: number | string };
  savePayeeAsContact: boolean;
  payeeAccountName?: string;
}

export interface BpayRequest {
  /** Dollars. */
  amount: number;
  billerCode: string;
  billerCrn: string;
  description?: string;
  /** By which the bank knows a second try again. */
  requestId: string;
}

export interface ValidateScheduledPaymentRequest {
  otp: StepUpOtp;
  savePayeeAsContact: boolean;
  scheduledPayeeAccountName?: string;
  scheduledTransfer: ScheduledPaymentRequest;
}

export type BsbLookupRequest = AuditRecord & { bsb: string };
export type PayIdLookupRequest = AuditRecord & { payId: string; type: PayIdType };

export interface AccountValidationRequest {
  accountName: string;
  accountNumber: string;
  bsb: string;
  audit: Pick<AuditRecord, 'authentication'>;
  purpose: AccountValidationPurpose;
}

/** Whether it says what its kind can't do without, whatever the pages have collected. */
export function isComplete(
  request: PaymentRequest | BpayRequest | ScheduledPaymentRequest,
): boolean {
  if (!(request.amount > 0)) {
    return false;
  }
  if ('billerCode' in request) {
    return !!request.billerCode && !!request.billerCrn;
  }
  if (!('paymentRequestId' in request)) {
    return !!request.toAccountNumber && !!request.transferDate;
  }
  const { accountNumber, bsb, name, resolved, toAccountId } = request;
  const isPayId = !!resolved && 'value' in resolved && !!resolved.value;
  return !!toAccountId || isPayId || (!!bsb && !!accountNumber && !!name);
}
