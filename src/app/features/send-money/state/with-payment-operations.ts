/*
 * Turns a payment envelope into a request to the bank and writes what comes of it into the
 * send-money state. Payments, bills and transfers between own accounts share one pipeline,
 * operation(), and differ in the name, label, send function and follow-up they hand to it. A sent
 * outcome stores the receipt, runs the follow-up and is tracked; the others end in toStatus(). An
 * envelope is expected to carry the sendMoneyRequestId the store holds: once the store holds
 * another, the answer is dropped.
 */
import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { patchState, signalStoreFeature, type, watchState, withMethods } from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { distinct, exhaustMap, filter, type Observable, of, Subject, takeUntil, tap } from 'rxjs';
import { TimeoutErrorName } from '../../../core/model/app-constants';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ownBankId } from '../../../data/accounts/accounts';
import { ContactsActions } from '../../../data/contacts/contacts.slice';
import type { PaymentOutcome } from '../../../data/payments/payment-outcome';
import {
  PaymentSenderService,
  type SendAgain,
} from '../../../data/payments/payment-sender.service';
import type { PaymentReply, ScheduledPaymentReply } from '../../../data/payments/payment-replies';
import type {
  BpayRequest,
  PaymentRequest,
  ValidatePaymentRequest,
  ValidateScheduledPaymentRequest,
} from '../../../data/payments/payment-requests';
import type { ScheduledPaymentRequest } from '../../../data/scheduled-payments/scheduled-transfer';
import type { StepUpOtp } from '../../../data/security-code/step-up.service';
import { TransfersService } from '../../../data/transfers/transfers.service';
import type { PaymentEnvelope } from './payment-requests';
import {
  failed,
  idle,
  type PaymentOperation,
  running,
  type SendMoneyState,
  succeeded,
} from './send-money-state';
import { cutForDirectEntry } from './with-payee-lookups';

/** The error message of a payment that nobody could tell anything about. */
const UnconfirmedPaymentError = 'UnconfirmedPayment';

type Reply = PaymentReply & ScheduledPaymentReply;
type Outcome = PaymentOutcome<Reply>;

interface Operation<Envelope> {
  name: PaymentOperation;
  label: SendMoneyAnalyticsLabel;
  /**
   * Has to turn failures into outcomes: operation() catches nothing, and an error would end that
   * method's stream, so later envelopes would go nowhere. A send that ignores sendAgain can't move
   * on to withCode.
   */
  send: (envelope: Envelope, sendAgain: SendAgain<Reply>) => Observable<Outcome>;
  /** More that a success changes; the money has moved, whatever becomes of it. */
  settled?: (reply: Reply, envelope: Envelope) => Partial<SendMoneyState> | void;
  /** As what it goes on when the bank wants the customer's code. */
  withCode?: {
    name: PaymentOperation;
    label: SendMoneyAnalyticsLabel;
    send: (envelope: Envelope, otp: StepUpOtp) => Observable<Outcome>;
  };
}

/** A payment, and the same one with the customer's code. */
type MayNeedCode<Request, Validation> = PaymentEnvelope<Request> & {
  /**
   * A function, because the code isn't known yet when the envelope is put together.
   */
  validation: (otp: StepUpOtp) => Validation;
};

/**
 * The requests that move money. Each is sent once for an id and drops what is asked while it runs; its
 * four fields tell how it stands. A payment that waits for a security code is still running.
 */
