/*
 * Runs the payment sender against stubbed bank services and fake timers, and checks two things:
 * which outcome it emits and which requests leave the phone. A test calls `setUp` with the bank's
 * answers, subscribes through `listen`, moves the clock and then reads the collected statuses. The
 * stubs that move money note their kind in the shared `sent` list, while questions for a status
 * leave no trace there. The step-up service and the memory of unconfirmed payments are not
 * replaced, so their part in the sender's decisions is tested too.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore } from '@ngrx/store';
import { defer, delay, identity, NEVER, type Observable, of, throwError } from 'rxjs';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import { clientStorageSlice } from '../../core/storage/client-storage.slice';
import { NetworkService } from '../../device/network.service';
import { ScheduleListService } from '../scheduled-payments/schedule-list.service';
import { ScheduledPaymentsApiService } from '../scheduled-payments/scheduled-payments-api.service';
import type { StepUpOtp } from '../security-code/step-up.service';
import { StepUpService } from '../security-code/step-up.service';
import type { PaymentOutcome } from './payment-outcome';
import { PaymentSenderService } from './payment-sender.service';
import { PaymentsApiService } from './payments-api.service';

type Answer = string | HttpErrorResponse;

const failure = (status: number, error?: object) => new HttpErrorResponse({ status, error });
/**
 * Angular reports status 0 when no response came back at all. The sender treats this and the 503
 * below as no answer, so the payment may have been made; the 422 is a real refusal.
 */
const silence = failure(0);
const breakdown = failure(503, { message: 'Try later', stackError: { code: 'OBP-50000' } });
const refusal = failure(422, { message: 'No funds', stackError: { code: 'OBP-20022' } });
const notFound = failure(404, { message: 'None', stackError: { code: 'HTTP-404' } });
/**
 * Both parts count: the sender waits for a code only if the flag is true and the action parsed
 * from the message is its own. `code-1` is the id by which the step-up test cancels or confirms.
 */
const codeWanted = (hasShownCmsDialog: boolean) =>
  failure(466, { message: 'create-payment:code-1', hasShownCmsDialog });

const answer = (given: Answer): Observable<{ status: string }> =>
  typeof given === 'string' ? of({ status: given }) : throwError(() => given);

const online = signal(true);
let sent: string[];

/** The last answer to the question for the status is given again and again. */
function setUp(toPayment: Answer, ...toStatus: Answer[]) {
  // `defer` notes the request on subscription, not when the method is called, so `sent` holds what
  // really left and not what was merely prepared.
  const post = (kind: string, reply: Answer) =>
    defer(() => {
      sent.push(kind);
      return answer(reply);
    });
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(clientStorageSlice),
      provideEffects(),
      { provide: NetworkService, useValue: { online } },
      {
        provide: PaymentsApiService,
        useValue: {
          // The delay keeps a successful payment under way for 10 ms, long enough for a second try
          // to meet it. RxJS delays values only: a failure passes at once.
          createPayment: () => post('payment', toPayment).pipe(delay(10)),
          validatePayment: () => post('with code', 'Settled'),
          createBpay: () => post('bill', toPayment),
          // The sender builds this observable once and subscribes again for each question, so the
          // answer must be picked inside `defer`. With `Pending, Settled` the first question takes
          // `Pending` off the list, and later ones find `Settled` as the last entry, which stays.
          getPayment: () =>
            defer(() => answer(toStatus.length > 1 ? toStatus.shift()! : toStatus[0])),
        },
      },
      { provide: ScheduleListService, useValue: { findLike: () => [], orFindNew: () => identity } },
      {
        provide: ScheduledPaymentsApiService,
        useValue: { createScheduledPayment: () => post('schedule', toPayment) },
      },
    ],
  });
  // Injecting creates the services, after which TestBed accepts no more providers: call `setUp`
  // once per test.
  return TestBed.inject(PaymentSenderService);
}

/**
 * The list is returned at once and fills as outcomes arrive, so move the clock before reading it
 * if the answer is delayed.
 */
function listen(outcome$: Observable<PaymentOutcome<unknown>>): string[] {
  const outcomes: string[] = [];
  outcome$.subscribe(({ status }) => outcomes.push(status));
  return outcomes;
}

const account = { bsb: '082140', accountNumber: '12345678', name: 'Jordan Lee' };
/**
 * Complete for direct entry, which needs BSB, account number and name together; the tests below
 * blank one part at a time.
 */
const body = { ...account, amount: 5, paymentRequestId: 'id-1' };
const scheduled = { amount: 5, toAccountNumber: '12345678', transferDate: '2027-01-15' };
const bill = { amount: 5, billerCode: '10110', billerCrn: '998877', requestId: 'id-1' };

beforeEach(() => {
  vi.useFakeTimers();
  // The signal outlives a test, and some tests switch it off.
  online.set(true);
  sent = [];
});
afterEach(() => vi.useRealTimers());

