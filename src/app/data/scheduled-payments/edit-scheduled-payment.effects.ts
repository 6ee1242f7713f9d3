/*
 * Sends the change of a scheduled transfer or BPAY payment to the bank and reports what became of
 * it. If the call leaves that in doubt, the list of schedules is searched for the edited payment.
 * A failure ends as refused or, when no answer came, as unknown, together with a text to show.
 */
import { inject, Service } from '@angular/core';
import { throwError } from 'rxjs';
import { DefaultErrorMessage, NothingSentMessage } from '../../core/errors/default-texts';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { NetworkService } from '../../device/network.service';
import { UnconfirmedScheduleMessage } from '../payments/payment-dialogs';
import type { PaymentFailure } from '../payments/payment-failure';
import { EditScheduledPaymentService } from './edit-scheduled-payment.service';
import {
  EditScheduledPaymentActions,
  type EditScheduledPaymentPayload,
  type EditScheduledPaymentReply,
} from './edit-scheduled-payment.slice';
import { hasTermsOf, hasTextsOf } from './schedule-comparison';
import { ScheduleListService } from './schedule-list.service';
import type { ScheduledTransfer } from './scheduled-transfer';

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
    ignoreRepeats,
    ({ type, payload }) => {
      // Checked before the request goes out, so the customer can be told for certain that nothing
      // was sent.
      if (!this.networkService.online()) {
        return throwError(() => offline);
      }
      const { accountId, transferId, request } = payload;
      const edit =
        type === EditScheduledPaymentActions.editScheduledBpay.type
          ? 'editScheduledBpay'
          : 'editScheduledTransfer';
      // Taken before the edit is sent, so that a payment which appears afterwards can be told from
      // those already there.
      const isNew = this.scheduleListService.watchForNew();
      return this.editScheduledPaymentService[edit](accountId, transferId, request).pipe(
        orAsk(this.scheduleListService.getSchedules(), (list) => findEdited(list, payload, isNew)),
      );
    },
    {
      // "unchanged" is a finding, not a failed call: the old payment still stands, so it is
      // reported as refused instead of unknown.
      success: (payload) =>
        payload === 'unchanged'
          ? EditScheduledPaymentActions.editScheduledPaymentError(refusal(DefaultErrorMessage))
          : EditScheduledPaymentActions.editScheduledPaymentSuccess({ payload }),
      failure: (_, __, failed) =>
        EditScheduledPaymentActions.editScheduledPaymentError(toFailure(failed)),
    },
  );
}

/**
 * A single object, so that `toFailure` can recognise it by identity.
 */
const offline = new Error(NothingSentMessage);

const refusal = (payload: string): PaymentFailure => ({ status: 'refused', payload });

function toFailure(failed: unknown): PaymentFailure {
  if (failed === offline) {
    return refusal(NothingSentMessage);
  }
  return hasNoAnswer(failed)
    ? { status: 'unknown', payload: UnconfirmedScheduleMessage }
    : refusal(httpErrorHelpers.getTextErrorMessageByCode(failed));
}

/** What became of a change: the payment may have another id afterwards. */
function findEdited(
  list: readonly ScheduledTransfer[],
  { request, transferId }: EditScheduledPaymentPayload,
  isNew: (payment: ScheduledTransfer) => boolean,
): EditScheduledPaymentReply | 'unchanged' | undefined {
  // If the old id is still listed, terms and texts must both match the request; a difference in
  // either means that the edit didn't take effect.
  const old = list.find((payment) => payment.transferId === transferId);
  if (old) {
    return hasTermsOf(old, request) && hasTextsOf(old, request) ? { transferId } : 'unchanged';
  }
  // The old id is gone, so the edit may have produced another payment. It must be new as well as
  // equal in terms, or an older payment with the same terms could be taken for it. Without a match
  // the result is undefined.
  const edited = list.find((payment) => isNew(payment) && hasTermsOf(payment, request));
  return edited && { transferId: edited.transferId };
}
