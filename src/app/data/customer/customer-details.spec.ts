/*
 * Runs the customer state with its real store, effects and device storage, and plays the bank
 * through Angular's HTTP testing controller. Each test dispatches actions as a page would, answers
 * the requests they cause, and reads the result through selectors. The state follows a flushed
 * answer at once, while the copy on the device comes later, which is why expectations about the
 * copy wait.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { coreReducers } from '../../core/store/core-state';
import { CustomerDetailsActions } from './customer-details.actions';
import { selectCustomerDetails } from './customer-details.selectors';
import { customerDetailsSlice } from './customer-details.slice';
import { provideCustomerState } from './provide-customer-state';

function setUp(): Store {
  // The storage effects are the real ones, so what the customer effects keep does reach
  // localStorage.
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(ClientStorageEffects),
      provideCustomerState(),
    ],
  });
  // The first inject builds the injector, which registers the slice and starts the effects, so
  // they listen before a test dispatches anything.
  return TestBed.inject(Store);
}

it('shows the copy on the device at once, then the reply, which it keeps without its secret', async () => {
  const store = setUp();
  const firstName = store.selectSignal(customerDetailsSlice.selectFirstName);
  // It has no customerId, just as the fresh state has none, so the load below shows it.
  const cachedCustomerDetails = { firstName: 'Alex' } as never;
  store.dispatch(
    ClientStorageActions.getClientStorageSuccess({ payload: { cachedCustomerDetails } }),
  );
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  expect(firstName()).toBe('Alex');

  const reply = { firstName: 'Alexa', customerId: 'c1', userId: 'u1', chatHmac: 'secret' };
  TestBed.inject(HttpTestingController).expectOne('/api/customer-details').flush(reply);
  expect(firstName()).toBe('Alexa');
  const customerId = store.selectSignal(clientStorageSelectors.selectCustomerId);
  // The id comes from the entry stored beside the copy, so its arrival shows that the write has
  // gone through.
  await vi.waitFor(() => expect(customerId()).toBe('c1'));
  expect(store.selectSignal(selectCustomerDetails)()).toMatchObject({ firstName: 'Alexa' });
  expect(JSON.stringify(localStorage)).not.toContain('secret');

  // A page has asked the bank itself.
  const payload = { ...reply, firstName: 'Lex' } as never;
  // Dispatched directly, this changes the slice but not the copy, which still says 'Alexa'. The
  // load after it would bring that name back if the copy were shown although the state has a
  // customerId.
  store.dispatch(CustomerDetailsActions.getCustomerDetailsSuccess({ payload }));
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  expect(firstName()).toBe('Lex');
});

it('keeps no log-in waiting for a financial-crime status that fails', () => {
  const store = setUp();
  const bank = TestBed.inject(HttpTestingController);
  const responded = store.selectSignal(customerDetailsSlice.selectFinancialCrimeResponded);
  store.dispatch(CustomerDetailsActions.getCustomerFinancialCrimeStatus());
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  expect(responded()).toBe(false);

  // An error answer counts as a response too. The details that follow must not undo it, so the
  // expectation comes after both.
  bank.expectOne('/api/refresh-status').flush(null, { status: 400, statusText: 'No' });
  bank.expectOne('/api/customer-details').flush({ firstName: 'Alex', customerId: 'c1' });
  expect(responded()).toBe(true);
});

it('keeps a saved address and email on the device, so that an old one never comes back', async () => {
  const store = setUp();
  const bank = TestBed.inject(HttpTestingController);
  // This selector prefers the device copy, so the expectations below tell what the next start
  // would show.
  const details = store.selectSignal(selectCustomerDetails);
  const addresses = [
    { addressType: 'Primary', suburb: 'Newtown' },
    { addressType: 'Residential', suburb: 'Newtown' },
  ];
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  bank.expectOne('/api/customer-details').flush({ email: 'old@example.com', addresses });
  await vi.waitFor(() => expect(details().email).toBe('old@example.com'));

  const payload = { addressType: 'Primary', suburb: 'Carlton', poBoxNumber: '12' } as const;
  store.dispatch(CustomerDetailsActions.updateCustomerAddress({ payload }));
  // A reload that ends meanwhile must not look like the end of the save.
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  bank.expectOne('/api/customer-details').flush({ email: 'old@example.com', addresses });
  // Two successes have passed by now, the copy's and the reply's, and neither may touch the flag
  // of the save.
  expect(store.selectSignal(customerDetailsSlice.selectUpdateAddressLoading)()).toBe(true);
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  // This load is still open when the save succeeds. Its reply could hold the old suburb, so it has
  // to be cancelled.
  const late = bank.expectOne('/api/customer-details');
  bank.expectOne('/api/residential-address').flush(null);
  expect(late.cancelled).toBe(true);
  // Only the Primary address changes, in its old place in the list, and the box number takes the
  // bank's form.
  await vi.waitFor(() =>
    expect(details().addresses).toMatchObject([
      { addressType: 'Primary', suburb: 'Carlton', flatOrBoxType: 'PO BOX', flatOrBoxNumber: '12' },
      { addressType: 'Residential', suburb: 'Newtown' },
    ]),
  );

  store.dispatch(CustomerDetailsActions.updateCustomerEmail({ payload: 'new@example.com' }));
  bank.expectOne('/api/email').flush(null);
  // The reducer marks a new email as unverified, and the copy has to take that over with the
  // address itself.
  await vi.waitFor(() =>
    expect(details()).toMatchObject({ email: 'new@example.com', emailVerified: false }),
  );
});

it('tells a tax declaration once more where its answer is lost, and remembers it', async () => {
  const store = setUp();
  const bank = TestBed.inject(HttpTestingController);
  const details = store.selectSignal(selectCustomerDetails);
  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  // It starts as false, so the true at the end can only come from the declaration.
  bank.expectOne('/api/customer-details').flush({ customerId: 'c1', fatcaCrsProvided: false });
  await vi.waitFor(() => expect(details().customerId).toBe('c1'));

  store.dispatch(CustomerDetailsActions.getCustomerDetails());
  const late = bank.expectOne('/api/customer-details');
  store.dispatch(CustomerDetailsActions.setForeignTaxDetails({ payload: [] }));
  // A ProgressEvent stands for a lost connection, where nobody knows whether the bank has saved.
  // expectOne takes the request off the open list, so the next line can only match a second call.
  bank.expectOne('/api/tax-residency').error(new ProgressEvent('error'));
  bank.expectOne('/api/tax-residency').flush(null);
  expect(late.cancelled).toBe(true);
  await vi.waitFor(() => expect(details().fatcaCrsProvided).toBe(true));
});

// Each row gives the email that the bank's record holds afterwards and whether the save then
// counts as failed.
it.each([
  ['new@example.com', false],
  ['old@example.com', true],
])('asks which email address the bank has, where its answer is lost: %s', (email, failed) => {
  const store = setUp();
  const bank = TestBed.inject(HttpTestingController);
  store.dispatch(CustomerDetailsActions.updateCustomerEmail({ payload: 'new@example.com' }));
  bank.expectOne('/api/email').error(new ProgressEvent('error'));
  // The details are asked for here by the save itself; no load was dispatched.
  bank.expectOne('/api/customer-details').flush({ email });
  expect(!!store.selectSignal(customerDetailsSlice.selectUpdateEmailError)()).toBe(failed);
});

it.each([
  ['Carlton', false],
  ['Newtown', true],
])('asks which mailing address the bank has, where its answer is lost: %s', (suburb, failed) => {
  const store = setUp();
  const bank = TestBed.inject(HttpTestingController);
  const payload = { addressType: 'Primary', suburb: 'Carlton', poBoxNumber: '12' } as const;
  store.dispatch(CustomerDetailsActions.updateCustomerAddress({ payload }));
  bank.expectOne('/api/residential-address').error(new ProgressEvent('error'));
  // The Residential address matches the wanted line in both rows. The 'Newtown' row therefore
  // fails as it should only if the type is compared along with the text.
  const box = { flatOrBoxType: 'PO BOX', flatOrBoxNumber: '12' };
  const addresses = [
    { addressType: 'Residential', suburb: 'Carlton', ...box },
    { addressType: 'Primary', suburb, ...box },
  ];
  bank.expectOne('/api/customer-details').flush({ addresses });
  expect(!!store.selectSignal(customerDetailsSlice.selectUpdateAddressError)()).toBe(failed);
});

// Each row pairs the bank's list of aliases with the deregisterPayId that the email update has to
// carry. In the second, the registered phone must not count for the email, and in the last there
// is no list at all.
it.each([
  [
    [
      { type: 'phone', isMoravelRegistered: true },
      { type: 'email', isMoravelRegistered: true },
    ],
    true,
  ],
  [[{ type: 'phone', isMoravelRegistered: true }, { type: 'email' }], false],
  [null, false],
])('closes the PayID with its email address: %j', (aliases, deregisterPayId) => {
  const store = setUp();
  const bank = TestBed.inject(HttpTestingController);
  store.dispatch(CustomerDetailsActions.getUserPayIdRegistration());
  // The check has to be answered before the update is sent, which reads its result from the state.
  bank.expectOne('/api/npp/payid/aliases').flush(aliases);
  store.dispatch(CustomerDetailsActions.updateCustomerEmail({ payload: 'new@example.com' }));
  // A false has to be in the body, not merely missing, so this holds only while the flag
  // skipDeregisterPayIdField is off.
  expect(bank.expectOne('/api/email').request.body).toMatchObject({ deregisterPayId });
});
