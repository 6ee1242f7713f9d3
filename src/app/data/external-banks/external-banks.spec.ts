/*
 * Tests connecting and disconnecting through the real store, effects and services, with only HTTP
 * and the clock replaced. The store tests dispatch an action, answer the requests it causes one by
 * one, and read the state afterwards. The order of the answers matters, since `expectOne` throws
 * unless exactly one matching request is open at that moment. The last cases call `endStatusOf`
 * directly.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountsFeature } from '../accounts/accounts.slice';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import { endStatusOf } from './external-bank';
import { ExternalBanksActions } from './external-banks.actions';
import { externalBanksSlice } from './external-banks.slice';
import { provideExternalBanksState } from './provide-external-banks-state';

/** A log-in at the one bank of these tests. */
const connection = (externalId: string, statusCode: number, ...accountIds: string[]) => ({
  bankId: 7,
  providerId: '7',
  shortBankName: 'Harbour',
  externalInfo: { externalId, statusCode },
  accounts: accountIds.map((id) => ({ id, externalInfo: {} })),
});

function setUp() {
  // Comes before the store and its effects are created, so that the pauses between two looks run
  // on the fake clock.
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideAccountsState(),
      provideExternalBanksState(),
    ],
  });
  const store = TestBed.inject(Store);
  const bank = TestBed.inject(HttpTestingController);
  return {
    store,
    bank,
    state: store.selectSignal(externalBanksSlice.selectExternalBanksState),
    connections: store.selectSignal(accountsFeature.selectExternalAccounts),
    // Compares the path alone, so the query parameters of the look don't matter. It also proves
    // that a look is due, as it throws when none is open.
    answer: (...linkedBanks: object[]) =>
      bank.expectOne(({ url }) => url === '/api/accounts').flush({ linkedBanks }),
  };
}
// The fake clock is global and would otherwise last into the next test.
afterEach(() => vi.useRealTimers());

/**
 * Without a `selectedExternalId` this asks for a new log-in, and log-in 1 must not be taken for
 * it. No number of looks is given either.
 */
const request = {
  selectedExternalProviderId: '7',
  selectedExternalBankName: 'Harbour',
  existingExternalIds: ['1'],
};

it('waits for the accounts of a second log-in at a bank', async () => {
  const { store, state, answer } = setUp();
  store.dispatch(ExternalBanksActions.connectExternalAccounts(request));
  // Splits off the external info to show the new log-in in two unready stages: first listed
  // without it, then with status 7002. Neither may end the wait.
  const { externalInfo, ...unknown } = connection('2', 7002);
  for (const second of [unknown, { ...unknown, externalInfo }]) {
    answer(connection('1', 0, 'a'), second);
    expect(state().connectExternalAccountsLoading).toBe(true);
    // As long as the pause in the effects, so the next look is sent by the time the loop answers
    // again.
    await vi.advanceTimersByTimeAsync(1500);
  }
  answer(connection('1', 0, 'a'), connection('2', 0, 'b'));
  // The request held no id for the new log-in, so this one can only come from the answer.
  expect(state()).toMatchObject({ connectExternalAccountsLoaded: true, selectedExternalId: '2' });
});

it('gives up on a log-in that never connects, and says so', async () => {
  const { store, state, answer } = setUp();
  store.dispatch(ExternalBanksActions.connectExternalAccounts(request));
  // Four looks that show only the old log-in use up the attempts of a request that names no number
  // of its own.
  for (let i = 0; i < 4; i++) {
    answer(connection('1', 0, 'a'));
    await vi.advanceTimersByTimeAsync(1500);
  }
  expect(state().connectExternalAccountsError).toBe(
    "We're unable to connect to Harbour. Please try again.",
  );
});

it('removes an account from the log-in that it belongs to', async () => {
  const { store, bank, answer, connections } = setUp();
  store.dispatch(AccountsActions.getAllAccounts());
  answer(connection('1', 0, 'a'), connection('2', 0, 'b', 'c'));
  const remove = (accountId: string, externalId: string) => {
    store.dispatch(AccountsActions.deleteExternalAccount({ payload: { accountId, externalId } }));
    // No new list of accounts is answered after this, so what is returned shows the removal made
    // in the state itself.
    bank.expectOne(`/api/banks/external/accounts/${accountId}`).flush(null);
    return connections().map(({ accounts }) => accounts.map(({ id }) => id));
  };
  expect(remove('b', '2')).toEqual([['a'], ['c']]);
  // When its last account goes, the log-in disappears too, instead of staying behind with an empty
  // list.
  expect(remove('c', '2')).toEqual([['a']]);
});

// Account c stands for the deletion whose answer got lost: if it is still listed the removal
// failed, and if it is gone the removal worked.
it.each([
  { left: ['a'], removed: true },
  { left: ['a', 'c'], removed: false },
])('after a lost answer the accounts $left tell whether a bank is gone', ({ left, removed }) => {
  const { store, bank, answer } = setUp();
  const payload = { accountIds: ['b'], externalId: '2', providerName: 'Harbour' };
  store.dispatch(AccountsActions.disconnectExternalAccountProvider({ payload }));
  answer(connection('1', 0, 'a'), connection('2', 0, 'b', 'c')); // the other account has arrived since
  bank.expectOne('/api/banks/external/accounts/b').flush(null);
  // A network error leaves open whether c was deleted, so the effect asks for the accounts again
  // and the next answer decides.
  bank.expectOne('/api/banks/external/accounts/c').error(new ProgressEvent('error'));
  answer(connection('1', 0, ...left));
  const state = store.selectSignal(accountsFeature.selectAccountsState)();
  expect(state.externalAccountProviderDeleted).toBe(removed);
  expect(state.disconnectExternalAccountProviderError).toBe(
    removed ? null : 'Failed to remove Harbour',
  );
});

it('disconnects what the list of accounts lacks for the moment, and shows what was connected elsewhere since', () => {
  const { store, bank, answer, connections } = setUp();
  const payload = { accountIds: ['b'], externalId: '2', providerName: 'Harbour' };
  store.dispatch(AccountsActions.disconnectExternalAccountProvider({ payload }));
  // Lists nothing of log-in 2, so the ids from the action are used and b is still deleted.
  answer(connection('1', 0, 'a'));
  bank.expectOne('/api/banks/external/accounts/b').flush(null);
  // Answers the refresh that follows the success. Log-in 3 appears in it for the first time and
  // must show up in the state.
  answer(connection('1', 0, 'a'), connection('3', 0, 'd'));
  expect(connections().map(({ externalInfo }) => externalInfo.externalId)).toEqual(['1', '3']);
});

// Site statuses are compared whole: `LOGIN_IN_PROGRESS` contains `IN_PROGRESS` but doesn't equal
// it, so it counts as unknown. A missing exit and an empty list of sites end the same way.
it.each([
  [undefined, 'UNKNOWN_ERROR'],
  [{ status: 'USER_CLOSE_ACTION' }, 'CANCEL'],
  [{ sites: [] }, 'UNKNOWN_ERROR'],
  [{ sites: [{ status: 'IN_PROGRESS' }] }, 'SUCCESS'],
  [{ sites: [{ status: 'LOGIN_IN_PROGRESS' }] }, 'UNKNOWN_ERROR'],
])('a widget that ends with %j means %s', (exit, status) => {
  expect(endStatusOf(exit)).toBe(status);
});
