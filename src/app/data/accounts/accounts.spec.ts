/*
 * Runs the real store, effects and reducers of the accounts state against a fake HTTP back end and
 * fake timers. The tests dispatch actions, answer the requests these cause in a chosen order, and
 * then read the state or a selector. Most of them concern order: late answers, failed refreshes,
 * polling and a creation whose answer got lost.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import type { Account, LinkedBank } from './account';
import { AccountsActions } from './accounts.actions';
import { accountsFeature } from './accounts.slice';
import type { NewAccountRequest } from './own-accounts';
import { provideAccountsState } from './provide-accounts-state';
import {
  selectFerrowAccountError,
  selectSelectedAccount,
  selectTotalCash,
} from './accounts.selectors';

/**
 * With one argument both figures are equal. A loan or a card passes two, since what is available
 * differs from what is owed.
 */
const aud = (available: number, current = available) => ({ available, current, currency: 'AUD' });

/**
 * Three open accounts and a closed one. A full load puts "old" into the closed list, which is why
 * tests expect a length of 3.
 */
const own: LinkedBank = {
  bankId: 1,
  accounts: [
    { id: 'spend', type: 'TRANSACTION', label: 'Spend', balance: aud(0.1) },
    { id: 'save', type: 'SAVINGS', label: 'Save', balance: aud(0.2) },
    { id: 'loan', type: 'LOAN', label: 'Loan', balance: aud(0, 400_000) },
    { id: 'old', type: 'SAVINGS', label: 'Old', status: 'CLOSED' },
  ],
};

/**
 * The flag isUpdating is what makes the polling test ask again. The card has 900 available and
 * 100.05 owed, so a total that took the wrong figure would show at once.
 */
const otherBank = (isUpdating: boolean): LinkedBank => ({
  bankId: 7,
  providerId: '7',
  externalInfo: { externalId: '70', statusCode: 0, isUpdating },
  accounts: [{ id: 'card', type: 'CREDIT CARD', label: 'Card', balance: aud(900, 100.05) }],
});

/**
 * Fake timers come first, so that any timer the effects start later is already under the test's
 * control.
 */
function setUp() {
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(),
      provideEffects(),
      provideAccountsState(),
    ],
  });
  const store = TestBed.inject(Store);
  const http = TestBed.inject(HttpTestingController);
  // Fails unless exactly one open request matches. Matching by the end of the URL keeps
  // '/accounts' and '/accounts/summary' apart.
  const answer = (path: string, ...linkedBanks: LinkedBank[]) =>
    http.expectOne(({ url }) => url.endsWith(path)).flush({ linkedBanks });
  return { store, http, answer, state: store.selectSignal(accountsFeature.selectAccountsState) };
}
// Fake timers are global, so they must not leak into the next test.
afterEach(() => void vi.useRealTimers());

it('adds up to the cent what there is to spend, and takes off what the cards owe', () => {
  const { store, answer } = setUp();
  const total = store.selectSignal(selectTotalCash);
  store.dispatch(AccountsActions.getAllAccounts());
  // Null, not zero, as long as no account is known.
  expect(total()).toBeNull();
  answer('/accounts', own, otherBank(false));
  // 0.1 + 0.2 - 100.05 = -99.75. Plain floating point gives 0.30000000000000004 for the first sum,
  // and toEqual would not forgive such a remainder. The loan of 400,000 is not a cash type and
  // stays out.
  expect(total()).toEqual({ amount: -99.75, currency: 'AUD' });
});

it('keeps the accounts and the open one when a refresh fails', () => {
  const { store, http, answer, state } = setUp();
  store.dispatch(AccountsActions.getAllAccounts());
  answer('/accounts', own);
  store.dispatch(AccountsActions.selectAccount({ accountId: 'save' }));

  store.dispatch(AccountsActions.refreshAllAccounts());
  http
    .expectOne(({ url }) => url.endsWith('/accounts'))
    .flush(null, { status: 400, statusText: 'No' });
  // The failure sets the error and ends the refreshing flag, but leaves both lists as the first
  // load filled them.
  expect(state()).toMatchObject({
    allAccountsRefreshing: false,
    allAccountsLoadError: expect.any(String),
    internalAccounts: [{ id: 'spend' }, { id: 'save' }, { id: 'loan' }],
    closedInternalAccounts: [{ id: 'old' }],
  });
  expect(store.selectSignal(selectSelectedAccount)()).toMatchObject({ id: 'save' });
});

it('lets no late summary replace the full list', () => {
  const { store, answer, state } = setUp();
  store.dispatch(AccountsActions.getAccountsSummary());
  store.dispatch(AccountsActions.getAllAccounts());
  answer('/accounts', own);
  // The summary was asked for first but is answered last. Its empty list would wipe the three
  // accounts if it were taken over; only its loaded flag may change.
  answer('/accounts/summary', { bankId: 1, accounts: [] });
  expect(state()).toMatchObject({ accountsSummaryLoaded: true });
  expect(state().internalAccounts).toHaveLength(3);
});

