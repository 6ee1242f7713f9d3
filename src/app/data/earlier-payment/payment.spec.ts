import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Actions as ActionStream, ofType, provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { of, Subject } from 'rxjs';
import { CommonActions } from '../../core/store/common.actions';
import { coreReducers } from '../../core/store/core-state';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { Account } from '../accounts/account';
import type { Contact } from '../contacts/contact';
import { ContactsApiService } from '../contacts/contacts-api.service';
import { ContactsActions } from '../contacts/contacts.slice';
import { provideContactsState } from '../contacts/provide-contacts-state';
import type { PaymentOutcome } from '../payments/payment-outcome';
import { PaymentSenderService } from '../payments/payment-sender.service';
import { PaymentsApiService } from '../payments/payments-api.service';
import { PaymentType, PayIdType, SettlementSystem } from '../payments/payments';
import { provideScheduledPaymentsState } from '../scheduled-payments/provide-scheduled-payments-state';
import { OtpValidatePaymentService } from './otp-validate-payment.service';
import { EarlierPaymentActions as Actions } from './payment.actions';
import type { PaymentPayee } from './payment-payee';
import { LookupNoAnswerError, paymentSlice } from './payment.slice';
import { providePaymentState } from './provide-payment-state';

const payer = {
  id: 'spend',
  bankId: 1,
  balance: { available: 900, current: 900, currency: 'AUD' },
};
const jordan = { accountName: 'Jordan Lee', accountNumber: '12349999', bsb: '082140' };
const priya = { name: 'Priya Nair', type: PayIdType.Phone, value: '+61-400000111' };
const water = { bpayBillerCode: '10110', bpayReferenceNumber: '12345678' };
const done: PaymentOutcome = { status: 'sent', reply: {} };

/** What has left the phone, and how the bank answers each. */
let sent: { body: object; answer$: Subject<PaymentOutcome> }[];
/**
 * One subject answers all three kinds of look-up, so a test should have just one of them open.
 */
let looked: Subject<object>;
let edited: Contact[];
let store: Store;

/**
 * StartTransaction has to come first: it clears the payee, payer and amount set below, and it ends
 * the calls still open from an earlier payment.
 */
function prepare(type: PaymentType, payee: PaymentPayee, amount = 25): void {
  store.dispatch(Actions.startTransaction());
  store.dispatch(Actions.setPaymentType({ payload: type }));
  store.dispatch(Actions.selectPayee({ payload: payee }));
  store.dispatch(Actions.selectPayer({ payload: payer as unknown as Account }));
  store.dispatch(Actions.setPaymentAmount({ payload: amount }));
}

const send = (scheduled = false) =>
  TestBed.inject(OtpValidatePaymentService).doValidatePayment(scheduled);

/**
 * Gives the very object in the store, so toBe can prove that no reducer has replaced it.
 */
const state = () => store.selectSignal(paymentSlice.selectPaymentState)();

beforeEach(() => {
  sent = [];
  edited = [];
  looked = new Subject();
  // Stands in for four sender methods whose arguments differ: the body is the first object after
  // the leading argument, whether or not a bank id comes between. Each call gets its own subject,
  // so two open payments can be answered separately.
  const take = (_: string, ...rest: unknown[]) => {
    const answer$ = new Subject<PaymentOutcome>();
    sent.push({ body: rest.find((value) => typeof value === 'object') as object, answer$ });
    return answer$;
  };
  const lookup = () => looked;
  const editContact = (_: string, contact: Contact) => {
    edited.push(contact);
    return of({});
  };
  // The sender has no validatePayment here, so no code is ever asked for; a test that needs one
  // puts withCode into the outcome itself.
  TestBed.configureTestingModule({
    providers: [
      provideStore(coreReducers),
      provideEffects(),
      provideContactsState(),
      provideScheduledPaymentsState(),
      providePaymentState(),
      { provide: TrackingService, useValue: { trackAnonymousEvent: () => undefined } },
      { provide: ContactsApiService, useValue: { editContact, getContacts: () => of({}) } },
      {
        provide: PaymentsApiService,
        useValue: { lookupBSB: lookup, lookupPayId: lookup, lookupBpayBiller: lookup },
      },
      {
        provide: PaymentSenderService,
        useValue: {
          createPayment: take,
          createBpay: take,
          createScheduledPayment: take,
          createScheduledBpay: take,
        },
      },
    ],
  });
  store = TestBed.inject(Store);
});

it.each([
  [
    'an account',
    PaymentType.BSB,
    jordan,
    { accountNumber: '12349999', bsb: '082140', name: 'Jordan Lee', reference: '' },
  ],
  ['a bill', PaymentType.BPay, water, { billerCode: '10110', billerCrn: '12345678' }],
  // With what the look-up found, and nothing that the customer added.
  ['a PayID', PaymentType.PayId, { ...priya, payIdNickname: 'Pri' }, { resolved: priya }],
])('pays %s', (_, type, payee, body) => {
  prepare(type, payee);
  // Not awaited, because no answer is given here; the body is recorded as soon as the payment is
  // sent.
  void send();
  expect(sent[0].body).toMatchObject({ amount: 25, ...body });
});

