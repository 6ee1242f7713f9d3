/*
 * These tests drive SendMoneyStore through its public methods and read the resulting signals, with
 * NgRx replaced by a mock store. setUp builds the injector, supplies the own accounts and sets
 * whether money goes to somebody else or between own accounts, which decides the branch that
 * selectTo and selectFrom take. The payment tests replace methods of PaymentSenderService with
 * spies, so that a test decides when a payment is answered and with what. The last test walks
 * StageOrderService over the same store, since the order of pages follows from what has been
 * chosen so far.
 */
import { TestBed } from '@angular/core/testing';
import { provideMockActions } from '@ngrx/effects/testing';
import { MockStore, provideMockStore } from '@ngrx/store/testing';
import { NEVER, of, Subject } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { Account } from '../../../data/accounts/account';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Contact } from '../../../data/contacts/contact';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import { contactsFeature } from '../../../data/contacts/contacts.slice';
import {
  buildBpayContact,
  buildBsbContact,
  buildPayIdContact,
} from '../../../data/contacts/new-contact';
import { InternalOrExternal, PayIdType } from '../../../data/payments/payments';
import type { BpayRequest, ValidatePaymentRequest } from '../../../data/payments/payment-requests';
import { PaymentSenderService } from '../../../data/payments/payment-sender.service';
import { PaymentsApiService } from '../../../data/payments/payments-api.service';
import { initialLookupState, type PayeeLookup, SendMoneyStage } from './send-money-state';
import { SendMoneyStore } from './send-money.store';
import { StageOrderService } from './stage-order.service';

const spend = { id: 'spend', type: 'TRANSACTION', label: 'Spend' } as Account;
const save = { id: 'save', type: 'SAVINGS', label: 'Save' } as Account;
const bills = { id: 'bills', type: 'BILLS', label: 'Bills' } as Account;

/**
 * Gives a built contact what a saved one has. The id matters because the store compares payees by
 * contactId when the earlier one has it, and contactType because biller and PayID rules branch on
 * it.
 */
const known = (contactId: string, contact: Contact): Contact => ({
  ...contact,
  contactId,
  contactType: contactHelpers.getContactTileType(contact),
});
const power = known('1', buildBpayContact('Power', '23796', 'Power', '4815162342'));
/**
 * Unlike Power, this biller has no number of its own, so lacksBillNumber holds until a reference
 * is typed.
 */
const tax = known('2', buildBpayContact('Tax', '75556', 'Tax', undefined, true));
const rent = known('3', buildBsbContact('Rent', 'Rent', '082140', '55120934'));
const priya = known(
  '4',
  buildPayIdContact('Priya', { value: '+61-400000111', name: 'Priya', type: PayIdType.Phone }),
);

// Other specs share the selector.
afterEach(() => TestBed.inject(MockStore).resetSelectors());

/**
 * The API is an empty object, so a test that pays has to spy on PaymentSenderService first. The
 * default accounts include two that can pay others, which keeps selectTo from filling in the
 * payer.
 */
function setUp(internalOrExternal: InternalOrExternal, accounts = [spend, save, bills]) {
  TestBed.configureTestingModule({
    providers: [
      provideMockActions(NEVER),
      provideMockStore({
        selectors: [{ selector: accountsFeature.selectInternalAccounts, value: accounts }],
      }),
      { provide: FeatureFlagService, useValue: { isFeatureEnabled: () => true } },
      { provide: PaymentsApiService, useValue: {} },
    ],
  });
  // Injecting the store runs its onInit, which subscribes to accounts and contacts, so the
  // providers must be configured before this.
  const store = TestBed.inject(SendMoneyStore);
  store.patchSendMoneyDetails({ internalOrExternal });
  return store;
}

// The last column is the reference expected after the second choice. Rent then Tax differ in id
// ('3' and '2') and one is a biller, so it becomes null. The spread copy of Tax is another object
// with the same id, so the number stays. Rent then Priya involves no biller, so the text stays
// too.
it.each([
  ['a bill, then another payee', tax, rent, null],
  ['a bill, then another bill', tax, power, null],
  ['a payee, then a bill', rent, tax, null],
  ['a bill, chosen again', tax, { ...tax }, '123 456'],
  ['a payee, then another one', rent, priya, '123 456'],
])('pays nobody with the number of another bill: %s', (_, first, second, reference) => {
  const store = setUp(InternalOrExternal.EXTERNAL);
  store.selectTo(first);
  store.patchSendMoneyDetails({ reference: '123 456' });
  store.selectTo(second);
  expect(store.reference()).toBe(reference);
});

