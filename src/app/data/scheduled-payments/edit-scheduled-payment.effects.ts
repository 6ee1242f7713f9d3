import { inject, Service } from '@angular/core';
import { catchError, exhaustMap, map, type Observable, throwError } from 'rxjs';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { callEffect } from '../../core/store/call-effect';
import { InsightsApiService } from '../insights/insights-api.service';
import { UnconfirmedScheduleMessage } from '../payments/payment-dialogs';
import { EditScheduledPaymentService } from './edit-scheduled-payment.service';
import {
  EditScheduledPaymentActions,
  type EditScheduledPaymentPayload,
  type EditScheduledPaymentReply,
} from './edit-scheduled-payment.slice';
import { scheduledPaymentHelpers } from './scheduled-payment-helpers';
import type { ScheduledPaymentRequest, ScheduledTransfer } from './scheduled-transfer';

/** Nobody could say whether the payment has changed. */
const unconfirmed = new Error('Unconfirmed');

@Service()
export class EditScheduledPaymentEffects {
  private readonly editScheduledPaymentService = inject(EditScheduledPaymentService);
  private readonly insightsService = inject(InsightsApiService);

  readonly editScheduledPayment$ = callEffect(
    [
      EditScheduledPaymentActions.editScheduledTransfer,
      EditScheduledPaymentActions.editScheduledBpay,
    ],
    exhaustMap,
    ({ type, payload }) => {
      const { accountId, transferId, request } = payload;
      const edit =
        type === EditScheduledPaymentActions.editScheduledBpay.type
          ? 'editScheduledBpay'
          : 'editScheduledTransfer';
      return this.editScheduledPaymentService[edit](accountId, transferId, request).pipe(
        catchError((failed: unknown) =>
          hasNoAnswer(failed) ? this.findEdited(payload, failed) : throwError(() => failed),
        ),
      );
    },
    {
      success: (payload) => EditScheduledPaymentActions.editScheduledPaymentSuccess({ payload }),
      failure: (_, __, failed) =>
        EditScheduledPaymentActions.editScheduledPaymentError({
          payload:
            failed === unconfirmed
              ? UnconfirmedScheduleMessage
              : httpErrorHelpers.getTextErrorMessageByCode(failed),
        }),
    },
  );

  /** Nobody answered: the list tells whether the payment has changed. Its id may be a new one. */
  private findEdited(
    { request, transferId }: EditScheduledPaymentPayload,
    failed: unknown,
  ): Observable<EditScheduledPaymentReply> {
    return this.insightsService.refreshInsights().pipe(
      catchError(() => throwError(() => unconfirmed)),
      map(({ scheduledTransfers }) => {
        const list = scheduledTransfers?.scheduledTransferDetails;
        if (!list) {
          throw unconfirmed;
        }
        const old = list.find((payment) => payment.transferId === transferId);
        const edited = old
          ? [old].find((payment) => isSame(requestOf(payment), request))
          : // The old one is gone, so the change was made.
            list.find((payment) => isSame(scheduleOf(requestOf(payment)), scheduleOf(request)));
        if (!edited) {
          throw old ? failed : unconfirmed;
        }
        return { transferId: edited.transferId };
      }),
    );
  }
}

/** What would have to be sent for the payment to be as it is. */
function requestOf(payment: ScheduledTransfer): ScheduledPaymentRequest {
  const { updatedDescription, updatedReference } =
    scheduledPaymentHelpers.splitDescriptionAndReference(
      payment.description,
      payment.transferReference,
    );
  return scheduledPaymentHelpers.buildEditScheduledPaymentRequest(
    '',
    payment.transferAmount,
    updatedDescription,
    updatedReference,
    scheduledPaymentHelpers.toScheduledOptions(payment),
    '',
  ).request;
}

/** The texts may have been shortened on the way. */
const scheduleOf = (request: ScheduledPaymentRequest): ScheduledPaymentRequest => ({
  ...request,
  description: undefined,
  endToEndId: undefined,
});

const isSame = (one: ScheduledPaymentRequest, other: ScheduledPaymentRequest) =>
  JSON.stringify(one) === JSON.stringify(other);
