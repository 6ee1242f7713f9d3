import { catchError, map, type Observable, of, retry, switchMap, timeout } from 'rxjs';
import { hasNoAnswer, httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { pollUntil } from '../../core/store/stream-operators';
import { type PaymentRefusal, toRefusal } from './payment-refusals';
import type { PaymentReply } from './payment-replies';

/** What became of money that was sent. */
export type PaymentOutcome<Reply = PaymentReply> =
  /** With the customer's code a new payee is saved, too. */
  | { status: 'sent'; reply: Reply; withCode?: boolean }
  /** The bank has it and goes on with it: it is neither done nor refused. */
  | { status: 'onItsWay' }
  | { status: 'refused'; error: PaymentRefusal }
  /** The customer gave no security code: nothing was paid, and there is nothing to tell. */
  | { status: 'cancelled' }
  /** No answer, and nobody could say. It may have gone out: have the customer look before another try. */
  | { status: 'unknown' };

/** Questions after a first answer that isn't final, the milliseconds between them, and those in all. */
const polls = 6;
const pause = 2500;
const followTime = 15_000;
/** More tries, and milliseconds in all, to find a payment that nobody answered. */
const searches = 3;
const searchTime = 20_000;

export const refused = (failed: unknown, isToBsb = false): PaymentOutcome<never> => ({
  status: 'refused',
  error: toRefusal(failed, isToBsb),
});

/** The bank has the payment: only a clear no of its own is a refusal now. */
export function followPayment(status$: Observable<PaymentReply>): Observable<PaymentOutcome> {
  return status$.pipe(
    pollUntil(isSettled, polls, pause),
    timeout({ first: followTime }),
    map((reply): PaymentOutcome => ({ status: 'sent', reply })),
    catchError((failed: unknown) =>
      of<PaymentOutcome>(isClearNo(failed) ? refused(failed) : { status: 'onItsWay' }),
    ),
  );
}

/** Nobody answered: the payment may have arrived, be under way or be lost. */
export function searchPayment(status$: Observable<PaymentReply>): Observable<PaymentOutcome> {
  return askForPayment(
    status$.pipe(retry({ count: searches, delay: pause }), timeout({ first: searchTime })),
  ).pipe(map((found) => found ?? { status: 'unknown' }));
}

/** Null when the bank has no such payment. */
export function askForPayment(
  status$: Observable<PaymentReply>,
): Observable<PaymentOutcome | null> {
  return status$.pipe(
    switchMap((reply) =>
      isSettled(reply) ? of<PaymentOutcome>({ status: 'sent', reply }) : followPayment(status$),
    ),
    catchError((failed: unknown) =>
      of<PaymentOutcome | null>(hasNoAnswer(failed) ? { status: 'unknown' } : null),
    ),
  );
}

export const isMade = ({ status }: PaymentOutcome<unknown>): boolean =>
  status === 'sent' || status === 'onItsWay';

const isSettled = ({ status }: PaymentReply) => status === 'Settled';

/** A fault while the bank was asked says nothing about the payment. */
const isClearNo = (failed: unknown) =>
  !!httpErrorHelpers.getErrorCode(failed) && !hasNoAnswer(failed);
