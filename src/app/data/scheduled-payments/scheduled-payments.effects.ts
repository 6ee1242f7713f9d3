/*
 * Carries the actions that create or cancel a schedule to the bank and answers with a success or
 * an error action. Creations go through `PaymentSenderService`, whose outcome may be a refusal or
 * an open end, so even a value that arrives normally can become an error action. Cancellations go
 * straight to the API service and fall back on the list of schedules.
 */
import { inject, Service } from '@angular/core';
import { DefaultErrorMessage, UserCancelledErrorMessage } from '../../core/errors/default-texts';
import { orAsk } from '../../core/errors/or-ask';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { UnconfirmedScheduleMessage } from '../payments/payment-dialogs';
import type { PaymentFailure } from '../payments/payment-failure';
import type { ScheduledPaymentReply } from '../payments/payment-replies';
import type { PaymentOutcome } from '../payments/payment-outcome';
import { PaymentSenderService } from '../payments/payment-sender.service';
import { TransfersService } from '../transfers/transfers.service';
import { isFor } from './schedule-comparison';
import { ScheduleListService } from './schedule-list.service';
import {
  type CreateScheduledPaymentPayload,
  ScheduledPaymentsActions,
} from './scheduled-payments.actions';
import { ScheduledPaymentsApiService } from './scheduled-payments-api.service';

type Outcome = PaymentOutcome<ScheduledPaymentReply>;

/**
 * Stands for each end that leaves open whether the schedule exists, be it an outcome of the sender
 * or a call that failed.
 */
const unconfirmed: PaymentFailure = { status: 'unknown', payload: UnconfirmedScheduleMessage };

/**
 * Shared by the transfer and BPAY effects, which have the same payload and report to the same part
 * of the state.
 */
const paymentOutcomes = {
  // The amount comes from the request and is set after the spread, so it wins over an amount in
  // the reply.
  success: (outcome: Outcome, { payload }: { payload: CreateScheduledPaymentPayload }) =>
    outcome.status === 'sent'
      ? ScheduledPaymentsActions.createScheduledPaymentSuccess({
          payload: {
            ...outcome.reply,
            amount: payload.request.amount,
            withCode: outcome.withCode,
          },
        })
      : ScheduledPaymentsActions.createScheduledPaymentError(toFailure(outcome)),
  failure: () => ScheduledPaymentsActions.createScheduledPaymentError(unconfirmed),
};

@Service()
export class ScheduledPaymentsEffects {
  private readonly sender = inject(PaymentSenderService);
  private readonly scheduledPaymentsService = inject(ScheduledPaymentsApiService);
  private readonly transfersService = inject(TransfersService);
  private readonly scheduleListService = inject(ScheduleListService);

  readonly createScheduledPayment$ = callEffect(
    ScheduledPaymentsActions.createScheduledPayment,
    ignoreRepeats,
    ({ payload: { accountId, request, newPayee } }) => {
      // The order of the spreads matters: the first two fields are defaults that `newPayee`
      // overrides. Without it no contact is saved, and the name is the request's account
      // description.
      const payment = {
        savePayeeAsContact: false,
        scheduledPayeeAccountName: request.toAccountDescription,
        ...newPayee,
        scheduledTransfer: request,
      };
      // The callback repeats the same request along with the code, so what is confirmed is what
      // was first sent.
      return this.sender.createScheduledPayment(
        accountId,
        request,
        (otp) => this.sender.validateScheduledPayment(accountId, { otp, ...payment }),
        true,
      );
    },
    paymentOutcomes,
  );

  readonly createScheduledBpayPayment$ = callEffect(
    ScheduledPaymentsActions.createScheduledBpayPayment,
    ignoreRepeats,
    ({ payload: { accountId, request } }) => this.sender.createScheduledBpay(accountId, request),
    paymentOutcomes,
  );

  /**
   * Passes no callback for a security code, unlike a payment to somebody else.
   */
  readonly createScheduledTransfer$ = callEffect(
    ScheduledPaymentsActions.createScheduledTransfer,
    ignoreRepeats,
    ({ payload: { fromAccountId, request } }) =>
      this.sender.createScheduledPayment(fromAccountId, request),
    {
      success: (outcome, { payload: { amount, toAccountId } }) => {
        if (outcome.status !== 'sent') {
          return ScheduledPaymentsActions.createScheduledTransferError(toFailure(outcome));
        }
        // Reached only once the transfer is sent, so the amount of a refused one is not pushed.
        this.transfersService.pushInternalSuggestedAmount(toAccountId, amount);
        return ScheduledPaymentsActions.createScheduledTransferSuccess({ payload: outcome.reply });
      },
      failure: () => ScheduledPaymentsActions.createScheduledTransferError(unconfirmed),
    },
  );

  /** Without an answer the list of what is scheduled tells whether it was cancelled. */
  readonly cancelScheduledPayment$ = callEffect(
    [
      ScheduledPaymentsActions.cancelScheduledPayment,
      ScheduledPaymentsActions.cancelScheduledTransfer,
      ScheduledPaymentsActions.cancelScheduledBpay,
    ],
    ignoreRepeats,
    ({ type, payload: { accountId, transferId, request } }) => {
      // The action's type picks the API method; the two other actions share
      // `cancelScheduledPayment`.
      const cancel =
        type === ScheduledPaymentsActions.cancelScheduledBpay.type
          ? 'cancelScheduledBpay'
          : 'cancelScheduledPayment';
      // Has to come before the request, so that the later check can tell what was added from what
      // was there already.
      const isNew = this.scheduleListService.watchForNew();
      // The check is true when the cancellation counts as done: the id is gone and no new payment
      // matches the request. If "a" has vanished but a new "b" matches, it is false. An empty list
      // gives true.
      return this.scheduledPaymentsService[cancel](accountId, transferId, request).pipe(
        orAsk(this.scheduleListService.getSchedules(), (list) =>
          list.every(
            (payment) =>
              payment.transferId !== transferId && !(isNew(payment) && isFor(payment, request)), // changed on another device
          ),
        ),
      );
    },
    {
      success: () => ScheduledPaymentsActions.cancelScheduledPaymentSuccess(),
      failure: () =>
        ScheduledPaymentsActions.cancelScheduledPaymentError({ payload: DefaultErrorMessage }),
    },
  );
}

function toFailure(outcome: Exclude<Outcome, { status: 'sent' }>): PaymentFailure {
  const { status } = outcome;
  // There is no default, so under strict null checks the compiler objects when a status is added
  // and not handled here.
  switch (status) {
    case 'refused': {
      const { message } = outcome.error;
      // A message in two parts becomes one line: header "Limit reached" and message "Try less"
      // give "Limit reached Try less".
      const text = typeof message === 'string' ? message : `${message.header} ${message.message}`;
      return { status, payload: text };
    }
    case 'cancelled':
      return { status, payload: UserCancelledErrorMessage };
    case 'onItsWay':
    case 'unknown':
      return unconfirmed;
  }
}
