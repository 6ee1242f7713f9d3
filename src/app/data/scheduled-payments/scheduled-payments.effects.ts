import { inject, Service } from '@angular/core';
import { exhaustMap } from 'rxjs';
import { parseStepUpMessage } from '../../core/api/http-request.interceptor';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import { ErrorBody, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { callEffect } from '../../core/store/call-effect';
import { OtpStepUpAction } from '../payments/payments';
import { ScheduledPaymentsActions } from './scheduled-payments.actions';
import { ScheduledPaymentsApiService } from './scheduled-payments-api.service';

/** A second request of a kind that comes while one runs is dropped: nothing may be scheduled twice. */
@Service()
export class ScheduledPaymentsEffects {
  private readonly scheduledPaymentsService = inject(ScheduledPaymentsApiService);

  readonly createScheduledPayment$ = callEffect(
    ScheduledPaymentsActions.createScheduledPayment,
    exhaustMap,
    ({ payload: { accountId, request } }) =>
      this.scheduledPaymentsService.createScheduledPayment(accountId, request),
    {
      success: (reply, { payload: { request } }) =>
        ScheduledPaymentsActions.createScheduledPaymentSuccess({
          payload: { ...reply, amount: request.amount },
        }),
      // The dialog that asks for the code sends the payment again.
      failure: (_, __, failed) =>
        asksForCode(failed)
          ? []
          : ScheduledPaymentsActions.createScheduledPaymentError({ payload: textOf(failed) }),
    },
  );

  readonly validateScheduledPayment$ = callEffect(
    ScheduledPaymentsActions.validateScheduledPayment,
    exhaustMap,
    ({ payload: { accountId, request, ...body } }) =>
      this.scheduledPaymentsService.validateScheduledPayment(accountId, {
        ...body,
        scheduledTransfer: request,
      }),
    {
      success: (reply, { payload: { request } }) =>
        ScheduledPaymentsActions.validateScheduledPaymentSuccess({
          payload: { ...reply, amount: request.amount },
        }),
      failure: (_, __, failed) =>
        ScheduledPaymentsActions.validateScheduledPaymentError({ payload: textOf(failed) }),
    },
  );

  readonly createScheduledBpay$ = callEffect(
    ScheduledPaymentsActions.createScheduledBpayPayment,
    exhaustMap,
    ({ payload: { accountId, request } }) =>
      this.scheduledPaymentsService.createScheduledBpay(accountId, request),
    {
      success: (reply, { payload: { request } }) =>
        ScheduledPaymentsActions.createScheduledPaymentSuccess({
          payload: { ...reply, amount: request.amount },
        }),
      failure: (_, __, failed) =>
        ScheduledPaymentsActions.createScheduledPaymentError({ payload: textOf(failed) }),
    },
  );

  readonly createScheduledTransfer$ = callEffect(
    ScheduledPaymentsActions.createScheduledTransfer,
    exhaustMap,
    ({ payload: { fromAccountId, request } }) =>
      this.scheduledPaymentsService.createScheduledPayment(fromAccountId, request),
    {
      success: (payload) => ScheduledPaymentsActions.createScheduledTransferSuccess({ payload }),
      failure: (_, __, failed) =>
        ScheduledPaymentsActions.createScheduledTransferError({ payload: textOf(failed) }),
    },
  );

  readonly cancelScheduledPayment$ = callEffect(
    [
      ScheduledPaymentsActions.cancelScheduledPayment,
      ScheduledPaymentsActions.cancelScheduledTransfer,
      ScheduledPaymentsActions.cancelScheduledBpay,
    ],
    exhaustMap,
    ({ type, payload: { accountId, transferId, request } }) =>
      type === ScheduledPaymentsActions.cancelScheduledBpay.type
        ? this.scheduledPaymentsService.cancelScheduledBpay(accountId, transferId, request)
        : this.scheduledPaymentsService.cancelScheduledPayment(accountId, transferId, request),
    {
      success: () => ScheduledPaymentsActions.cancelScheduledPaymentSuccess(),
      failure: () =>
        ScheduledPaymentsActions.cancelScheduledPaymentError({ payload: DefaultErrorMessage }),
    },
  );
}

function asksForCode(failed: unknown): boolean {
  const { status, error } = failed as { status?: number; error?: ErrorBody };
  const { action } = parseStepUpMessage(error?.message ?? '');
  return status === 466 && action === OtpStepUpAction.CreateScheduledPayment;
}

const textOf = (failed: unknown) => httpErrorHelpers.getTextErrorMessageByCode(failed);
