/*
 * Sends transfers between own accounts, singly or several at once, and asks for a survey after
 * success. Both paths go through `send`, which turns the sender's outcome into a `TransferResult`,
 * so a refusal travels as an ordinary value and not as a stream error. The resulting success
 * actions then start the survey effects.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { exhaustMap, filter, forkJoin, map, type Observable, tap } from 'rxjs';
import { TimeoutErrorName } from '../../core/model/app-constants';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { CommonActions, SurveyEvent } from '../../core/store/common.actions';
import { ownBankId } from '../accounts/accounts';
import { UnconfirmedTransferMessage } from '../payments/payment-dialogs';
import { PaymentSenderService } from '../payments/payment-sender.service';
import type { TransferRequest, TransferResult } from './transfer';
import { TransfersActions } from './transfers.actions';
import { TransfersService } from './transfers.service';

/** Milliseconds until the customer is asked how it went. */
const surveyDelay = 3000;

@Service()
export class TransfersEffects {
  private readonly actions$ = inject(Actions);
  private readonly sender = inject(PaymentSenderService);
  private readonly transfersService = inject(TransfersService);
  private readonly audit = inject(Store).selectSignal(clientStorageSelectors.selectAudit);

  readonly makeTransfer$ = callEffect(
    TransfersActions.createTransfer,
    ignoreRepeats,
    ({ payload }) =>
      this.send(payload).pipe(
        tap(({ sent }) => {
          // The amount is passed on as a suggestion only for a transfer that was sent, not for a
          // refused or unconfirmed one.
          if (sent) {
            const { amount, toAccountId } = payload;
            this.transfersService.pushInternalSuggestedAmount(toAccountId, amount);
          }
        }),
      ),
    {
      // Reached by every result that `send` emits, so a transfer that was not sent must be told
      // apart here and turned into the error action.
      success: (result) =>
        result.sent
          ? TransfersActions.createTransferSuccess({ payload: result.reply })
          : TransfersActions.createTransferError({
              status: result.status,
              payload: result.message,
            }),
      // Here the stream itself failed and gives no outcome, so the transfer is reported as
      // unconfirmed rather than refused.
      failure: () =>
        TransfersActions.createTransferError({
          status: 'unknown',
          payload: UnconfirmedTransferMessage,
        }),
    },
  );

  /**
   * `exhaustMap` ignores further requests while a batch is running, so a repeated tap does not
   * send it twice. `forkJoin` emits once all have completed, in request order: three transfers
   * with the second refused give sent, not sent, sent.
   */
  readonly makeMultipleTransfers$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TransfersActions.createMultipleTransfers),
      exhaustMap(({ payload }) =>
        forkJoin(payload.map((request) => this.send(request))).pipe(
          map((results) => TransfersActions.createMultipleTransfersSuccess({ payload: results })),
        ),
      ),
    ),
  );

  readonly showSurvey$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TransfersActions.createTransferSuccess),
      map(() => survey(SurveyEvent.SendMoney)),
    ),
  );

  /**
   * One transfer that was not sent is enough to suppress the survey.
   */
  readonly createMultipleTransfersSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TransfersActions.createMultipleTransfersSuccess),
      filter(({ payload }) => payload.every(({ sent }) => sent)),
      map(() => survey(SurveyEvent.SplitIncome)),
    ),
  );

  private send(request: TransferRequest): Observable<TransferResult> {
    // The audit data is read at the time of sending, and the request is spread last so that its
    // fields win over audit fields of the same name.
    const body = { ...this.audit(), ...request };
    return this.sender.createPayment(request.fromAccountId, ownBankId, body).pipe(
      map((outcome): TransferResult => {
        const { status } = outcome;
        switch (status) {
          case 'sent':
            return { sent: true, reply: outcome.reply };
          case 'refused': {
            // A message with parts is joined into one text: header "Limit reached" and message
            // "Try less" give "Limit reached Try less".
            const { message } = outcome.error;
            const text =
              typeof message === 'string' ? message : `${message.header} ${message.message}`;
            return { sent: false, status, message: text };
          }
          case 'onItsWay':
            return { sent: false, status, message: TimeoutErrorName };
          case 'cancelled':
          case 'unknown':
            // Both cases share the wording, but `status` still keeps them apart.
            return { sent: false, status, message: UnconfirmedTransferMessage };
        }
      }),
    );
  }
}

/**
 * Defined below the class, which works because it is called only when an action arrives, after the
 * module has loaded.
 */
const survey = (event: SurveyEvent) =>
  CommonActions.triggerSurvey({ payload: { event, delay: surveyDelay } });
