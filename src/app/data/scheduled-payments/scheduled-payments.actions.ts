import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  ValidatedScheduledPaymentReply,
  ValidateScheduledPaymentBody,
} from './scheduled-payments-api.service';
import type {
  CancelScheduledRequest,
  ScheduledPaymentReply,
  ScheduledPaymentRequest,
  ScheduledRecurringOptions,
} from './scheduled-transfer';

/** From the own account `accountId`. */
export interface CreateScheduledPaymentPayload {
  accountId: string;
  request: ScheduledPaymentRequest;
}

export interface ValidateScheduledPaymentPayload
  extends CreateScheduledPaymentPayload, Omit<ValidateScheduledPaymentBody, 'scheduledTransfer'> {}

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
const failure = props<{ payload: string }>;

export const ScheduledPaymentsActions = createActionGroup({
  source: 'ScheduledPayments',
  events: {
    /** The schedule of the payment that is being prepared. */
    SetScheduledRecurringOptions: props<{ payload: ScheduledRecurringOptions }>(),

    CreateScheduledPayment: create(),
    CreateScheduledBpayPayment: create(),
    CreateScheduledPaymentSuccess: props<{
      payload: ScheduledPaymentReply & { amount: number };
    }>(),
    CreateScheduledPaymentError: failure(),
    /** Forgets the last validation, too. */
    CreateScheduledPaymentReset: emptyProps(),

    /** The same payment again, with the security code. */
    ValidateScheduledPayment: props<{ payload: ValidateScheduledPaymentPayload }>(),
    ValidateScheduledPaymentSuccess: props<{
      payload: ValidatedScheduledPaymentReply & { amount: number };
    }>(),
    ValidateScheduledPaymentError: failure(),

    /** Between own accounts. */
    CreateScheduledTransfer: props<{ payload: CreateScheduledTransferPayload }>(),
    CreateScheduledTransferSuccess: props<{ payload: ScheduledPaymentReply }>(),
    CreateScheduledTransferError: failure(),
    CreateScheduledTransferReset: emptyProps(),

    CancelScheduledPayment: cancel(),
    CancelScheduledTransfer: cancel(),
    CancelScheduledBpay: cancel(),
    CancelScheduledPaymentSuccess: emptyProps(),
    CancelScheduledPaymentError: failure(),
    CancelScheduledPaymentReset: emptyProps(),

    ResetScheduledPaymentState: emptyProps(),
    ResetScheduledPaymentStateExceptOptions: emptyProps(),
  },
});
