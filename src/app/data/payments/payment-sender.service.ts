import type { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  catchError,
  defer,
  EMPTY,
  map,
  type Observable,
  of,
  ReplaySubject,
  retry,
  switchMap,
  tap,
  throwError,
  timeout,
} from 'rxjs';
import { parseStepUpMessage } from '../../core/api/http-request.interceptor';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import type { ErrorText } from '../../core/errors/error-code-message';
import { PaymentErrorCode } from '../../core/errors/error-codes';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { pollUntil } from '../../core/session/stream-operators';
import { NetworkService } from '../../device/network.service';
import { AccountsActions } from '../accounts/accounts.actions';
import { ContactsActions } from '../contacts/contacts.slice';
import { InsightsActions } from '../insights/insights.actions';
import { ScheduledPaymentsApiService } from '../scheduled-payments/scheduled-payments-api.service';
import { StepUpCancelled, type StepUpOtp, StepUpService } from '../security-code/step-up.service';
import { isPaymentPending } from './payment-helpers';
import type { PaymentReply, ScheduledPaymentReply } from './payment-replies';
import { PaymentsApiService } from './payments-api.service';
import { OtpStepUpAction } from './payments';

/** What became of money that was sent. */
export type PaymentOutcome<Reply = PaymentReply> =
  | { status: 'sent'; reply: Reply }
  /** The bank has it and goes on with it: it is neither done nor refused. */
  | { status: 'onItsWay' }
  | { status: 'refused'; error: PaymentRefusal }
  /** The customer gave no security code: nothing was paid, and there is nothing to tell. */
  | { status: 'cancelled' }
  /** No answer, and nobody could say. It may have gone out: have the customer look before another try. */
  | { status: 'unknown' };

export interface PaymentRefusal {
  /** The back end's code, or the empty text. */
  code: string;
  /** For the customer. */
  message: string | ErrorText;
  /** The payee's bank takes no real-time payments: send it again by direct entry. */
  needsDirectEntry: boolean;
}

/** Sends the request that was refused for lack of a security code once more, with the code. */
export type SendAgain<Reply = PaymentReply> = (otp: StepUpOtp) => Observable<PaymentOutcome<Reply>>;

interface SentPayment {
  paymentRequestId: string;
  /** Only payments to a BSB account have it. */
  bsb?: string;
}

interface Sending<Reply> {
  /** What must not be sent twice. Absent where the bank keeps no id. */
  key?: string;
  /** Answers what became of it. */
  status$?: Observable<PaymentReply>;
  isToBsb?: boolean;
  /** For what the bank may want a code. */
  action?: OtpStepUpAction;
  sendAgain?: SendAgain<Reply>;
  savesPayee?: boolean;
}

/** Questions after a first answer that isn't final, and the milliseconds between them. */
const polls = 6;
const pause = 2500;
/** More tries, and milliseconds in all, to find a payment that nobody answered. */
const searches = 3;
const searchTime = 20_000;

/**
 * Sends money for every flow of the app and finds out what became of it. Each call sends one request,
 * emits one outcome and never fails:
 *
 *     sender.createPayment(accountId, ownBankId, payment, (otp) =>
 *       sender.validatePayment(accountId, ownBankId, { otp, payment, savePayeeAsContact }),
 *     )
 *
 * What has left the phone goes on when nobody listens any more. A request whose id is on its way or done
 * is not sent again: the call then emits nothing. Keep the id while the outcome is "unknown", since with a
 * new one the customer would pay twice.
 */
@Service()
export class PaymentSenderService {
  private readonly paymentsService = inject(PaymentsApiService);
  private readonly scheduledPaymentsService = inject(ScheduledPaymentsApiService);
  private readonly stepUpService = inject(StepUpService);
  private readonly networkService = inject(NetworkService);
  private readonly store = inject(Store);
  private readonly taken = new Set<string>();
  /** Nobody answered these: they may have arrived. */
  private readonly unanswered = new Set<string>();

