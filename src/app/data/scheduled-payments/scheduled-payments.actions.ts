import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { PaymentFailure } from '../payments/payment-failure';
import type { ScheduledPaymentReply } from '../payments/payment-replies';
import type {
  CancelScheduledRequest,
  ScheduledPaymentRequest,
  ScheduledRecurringOptions,
} from './scheduled-transfer';

/** From the own account `accountId`. */
export interface CreateScheduledPaymentPayload {
  accountId: string;
  request: ScheduledPaymentRequest;
  /** For a payee who is paid for the first time: the bank may ask for a security code, and then saves them. */
  newPayee?: { savePayeeAsContact: boolean; scheduledPayeeAccountName: string };
}

export interface CreateScheduledTransferPayload {
  fromAccountId: string;
  toAccountId: string;
  amount: number;
  request: ScheduledPaymentRequest;
}

export interface CancelScheduledPayload {
  accountId: string;
  transferId: string;
  request: CancelScheduledRequest;
}

const create = props<{ payload: CreateScheduledPaymentPayload }>;
const cancel = props<{ payload: CancelScheduledPayload }>;

export const ScheduledPaymentsActions = createActionGroup({
  source: 'ScheduledPayments',
  events: {
    /** The schedule of the payment that is being prepared. */
    SetScheduledRecurringOptions: props<{ payload: ScheduledRecurringOptions }>(),

    /** A security code that the bank wants first belongs to it. */
    CreateScheduledPayment: create(),
    CreateScheduledBpayPayment: create(),
    /** With the customer's code the bank has saved a new payee, too. */
    CreateScheduledPaymentSuccess: props<{
      payload: ScheduledPaymentReply & { amount: number; withCode?: boolean };
    }>(),
    CreateScheduledPaymentError: props<PaymentFailure>(),
    CreateScheduledPaymentReset: emptyProps(),

    /** Between own accounts. */
    CreateScheduledTransfer: props<{ payload: CreateScheduledTransferPayload }>(),
    CreateScheduledTransferSuccess: props<{ payload: ScheduledPaymentReply }>(),
    CreateScheduledTransferError: props<PaymentFailure>(),
    CreateScheduledTransferReset: emptyProps(),

    CancelScheduledPayment: cancel(),
    CancelScheduledTransfer: cancel(),
    CancelScheduledBpay: cancel(),
    CancelScheduledPaymentSuccess: emptyProps(),
    CancelScheduledPaymentError: props<{ payload: string }>(),
    CancelScheduledPaymentReset: emptyProps(),

    ResetScheduledPaymentState: emptyProps(),
    ResetScheduledPaymentStateExceptOptions: emptyProps(),
  },
});
