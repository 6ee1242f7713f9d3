/*
 * Carries the look-ups and payments of the earlier pay flow to the bank and turns what comes back
 * into actions for the payment slice. A look-up ends in its success or error action; a payment's
 * outcome goes through toActions, where a refusal can also change the settings for the next
 * attempt. Starting or resetting a payment ends the calls still open, so that a late answer
 * doesn't reach the state of another payee.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { filter, map, switchMap } from 'rxjs';
import { UserCancelledErrorMessage } from '../../core/errors/default-texts';
import type { ErrorText } from '../../core/errors/error-code-message';
import { PaymentErrorCode } from '../../core/errors/error-codes';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { TimeoutErrorName } from '../../core/model/app-constants';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { CommonActions, SurveyEvent } from '../../core/store/common.actions';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { cleanDirectEntryText } from '../payments/payment-helpers';
import { UnconfirmedPaymentMessage } from '../payments/payment-dialogs';
import type { PaymentFailure } from '../payments/payment-failure';
import type { PaymentOutcome } from '../payments/payment-outcome';
import { PaymentSenderService } from '../payments/payment-sender.service';
import { PaymentsApiService } from '../payments/payments-api.service';
import { SettlementSystem } from '../payments/payments';
import { ScheduledPaymentsActions } from '../scheduled-payments/scheduled-payments.actions';
import { EarlierPaymentActions } from './payment.actions';
import { LookupNoAnswerError, paymentSlice } from './payment.slice';

/** Milliseconds, so that the customer reads the outcome first. */
const surveyDelay = 3000;

/** What was asked for one payment has nothing to say to the next. */
const endedBy = [EarlierPaymentActions.startTransaction, EarlierPaymentActions.resetPaymentState];

@Service()
export class PaymentEffects {
  private readonly actions$ = inject(Actions);
  /**
   * Has to stand above audit and description: class fields are set in order, and those two
   * initialisers read it.
   */
  private readonly store = inject(Store);
  private readonly paymentsService = inject(PaymentsApiService);
  private readonly sender = inject(PaymentSenderService);
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  private readonly description = this.store.selectSignal(paymentSlice.selectDescription);

  /**
   * Spaces go before the call, so '082 140' is asked as '082140'; the state keeps the text as it
   * was typed.
   */
  readonly lookupBSB$ = callEffect(
    EarlierPaymentActions.lookupBSB,
    switchMap,
    ({ payload }) =>
      this.paymentsService.lookupBSB({ ...this.audit(), bsb: payload.replace(/\s/g, '') }),
    {
      success: (resolutionData) =>
        EarlierPaymentActions.lookupBSBSuccess({
          payload: {
            resolutionData,
            settlementSystem: resolutionData.services?.length
              ? SettlementSystem.NPP
              : SettlementSystem.DE,
          },
        }),
      // With or without a text, the reducer puts settlementSystem back to null, and buildPayment
      // then sends an account with its reference.
      failure: ({ code }, _, failed) =>
        EarlierPaymentActions.lookupBSBError({
          payload:
            code === PaymentErrorCode.invalidBsbErrorCode
              ? httpErrorHelpers.getTextErrorMessageByCode(failed)
              : '',
        }),
      endedBy,
    },
  );

  readonly lookupPayId$ = callEffect(
    EarlierPaymentActions.lookupPayId,
    switchMap,
    ({ payload }) => this.paymentsService.lookupPayId({ ...this.audit(), ...payload }),
    {
      success: (payload) => EarlierPaymentActions.lookupPayIdSuccess({ payload }),
      failure: ({ message }, _, failed) =>
        EarlierPaymentActions.lookupPayIdError({
          payload: hasNoAnswer(failed) ? LookupNoAnswerError : message,
        }),
      endedBy,
    },
  );

  readonly lookupBPayBillerName$ = callEffect(
    EarlierPaymentActions.lookupBPayBillerName,
    switchMap,
    ({ payload }) => this.paymentsService.lookupBpayBiller(payload),
    {
      success: (payload) => EarlierPaymentActions.lookupBPayBillerNameSuccess({ payload }),
      // Silence is kept apart from a no: after a 503 the biller may exist, while after a 404 the
      // error's own message is passed on.
      failure: ({ message }, _, failed) =>
        EarlierPaymentActions.lookupBPayBillerNameError({
          payload: hasNoAnswer(failed) ? LookupNoAnswerError : message,
        }),
      endedBy,
    },
  );

