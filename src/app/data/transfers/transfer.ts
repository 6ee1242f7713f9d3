import type { PaymentFailure } from '../payments/payment-failure';
import type { PaymentReply } from '../payments/payment-replies';

/** An own-account transfer to send now. */
export interface TransferRequest {
  fromAccountId: string;
  toAccountId: string;
  /** Dollars. */
  amount: number;
  /** By which the bank knows a second try again. */
  paymentRequestId: string;
  currency: string;
  description: string;
  reference: string;
  resolved: { servicer: string; services: string[] };
}

/** What became of one transfer of several. */
export type TransferResult =
  | { sent: true; reply: PaymentReply }
  | { sent: false; status: PaymentFailure['status']; message: string };