// Going back clears the contact but leaves 'Unit 4' behind. With no earlier payee to compare,
// selectTo treats Tax as another one, and a biller then drops the reference.
it('asks for the number of a bill after the customer went back from a payee with a reference', () => {
  const store = setUp(InternalOrExternal.EXTERNAL);
  store.selectTo(rent);
  store.patchSendMoneyDetails({ reference: 'Unit 4', toExternalContact: null });
  store.selectTo(tax);
  expect(store.reference()).toBeNull();
});

it('pays by what the second check of an account says when the first got no answer', () => {
  const store = setUp(InternalOrExternal.EXTERNAL);
  // Without an id the store compares payment methods, which are equal on both rounds. The second
  // look-up is therefore taken over only because it is a different object from initialLookupState.
  const contact = { ...rent, contactId: undefined };
  const check = (nppReachable: boolean) => {
    const lookupBsbResponse = { matchResult: 'ERROR', nppReachable, supportingOsko: nppReachable };
    const lookup = { ...initialLookupState, lookupBsbResponse } as PayeeLookup;
    store.patchSendMoneyDetails({ newPayee: { contact, lookup, reference: null } });
    store.acceptNewPayee(false);
    return store.isDE();
  };
  // The elements are evaluated from left to right, so the unreachable answer comes first and the
  // reachable one has to replace it.
  expect([check(false), check(true)]).toEqual([true, false]);
});

it('takes neither the success nor the code of a payment that was left for the next one', () => {
  const store = setUp(InternalOrExternal.EXTERNAL);
  const sender = TestBed.inject(PaymentSenderService);
  // One subject for each payment, so that the first can answer after the second has begun.
  const outcomes = [new Subject(), new Subject()];
  // The spy records a call before running this, so the first call sees a length of 1 and gets
  // outcomes[0].
  const create = vi
    .spyOn(sender, 'createPayment')
    .mockImplementation(() => outcomes[create.mock.calls.length - 1] as never);
  const validate = vi.spyOn(sender, 'validatePayment').mockReturnValue(NEVER);
  for (const paymentRequestId of ['first', 'second']) {
    // On the second round this is what leaves the first payment, whose outcome is still open.
    store.resetAllSendMoneyState();
    store.patchSendMoneyDetails({
      internalOrExternal: InternalOrExternal.EXTERNAL,
      sendMoneyRequestId: paymentRequestId,
    });
    store.createImmediateExternalPayment({
      fromInternalAccount: spend,
      paymentRequestId,
      request: { amount: 5, paymentRequestId },
      validation: (otp) => ({ otp }) as ValidatePaymentRequest,
    });
  }
  // The fourth argument of createPayment is the callback that sends the payment again with a code.
  const typeCode = (sent: number) =>
    create.mock.calls[sent][3]!({ action: 'create-payment', otp: '123456', otpUuid: '' });

  // The late success of the first payment must not mark the second as paid, and its code must end
  // as cancelled without reaching validatePayment.
  outcomes[0].next({ status: 'sent', reply: {} });
  const left = vi.fn();
  typeCode(0).subscribe(left);
  expect(left).toHaveBeenCalledWith({ status: 'cancelled' });
  expect([validate.mock.calls.length, store.processSendMoneySuccess()]).toEqual([0, false]);

  // Nobody subscribes here, so the count of 1 below also shows that validatePayment is called as
  // soon as the code is given.
  typeCode(1);
  outcomes[1].next({ status: 'sent', reply: {} });
  expect([validate.mock.calls.length, store.processSendMoneySuccess()]).toEqual([1, true]);
});

it('stays with the payment that is on its way when another phone deletes its payee and closes its account', () => {
  const store = setUp(InternalOrExternal.EXTERNAL);
  const outcome$ = new Subject();
  const sender = TestBed.inject(PaymentSenderService);
  vi.spyOn(sender, 'createBpay').mockReturnValue(outcome$ as never);
  // refreshState makes the store's subscriptions emit. Each call passes new arrays, which count as
  // a change even when they are empty again.
  const load = (accounts: Account[], contacts: Contact[]) => {
    const bank = TestBed.inject(MockStore);
    bank.overrideSelector(accountsFeature.selectInternalAccounts, accounts);
    bank.overrideSelector(contactsFeature.selectContacts, contacts);
    bank.refreshState();
  };
  load([spend, save], [power]);
  store.selectTo(power);
  store.selectFrom(spend);
  store.patchSendMoneyDetails({ sendMoneyRequestId: 'one' });
  store.createImmediateBpay({
    fromInternalAccount: spend,
    paymentRequestId: 'one',
    request: {} as BpayRequest,
  });
  // Both Spend and Power are gone, yet the payment is loading, so the store keeps them and the
  // operation stays a BPAY one whose status can be read.
  load([save], []);
  expect(store.processSendMoneyLoading()).toBe(true);
  const error = { code: '', message: 'This account is closed.', needsDirectEntry: false };
  outcome$.next({ status: 'refused', error });
  expect(store.processSendMoneyErrorMessage()).toBe(error.message);

  // The refusal has ended the loading, so the lists count again. An empty account list still
  // leaves Spend in place, while an empty contact list does remove Power.
  load([], []);
  expect(store.fromInternalAccount()).toBe(spend);
  // A list with accounts but without Spend means that it is closed, so the payer becomes null.
  load([save, bills], []);
  expect([store.fromInternalAccount(), store.toExternalContact()]).toEqual([null, null]);
});

