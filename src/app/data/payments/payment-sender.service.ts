import type { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  catchError,
  concatAll,
  defaultIfEmpty,
  defer,
  filter,
  finalize,
  map,
  type Observable,
  of,
  ReplaySubject,
  switchMap,
  takeUntil,
  tap,
  throwError,
} from 'rxjs';
import { parseStepUpMessage } from '../../core/api/http-request.interceptor';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { AuthActions } from '../../core/store/auth.actions';
import { NetworkService } from '../../device/network.service';
import { AccountsActions } from '../accounts/accounts.actions';
import { ContactsActions } from '../contacts/contacts.slice';
import { InsightsActions } from '../insights/insights.actions';
import { TransactionEnrichmentStore } from '../insights/transaction-enrichment.store';
import { SpendingFootprintActions } from '../merchants/spending-footprint.slice';
import { ScheduleListService } from '../scheduled-payments/schedule-list.service';
import { ScheduledPaymentsApiService } from '../scheduled-payments/scheduled-payments-api.service';
import type { ScheduledPaymentRequest } from '../scheduled-payments/scheduled-transfer';
import { StepUpCancelled, type StepUpOtp, StepUpService } from '../security-code/step-up.service';
import { isPaymentPending } from './payment-helpers';
import {
  askForPayment,
  followPayment,
  isMade,
  type PaymentOutcome,
  refused,
  searchPayment,
} from './payment-outcome';
import { incompletePayment, offlinePayment } from './payment-refusals';
import type { PaymentReply, ScheduledPaymentReply } from './payment-replies';
import {
  type BpayRequest,
  isComplete,
  type PaymentRequest,
  type ValidatePaymentRequest,
  type ValidateScheduledPaymentRequest,
} from './payment-requests';
import { PaymentsApiService } from './payments-api.service';
import { OtpStepUpAction } from './payments';
import {
  sameBill,
  sameSchedule,
  samePayment,
  type SamePayment,
  UnconfirmedPaymentsService,
} from './unconfirmed-payments.service';

/** Sends the request that was refused for lack of a security code once more, with the code. */
export type SendAgain<Reply = PaymentReply> = (otp: StepUpOtp) => Observable<PaymentOutcome<Reply>>;

interface Sending<Reply> {
  accountId: string;
  body: PaymentRequest | BpayRequest | ScheduledPaymentRequest;
  /** Absent for a request that takes the place of another one, with the customer's code. */
  payment?: SamePayment;
  id?: string;
  request: (id: string) => Observable<Reply>;
  /** Answers what became of it. */
  status?: (id: string) => Observable<PaymentReply>;
  /** The same for an earlier try, where the bank keeps no id; null when it has made nothing. */
  earlier?: (id: string) => Observable<PaymentOutcome<Reply> | null>;
  isToBsb?: boolean;
  /** For what the bank may want a code. */
  action?: OtpStepUpAction;
  sendAgain?: SendAgain<Reply>;
  /** Until the code is right; otherwise a wrong one is a refusal. */
  keepsAsking?: boolean;
  /** Carries the code, which saves a new payee, too. */
  withCode?: boolean;
}

/**
 * Sends money for every flow of the app and finds out what became of it. Each call sends one request,
 * emits one outcome and never fails. Only when the session has ended does it complete without a value:
 *
 *     sender.createPayment(accountId, ownBankId, payment, (otp) =>
 *       sender.validatePayment(accountId, ownBankId, { otp, payment, savePayeeAsContact }),
 *     )
 *
 * What has left the phone goes on when nobody listens any more. Give each try a new id: the sender knows
 * which payments are on their way or unconfirmed, asks the bank about those first, and pays nobody twice.
 */
@Service()
export class PaymentSenderService {
  private readonly paymentsService = inject(PaymentsApiService);
  private readonly scheduledPaymentsService = inject(ScheduledPaymentsApiService);
  private readonly scheduleListService = inject(ScheduleListService);
  private readonly stepUpService = inject(StepUpService);
  private readonly networkService = inject(NetworkService);
  private readonly unconfirmed = inject(UnconfirmedPaymentsService);
  private readonly enrichment = inject(TransactionEnrichmentStore);
  private readonly store = inject(Store);
  private readonly loggedOut$ = inject(Actions).pipe(ofType(AuthActions.logout));
  private readonly running = new Map<string, Observable<PaymentOutcome<unknown>>>();

