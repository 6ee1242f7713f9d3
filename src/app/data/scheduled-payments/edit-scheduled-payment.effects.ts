import { inject, Service } from '@angular/core';
import { catchError, exhaustMap, map, type Observable, throwError } from 'rxjs';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { ScheduledFrequency } from '../../core/model/dates';
import { callEffect } from '../../core/store/call-effect';
import { InsightsApiService } from '../insights/insights-api.service';
import { EditScheduledPaymentService } from './edit-scheduled-payment.service';
import {
  EditScheduledPaymentActions,
  type EditScheduledPaymentPayload,
  type EditScheduledPaymentReply,
} from './edit-scheduled-payment.slice';
import { dayOf } from './scheduled-payment-helpers';
import type { ScheduledPaymentRequest, ScheduledTransfer } from './scheduled-transfer';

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
          payload: httpErrorHelpers.getTextErrorMessageByCode(failed),
        }),
    },
  );

  /** Nobody answered: the list tells whether the payment has changed. Its id may be a new one. */
  private findEdited(
    { request, transferId }: EditScheduledPaymentPayload,
    failed: unknown,
  ): Observable<EditScheduledPaymentReply> {
    return this.insightsService.refreshInsights().pipe(
      map(({ scheduledTransfers }) => {
        const list = scheduledTransfers?.scheduledTransferDetails ?? [];
        const sameId = list.find((payment) => payment.transferId === transferId);
        const edited = (sameId ? [sameId] : list).find((payment) => isAsWanted(payment, request));
        if (!edited) {
          throw failed;
        }
        return { transferId: edited.transferId };
      }),
    );
  }
}

const isAsWanted = (payment: ScheduledTransfer, request: ScheduledPaymentRequest) =>
  payment.transferAmount === request.amount &&
  dayOf(payment.nextTransferDate) === request.transferDate &&
  payment.frequency === (request.frequency ?? ScheduledFrequency.Never) &&
  (payment.numberOfTransfers ?? undefined) === request.numberOfTransfers;