// Each row gives the answer to the payment, the answers to later questions for its status, and the
// one outcome expected.
it.each<[string, Answer, Answer[], PaymentOutcome['status']]>([
  ['done at once', 'Settled', [], 'sent'],
  ['done later', 'Pending', ['Pending', 'Settled'], 'sent'],
  ['never done', 'Pending', ['Pending'], 'onItsWay'],
  ['accepted, then the connection is lost', 'Pending', [silence], 'onItsWay'],
  ['accepted, then the bank is down', 'Pending', [breakdown], 'onItsWay'],
  ['accepted, then refused', 'Pending', ['Pending', refusal], 'refused'],
  ['refused', refusal, [], 'refused'],
  ['the reply lost, done', silence, ['Settled'], 'sent'],
  ['the reply lost, found when the connection is back', silence, [silence, 'Settled'], 'sent'],
  ['the reply lost, under way', silence, ['Pending'], 'onItsWay'],
  ['the bank down, done all the same', breakdown, ['Settled'], 'sent'],
  ['the request lost', silence, [notFound], 'unknown'],
  ['no connection any more', silence, [silence], 'unknown'],
])('tells what became of a payment: %s', async (_, toPayment, toStatus, outcome) => {
  const outcomes = listen(setUp(toPayment, ...toStatus).createPayment('a', 1, body));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(outcomes).toEqual([outcome]);
  // Even where the reply was lost, the sender asks for the status and does not post the payment
  // again.
  expect(sent).toEqual(['payment']);
});

it('never calls a bill or a schedule refused that nobody answered: the bank has no id to ask for', () => {
  // Neither request brings a `status` to ask, so a missing answer ends as `unknown` straight away,
  // without any timer.
  const sender = setUp(breakdown);
  expect(listen(sender.createBpay('a', bill))).toEqual(['unknown']);
  expect(listen(sender.createScheduledPayment('a', scheduled))).toEqual(['unknown']);
});

it('sends nothing that lacks what its kind needs, whatever the pages have collected', () => {
  const sender = setUp('Settled');
  const { amount, paymentRequestId } = body;
  const outcomes = [
    sender.createPayment('a', 1, { amount, paymentRequestId }),
    sender.createPayment('a', 1, { ...body, amount: 0 }),
    sender.createPayment('a', 1, { ...body, accountNumber: '' }),
    sender.createPayment('a', 1, { amount, paymentRequestId, resolved: { services: ['x2p1'] } }),
    sender.createBpay('a', { ...bill, billerCrn: '' }),
    sender.createScheduledPayment('a', { ...scheduled, transferDate: undefined }),
  ].flatMap((outcome$) => listen(outcome$));
  // Six incomplete requests give one distinct outcome. The PayID case has `resolved` but no
  // `value` in it, so it does not count as a payee.
  expect([new Set(outcomes), sent]).toEqual([new Set(['refused']), []]);
});

it('sends nothing while the phone is offline', () => {
  online.set(false);
  expect(listen(setUp('Settled').createPayment('a', 1, body))).toEqual(['refused']);
  expect(sent).toEqual([]);
});

it('does not call a payment unsent that may have arrived before the phone went offline', async () => {
  const sender = setUp(silence, silence);
  const outcomes = listen(sender.createPayment('a', 1, body));
  await vi.advanceTimersByTimeAsync(60_000);
  online.set(false);
  // Only the id is new. The sender still recognises the payment as the unconfirmed one, and so
  // answers `unknown` where a first try offline is `refused`.
  const again = { ...body, paymentRequestId: 'id-2' };
  expect([...outcomes, ...listen(sender.createPayment('a', 1, again))]).toEqual([
    'unknown',
    'unknown',
  ]);
  expect(sent).toEqual(['payment']);
});

it('pays once while the payment is on its way, also when nobody listens any more', async () => {
  const sender = setUp('Settled');
  // Unsubscribing drops only the listener; the request itself feeds a subject that the sender
  // holds. The second try joins it, while an amount of 6 makes another key and so a second post.
  sender.createPayment('a', 1, body).subscribe().unsubscribe();
  const again = listen(sender.createPayment('a', 1, { ...body, paymentRequestId: 'id-2' }));
  const other = listen(sender.createPayment('a', 1, { ...body, amount: 6 }));
  await vi.advanceTimersByTimeAsync(60_000);
  expect([again, other]).toEqual([['sent'], ['sent']]);
  expect(sent).toEqual(['payment', 'payment']);
});

it('sends a payment again with the code, and ends it quietly without one', async () => {
  const sender = setUp(codeWanted(true));
  const stepUp = TestBed.inject(StepUpService);
  const pay = () =>
    listen(
      sender.createPayment('a', 1, body, (otp: StepUpOtp) =>
        sender.validatePayment('a', 1, {
          otp,
          payment: { ...body, accountId: 'a', bankId: 1 },
          savePayeeAsContact: true,
        }),
      ),
    );
  const cancelled = pay();
  await vi.advanceTimersByTimeAsync(10);
  stepUp.cancel('code-1');
  expect(cancelled).toEqual(['cancelled']);

  // The cancelled try has left nothing running, so the same payment is posted afresh before the
  // code is asked for.
  const confirmed = pay();
  await vi.advanceTimersByTimeAsync(10);
  await stepUp.sendAgain('code-1', '123456');
  expect(confirmed).toEqual(['sent']);
  expect(sent).toEqual(['payment', 'payment', 'with code']);
});

it('shows no code of the bank’s to the customer when nobody can type one', async () => {
  const seen: unknown[] = [];
  const sender = setUp(codeWanted(false));
  // `NEVER` would leave `seen` empty if the sender waited for a code here. The whole outcome is
  // kept, because the message matters and `listen` records only the status.
  sender.createPayment('a', 1, body, () => NEVER).subscribe((outcome) => seen.push(outcome));
  await vi.advanceTimersByTimeAsync(10);
  expect(seen).toMatchObject([{ status: 'refused', error: { message: DefaultErrorMessage } }]);
});