  /**
   * Not switchMap, as for the look-ups: it would drop the outcome of a payment that has already
   * left for the bank.
   */
  readonly createPayment$ = callEffect(
    EarlierPaymentActions.createPayment,
    ignoreRepeats,
    ({ payload: { accountId, bankId, newPayee, ...fields } }) => {
      // newPayee is kept out of both objects; it goes along when the sender calls back with a
      // code.
      const body = { ...this.audit(), ...fields };
      const payment = { ...body, accountId, bankId };
      return this.sender.createPayment(
        accountId,
        bankId,
        body,
        (otp) => this.sender.validatePayment(accountId, bankId, { otp, payment, ...newPayee }),
        true,
      );
    },
    {
      // A refusal comes through here as well, as an outcome; failure is for a call that broke,
      // after which nobody can tell whether the money went.
      success: (outcome, { payload }) => this.toActions(payload.amount, outcome),
      failure: () => failure('unknown', UnconfirmedPaymentMessage),
      endedBy,
    },
  );

  readonly createBPayPayment$ = callEffect(
    EarlierPaymentActions.createBPayPayment,
    ignoreRepeats,
    ({ payload: { accountId, ...body } }) => this.sender.createBpay(accountId, body),
    {
      success: (outcome, { payload }) => this.toActions(payload.amount, outcome),
      failure: () => failure('unknown', UnconfirmedPaymentMessage),
      endedBy,
    },
  );

  /**
   * Immediate and scheduled payments both count, but one that took a code asks for no survey.
   */
  readonly triggerSurvey$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        EarlierPaymentActions.createPaymentSuccess,
        ScheduledPaymentsActions.createScheduledPaymentSuccess,
      ),
      filter(({ payload }) => !payload.withCode),
      map(() =>
        CommonActions.triggerSurvey({
          payload: { event: SurveyEvent.SendMoney, delay: surveyDelay },
        }),
      ),
    ),
  );

  /**
   * Only 'sent' gives a success; the other statuses become an error action that keeps the status.
   * The result is a list because a refusal may need more than one action.
   */
  private toActions(amount: number, outcome: PaymentOutcome): Action[] {
    const { status } = outcome;
    switch (status) {
      case 'sent': {
        const { reply, withCode } = outcome;
        const receipt = { ...reply, contacts: undefined };
        return [
          EarlierPaymentActions.createPaymentSuccess({ payload: { amount, receipt, withCode } }),
        ];
      }
      case 'onItsWay':
        return [failure(status, TimeoutErrorName)];
      case 'cancelled':
        return [failure(status, UserCancelledErrorMessage)];
      case 'unknown':
        return [failure(status, UnconfirmedPaymentMessage)];
      case 'refused': {
        const { message, needsDirectEntry } = outcome.error;
        // The order matters: the new settings are in the state before the failure is heard, so
        // whoever reacts to it already finds DE there.
        return [...(needsDirectEntry ? this.turnToDirectEntry() : []), failure(status, message)];
      }
    }
  }

  /** The customer sends it again, and then it goes that way. */
  private turnToDirectEntry(): Action[] {
    // resolutionData stays, since settlementSystem alone steers buildPayment away from the
    // real-time branch. The description is read when the refusal arrives, not when the payment was
    // sent.
    return [
      EarlierPaymentActions.setSettlementSystem({ payload: SettlementSystem.DE }),
      EarlierPaymentActions.setPaymentEndToEndId({ payload: '' }),
      EarlierPaymentActions.setPaymentDescription({
        payload: cleanDirectEntryText(this.description()),
      }),
    ];
  }
}

/**
 * The status travels beside the payload; the reducer stores the payload alone, so whoever needs
 * the status must listen to the action.
 */
const failure = (status: PaymentFailure['status'], payload: string | ErrorText) =>
  EarlierPaymentActions.createPaymentError({ status, payload });
