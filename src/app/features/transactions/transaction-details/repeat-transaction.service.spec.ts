/*
 * Checks which label a transaction gets and where repeating it leads, with the real account and
 * payment slices in the store and small stub objects for routing, tracking and flags. Two accounts
 * are put in the store before each test. The label cases only ask the service. The navigation
 * cases first leave remains of another payment in the store, then compare the page that opened and
 * the payment state that resulted.
 */
import { TestBed } from '@angular/core/testing';
import { provideState, provideStore, Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSlice } from '../../../data/earlier-payment/payment.slice';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import type { Transaction } from '../../../data/transactions/transaction';
import { RepeatTransactionService } from './repeat-transaction.service';

/**
 * 'spend' pays in most cases. 'save' is the target of the internal transfer by its number
 * 22222222, and once the payer, to show that its type may not pay a biller.
 */
const accounts = [
  { id: 'spend', type: 'TRANSACTION', number: '11111111' },
  { id: 'save', type: 'SAVINGS', number: '22222222' },
] as Account[];

/**
 * Collects the pages that the routing stub was asked for, across the tests of this file.
 */
const opened: string[] = [];
let service: RepeatTransactionService;
let store: Store;

beforeEach(() => {
  // Emptied in place: the array is a constant that the stub below pushes to.
  opened.length = 0;
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(accountsFeature),
      provideState(paymentSlice),
      { provide: SEND_MONEY, useValue: {} },
      { provide: TrackingService, useValue: { trackButton: () => undefined } },
      { provide: FeatureFlagService, useValue: { isFeatureEnabled: () => false } },
      {
        provide: RoutingService,
        useValue: { navigateForward: (page: string) => opened.push(page) },
      },
    ],
  });
  store = TestBed.inject(Store);
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: accounts }));
  service = TestBed.inject(RepeatTransactionService);
});

/**
 * The case's fields are spread last, so that a case can also replace the payer, as the one with
 * accountId 'save' does.
 */
const payment = (fields: object) =>
  ({
    accountId: 'spend',
    value: { amount: '-42.50', currency: 'AUD' },
    ...fields,
  }) as Transaction;
const friend = { bsb: '082140', number: '55120934', legalName: 'Jordan Lee' };

// The null cases each fail another condition: a transfer to a number that no own account has, a
// payee whose details are incomplete for NPP, a payer type that can't pay outside, and a type that
// is never repeated.
it.each<[string | null, object]>([
  ['Repeat transaction', { type: 'OutgoingNPP', to: friend }],
  ['Repeat transaction', { type: 'BPAYPayment', bpayBiller: { code: '1', name: 'Gas' } }],
  ['Repeat transfer', { type: 'OutgoingTransfer', to: { number: '22222222' } }],
  [null, { type: 'OutgoingTransfer', to: { number: '99999999' } }],
  [null, { type: 'OutgoingNPP', to: { ...friend, bsb: '000000' } }],
  [null, { type: 'BPAYPayment', accountId: 'save' }],
  [null, { type: 'Card' }],
])('offers "%s" for %o', (label, fields) => {
  expect(service.getLabel(payment(fields))).toBe(label);
});

// The third value names only the fields that matter. A biller with a reference skips the reference
// page. 'Invoice 7' differs from the id 'n1' and is kept as end-to-end id, while a receipt number
// equal to the id gives null.
it.each<[string, object, object]>([
  [
    '/home/payment/amount-and-from-account',
    { type: 'BPAYPayment', bpayBiller: { code: '1', crn: '99', name: 'Gas' } },
    { endToEndId: null, selectedPayee: { bpayBillerCode: '1', bpayReferenceNumber: '99' } },
  ],
  [
    '/home/payment/bpay-reference-number',
    { type: 'BPAYPayment', bpayBiller: { code: '1', name: 'Gas' } },
    { selectedPayee: { bpayBillerName: 'Gas' } },
  ],
  [
    '/home/payment/pay-id',
    {
      type: 'OutgoingNPP',
      to: { payId: 'jo@example.com', payIdType: 'Email', legalName: 'Jo' },
      nppTransactionId: 'n1',
      receiptNumber: 'Invoice 7',
    },
    { endToEndId: 'Invoice 7', selectedPayee: { name: 'Jo', value: 'jo@example.com' } },
  ],
  [
    '/home/payment/amount-and-from-account',
    { type: 'OutgoingNPP', to: friend, nppTransactionId: 'n1', receiptNumber: 'n1' },
    { endToEndId: null, selectedPayee: { accountName: 'Jordan Lee', bsb: '082140' } },
  ],
  [
    '/home/payment/amount-and-from-account',
    {
      type: 'OutgoingDirectEntry',
      to: { bsb: '082140', number: '55120934' },
      shortDescription: 'Jordan Lee',
    },
    { selectedPayee: { accountName: 'Jordan Lee' } },
  ],
])('begins anew on %s with what is known', async (page, fields, kept) => {
  // What an abandoned payment has left.
  store.dispatch(EarlierPaymentActions.setPaymentEndToEndId({ payload: 'old' }));
  // The service sends no reference for a biller without one, so only the reset of the payment
  // state can remove this.
  store.dispatch(EarlierPaymentActions.setBillerReferenceNumber({ payload: 'old' }));
  await service.repeatTransaction(payment(fields));
  expect(opened).toEqual([page]);
  const state = store.selectSignal(paymentSlice.selectPaymentState)();
  expect(state).toMatchObject({ amount: 42.5, repeatPayment: true, ...kept });
  // The whole state is searched as text, so that a remainder also shows in a field that `kept`
  // doesn't name.
  expect(JSON.stringify(state)).not.toContain('old');
});
