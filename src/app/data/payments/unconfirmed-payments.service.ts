import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, merge, race, startWith, switchMap, take, takeUntil, timer } from 'rxjs';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { DialogService } from '../../core/overlays/dialog.service';
import { LoadingManagerService } from '../../core/routing/loading-manager.service';
import { RoutingService } from '../../core/routing/routing.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AuthActions } from '../../core/store/auth.actions';
import { AccountsActions } from '../accounts/accounts.actions';
import type { Transaction } from '../transactions/transaction';
import type { ScheduledPaymentRequest } from '../scheduled-payments/scheduled-transfer';
import { isMade, type PaymentOutcome } from './payment-outcome';
import type { BpayRequest, PaymentRequest } from './payment-requests';

/** What makes two payments the same to whoever pays: neither the texts nor the way that the money takes. */
export interface SamePayment {
  accountId: string;
  amount: number;
  bsb?: string;
  /**
   * An account's number, a PayID, a bill, or an own account's id, which no transaction shows. Where a pay is split
   * its id stands before that.
   */
  payee?: string;
}

interface Unconfirmed {
  id: string;
  /** With a trace in place of the payee's number. */
  payment: SamePayment;
  /** Milliseconds, on the phone's clock. */
  sentAt: number;
}

/** Milliseconds. Whoever pays the same later on has seen the first one, or means another. */
const serves = 3 * 24 * 3_600_000;
/** Milliseconds in which somebody has read that their money has left, unless they go on sooner. */
const reading = 2000;

/**
 * Payments whose outcome the customer doesn't know yet. Each keeps its id, whatever else is paid meanwhile, whoever
 * logs out or closes the app: the same payment again must not go out under another. Once its account's transactions
 * show it, it is done. Nobody's number is kept for that, since it would outlive the log-out.
 */
@Service()
export class UnconfirmedPaymentsService {
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly loadingManager = inject(LoadingManagerService);
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly stored = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('unconfirmedPayments'),
  );
  private known?: Unconfirmed[];

  constructor() {
    this.actions$.pipe(ofType(AccountsActions.getTransactionsSuccess)).subscribe(({ payload }) => {
      const shown = payload.transactions.flatMap(({ items }) => items);
      this.remove((unconfirmed) => shown.some((row) => isShownBy(row, unconfirmed)));
    });
  }

  /** The id that the payment must keep, if there was another try. With the code it is still the same one. */
  earlierIdOf(payment: SamePayment, id: string): string | undefined {
    const held = this.held().find(isFor(payment));
    return held?.id === id ? undefined : held?.id;
  }

  keep(payment: SamePayment, id: string): void {
    if (!this.held().some(isFor(payment))) {
      this.hold([...this.held(), { id, payment: withTrace(payment, id), sentAt: Date.now() }]);
    }
  }

  /** After a try. A code that is wrong or missing says nothing about an earlier one. */
  conclude(
    payment: SamePayment,
    id: string,
    outcome: PaymentOutcome<unknown>,
    hasEarlier: boolean,
  ): void {
    const isRefused =
      outcome.status === 'refused' && outcome.error.code !== FeatureErrorCode.InvalidOtp;
    if (outcome.status === 'unknown') {
      this.keep(payment, id);
    } else if (isMade(outcome)) {
      this.settleOnceTold(payment);
    } else if (isRefused || !hasEarlier) {
      this.settle(payment);
    }
  }

  settle(payment: SamePayment): void {
    this.remove(isFor(payment));
  }

  /** It was made. Whoever is logged out before that has stood on the screen would make it again. */
  private settleOnceTold(payment: SamePayment): void {
    const told = this.held().find(isFor(payment));
    this.routingService
      .routeNavigationEnd()
      .pipe(
        startWith(null),
        filter(() => !this.loadingManager.isWaiting && !this.routingService.loadingPageShown),
        switchMap(() => race(timer(reading), this.routingService.routeChanged())),
        take(1),
        takeUntil(
          merge(this.actions$.pipe(ofType(AuthActions.logout)), this.loadingManager.outcomeLost),
        ),
      )
      .subscribe(() => this.remove((held) => held === told));
  }

  /** It has gone out once, now or earlier: only the customer knows whether another one is wanted beside it. */
  async isAnother(payment: SamePayment, newId: string, isScheduled = false): Promise<boolean> {
    const another = isScheduled ? 'Schedule a second one' : 'Pay a second time';
    const answer = await this.dialogService.query({
      type: 'info',
      ...(isScheduled
        ? {
            title: "It's been scheduled once",
            message:
              "It's on your list of scheduled payments, and there's nothing more to do. Do you want to schedule the same a second time?",
          }
        : {
            title: "It's been sent once",
            message:
              "Your payment has gone out, and there's nothing more to do. Do you want to pay the same amount a second time?",
          }),
      buttonsStacked: true,
      buttons: [{ text: 'No, once is enough' }, { text: another, secondary: true }],
    });
    if (answer !== another) {
      return false;
    }
    this.settle(payment);
    this.keep(payment, newId);
    return true;
  }

  private held(): Unconfirmed[] {
    return (this.known ??= (JSON.parse(this.stored() ?? '[]') as Unconfirmed[]).filter(
      ({ sentAt }) => Date.now() - sentAt < serves,
    ));
  }

  private remove(isDone: (unconfirmed: Unconfirmed) => boolean): void {
    const left = this.held().filter((unconfirmed) => !isDone(unconfirmed));
    if (left.length < this.held().length) {
      this.hold(left);
    }
  }

  private hold(held: Unconfirmed[]): void {
    this.known = held;
    const unconfirmedPayments = held.length ? JSON.stringify(held) : null;
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({ payload: { unconfirmedPayments } }),
    );
  }
}