export function withPaymentOperations() {
  return signalStoreFeature(
    { state: type<SendMoneyState>() },
    withMethods((store) => {
      const sender = inject(PaymentSenderService);
      const globalStore = inject(Store);
      const trackingService = inject(TrackingService);
      const transfersService = inject(TransfersService);
      // A plain Subject keeps no value, so isLeft() hears of state changes made after it was
      // subscribed to, not of the id at that moment.
      const currentId$ = new Subject<string | null>();
      watchState(store, ({ sendMoneyRequestId }) => currentId$.next(sendMoneyRequestId));

      /** The customer logged out or began anew: what comes in about this payment isn't about the next. */
      const isLeft = (id: string) => currentId$.pipe(filter((current) => current !== id));

      // Builds one store method with its own memory of ids and its own running request. distinct
      // stands before exhaustMap, so an id is used up as soon as it is asked for: with P1, P1, P2
      // the second P1 is dropped, and P2 too if P1 still runs. Trying again takes a new
      // paymentRequestId.
      const operation = <Envelope extends PaymentEnvelope>({
        send,
        withCode,
        ...first
      }: Operation<Envelope>) =>
        rxMethod<Envelope>((envelopes$) =>
          envelopes$.pipe(
            distinct(({ paymentRequestId }) => paymentRequestId),
            exhaustMap((envelope) => {
              const { paymentRequestId } = envelope;
              // Says which operation this envelope's outcome counts for. It is replaced once a
              // code is given, so that the tap below writes to the right status fields.
              let current: Omit<Operation<Envelope>, 'send'> = first;
              patchState(store, running(first.name));
              return send(envelope, (otp) => {
                // Checked when the code arrives, which may be long after the first request. A code
                // for P1 while the store holds P2 isn't sent on.
                if (!withCode || store.sendMoneyRequestId() !== paymentRequestId) {
                  return of({ status: 'cancelled' }); // the customer has begun another payment since
                }
                // Has to be set before the second send, or its outcome would be booked on the
                // first operation. The first settled is replaced, not added to, hence
                // textsAsSent() here as well.
                current = { ...withCode, settled: () => ({ ...isSaved(), ...textsAsSent() }) };
                patchState(store, { otp, ...running(withCode.name) });
                return withCode.send(envelope, otp);
              }).pipe(
                takeUntil(isLeft(paymentRequestId)),
                tap((outcome) => {
                  const { label, name, settled } = current;
                  patchState(store, { paymentStatus: outcome.status });
                  // Without a receipt it stops here: no follow-up and no success event.
                  if (outcome.status !== 'sent') {
                    patchState(store, toStatus(name, outcome), texts(outcome));
                    return;
                  }
                  const { reply } = outcome;
                  patchState(store, { paymentReceipt: reply, ...succeeded(name) });
                  // A missing settled, or one that returns nothing, gives an empty patch.
                  patchState(store, settled?.(reply, envelope) ?? {});
                  trackingService.trackNamedEvent(AnalyticsEventType.actionSuccess, label);
                }),
              );
            }),
          ),
        );

      // A refusal that asks for direct entry puts the cleaned texts in the store; other outcomes
      // leave them as typed.
      const texts = (outcome: Outcome) =>
        outcome.status === 'refused' && outcome.error.needsDirectEntry ? textsAsSent() : {};

      /** With a code, or on another day, they go in direct entry's form. */
      const textsAsSent = () =>
        cutForDirectEntry({ description: store.description(), reference: store.reference() });

      /** The code has saved the payee. */
      const isSaved = () => ({ addNewContactToAddressBook: true, isNewContact: false });

      // Reads the store once the bill is paid. It dispatches nothing if the biller isn't to be
      // saved or there is no contact.
      function saveBiller(): void {
        const contact = store.toExternalContact();
        if (store.addNewContactToAddressBook() && contact) {
          globalStore.dispatch(ContactsActions.createContact({ contact, afterPayment: true }));
        }
      }

      return {
        createImmediateExternalPayment: operation<
          MayNeedCode<PaymentRequest, ValidatePaymentRequest>
        >({
          name: 'createImmediateExternalPayment',
          label: SendMoneyAnalyticsLabel.completedPayment,
          // Passing sendAgain on is what lets the sender come back with a code; bills and internal
          // transfers leave it out.
          send: ({ fromInternalAccount, request }, sendAgain) =>
            sender.createPayment(fromInternalAccount.id, ownBankId, request, sendAgain),
          withCode: {
            name: 'validateImmediateExternalPayment',
            label: SendMoneyAnalyticsLabel.completedPaymentNewContact,
            send: ({ fromInternalAccount, validation }, otp) =>
              sender.validatePayment(fromInternalAccount.id, ownBankId, validation(otp)),
          },
        }),
        createImmediateBpay: operation<PaymentEnvelope<BpayRequest>>({
          name: 'createImmediateBpay',
          label: SendMoneyAnalyticsLabel.completedBpay,
          send: ({ fromInternalAccount, request }) =>
            sender.createBpay(fromInternalAccount.id, request),
          settled: saveBiller,
        }),
        createScheduledBpay: operation<PaymentEnvelope<ScheduledPaymentRequest>>({
          name: 'createScheduledBpay',
          label: SendMoneyAnalyticsLabel.completedBpayScheduled,
          send: ({ fromInternalAccount, request }) =>
            sender.createScheduledBpay(fromInternalAccount.id, request),
          settled: saveBiller,
        }),
        createScheduledExternalPayment: operation<
          MayNeedCode<ScheduledPaymentRequest, ValidateScheduledPaymentRequest>
        >({
          name: 'createScheduledExternalPayment',
          label: SendMoneyAnalyticsLabel.completedPaymentScheduled,
          send: ({ fromInternalAccount, request }, sendAgain) =>
            sender.createScheduledPayment(fromInternalAccount.id, request, sendAgain),
          settled: textsAsSent,
          withCode: {
            name: 'validateScheduledExternalPayment',
            label: SendMoneyAnalyticsLabel.completedPaymentNewContactScheduled,
            send: ({ fromInternalAccount, validation }, otp) =>
              sender.validateScheduledPayment(fromInternalAccount.id, validation(otp)),
          },
        }),
        createImmediateInternalTransfer: operation<PaymentEnvelope<PaymentRequest>>({
          name: 'createImmediateInternalTransfer',
          label: SendMoneyAnalyticsLabel.completedTransfer,
          send: ({ fromInternalAccount, request }) =>
            sender.createPayment(fromInternalAccount.id, ownBankId, request),
          settled: (_, { request: { amount, toAccountId } }) =>
            transfersService.pushInternalSuggestedAmount(toAccountId, amount),
        }),
        createScheduledInternalTransfer: operation<PaymentEnvelope<ScheduledPaymentRequest>>({
          name: 'createScheduledInternalTransfer',
          label: SendMoneyAnalyticsLabel.completedTransferScheduled,
          send: ({ fromInternalAccount, request }) =>
            sender.createScheduledPayment(fromInternalAccount.id, request),
          // The account comes from the store, which still holds this payment: isLeft() would have
          // ended the stream if the id had changed.
          settled: (_, { request: { amount } }) =>
            transfersService.pushInternalSuggestedAmount(store.toInternalAccount()?.id, amount),
        }),
      };
    }),
  );
}

/**
 * Maps an outcome without a receipt to the status fields. A cancelled payment goes back to idle,
 * without an error. The last two cases have an empty code, so the message alone tells them apart.
 * A new status needs its own case, or undefined is returned.
 */
function toStatus(name: PaymentOperation, outcome: Exclude<Outcome, { status: 'sent' }>) {
  switch (outcome.status) {
    case 'cancelled':
      return idle(name);
    case 'refused':
      return failed(name, outcome.error.code, outcome.error.message);
    case 'onItsWay':
      return failed(name, '', TimeoutErrorName);
    case 'unknown':
      return failed(name, '', UnconfirmedPaymentError);
  }
}