  /** To a payee, or from one own account to another. */
  createPayment(
    accountId: string,
    bankId: number | string,
    body: PaymentRequest,
    sendAgain?: SendAgain,
    keepsAsking = false,
  ): Observable<PaymentOutcome> {
    return this.send({
      accountId,
      body,
      payment: samePayment(accountId, body),
      id: body.paymentRequestId,
      request: (paymentRequestId) =>
        this.paymentsService.createPayment(accountId, bankId, { ...body, paymentRequestId }),
      status: (id) => this.paymentsService.getPayment(accountId, bankId, id),
      isToBsb: !!body.bsb,
      action: OtpStepUpAction.CreatePayment,
      sendAgain,
      keepsAsking,
    });
  }

  /** The same payment again, with the customer's code. */
  validatePayment(
    accountId: string,
    bankId: number | string,
    body: ValidatePaymentRequest,
  ): Observable<PaymentOutcome> {
    const { payment } = body;
    return this.send({
      accountId,
      body: payment,
      payment: samePayment(accountId, payment),
      id: payment.paymentRequestId,
      request: (paymentRequestId) =>
        this.paymentsService.validatePayment(accountId, bankId, {
          ...body,
          payment: { ...payment, paymentRequestId },
        }),
      status: (id) => this.paymentsService.getPayment(accountId, bankId, id),
      isToBsb: !!payment.bsb,
      withCode: true,
    });
  }

  createBpay(accountId: string, body: BpayRequest): Observable<PaymentOutcome> {
    return this.send({
      accountId,
      body,
      payment: sameBill(accountId, body),
      id: body.requestId,
      request: (requestId) => this.paymentsService.createBpay(accountId, { ...body, requestId }),
    });
  }

  /** To a BSB account or an own account. The bank keeps no id: its list tells what an earlier try has made. */
  createScheduledPayment(
    accountId: string,
    request: ScheduledPaymentRequest,
    sendAgain?: SendAgain<ScheduledPaymentReply>,
    keepsAsking = false,
  ): Observable<PaymentOutcome<ScheduledPaymentReply>> {
    return this.send({
      ...this.schedule(accountId, request),
      request: () =>
        this.scheduledPaymentsService
          .createScheduledPayment(accountId, request)
          .pipe(this.scheduleListService.orFindNew(accountId, request)),
      action: OtpStepUpAction.CreateScheduledPayment,
      sendAgain,
      keepsAsking,
    });
  }

  validateScheduledPayment(
    accountId: string,
    body: ValidateScheduledPaymentRequest,
  ): Observable<PaymentOutcome<ScheduledPaymentReply>> {
    return this.send({
      accountId,
      body: body.scheduledTransfer,
      request: () =>
        this.scheduledPaymentsService
          .validateScheduledPayment(accountId, body)
          .pipe(this.scheduleListService.orFindNew(accountId, body.scheduledTransfer)),
      withCode: true,
    });
  }

  createScheduledBpay(
    accountId: string,
    request: ScheduledPaymentRequest,
  ): Observable<PaymentOutcome<ScheduledPaymentReply>> {
    return this.send({
      ...this.schedule(accountId, request),
      request: () =>
        this.scheduledPaymentsService
          .createScheduledBpay(accountId, request)
          .pipe(this.scheduleListService.orFindNew(accountId, request)),
    });
  }

  /** Balances, and what else shows that money has moved or will. */
  refresh(): void {
    this.store.dispatch(AccountsActions.getInternalAccounts({ forceRefresh: false }));
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
    // The cash flow follows by itself; where there is none, home shows these.
    if (!this.enrichment.isCashFlowAvailable()) {
      this.store.dispatch(InsightsActions.getInOut(1));
      this.store.dispatch(SpendingFootprintActions.getSpendingFootprint());
    }
  }

  private schedule(accountId: string, request: ScheduledPaymentRequest) {
    const list = this.scheduleListService;
    const before = list.findLike(accountId, request).map(({ transferId }) => transferId);
    return {
      accountId,
      body: request,
      payment: sameSchedule(accountId, request),
      // It names those like it that stood before: none of them is what this try has made.
      id: [crypto.randomUUID(), ...before].join(' '),
      earlier: (id: string): Observable<PaymentOutcome<ScheduledPaymentReply> | null> =>
        list.getSchedules().pipe(
          map((held) => held.filter(({ transferId }) => !id.split(' ').includes(transferId))),
          map((held) => list.findLike(accountId, request, held).at(0)),
          map((reply) => (reply ? { status: 'sent' as const, reply } : null)),
          catchError(() => of({ status: 'unknown' as const })),
        ),
    };
  }

