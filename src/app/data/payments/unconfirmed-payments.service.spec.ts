/*
 * Runs the payment sender against a fake bank that can lose requests, replies or status questions,
 * and counts how often an amount of 5 was booked. A typical test sets `lost`, sends, mends the
 * connection and sends again; the count then shows whether the second try kept the id of the
 * first. The key chain is a map outside the app, so openApp can start afresh over the same data.
 * The clock is faked, because outcomes and the removal of settled payments depend on timers.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { defer, EMPTY, NEVER, type Observable, of, throwError } from 'rxjs';
import { DialogService } from '../../core/overlays/dialog.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { NATIVE_STORAGE } from '../../core/storage/client-storage.service';
import { clientStorageSlice } from '../../core/storage/client-storage.slice';
import type { NativeStorage } from '../../core/storage/native-storage';
import { AuthActions } from '../../core/store/auth.actions';
import { NetworkService } from '../../device/network.service';
import { AccountsActions } from '../accounts/accounts.actions';
import type { Transaction } from '../transactions/transaction';
import { TransactionType } from '../transactions/transactions';
import type { BpayRequest, PaymentRequest, ValidatePaymentRequest } from './payment-requests';
import { PaymentSenderService } from './payment-sender.service';
import { PaymentsApiService } from './payments-api.service';

/**
 * Status 0 is how HttpClient reports a request that got no response. A code, if given, goes into
 * the body where the API puts its own.
 */
const failure = (status: number, code?: string) =>
  throwError(() => new HttpErrorResponse({ status, error: code && { stackError: { code } } }));

/** What gets lost on the way to the bank and back. */
let lost:
  'nothing' | 'requests' | 'replies' | 'replies, and all questions' | 'replies, and the session';
/** By id, as the bank knows a payment again. */
let booked: Map<string, number>;

/**
 * Everything happens on subscription, so a retry that subscribes again reads the current value of
 * `lost`.
 */
const book = (id: string, amount: number) =>
  defer(() => {
    // With lost replies the payment is booked and then fails: the money has left, but the sender
    // can't tell.
    if (lost !== 'requests') {
      // The same id twice overwrites its entry and counts once. A second booking therefore means
      // that a payment went out under a new id.
      booked.set(id, amount);
    }
    return lost === 'nothing' ? of({ status: 'Settled' }) : failure(0);
  });

const bank = {
  createPayment: (_: string, __: number, { amount, paymentRequestId }: PaymentRequest) =>
    book(paymentRequestId, amount),
  createBpay: (_: string, { amount, requestId }: BpayRequest) => book(requestId, amount),
  validatePayment: () => failure(286, 'FEA-424'),
  getPayment: (_: string, __: number, id: string) =>
    defer(() => {
      if (lost === 'replies, and all questions') {
        return failure(0);
      }
      if (lost === 'replies, and the session') {
        // Completes without a value, so the question ends with neither a status nor an error.
        return EMPTY;
      }
      return booked.has(id) ? of({ status: 'Settled' }) : failure(404, 'HTTP-404');
    }),
};

let sender: PaymentSenderService;
/** The button that the customer presses when asked whether a payment is wanted beside the first. */
let answer: string | null;

/**
 * Gives the last status that arrives within a minute of fake time, or an empty text if there was
 * none. The async form of the timer call also lets promises finish between the timers.
 */
async function outcomeOf(outcome$: ReturnType<PaymentSenderService['createPayment']>) {
  let outcome = '';
  outcome$.subscribe(({ status }) => (outcome = status));
  await vi.advanceTimersByTimeAsync(60_000);
  return outcome;
}

/**
 * A new id is made on each call, so two payments of the same amount differ by that alone. If they
 * are booked once, the sender has put the earlier id in place of the new one.
 */
const paymentOf = (amount: number): PaymentRequest => ({
  accountNumber: '12345678',
  amount,
  bsb: '082140',
  name: 'Jordan Lee',
  paymentRequestId: crypto.randomUUID(),
});
const pay = (amount = 5) => outcomeOf(sender.createPayment('a', 1, paymentOf(amount)));
const payBill = () =>
  outcomeOf(
    sender.createBpay('a', {
      amount: 5,
      billerCode: '10110',
      billerCrn: '998877',
      requestId: crypto.randomUUID(),
    }),
  );
