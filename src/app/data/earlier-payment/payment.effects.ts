import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { exhaustMap, filter, map, mergeMap, type Observable, switchMap } from 'rxjs';
import { UserCancelledErrorMessage } from '../../core/errors/default-texts';
import { PaymentErrorCode } from '../../core/errors/error-codes';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { TimeoutErrorName } from '../../core/model/app-constants';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { CommonActions, SurveyEvent } from '../../core/store/common.actions';
import { callEffect } from '../../core/store/call-effect';
import { contactHelpers } from '../contacts/contact-helpers';
import { ContactsActions, contactsFeature } from '../contacts/contacts.slice';
import { cleanDirectEntryText } from '../payments/payment-helpers';
import { type PaymentOutcome, PaymentSenderService } from '../payments/payment-sender.service';
import { PaymentsApiService } from '../payments/payments-api.service';
import { SettlementSystem } from '../payments/payments';
import { ScheduledPaymentsActions } from '../scheduled-payments/scheduled-payments.actions';
import { TransactionsActions } from './payment.actions';
import type { BpayRequest, PaymentRequest } from './payment-payee';
import { paymentSelectors } from './payment.slice';

/** Milliseconds, so that the customer reads the outcome first. */
const surveyDelay = 3000;

@Service()
export class PaymentEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly paymentsService = inject(PaymentsApiService);
  private readonly sender = inject(PaymentSenderService);
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  private readonly payment = this.store.selectSignal(paymentSelectors.selectPaymentState);
  private readonly payeeName = this.store.selectSignal(paymentSelectors.selectPayeeDisplayName);
  private readonly contact = this.store.selectSignal(contactsFeature.selectSelectedContact);

  readonly lookupBSB$ = callEffect(
    TransactionsActions.lookupBSB,
    switchMap,
    ({ payload }) =>
      this.paymentsService.lookupBSB({ ...this.audit(), bsb: payload.replace(/\s/g, '') }),
    {
      success: (resolutionData) =>
        TransactionsActions.lookupBSBSuccess({
          payload: {
            resolutionData,
            settlementSystem: resolutionData.services?.length
              ? SettlementSystem.NPP
              : SettlementSystem.DE,
          },
        }),
      failure: ({ code }, _, failed) =>
        TransactionsActions.lookupBSBError({
          payload:
            code === PaymentErrorCode.invalidBsbErrorCode
              ? httpErrorHelpers.getTextErrorMessageByCode(failed)
              : '',
        }),
    },
  );

  readonly lookupPayId$ = callEffect(
    TransactionsActions.lookupPayId,
    switchMap,
    ({ payload }) => this.paymentsService.lookupPayId({ ...this.audit(), ...payload }),
    {
      success: (payload) => TransactionsActions.lookupPayIdSuccess({ payload }),
      failure: ({ message }) => TransactionsActions.lookupPayIdError({ payload: message }),
    },
  );

  readonly lookupBPayBillerName$ = callEffect(
    TransactionsActions.lookupBPayBillerName,
    switchMap,
    ({ payload }) => this.paymentsService.lookupBpayBiller(payload),
    {
      success: (payload) => TransactionsActions.lookupBPayBillerNameSuccess({ payload }),
      failure: ({ message }) => TransactionsActions.lookupBPayBillerNameError({ payload: message }),
    },
  );

  readonly createPayment$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TransactionsActions.createPayment),
      exhaustMap(({ payload }) => {
        const { accountId, bankId, ...fields } = payload;
        const body = { ...this.audit(), ...fields };
        const payment = { ...body, accountId, bankId };
        const { addingNewPayee, saveSelectedPayeeAsContact } = this.payment();
        const payee = {
          payeeAccountName: this.payeeName(),
          savePayeeAsContact: addingNewPayee && saveSelectedPayeeAsContact,
        };
        return this.conclude(
          payload,
          this.sender.createPayment(accountId, bankId, body, (otp) =>
            this.sender.validatePayment(accountId, bankId, { otp, payment, ...payee }),
          ),
        );
      }),
    ),
  );

  readonly createBPayPayment$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TransactionsActions.createBPayPayment),
      exhaustMap(({ payload }) => {
        const { accountId, ...body } = payload;
        return this.conclude(payload, this.sender.createBpay(accountId, body));
      }),
    ),
  );

  /** The amounts that the customer pays somebody are offered the next time. */
  readonly keepPaymentHistory$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        TransactionsActions.createPaymentSuccess,
        ScheduledPaymentsActions.createScheduledPaymentSuccess,
      ),
      map(({ payload: { amount } }) => ({ amount, contact: this.contact() })),
      filter(({ amount, contact }) => !!amount && !!contact?.contactId),
      map(({ amount, contact }) =>
        ContactsActions.editContact({
          contact: {
            ...contact!,
            paymentHistory: {
              payments: contactHelpers.createPaymentHistory(
                amount,
                contact!.paymentHistory?.payments,
              ),
            },
          },
        }),
      ),
    ),
  );

  readonly triggerSurvey$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        TransactionsActions.createPaymentSuccess,
        ScheduledPaymentsActions.createScheduledPaymentSuccess,
      ),
      map(() =>
        CommonActions.triggerSurvey({
          payload: { event: SurveyEvent.SendMoney, delay: surveyDelay },
        }),
      ),
    ),
  );

  private conclude(
    request: PaymentRequest | BpayRequest,
    outcome$: Observable<PaymentOutcome>,
  ): Observable<Action> {
    return outcome$.pipe(mergeMap((outcome) => this.toActions(request, outcome)));
  }

  private toActions(request: PaymentRequest | BpayRequest, outcome: PaymentOutcome): Action[] {
    const failure = TransactionsActions.createPaymentError;
    switch (outcome.status) {
      case 'sent': {
        const { contacts, ...receipt } = outcome.reply;
        return [
          // The bank has saved the payee along with the payment.
          ...(contacts ? [TransactionsActions.addingNewPayeeReset()] : []),
          TransactionsActions.createPaymentSuccess({
            payload: { amount: request.amount, receipt },
          }),
        ];
      }
      case 'onItsWay':
        return [failure({ payload: TimeoutErrorName })];
      case 'cancelled':
        return [failure({ payload: UserCancelledErrorMessage })];
      case 'unknown':
        return [TransactionsActions.createPaymentUnconfirmed({ payload: request })];
      case 'refused': {
        const { message, needsDirectEntry } = outcome.error;
        return [
          ...(needsDirectEntry ? this.turnToDirectEntry() : []),
          failure({ payload: message }),
        ];
      }
    }
  }

  /** The customer sends it again, and then it goes that way. */
  private turnToDirectEntry(): Action[] {
    return [
      TransactionsActions.setSettlementSystem({ payload: SettlementSystem.DE }),
      TransactionsActions.setPaymentEndToEndId({ payload: '' }),
      TransactionsActions.setPaymentDescription({
        payload: cleanDirectEntryText(this.payment().description),
      }),
    ];
  }
}