  /** To a payee, or from one own account to another. */
  createPayment(
    accountId: string,
    bankId: number | string,
    body: SentPayment & { name?: string },
    sendAgain?: SendAgain,
  ): Observable<PaymentOutcome> {
    return this.send(this.paymentsService.createPayment(accountId, bankId, body), {
      key: `create ${body.paymentRequestId}`,
      status$: this.status(accountId, bankId, body),
      isToBsb: !!body.bsb,
      action: OtpStepUpAction.CreatePayment,
      sendAgain,
    });
  }

  /** The same payment again, with the customer's code. */
  validatePayment(
    accountId: string,
    bankId: number | string,
    body: { otp: StepUpOtp; payment: SentPayment },
  ): Observable<PaymentOutcome> {
    const { otp, payment } = body;
    return this.send(this.paymentsService.validatePayment(accountId, bankId, body), {
      key: `validate ${otp.otpUuid}`,
      status$: this.status(accountId, bankId, payment),
      isToBsb: !!payment.bsb,
      savesPayee: true,
    });
  }

  createBpay(accountId: string, body: { requestId: string }): Observable<PaymentOutcome> {
    return this.send(this.paymentsService.createBpay(accountId, body), {
      key: `bpay ${body.requestId}`,
    });
  }

  /** To a BSB account or an own account. The bank keeps no id: a second call makes a second schedule. */
  createScheduledPayment(
    accountId: string,
    request: object,
    sendAgain?: SendAgain<ScheduledPaymentReply>,
  ): Observable<PaymentOutcome<ScheduledPaymentReply>> {
    return this.send(this.scheduledPaymentsService.createScheduledPayment(accountId, request), {
      action: OtpStepUpAction.CreateScheduledPayment,
      sendAgain,
    });
  }

  validateScheduledPayment(
    accountId: string,
    body: { otp: StepUpOtp },
  ): Observable<PaymentOutcome<ScheduledPaymentReply>> {
    return this.send(this.scheduledPaymentsService.validateScheduledPayment(accountId, body), {
      key: `validate ${body.otp.otpUuid}`,
      savesPayee: true,
    });
  }

  createScheduledBpay(
    accountId: string,
    request: object,
  ): Observable<PaymentOutcome<ScheduledPaymentReply>> {
    return this.send(this.scheduledPaymentsService.createScheduledBpay(accountId, request));
  }

  /** Balances, and what else shows that money has moved or will. */
  refresh(): void {
    this.store.dispatch(AccountsActions.getInternalAccounts({ forceRefresh: false }));
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
  }

  private send<Reply extends PaymentReply | ScheduledPaymentReply>(
    request$: Observable<Reply>,
    sending: Sending<Reply> = {},
  ): Observable<PaymentOutcome<Reply>> {
    const { key, sendAgain } = sending;
    return defer(() => {
      if (!this.networkService.online()) {
        return of<PaymentOutcome<Reply>>(
          key && this.unanswered.has(key)
            ? { status: 'unknown' }
            : { status: 'refused', error: offline },
        );
      }
      if (key && this.taken.has(key)) {
        return EMPTY;
      }
      if (key) {
        this.taken.add(key);
      }
      const settled$ = this.settle(request$, sending);
      const outcome$ = new ReplaySubject<PaymentOutcome<Reply>>(1);
      (sendAgain ? this.stepUpService.withCode(settled$, sendAgain) : settled$)
        .pipe(
          catchError((failed: unknown) =>
            of<PaymentOutcome<Reply>>(
              failed instanceof StepUpCancelled ? { status: 'cancelled' } : refused(failed),
            ),
          ),
          tap(({ status }) => {
            if (key && status !== 'sent' && status !== 'onItsWay') {
              this.taken.delete(key);
            }
            if (key && status === 'unknown') {
              this.unanswered.add(key);
            }
          }),
        )
        .subscribe(outcome$);
      return outcome$;
    });
  }

