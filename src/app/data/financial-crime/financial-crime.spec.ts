/*
 * Tests the compliance refresh in two ways. The mappings are called directly, to show that what
 * the bank knows goes back unchanged and that units and boxes land in the right fields. The other
 * tests run the real store and effects against a fake HTTP backend: begin fills in the answers
 * from a customer, and the tests then dispatch actions, reply as the bank and read the selectors.
 * Results that hang on a lazy import or on storage are awaited with vi.waitFor.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { coreReducers } from '../../core/store/core-state';
import { AccountsActions } from '../accounts/accounts.actions';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import type { Address } from '../addresses/address';
import type { CustomerDetails } from '../customer/customer-details';
import { CustomerDetailsActions } from '../customer/customer-details.actions';
import {
  selectCustomerFinancialCrime,
  selectResidentialAddress,
} from '../customer/customer-details.selectors';
import { provideCustomerState } from '../customer/provide-customer-state';
import type { ComplianceAnswers } from './compliance-answers';
import { buildComplianceUpdateRequest } from './compliance-update-request';
import { mapCustomerToComplianceAnswers } from './customer-to-answers';
import { FinancialCrimeActions } from './financial-crime.actions';
import {
  selectFinancialCrimeCustomer,
  selectFinancialCrimeCustomerUpdated,
  selectFinancialCrimeCustomerUpdateError,
} from './financial-crime.slice';
import { provideFinancialCrimeState } from './provide-financial-crime-state';

const place = { suburb: 'Yass', state: 'NSW' as const, postcode: '2582' };
const street = { streetNumber: '1', streetName: 'High', streetType: 'Street' };
/**
 * With the status 'in_progress' the effect fills in the answers; 'completed' would not pass its
 * filter.
 */
const due = { refreshRemainingDays: 0, refreshStatus: 'in_progress' } as const;
/**
 * The mailing address is a box and the home a unit, so one customer covers both special cases. The
 * cast lets fields that these tests do not need be absent.
 */
const customer = {
  customerId: 'c1',
  financialCrime: due,
  occupationId: '123',
  countriesOfCitizenship: ['AUS', 'NZL'],
  jurisdictionSourceOfWealth: [{ jurisdictionCode: 'NZL', sourceOfWealthIds: [2] }],
  addresses: [
    { addressType: 'Primary', ...place, flatOrBoxType: 'PO Box', flatOrBoxNumber: '12' },
    {
      addressType: 'Residential',
      ...place,
      ...street,
      flatOrBoxType: 'Unit',
      flatOrBoxNumber: '5',
    },
  ],
} as CustomerDetails;

it('sends back unchanged what the bank knows and the customer only confirms', () => {
  const known = mapCustomerToComplianceAnswers(customer);
  expect(known).toMatchObject({ sameAddress: false, otherCitizenship: true, occupationId: 123 });
  // The unit goes before the street number, hence 5/1.
  expect(known.residentialAddress?.addressString).toBe('5/1 High Street, Yass NSW 2582');
  const answers = known as unknown as ComplianceAnswers;
  // The box comes back as PO BOX, the one spelling that the mapping uses, so the expected type is
  // rewritten to match. No account ids are passed, as only the customer part is compared.
  expect(buildComplianceUpdateRequest(answers, []).customer).toMatchObject({
    addresses: customer.addresses.map((address) => ({
      ...address,
      addressFormat: 'AUS',
      flatOrBoxType: address.flatOrBoxType?.replace('PO Box', 'PO BOX'),
    })),
    countriesOfCitizenship: customer.countriesOfCitizenship,
    jurisdictionSourceOfWealth: customer.jurisdictionSourceOfWealth,
  });
});

it.each([
  ['the same house', {}, true],
  ['a flat in that house', { flatOrBoxType: 'Unit', flatOrBoxNumber: '5' }, false],
])('compares the mailing address with %s', (_, flat, same) => {
  // Both cases share the street, and the differing addressType must not count. A flat 5 on one
  // side alone is enough for a difference.
  const { sameAddress } = mapCustomerToComplianceAnswers({
    ...customer,
    addresses: [
      { addressType: 'Primary', ...place, ...street },
      { addressType: 'Residential', ...place, ...street, ...flat },
    ],
  });
  expect(sameAddress).toBe(same);
});

it.each<[string, Address, object]>([
  ['a box', { poBoxNumber: '7' }, { flatOrBoxNumber: '7', flatOrBoxType: 'PO BOX' }],
  [
    'a box of another kind',
    { flatOrBoxNumber: '9', flatOrBoxType: 'GPO Box' },
    { flatOrBoxNumber: '9', flatOrBoxType: 'GPO Box' },
  ],
  [
    'a flat rather than a box',
    { unitNumber: '3', poBoxNumber: '7' },
    { flatOrBoxNumber: '3', flatOrBoxType: 'Unit' },
  ],
])('sends mail to %s', (_, address, sent) => {
  // The builder maps over the two lists, so they must be there. The missing residential address is
  // replaced by an empty one.
  const answers = {
    primaryAddress: { ...address, ...place },
    citizenship: [],
    sourceOfWealth: [],
  } as unknown as ComplianceAnswers;
  // Unlike toMatchObject, toEqual also fails on an extra field with a value, so this shows that
  // poBoxNumber does not go out under its own name.
  expect(buildComplianceUpdateRequest(answers, []).customer.addresses[0]).toEqual({
    addressFormat: 'AUS',
    addressType: 'Primary',
    ...place,
    ...sent,
  });
});

