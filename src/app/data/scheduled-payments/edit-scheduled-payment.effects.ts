import { inject, Service } from '@angular/core';
import { exhaustMap, throwError } from 'rxjs';
import { DefaultErrorMessage, NothingSentMessage } from '../../core/errors/default-texts';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { callEffect } from '../../core/store/call-effect';
import { NetworkService } from '../../device/network.service';
import { UnconfirmedScheduleMessage } from '../payments/payment-dialogs';
import { EditScheduledPaymentService } from './edit-scheduled-payment.service';
import {
  EditScheduledPaymentActions,
  type EditScheduledPaymentPayload,
  type EditScheduledPaymentReply,
} from './edit-scheduled-payment.slice';
import { ScheduleListService } from './schedule-list.service';
import { scheduledPaymentHelpers } from './scheduled-payment-helpers';
import type { ScheduledPaymentRequest, ScheduledTransfer } from './scheduled-transfer';

@Service()
export class EditScheduledPaymentEffects {
  private readonly editScheduledPaymentService = inject(EditScheduledPaymentService);
  private readonly scheduleListService = inject(ScheduleListService);
  private readonly networkService = inject(NetworkService);

  readonly editScheduledPayment$ = callEffect(
    [
      EditScheduledPaymentActions.editScheduledTransfer,
      EditScheduledPaymentActions.editScheduledBpay,
    ],
    exhaustMap,
    ({ type, payload }) => {
      if (!this.networkService.online()) {
        return throwError(() => offline);
      }
      const { accountId, transferId, request } = payload;
      const edit =
        type === EditScheduledPaymentActions.editScheduledBpay.type
          ? 'editScheduledBpay'
          : 'editScheduledTransfer';
      return this.editScheduledPaymentService[edit](accountId, transferId, request).pipe(
        orAsk(this.scheduleListService.getSchedules(), (list) => findEdited(list, payload)),
      );
    },
    {
      success: (payload) =>
        payload === 'unchanged'
          ? EditScheduledPaymentActions.editScheduledPaymentError({ payload: DefaultErrorMessage })
          : EditScheduledPaymentActions.editScheduledPaymentSuccess({ payload }),
      failure: (_, __, failed) =>
        EditScheduledPaymentActions.editScheduledPaymentError({ payload: textFor(failed) }),
    },
  );
}

const offline = new Error(NothingSentMessage);

function textFor(failed: unknown): string {
  if (failed === offline) {
    return NothingSentMessage;
  }
  return hasNoAnswer(failed)
    ? UnconfirmedScheduleMessage
    : httpErrorHelpers.getTextErrorMessageByCode(failed);
}

/** What became of a change: the payment may have another id afterwards. */
function findEdited(
  list: readonly ScheduledTransfer[],
  { request, transferId }: EditScheduledPaymentPayload,
): EditScheduledPaymentReply | 'unchanged' | undefined {
  const old = list.find((payment) => payment.transferId === transferId);
  if (old) {
    return isSame(requestOf(old), request) ? { transferId } : 'unchanged';
  }
  const edited = list.find((payment) =>
    isSame(scheduleOf(requestOf(payment)), scheduleOf(request)),
  );
  return edited && { transferId: edited.transferId };
}

/** What would have to be sent for the payment to be as it is. */
function requestOf(payment: ScheduledTransfer): ScheduledPaymentRequest {
  const { description, transferAmount, transferReference } = payment;
  const { updatedDescription } = scheduledPaymentHelpers.splitDescriptionAndReference(
    description,
    transferReference,
  );
  return scheduledPaymentHelpers.buildEditScheduledPaymentRequest(
    '',
    transferAmount,
    updatedDescription,
    transferReference,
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