  /** Fails only when the bank wants a code first. */
  private settle<Reply extends PaymentReply | ScheduledPaymentReply>(
    request$: Observable<Reply>,
    { action, isToBsb, savesPayee, sendAgain, status$ }: Sending<Reply>,
  ): Observable<PaymentOutcome<Reply>> {
    return request$.pipe(
      tap(({ contacts }) => {
        if (contacts) {
          this.store.dispatch(ContactsActions.setContacts({ contacts }));
        }
      }),
      switchMap((reply) =>
        status$ && isPaymentPending((reply as PaymentReply).status)
          ? this.follow(status$)
          : of<PaymentOutcome>({ status: 'sent', reply: reply as PaymentReply }),
      ),
      catchError((failed: unknown) => {
        if (sendAgain && asksForCode(failed, action)) {
          return throwError(() => failed);
        }
        if (!hasNoAnswer(failed)) {
          return of(refused(failed, isToBsb));
        }
        if (savesPayee) {
          this.store.dispatch(ContactsActions.getAllContacts());
        }
        return status$ ? this.search(status$) : of<PaymentOutcome>({ status: 'unknown' });
      }),
      tap(({ status }) => {
        if (status !== 'refused') {
          this.refresh();
        }
      }),
      map((outcome) => outcome as PaymentOutcome<Reply>),
    );
  }

  private status(accountId: string, bankId: number | string, { paymentRequestId }: SentPayment) {
    return this.paymentsService.getPayment(accountId, bankId, paymentRequestId);
  }

  /** The bank has the payment: only a clear no of its own is a refusal now. */
  private follow(status$: Observable<PaymentReply>): Observable<PaymentOutcome> {
    return status$.pipe(
      pollUntil(isSettled, polls, pause),
      map((reply): PaymentOutcome => ({ status: 'sent', reply })),
      catchError((failed: unknown) =>
        of<PaymentOutcome>(isClearNo(failed) ? refused(failed) : { status: 'onItsWay' }),
      ),
    );
  }

  /** Nobody answered: the payment may have arrived, be under way or be lost. */
  private search(status$: Observable<PaymentReply>): Observable<PaymentOutcome> {
    return status$.pipe(
      retry({ count: searches, delay: pause }),
      timeout({ first: searchTime }),
      switchMap((reply) =>
        isSettled(reply) ? of<PaymentOutcome>({ status: 'sent', reply }) : this.follow(status$),
      ),
      catchError(() => of<PaymentOutcome>({ status: 'unknown' })),
    );
  }
}

const offline: PaymentRefusal = {
  code: '',
  message: "You're offline, so nothing was sent. Check your connection, then try again.",
  needsDirectEntry: false,
};

const isSettled = ({ status }: PaymentReply) => status === 'Settled';

/** A fault while the bank was asked says nothing about the payment. */
const isClearNo = (failed: unknown) =>
  !!httpErrorHelpers.getErrorCode(failed) && !hasNoAnswer(failed);

function asksForCode(failed: unknown, action: OtpStepUpAction | undefined): boolean {
  const { status, error } = failed as HttpErrorResponse;
  return (
    status === 466 &&
    error?.hasShownCmsDialog &&
    parseStepUpMessage(error.message).action === action
  );
}

function refused(failed: unknown, isToBsb = false): PaymentOutcome<never> {
  const code = httpErrorHelpers.getErrorCode(failed);
  // What asks for a code carries no text for people.
  const message =
    (failed as HttpErrorResponse).status === 466
      ? DefaultErrorMessage
      : httpErrorHelpers.getErrorMessageByCode(failed);
  const needsDirectEntry =
    isToBsb && code.toUpperCase() === PaymentErrorCode.specifiedNPPOverlayNotSupportedByRecipient;
  return { status: 'refused', error: { code, message, needsDirectEntry } };
}
