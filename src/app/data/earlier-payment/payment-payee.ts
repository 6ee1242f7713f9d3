import type { PayIdLookupReply } from '../payments/payment-replies';

/** Whom the earlier pay flow pays. Which fields are there depends on the type of the payment. */
export interface PaymentPayee extends Partial<PayIdLookupReply> {
  accountName?: string;
  accountNumber?: string;
  bsb?: string;

  bpayBillerCode?: string;
  bpayBillerName?: string;
  bpayBillerNickname?: string;
  bpayReferenceNumber?: string;
  /** The reference that is saved with a contact. */
  bpayCrn?: string;
  /** The reference changes with every bill. */
  variableCrn?: boolean;

  payIdNickname?: string;
  /** What the customer calls a new payee. */
  payeeNickname?: string;
}

/** An immediate payment as the bank takes it, with the account that it leaves. */
export interface PaymentRequest {
  accountId: string;
  bankId: string;
  amount: number;
  currency?: string;
  description?: string;
  paymentRequestId: string;

  /** Of a payment to a BSB account. */
  accountNumber?: string;
  bsb?: string;
  name?: string;
  /** Of direct entry. */
  reference?: string;
  /** Of a real-time payment. */
  endToEndId?: string;
  resolved?: Partial<PayIdLookupReply>;
}

export interface BpayRequest {
  accountId: string;
  amount: number;
  billerCode: string;
  billerCrn: string;
  description: string;
  requestId: string;
}

/** What a payee, or an account in its place, is called on the pages. */
export const toAccountLabel = (
  payee: (PaymentPayee & { label?: string }) | null | undefined,
): string =>
  payee?.accountName || payee?.label || payee?.bpayBillerNickname || payee?.payIdNickname || '';
