import type { PayIdLookupReply } from '../payments/payment-replies';

/** Whom the earlier pay flow pays. Which fields are there depends on the type of the payment. */
export interface PaymentPayee extends Partial<PayIdLookupReply> {
  /** Of whom the address book knows. */
  contactId?: string;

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

/** What a payee, or an account in its place, is called on the pages. */
export const toAccountLabel = (
  payee: (PaymentPayee & { label?: string }) | null | undefined,
): string =>
  payee?.accountName || payee?.label || payee?.bpayBillerNickname || payee?.payIdNickname || '';