it('shows on the receipt what was sent: with a code the texts are cut', () => {
  const store = setUp(InternalOrExternal.EXTERNAL);
  const sender = TestBed.inject(PaymentSenderService);
  const sent = of({ status: 'sent', reply: {} } as const);
  vi.spyOn(sender, 'validatePayment').mockReturnValue(sent as never);
  // Asks for a code at once, so the payment goes through validatePayment. That answers
  // synchronously, and the store has settled before the expectation.
  vi.spyOn(sender, 'createPayment').mockImplementation((...[, , , sendAgain]) =>
    sendAgain!({ action: 'create-payment', otp: '123456', otpUuid: '' }),
  );
  store.patchSendMoneyDetails({
    description: 'Thanks for the lovely dinner',
    sendMoneyRequestId: '1',
  });
  store.createImmediateExternalPayment({
    fromInternalAccount: spend,
    paymentRequestId: '1',
    request: { amount: 5, paymentRequestId: '1' },
    validation: (otp) => ({ otp }) as ValidatePaymentRequest,
  });
  // The 28 characters typed are cut to 18, in the store's own description and not just in the
  // request.
  expect(store.description()).toBe('Thanks for the lov');
});

// selectTo takes isNewContact as false unless told otherwise, which clears the flag that Rent set.
// A PayID contact also resets the schedule.
it('takes the payee after a new one for a known one, and a PayID for now', () => {
  const store = setUp(InternalOrExternal.EXTERNAL);
  store.selectTo(rent, true);
  store.patchSendMoneyDetails({ isScheduled: true, scheduledTransferDate: '2027-01-15' });
  store.selectTo(priya);
  expect([store.isNewContact(), store.isScheduled(), store.scheduledTransferDate()]).toEqual([
    false,
    false,
    null,
  ]);
});

// Choosing the account that stands on the other side swaps the two. Bills stands on neither side,
// so it replaces the receiver and leaves Spend as the payer.
it('turns a transfer round when the account of the other side is chosen', () => {
  const store = setUp(InternalOrExternal.INTERNAL);
  const direction = () => [store.fromInternalAccount()?.id, store.toInternalAccount()?.id];
  store.selectFrom(spend);
  store.selectTo(save);
  store.selectFrom(save);
  expect(direction()).toEqual(['save', 'spend']);
  store.selectTo(save);
  expect(direction()).toEqual(['spend', 'save']);
  store.selectTo(bills);
  expect(direction()).toEqual(['spend', 'bills']);
});

const { From, To, Amount, Review, ReviewNewContact, VariableReference } = SendMoneyStage;

// Save can't pay others, so From appears only in the first row, where Spend and Bills both can.
// Tax from Spend alone goes To, VariableReference, Amount, Review.
it.each<[string, Contact, boolean, Account[], string[]]>([
  ['a known payee', rent, false, [spend, save, bills], [To, From, Amount, Review]],
  ['from the only account that can pay', rent, false, [spend, save], [To, Amount, Review]],
  ['a new payee', rent, true, [spend, save], [To, ReviewNewContact, Amount, Review]],
  ['a number for each bill', tax, false, [spend], [To, VariableReference, Amount, Review]],
])('asks only for what is missing: %s', (_, payee, isNew, accounts, expected) => {
  const store = setUp(InternalOrExternal.EXTERNAL, accounts);
  const order = TestBed.inject(StageOrderService);
  const stages: string[] = [];
  // Each stage is answered before the next is asked for, because getNextStage reads the store.
  // Null after Review ends the loop.
  for (let stage = order.getNextStage(null); stage; stage = order.getNextStage(stage)) {
    stages.push(stage);
    if (stage === To) {
      store.selectTo(payee, isNew);
    } else if (stage === VariableReference) {
      // Without this the bill number would stay missing and VariableReference would follow itself
      // forever.
      store.patchSendMoneyDetails({ reference: '123 456' });
    }
  }
  expect(stages).toEqual(expected);
});