/**
 * Brings up the store and effects and waits until the customer's record has been filled in. The
 * wait matters: the mapper is imported asynchronously, and a consent given before it is done would
 * keep the record out of the answers.
 */
async function begin() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(ClientStorageEffects),
      provideAccountsState(),
      provideCustomerState(),
      provideFinancialCrimeState(),
    ],
  });
  const store = TestBed.inject(Store);
  const answers = store.selectSignal(selectFinancialCrimeCustomer);
  store.dispatch(CustomerDetailsActions.getCustomerDetailsSuccess({ payload: customer }));
  await vi.waitFor(() => expect(answers().occupationId).toBe(123));
  return { store, answers, bank: TestBed.inject(HttpTestingController) };
}

it('takes over an address that the customer changes elsewhere, also after the first answer', async () => {
  const { store, answers } = await begin();
  // This sets answering, which shuts out setFinancialCrimeData but not the addresses.
  store.dispatch(FinancialCrimeActions.setFinancialCrimeCreditBureauConsent({ payload: true }));
  const payload = [{ addressType: 'Primary' as const, ...place, ...street }];
  store.dispatch(CustomerDetailsActions.updateCustomerAddressSuccess({ payload }));
  // The mailing address was a box without a street, so finding the street proves that the new
  // address has come.
  await vi.waitFor(() => expect(answers().primaryAddress).toMatchObject(street));
});

it('fills in what the bank knows only until the customer answers', async () => {
  const { store, answers } = await begin();
  store.dispatch(FinancialCrimeActions.setFinancialCrimeCreditBureauConsent({ payload: true }));
  store.dispatch(
    FinancialCrimeActions.setFinancialCrimeOccupation({ payload: { description: 'Chef', id: 9 } }),
  );
  // Plays a late reply from the bank: 123 must not replace the occupation 9 that the customer
  // chose.
  store.dispatch(FinancialCrimeActions.setFinancialCrimeData({ payload: { occupationId: 123 } }));
  expect(answers()).toMatchObject({ creditBureauConsent: true, occupationId: 9 });
});

it('keeps on the device that all is answered, and the address that the customer has told', async () => {
  const { store, answers, bank } = await begin();
  const cachedCustomerDetails = customer;
  store.dispatch(
    ClientStorageActions.setClientStorageItems({ payload: { cachedCustomerDetails } }),
  );
  const kept = store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('cachedCustomerDetails'),
  );
  await vi.waitFor(() => expect(kept()).toEqual(customer));
  // House 77 instead of 1, so a match below cannot come from the original record.
  const moved = { ...place, ...street, streetNumber: '77' };
  const payload = { primaryAddress: moved, residentialAddress: moved, sameAddress: true };
  store.dispatch(FinancialCrimeActions.setFinancialCrimeAddresses({ payload }));
  store.dispatch(FinancialCrimeActions.updateCustomerRefreshStatus({ payload: answers() }));
  bank.expectOne('/api/refresh-status/customer/c1').flush({});
  // The store has the address at once, by way of showAddress$; the copy on the device may take
  // longer and is waited for.
  expect(store.selectSignal(selectResidentialAddress)()).toMatchObject(moved);
  await vi.waitFor(() =>
    expect(kept()).toMatchObject({
      addresses: [moved, moved],
      financialCrime: { refreshStatus: 'completed' },
    }),
  );
});

it.each([
  ['completed', null, true],
  ['in_progress', expect.any(String), false],
])(
  'without a reply it asks what became of the answers: %s',
  async (refreshStatus, error, updated) => {
    const { store, answers, bank } = await begin();
    const payload = ['a1', 'a2'];
    store.dispatch(AccountsActions.getAccountsMissingEaaSofSuccess({ payload }));
    store.dispatch(FinancialCrimeActions.updateCustomerRefreshStatus({ payload: answers() }));
    const sent = bank.expectOne('/api/refresh-status/customer/c1');
    expect(sent.request.body.accountsData).toMatchObject([
      { accountId: 'a1' },
      { accountId: 'a2' },
    ]);
    // The request fails as with a lost connection, which leaves open whether the bank took the
    // answers.
    sent.error(new ProgressEvent('error'));
    // The follow-up question goes to the path without a customer. Its reply decides: 'completed'
    // gives a success without an error, 'in_progress' an error message.
    bank.expectOne('/api/refresh-status').flush({ refreshStatus, refreshRemainingDays: 0 });
    expect(store.selectSignal(selectFinancialCrimeCustomerUpdated)()).toBe(updated);
    // One case expects expect.any(String), which toEqual matches by type; toBe would compare it by
    // identity and fail.
    expect(store.selectSignal(selectFinancialCrimeCustomerUpdateError)()).toEqual(error);
    const status = store.selectSignal(selectCustomerFinancialCrime)().refreshStatus;
    expect(status).toBe(refreshStatus);
  },
);