/**
 * Same account, payee and amount as pay(), with an id of its own and a code that the fake bank
 * refuses.
 */
const typeWrongCode = () =>
  outcomeOf(
    sender.validatePayment('a', 1, {
      otp: { action: '', otp: '1', otpUuid: '' },
      payment: { ...paymentOf(5), accountId: 'a', bankId: 1 },
    } as ValidatePaymentRequest),
  );

/**
 * By default the row is from account 'a', completed now, with a negative amount since the money
 * goes out. The fields override this, so a test can make a row that almost matches. The action is
 * the one on which the service drops payments that the rows show.
 */
function showTransaction(fields: Partial<Transaction>): void {
  const completed = new Date().toISOString();
  const items = [{ accountId: 'a', completed, value: { amount: '-5.00' }, ...fields }];
  TestBed.inject(Store).dispatch(
    AccountsActions.getTransactionsSuccess({
      payload: {
        pendingRefundTransactions: [],
        transactions: [{ dateCompleted: completed, items: items as Transaction[] }],
      },
    }),
  );
}

const timesPaid = () => [...booked.values()].filter((amount) => amount === 5).length;

/** What the phone keeps when the app is closed. */
let keyChain: Map<string, unknown>;

function openApp(): void {
  TestBed.resetTestingModule();
  vi.clearAllTimers(); // what ran has ended with it
  const store: NativeStorage = {
    get: async (key) => keyChain.get(key),
    set: async (key, value) => void keyChain.set(key, value),
    remove: async (key) => void keyChain.delete(key),
  };
  const preferences: NativeStorage = {
    ...store,
    // The preferences forget what they are given, so what survives openApp has to come from the
    // key chain.
    get: async () => undefined,
    set: async () => undefined,
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(clientStorageSlice),
      provideEffects(ClientStorageEffects),
      { provide: NATIVE_STORAGE, useValue: { keyChain: store, preferences } },
      { provide: DialogService, useValue: { query: async () => answer } },
      { provide: NetworkService, useValue: { online: () => true } },
      { provide: PaymentsApiService, useValue: bank },
    ],
  });
  TestBed.inject(Store).dispatch(ClientStorageActions.getClientStorage());
  sender = TestBed.inject(PaymentSenderService);
}

beforeEach(() => {
  vi.useFakeTimers();
  booked = new Map();
  keyChain = new Map();
  // Only the exact text of the second button counts as a yes, so null declines.
  answer = null;
  openApp();
});
afterEach(() => vi.useRealTimers());

it.each([
  ['requests', 'a wrong code', typeWrongCode],
  ['replies, and all questions', 'another payment', () => pay(6)],
] as const)('pays once what nobody answered: lost %s, then %s', async (what, _, somethingElse) => {
  lost = what;
  expect(await pay()).toBe('unknown');
  expect(await pay()).toBe('unknown');
  lost = 'nothing';
  await somethingElse();
  expect(await pay()).toBe('sent');
  expect(timesPaid()).toBe(1);
  // Somebody has said yes: this one is wanted.
  await pay();
  // outcomeOf let a minute pass after the last "sent", more than the 2 seconds that count as
  // having read it. The entry was gone by then, so this payment kept its own id.
  expect(timesPaid()).toBe(2);
});

it.each([
  ['payment', pay],
  ['bill', payBill],
])(
  'asks whether another %s is wanted beside the first, which went out unconfirmed',
  async (_, send) => {
    // Both rounds use the same bank. The first books one payment, and the "No" adds none. In the
    // second, the unconfirmed payment is the second booking and the "Pay a second time" the third.
    for (const [given, times] of [
      ['No, once is enough', 1],
      ['Pay a second time', 3],
    ] as const) {
      lost = 'replies, and all questions';
      await send();
      lost = 'nothing';
      answer = given;
      expect(await send()).toBe('sent');
      expect(timesPaid()).toBe(times);
    }
  },
);