it.each([
  AccountsActions.getInternalAccounts(),
  AccountsActions.refreshAllAccounts(),
  AccountsActions.getAccountsSummary(),
])('lets no late list open a closed account again, nor undo a new name: $type', (load) => {
  const { store, http, state } = setUp();
  store.dispatch(
    AccountsActions.getInternalAccountsSuccess({ payload: own.accounts as Account[] }),
  );
  store.dispatch(load);
  // The three loads differ in what they ask for, so any URL is accepted here.
  const late = http.expectOne(() => true);
  const payload = { accountId: 'spend', nickName: 'Mine' };
  store.dispatch(AccountsActions.renameAccountSuccess({ payload }));
  store.dispatch(AccountsActions.closeAccountSuccess({ payload: { accountId: 'save' } }));
  // The request itself is dropped, so its outdated list can never reach the reducer.
  expect(late.cancelled).toBe(true);
  // "Save" is gone and "Spend" has its new name. "Old" is still among them because the success
  // action was dispatched directly with all four accounts.
  expect(state().internalAccounts.map(({ label }) => label)).toEqual(['Mine', 'Loan', 'Old']);
});

it.each([
  AccountsActions.refreshAllAccounts({ externalRefresh: true, forceRefresh: false }),
  AccountsActions.getAccountsSummary(),
])('lets no late list bring back the balance from before a payment: $type', (load) => {
  // Two requests overlap: the broad load starts first, the internal one starts later and is
  // answered first with the balance after the payment, 0.05.
  const { store, http, answer, state } = setUp();
  store.dispatch(load);
  const late = http.expectOne(() => true);
  store.dispatch(AccountsActions.getInternalAccounts());
  const paid = { id: 'spend', type: 'TRANSACTION', label: 'Spend', balance: aud(0.05) } as const;
  answer('/accounts', { bankId: 1, accounts: [paid] });
  late.flush({ linkedBanks: [own, otherBank(false)] });
  // The late answer is used in part: its own accounts are ignored as older, while the other bank
  // in it is still taken over.
  expect(state()).toMatchObject({
    internalAccounts: [{ balance: aud(0.05) }],
    externalAccounts: [{ providerId: '7' }],
  });

  store.dispatch(load);
  // The guard holds only for the overtaken request. A load that starts afterwards replaces the own
  // accounts again.
  http.expectOne(() => true).flush({ linkedBanks: [own] });
  expect(state().internalAccounts).toHaveLength(3);
});

it('asks again every 30 seconds while another bank is being read, but not after a logout', () => {
  const { store, http, answer } = setUp();
  store.dispatch(AccountsActions.getAllAccounts());
  answer('/accounts', otherBank(true));
  // One millisecond short of the 30 seconds, so nothing may have been sent yet; the next
  // millisecond sends the request.
  vi.advanceTimersByTime(29_999);
  http.expectNone(() => true);
  vi.advanceTimersByTime(1);
  answer('/accounts', otherBank(true));

  // The last answer still said isUpdating, so another round was due. The reset must stop it, and
  // 60 seconds would cover two rounds.
  store.dispatch(AccountsActions.resetAccountState());
  vi.advanceTimersByTime(60_000);
  http.expectNone(() => true);
});

it('says what is wrong with a home loan of the sister brand', () => {
  const { store, answer } = setUp();
  store.dispatch(AccountsActions.getAllAccounts());
  // Code 1001 sits on the account, not on the bank, and its text contains the words expected
  // below.
  const externalInfo = { statusCode: 1001 } as const;
  answer('/accounts', {
    ...otherBank(false),
    providerId: '264',
    accounts: [{ id: 'home', type: 'LOAN', label: 'Home', externalInfo }],
  });
  store.dispatch(AccountsActions.selectAccount({ accountId: 'home' }));
  store.dispatch(AccountsActions.selectExternalAccount({ accountId: 'home' }));
  expect(store.selectSignal(selectFerrowAccountError)()).toContain('working on an issue');

  // An own account that is opened next is not hidden behind it.
  store.dispatch(AccountsActions.selectAccount({ accountId: 'spend' }));
  // Empty because "spend" was never loaded here. Had the external selection survived, its fields
  // would appear, since selectSelectedAccount lays the external account over the internal one.
  expect(store.selectSignal(selectSelectedAccount)()).toEqual({});
});

// Each row holds the wording for the title, the accounts added to the list after the failure, and
// the id expected as last created.
it.each([
  ['open', [{ id: 'bike', type: 'SAVINGS', label: 'Bike' }], 'bike'],
  ['not there', [], null],
  ['not there, but one of another phone', [{ id: 'car', type: 'SAVINGS', label: 'Car' }], null],
])('after a lost answer the list says that a new account is %s', async (_, opened, expected) => {
  const { store, http, answer, state } = setUp();
  const payload = own.accounts as Account[];
  // The accounts known beforehand, against which a new one stands out.
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload }));
  const request = { type: 'SAVINGS', label: 'Bike' } as NewAccountRequest;
  store.dispatch(AccountsActions.createAccount({ payload: request }));
  http
    .expectOne(({ method }) => method === 'POST')
    .flush(null, { status: 504, statusText: 'Lost' });
  // The lost answer leads to a fresh list request. "Bike" is new and bears the requested label, so
  // its id is taken; "Car" is just as new but has another label, so the result stays null.
  answer('/accounts', { ...own, accounts: [...payload, ...(opened as Account[])] });
  expect(state().accountIdLastCreated).toBe(expected);
});