  private send<Reply extends PaymentReply | ScheduledPaymentReply>(
    sending: Sending<Reply>,
  ): Observable<PaymentOutcome<Reply>> {
    const { accountId, body, id = '', keepsAsking, payment, sendAgain } = sending;
    // While the bank has it, the same again is no second payment.
    const key = JSON.stringify(payment ?? [accountId, body]);
    return defer(() => {
      if (!isComplete(body)) {
        return of<PaymentOutcome<Reply>>({ status: 'refused', error: incompletePayment });
      }
      const running = this.running.get(key);
      if (running) {
        return running as Observable<PaymentOutcome<Reply>>;
      }
      const earlierId = payment && this.unconfirmed.earlierIdOf(payment, id);
      if (!this.networkService.online()) {
        return of<PaymentOutcome<Reply>>(
          earlierId ? { status: 'unknown' } : { status: 'refused', error: offlinePayment },
        );
      }
      const outcome$ = new ReplaySubject<PaymentOutcome<Reply>>(1);
      this.running.set(key, outcome$);
      if (payment) {
        this.unconfirmed.keep(payment, id); // whoever waits too long closes the app
      }
      const paid$ = earlierId ? this.sendOnceMore(earlierId, sending) : this.settle(id, sending);
      const settled$ = paid$.pipe(
        // What the next session is told about it, nobody hears: the payment stays unconfirmed.
        takeUntil(this.loggedOut$),
        defaultIfEmpty<PaymentOutcome<Reply>, typeof sessionEnded>(sessionEnded),
        finalize(() => this.running.delete(key)),
      );
      (sendAgain ? this.stepUpService.withCode(settled$, sendAgain, { keepsAsking }) : settled$)
        .pipe(
          catchError((failed: unknown) =>
            of<PaymentOutcome<Reply>>(
              failed instanceof StepUpCancelled ? { status: 'cancelled' } : refused(failed),
            ),
          ),
          tap((outcome) => payment && this.unconfirmed.conclude(payment, id, outcome, !!earlierId)),
          filter((outcome) => outcome !== sessionEnded),
        )
        .subscribe(outcome$);
      return outcome$;
    });
  }

  /** A payment that nobody answered, and that the customer wants again: it may have been made since. */
  private sendOnceMore<Reply extends PaymentReply | ScheduledPaymentReply>(
    id: string,
    sending: Sending<Reply>,
  ): Observable<PaymentOutcome<Reply>> {
    const { earlier, id: newId = id, payment, status } = sending;
    // A bill has no status: by its id the bank answers as it did, or pays it now.
    const ask = () => (status ? askForPayment(status(id)) : this.settle(id, sending));
    return defer((): Observable<PaymentOutcome<unknown> | null> =>
      earlier ? earlier(id) : ask(),
    ).pipe(
      switchMap(async (known) => {
        if (!known) {
          return this.settle(id, sending);
        }
        if (isMade(known) && (await this.unconfirmed.isAnother(payment!, newId, !!earlier))) {
          return this.settle(newId, sending);
        }
        return of(known as PaymentOutcome<Reply>);
      }),
      concatAll(),
    );
  }

  /** Fails only when the bank wants a code first. */
  private settle<Reply extends PaymentReply | ScheduledPaymentReply>(
    id: string,
    { action, isToBsb, request, sendAgain, status, withCode }: Sending<Reply>,
  ): Observable<PaymentOutcome<Reply>> {
    const status$ = status?.(id);
    return request(id).pipe(
      tap(({ contacts }) => {
        if (contacts) {
          this.store.dispatch(ContactsActions.setContacts({ contacts }));
        } else if (withCode) {
          this.store.dispatch(ContactsActions.getAllContacts());
        }
      }),
      switchMap((reply) =>
        status$ && isPaymentPending((reply as PaymentReply).status)
          ? followPayment(status$)
          : of<PaymentOutcome>({ status: 'sent', reply: reply as PaymentReply }),
      ),
      catchError((failed: unknown) => {
        if (sendAgain && asksForCode(failed, action)) {
          return throwError(() => failed);
        }
        if (!hasNoAnswer(failed)) {
          return of(refused(failed, isToBsb));
        }
        if (withCode) {
          this.store.dispatch(ContactsActions.getAllContacts());
        }
        return status$ ? searchPayment(status$) : of<PaymentOutcome>({ status: 'unknown' });
      }),
      tap(({ status }) => {
        if (status === 'refused') {
          // Another device may have spent the money, or closed the account.
          this.store.dispatch(AccountsActions.getInternalAccounts({ forceRefresh: false }));
        } else {
          this.refresh();
        }
      }),
      map((outcome) => ({ ...outcome, withCode }) as PaymentOutcome<Reply>),
    );
  }
}

/** No answer at all, neither good nor bad: nobody is told, but the payment may have been made. */
const sessionEnded: PaymentOutcome<never> = { status: 'unknown' };

function asksForCode(failed: unknown, action: OtpStepUpAction | undefined): boolean {
  const { status, error } = failed as HttpErrorResponse;
  return (
    status === 466 &&
    error?.hasShownCmsDialog &&
    parseStepUpMessage(error.message).action === action
  );
}