/** By this a payee is known again. Each payment's id gives them another one. */
function traceOf(payee: string, id: string): string {
  let trace = 0xcbf29ce484222325n;
  for (const character of id + payee) {
    trace = BigInt.asUintN(64, (trace ^ BigInt(character.codePointAt(0)!)) * 0x100000001b3n);
  }
  return trace.toString(36);
}

const withTrace = (payment: SamePayment, id: string): SamePayment => ({
  ...payment,
  payee: payment.payee && traceOf(payment.payee, id),
});

const isFor =
  (wanted: SamePayment) =>
  ({ id, payment }: Unconfirmed): boolean =>
    JSON.stringify(payment) === JSON.stringify(withTrace(wanted, id));

export function samePayment(
  accountId: string,
  { accountNumber, amount, bsb, resolved, toAccountId }: PaymentRequest,
): SamePayment {
  const payId = resolved && 'value' in resolved ? resolved.value : undefined;
  const payee = accountNumber ?? toAccountId ?? payId;
  return { accountId, amount, bsb, payee };
}

export const sameBill = (
  accountId: string,
  { amount, billerCode, billerCrn }: BpayRequest,
): SamePayment => ({ accountId, amount, payee: `${billerCode} ${billerCrn}` });

/** Neither its texts nor how the payee is called make it another one. */
export function sameSchedule(accountId: string, request: ScheduledPaymentRequest): SamePayment {
  const terms = {
    ...request,
    description: undefined,
    endToEndId: undefined,
    toAccountDescription: undefined,
  };
  return { accountId, amount: request.amount, payee: JSON.stringify(terms) };
}

function isShownBy(
  { accountId, bpayBiller, completed, to, value }: Transaction,
  { id, payment, sentAt }: Unconfirmed,
): boolean {
  const isPayee = [to?.number, to?.payId, `${bpayBiller?.code} ${bpayBiller?.crn}`].some(
    (shown) => shown && traceOf(shown, id) === payment.payee,
  );
  return (
    isPayee &&
    accountId === payment.accountId &&
    Number(value?.amount) === -payment.amount &&
    Date.parse(completed ?? '') >= sentAt
  );
}