it.each<[string, () => void, object]>([
  ['a branch', () => store.dispatch(Actions.lookupBSB({ payload: '400100' })), {}],
  [
    'a PayID',
    () => store.dispatch(Actions.lookupPayId({ payload: { payId: 'jo', type: PayIdType.Email } })),
    priya,
  ],
  [
    'a biller',
    () => store.dispatch(Actions.lookupBPayBillerName({ payload: '10110' })),
    { billerName: 'Harbour Water' },
  ],
])('a late answer about %s says nothing about the next payee', (_, ask, reply) => {
  // The question is asked before prepare, whose StartTransaction must end it. Had the reply still
  // got through, the reducer would have made a new state object and toBe would fail.
  ask();
  prepare(PaymentType.BSB, jordan);
  const before = state();
  looked.next(reply);
  expect(state()).toBe(before);
});

// The first payment is still open when the second is prepared. Its promise must neither resolve
// nor reject on the second one's answer, hence rentEnded for both ways.
it('hears only what becomes of itself', async () => {
  const rentEnded = vi.fn();
  prepare(PaymentType.BSB, jordan);
  void send().then(rentEnded, rentEnded);
  prepare(PaymentType.PayId, priya);
  const before = state();
  const error = { code: 'OBP-40100', message: 'No real-time payments', needsDirectEntry: true };
  // needsDirectEntry makes this the harshest case: if heard, it would switch the second payment to
  // DE and rewrite its description.
  sent[0].answer$.next({ status: 'refused', error });
  expect(state()).toBe(before);

  const dinner = send();
  sent[1].answer$.next(done);
  expect(await dinner).toEqual({ isPayeeSaved: false });
  expect(rentEnded).not.toHaveBeenCalled();
});

// Three payments of 25 each: to the contact gym without a code, to an account without a contact,
// and to the contact rent with a code. Only the first is written to a contact's history, since the
// second has no contact and the third took a code. The first two trigger a survey, which makes two
// calls.
it.each([false, true])(
  'remembers the amount with whom it went to, unless it took a code (scheduled: %s)',
  async (scheduled) => {
    const surveys = vi.fn();
    TestBed.inject(ActionStream).pipe(ofType(CommonActions.triggerSurvey)).subscribe(surveys);
    const [rent, gym] = ['rent', 'gym'].map((contactId) => ({ contactId, name: contactId }));
    store.dispatch(ContactsActions.setContacts({ contacts: [rent, gym] as Contact[] }));
    for (const [payee, withCode] of [
      [{ ...jordan, contactId: 'gym' }, false],
      [jordan, false],
      [{ ...jordan, contactId: 'rent' }, true],
    ] as const) {
      prepare(PaymentType.BSB, payee);
      const outcome = send(scheduled);
      // The latest entry is the open one, as the earlier rounds have already been answered.
      sent.at(-1)!.answer$.next({ ...done, withCode });
      expect(await outcome).toEqual({ isPayeeSaved: withCode });
    }
    expect(edited).toEqual([
      expect.objectContaining({ ...gym, paymentHistory: { payments: [25] } }),
    ]);
    expect(surveys).toHaveBeenCalledTimes(2);
  },
);

it.each([
  [503, true],
  [404, false],
])('after status %i the payee may exist: %s', (status, mayExist) => {
  store.dispatch(Actions.lookupBPayBillerName({ payload: '10110' }));
  looked.error(new HttpErrorResponse({ status }));
  // Needed for the 404 row: without it, a missing error would also pass as something other than
  // LookupNoAnswerError.
  expect(state().bpayBillerNameLookupError).toBeTruthy();
  expect(state().bpayBillerNameLookupError === LookupNoAnswerError).toBe(mayExist);
});

it('turns to direct entry when the payee’s bank takes no real-time payments', async () => {
  const message = 'No real-time payments';
  prepare(PaymentType.BSB, jordan);
  store.dispatch(Actions.setPaymentDescription({ payload: 'Thanks for\nthe dinner 🍝 on Friday' }));
  const outcome = send();
  sent[0].answer$.next({
    status: 'refused',
    error: { code: 'OBP-40100', message, needsDirectEntry: true },
  });
  // The promise rejects with the status and the payload of the error action, so a page can tell a
  // refusal from an unknown outcome.
  await expect(outcome).rejects.toMatchObject({ status: 'refused', payload: message });
  // The line break has become a space and the text ends after 18 characters.
  expect(state()).toMatchObject({
    description: 'Thanks for the din',
    endToEndId: '',
    settlementSystem: SettlementSystem.DE,
  });
});

// Code 23796 differs from 10110, so the whole payee is replaced, the nickname 'Old' included.
// toEqual, unlike toMatchObject, would fail on any value left over.
it('forgets the name and the reference of the biller before', () => {
  store.dispatch(Actions.selectPayee({ payload: { ...water, payeeNickname: 'Old' } }));
  store.dispatch(Actions.lookupBPayBillerName({ payload: '23796' }));
  looked.next({ billerName: 'New' });
  expect(state().selectedPayee).toEqual({
    bpayBillerCode: '23796',
    bpayBillerName: 'New',
    bpayBillerNickname: 'New',
  });
});
