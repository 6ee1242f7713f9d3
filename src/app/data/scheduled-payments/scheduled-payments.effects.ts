import { inject, Service } from '@angular/core';
import { exhaustMap } from 'rxjs';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { callEffect } from '../../core/store/call-effect';
import { ContactsActions } from '../contacts/contacts.slice';
import { StepUpCancelled, StepUpService } from '../security-code/step-up.service';
import { ScheduledPaymentsActions } from './scheduled-payments.actions';
import {
  ScheduledPaymentsApiService,
  ValidatedScheduledPaymentReply,
} from './scheduled-payments-api.service';

/** A second request of a kind that comes while one runs is dropped: nothing may be scheduled twice. */
@Service()
export class ScheduledPaymentsEffects {
  private readonly scheduledPaymentsService = inject(ScheduledPaymentsApiService);
  private readonly stepUpService = inject(StepUpService);

  readonly createScheduledPayment$ = callEffect(
    ScheduledPaymentsActions.createScheduledPayment,
    exhaustMap,
    ({ payload: { accountId, request, newPayee } }) =>
      this.stepUpService.withCode<ValidatedScheduledPaymentReply>(
        this.scheduledPaymentsService.createScheduledPayment(accountId, request),
        (otp) =>
          this.scheduledPaymentsService.validateScheduledPayment(accountId, {
            savePayeeAsContact: false,
            scheduledPayeeAccountName: request.toAccountDescription ?? '',
            ...newPayee,
            otp,
            scheduledTransfer: request,
          }),
      ),
    {
      success: ({ contacts, ...reply }, { payload: { request } }) => [
        ...(contacts ? [ContactsActions.setContacts({ contacts })] : []),
        ScheduledPaymentsActions.createScheduledPaymentSuccess({
          payload: { ...reply, amount: request.amount },
        }),
      ],
      failure: (_, __, failed) =>
        ScheduledPaymentsActions.createScheduledPaymentError({ payload: textOf(failed) }),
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

function textOf(failed: unknown): string {
  return failed instanceof StepUpCancelled
    ? failed.message
    : httpErrorHelpers.getTextErrorMessageByCode(failed);
}
