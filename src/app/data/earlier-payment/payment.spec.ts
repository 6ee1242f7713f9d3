import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { coreReducers } from '../../core/store/core-state';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { Account } from '../accounts/account';
import { provideContactsState } from '../contacts/provide-contacts-state';
import { type PaymentOutcome, PaymentSenderService } from '../payments/payment-sender.service';
import { PaymentsApiService } from '../payments/payments-api.service';
import { PaymentType, PayIdType, SettlementSystem } from '../payments/payments';
import { provideScheduledPaymentsState } from '../scheduled-payments/provide-scheduled-payments-state';
import { ScheduledPaymentsActions } from '../scheduled-payments/scheduled-payments.actions';
import type { ScheduledRecurringOptions } from '../scheduled-payments/scheduled-transfer';
import { OtpValidatePaymentService } from './otp-validate-payment.service';
import { TransactionsActions as Actions } from './payment.actions';
import type { PaymentPayee } from './payment-payee';
import { paymentSlice } from './payment.slice';
import { providePaymentState } from './provide-payment-state';

const payer = {
  id: 'spend',
  bankId: 1,
  balance: { available: 900, current: 900, currency: 'AUD' },
};
const jordan = { accountName: 'Jordan Lee', accountNumber: '12349999', bsb: '082140' };
const priya = { name: 'Priya Nair', type: PayIdType.Phone, value: '+61-400000111' };
const water = { bpayBillerCode: '10110', bpayReferenceNumber: '12345678' };

let sent: { id: string; body: Record<string, unknown> }[];
let outcome: PaymentOutcome;
let store: Store;

function pay(type: PaymentType, payee: PaymentPayee, amount = 25): void {
  store.dispatch(Actions.startTransaction());
  store.dispatch(Actions.setPaymentType({ payload: type }));
  store.dispatch(Actions.selectPayee({ payload: payee }));
  store.dispatch(Actions.selectPayer({ payload: payer as unknown as Account }));
  store.dispatch(Actions.setPaymentAmount({ payload: amount }));
  TestBed.inject(OtpValidatePaymentService).doValidatePayment();
}

const state = () => store.selectSignal(paymentSlice.selectPaymentState)();

beforeEach(() => {
  sent = [];
  outcome = { status: 'sent', reply: {} };
  TestBed.configureTestingModule({
    providers: [
      provideStore(coreReducers),
      provideEffects(),
      provideContactsState(),
      provideScheduledPaymentsState(),
      providePaymentState(),
      { provide: TrackingService, useValue: { trackAnonymousEvent: () => undefined } },
      {
        provide: PaymentsApiService,
        useValue: { lookupBpayBiller: () => of({ billerName: 'New' }) },
      },
      {
        provide: PaymentSenderService,
        useValue: {
          createPayment: (_: string, __: string, body: { paymentRequestId: string }) => {
            sent.push({ id: body.paymentRequestId, body });
            return of(outcome);
          },
          createBpay: (_: string, body: { requestId: string }) => {
            sent.push({ id: body.requestId, body });
            return of(outcome);
          },
          createScheduledPayment: () => of(outcome),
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
])('pays %s', (_, type, payee, body) => {
  pay(type, payee);
  expect(sent[0].body).toMatchObject({ amount: 25, ...body });
  expect(state().paymentReceipt).toEqual({});
});

it('pays a PayID with what the look-up found, and nothing that the customer added', () => {
  store.dispatch(Actions.startTransaction());
  store.dispatch(Actions.setPaymentType({ payload: PaymentType.PayId }));
  store.dispatch(Actions.selectPayee({ payload: { ...priya, payIdNickname: 'Pri' } }));
  store.dispatch(Actions.setSettlementSystem({ payload: SettlementSystem.NPP }));
  store.dispatch(Actions.selectPayer({ payload: payer as unknown as Account }));
  TestBed.inject(OtpValidatePaymentService).doValidatePayment();
  expect(sent[0].body['resolved']).toEqual(priya);
});

it.each([
  ['an account', PaymentType.BSB, jordan, { ...jordan, accountNumber: '55120934' }],
  ['a bill', PaymentType.BPay, water, { ...water, bpayReferenceNumber: '87654321' }],
])('keeps the id of a payment to %s that nobody confirmed', (_, type, payee, other) => {
  outcome = { status: 'unknown' };
  pay(type, payee);
  outcome = { status: 'cancelled' };
  pay(type, payee);
  outcome = { status: 'unknown' };
  pay(type, payee);
  pay(type, payee, 26);
  pay(type, other);
  const [first, withoutCode, again, otherAmount, otherPayee] = sent.map(({ id }) => id);
  expect([withoutCode, again]).toEqual([first, first]);
  expect(new Set([first, otherAmount, otherPayee]).size).toBe(3);

  outcome = { status: 'sent', reply: {} };
  pay(type, other);
  pay(type, other);
  expect(sent[5].id).toBe(otherPayee);
  expect(sent[6].id).not.toBe(otherPayee);
});

it.each([
  ['now', () => undefined],
  [
    'on a date',
    () =>
      store.dispatch(
        ScheduledPaymentsActions.setScheduledRecurringOptions({
          payload: { transferDate: '2999-01-01' } as ScheduledRecurringOptions,
        }),
      ),
  ],
])('counts a payee as known whom the bank saved with a payment %s', (_, schedule) => {
  outcome = { status: 'sent', reply: { contacts: [] } };
  schedule();
  store.dispatch(Actions.addAddingNewPayee());
  store.dispatch(Actions.selectPayee({ payload: jordan }));
  store.dispatch(Actions.selectPayer({ payload: payer as unknown as Account }));
  TestBed.inject(OtpValidatePaymentService).doValidatePayment();
  expect(state().addingNewPayee).toBe(false);
});

it('turns to direct entry when the payee’s bank takes no real-time payments', () => {
  const message = 'No real-time payments';
  outcome = { status: 'refused', error: { code: 'OBP-40100', message, needsDirectEntry: true } };
  store.dispatch(Actions.setPaymentDescription({ payload: 'Thanks for\nthe dinner 🍝 on Friday' }));
  store.dispatch(Actions.selectPayee({ payload: jordan }));
  store.dispatch(Actions.selectPayer({ payload: payer as unknown as Account }));
  TestBed.inject(OtpValidatePaymentService).doValidatePayment();
  expect(state()).toMatchObject({
    description: 'Thanks for the din',
    endToEndId: '',
    paymentCreateError: message,
    settlementSystem: SettlementSystem.DE,
  });
});

it('forgets the name and the reference of the biller before', () => {
  store.dispatch(Actions.selectPayee({ payload: { ...water, payeeNickname: 'Old' } }));
  store.dispatch(Actions.lookupBPayBillerName({ payload: '23796' }));
  expect(state().selectedPayee).toEqual({
    bpayBillerCode: '23796',
    bpayBillerName: 'New',
    bpayBillerNickname: 'New',
  });
});