it('pays once though the app is closed while the payment is on its way', async () => {
  lost = 'replies, and all questions';
  sender.createPayment('a', 1, paymentOf(5)).subscribe();
  // One millisecond is enough for the entry to reach the key chain. The app is then closed without
  // waiting for an outcome.
  await vi.advanceTimersByTimeAsync(1);
  expect([...keyChain.values()].join()).toContain('"amount":5');
  // The payee is kept as a trace computed from the payment's id and the account number, so the
  // number itself must not appear.
  expect([...keyChain.values()].join()).not.toContain('12345678');

  openApp();
  // The stored entries must have loaded before the next payment. The service reads them once and
  // then works from its own list, so an early read would leave it with an empty one.
  await vi.advanceTimersByTimeAsync(1);
  lost = 'nothing';
  expect(await pay()).toBe('sent');
  expect(timesPaid()).toBe(1);
  // The last entry gone, null is stored rather than an empty list.
  expect(keyChain.get('unconfirmedPayments')).toBeNull();
});

it('pays once what was on its way when the session ended', async () => {
  lost = 'replies, and the session';
  expect(await pay()).toBe('');
  lost = 'nothing';
  expect(await pay()).toBe('sent');
  expect(timesPaid()).toBe(1);
});

it('asks before a payment is made again whose receipt nobody has read, since the session ended', async () => {
  lost = 'nothing';
  sender.createPayment('a', 1, paymentOf(5)).subscribe();
  // Half a second is less than the 2 seconds after which a receipt counts as read. The log-out
  // ends that wait, the entry stays, and the next try leads to the question, which `answer`
  // declines.
  await vi.advanceTimersByTimeAsync(500);
  TestBed.inject(Store).dispatch(AuthActions.logout());
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await pay()).toBe('sent');
  expect(timesPaid()).toBe(1);
});

it.each([
  ['has accepted', of({ status: 'Pending' })],
  ['has not answered', NEVER],
])('pays once what the bank %s when the session ends', async (_, reply$) => {
  // Replaces the first call alone; the later pay() reaches the ordinary fake bank. The booking is
  // made at once in both rows, whatever the reply.
  vi.spyOn(bank, 'createPayment').mockImplementationOnce(
    (...[, , { amount, paymentRequestId }]) => {
      booked.set(paymentRequestId, amount);
      return reply$;
    },
  );
  let status$: Observable<object> = of({ status: 'Pending' });
  // The defer looks up status$ at each question, so assigning it anew below turns the later
  // answers into a 401.
  const question = vi.spyOn(bank, 'getPayment').mockReturnValue(defer(() => status$) as never);
  sender.createPayment('a', 1, paymentOf(5)).subscribe();
  status$ = failure(401, 'HTTP-401');
  TestBed.inject(Store).dispatch(AuthActions.logout());
  await vi.advanceTimersByTimeAsync(60_000);

  // From here on the bank answers by what is booked again, and the next try can learn that the
  // payment was made.
  question.mockRestore();
  expect(await pay()).toBe('sent');
  expect(timesPaid()).toBe(1);
});

it.each([
  ['a payment', pay, { to: { number: '12345678' } }],
  ['a bill', payBill, { bpayBiller: { code: '10110', crn: '998877', name: 'Water' } }],
])('pays %s again that the customer has seen among the transactions', async (_, send, row) => {
  lost = 'replies, and all questions';
  await send();
  lost = 'nothing';
  // Neither row may clear the entry: this one was completed before the payment was sent, and the
  // next belongs to another account. The payment after them therefore adds no booking.
  showTransaction({ ...row, completed: '2020-01-01T10:00:00Z' });
  showTransaction({ ...row, accountId: 'b' });
  await send();
  expect(timesPaid()).toBe(1);

  lost = 'replies, and all questions';
  await send();
  lost = 'nothing';
  showTransaction(row);
  await send();
  // The unanswered payment above was the second booking. The matching row cleared its entry, so
  // the same payment went out under a new id as the third.
  expect(timesPaid()).toBe(3);
});

it('does not take another own transfer of the same amount for the one that nobody confirmed', async () => {
  const transfer = () =>
    outcomeOf(
      sender.createPayment('a', 1, {
        amount: 5,
        paymentRequestId: crypto.randomUUID(),
        toAccountId: 'b',
      }),
    );
  lost = 'replies, and all questions';
  await transfer();
  lost = 'nothing';
  // Account, amount and time all match here. The entry holds the trace of the own account's id
  // 'b', though, which the number in the row can't produce, so it stays.
  showTransaction({ type: TransactionType.OutgoingTransfer, to: { number: '87654321' } });
  await transfer();
  expect(timesPaid()).toBe(1);
});
