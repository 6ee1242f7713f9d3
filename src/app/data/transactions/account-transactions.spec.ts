/*
 * Tests the transaction effects with the real accounts state, its selectors and a fake HTTP back
 * end. Most tests dispatch actions, hold a request back or answer it, and then look at the state.
 * Holding a request back is what shows whether a later action cancels it.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { coreReducers } from '../../core/store/core-state';
import { transactionHelpers } from './transaction-helpers';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountsFeature } from '../accounts/accounts.slice';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import { selectFerrowAccountError } from '../accounts/accounts.selectors';
import {
  selectHasNoMoreTransactions,
  selectNoMoreAccountsTransactionsResults,
  selectShouldDisplayTransactions,
} from './transactions.selectors';
import { provideTransactionsEffects } from './provide-transactions-effects';

/**
 * With bank 1 a refresh asks for `type=internal`, so these payloads take the path of the own bank.
 */
const page = (accountId: string, pageId = '', query = '') => ({
  payload: transactionHelpers.formatGetTransactionPayload(1, accountId, 50, pageId, query),
});
/**
 * The rows share one completion time, so pages that are merged end up in a single group.
 */
const rows = (...ids: string[]) =>
  ids.map((id) => ({ id, type: 'Card', completed: '2026-03-02T10:00:00+11:00' }));

function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideAccountsState(),
      provideTransactionsEffects(),
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(ClientStorageActions.getClientStorageSuccess({ payload: { customerId: 'c1' } }));
  const http = TestBed.inject(HttpTestingController);
  // `expectOne` throws unless exactly one open request matches. Calling this helper is therefore a
  // check in itself, even where the result is not used.
  const request = (part: string) =>
    http.expectOne(({ urlWithParams }) => urlWithParams.includes(part));
  const state = store.selectSignal(accountsFeature.selectAccountsState);
  // The state keeps transactions in groups, which are flattened here to compare plain ids.
  const shownIds = () => state().transactions.flatMap(({ items }) => items.map(({ id }) => id));
  return { store, http, request, state, shownIds };
}

it('asks for each page once, and after a failure for the same page', () => {
  const { store, request, state, shownIds } = setUp();
  store.dispatch(AccountsActions.selectAccount({ accountId: 'a' }));
  store.dispatch(AccountsActions.getTransactions(page('a')));
  request('pageId=&').flush({ transactions: rows('1'), nextPageId: 'p2' });

  store.dispatch(AccountsActions.appendTransactions(page('a', 'p2')));
  store.dispatch(AccountsActions.appendTransactions(page('a', 'p2')));
  // The append was dispatched twice. Had both been sent, two requests would match and this line
  // would throw.
  request('pageId=p2').flush(null, { status: 500, statusText: 'Down' });
  expect(state().transactionsLoadError).toBeTruthy();
  store.dispatch(AccountsActions.getTransactionsReset());
  // The page id outlives the failure and the reset, so the same page can be asked for again.
  expect(state()).toMatchObject({ transactionsNextPageId: 'p2', transactionsAppending: false });

  store.dispatch(AccountsActions.appendTransactions(page('a', 'p2')));
  request('pageId=p2').flush({ transactions: rows('2'), nextPageId: '' });
  expect(shownIds()).toEqual(['2']);
  expect(store.selectSignal(selectHasNoMoreTransactions)()).toBe(true);
});

it('drops what arrives for an account that was left', () => {
  const { store, request, state } = setUp();
  store.dispatch(AccountsActions.selectAccount({ accountId: 'a' }));
  store.dispatch(AccountsActions.getTransactions(page('a')));
  const late = request('accounts/a/');
  store.dispatch(AccountsActions.resetSelectedAccount());
  // The reset names no account, which ends the loading of whichever one was under way.
  expect(late.cancelled).toBe(true);
  store.dispatch(AccountsActions.selectAccount({ accountId: 'b' }));
  expect(state()).toMatchObject({ transactions: [], transactionsLoading: false });
});

it('asks again for accounts that were on their way with the transactions during a change', () => {
  const { store, request } = setUp();
  store.dispatch(AccountsActions.selectAccount({ accountId: 'a' }));
  store.dispatch(AccountsActions.refreshTransactions(page('a')));
  request('type=internal').flush({ linkedBanks: [] });
  // The accounts are answered but this request is left open, so the refresh is still waiting and
  // has handed on nothing yet.
  const old = request('accounts/a/');
  const payload = { accountId: 'a', nickName: 'Umbrella' };
  store.dispatch(AccountsActions.renameAccountSuccess({ payload }));
  expect(old.cancelled).toBe(true);
  // The first list was read before the new name was given. It is thrown away with the cancelled
  // round, and a second request for the accounts must be open.
  request('type=internal');
});

it('keeps the transactions on the screen when a refresh fails, and takes the new balance', () => {
  const { store, request, state, shownIds } = setUp();
  store.dispatch(AccountsActions.selectAccount({ accountId: 'a' }));
  store.dispatch(AccountsActions.getTransactions(page('a')));
  request('accounts/a/').flush({ transactions: rows('1'), nextPageId: 'p2' });

  store.dispatch(AccountsActions.refreshTransactions(page('a')));
  // Nothing reaches the store from this failure until the accounts are answered too, because the
  // refresh waits for both.
  request('accounts/a/').flush(null, { status: 500, statusText: 'Down' });
  const balance = { available: 5, current: 5, currency: 'AUD' };
  const accounts = [{ id: 'a', type: 'SAVINGS', label: 'Save', balance }];
  request('type=internal').flush({ linkedBanks: [{ bankId: 1, accounts }] });
  expect(shownIds()).toEqual(['1']);
  expect(store.selectSignal(selectShouldDisplayTransactions)()).toBe(true);
  // One refresh leaves both results: the error of the transactions and the balance from the
  // accounts. The next page id from before is kept, so paging can go on.
  expect(state()).toMatchObject({
    transactionsRefreshing: false,
    transactionsLoadError: expect.any(String),
    transactionsNextPageId: 'p2',
    internalAccounts: [{ balance }],
  });
});

it("shows the back end's own words when a home loan of the sister brand has no transactions", () => {
  const { store, request, state } = setUp();
  store.dispatch(AccountsActions.getTransactions(page('a')));
  const error = {
    message: 'Back on Monday.',
    stackError: { code: 'ACCOUNT_TRANSACTIONS_API_ERROR' },
  };
  // The code in `stackError` selects the separate action, and the status 502 plays no part in that
  // choice. The message is filed under account 'a', while the general load error stays null.
  request('accounts/a/').flush(error, { status: 502, statusText: 'Bad' });
  expect(state()).toMatchObject({
    ferrowAccountErrors: { a: 'Back on Monday.' },
    transactionsLoading: false,
    transactionsLoadError: null,
  });
  expect(store.selectSignal(selectFerrowAccountError)()).toBeNull(); // none is selected
});

it('adds the next page to a search, unless a new search has begun', () => {
  const { store, request, state } = setUp();
  const ids = () => state().transactionsSearchResult.map(({ items }) => items.map(({ id }) => id));
  store.dispatch(AccountsActions.searchAccountTransactions(page('a', '', 'tea')));
  request('query=tea').flush({ transactions: rows('1'), nextPageId: 'p2' });
  store.dispatch(AccountsActions.appendSearchAccountTransactions(page('a', 'p2', 'tea')));
  request('pageId=p2').flush({ transactions: rows('2'), nextPageId: 'p3' });
  // One inner array with both ids: the second page joined the existing group and did not open a
  // new one.
  expect(ids()).toEqual([['1', '2']]);

  store.dispatch(AccountsActions.appendSearchAccountTransactions(page('a', 'p3', 'tea')));
  const late = request('pageId=p3');
  store.dispatch(AccountsActions.searchAccountTransactionsReset());
  // The reset has to cancel page 'p3', or its rows would be added to a search that was already
  // cleared.
  expect(late.cancelled).toBe(true);
  expect(ids()).toEqual([]);
});

it('searches across accounts to the last page', () => {
  const { store, request, state } = setUp();
  const done = store.selectSignal(selectNoMoreAccountsTransactionsResults);
  const payload = { query: 'tea', excludeTransactionType: ['Pending' as const] };
  store.dispatch(AccountsActions.searchAccountsTransactions({ payload }));
  const first = request('transactions/search');
  // The effect adds the time zone, and the second excluded type is added after the effect has
  // passed the payload on, since the action named only 'Pending'.
  expect(first.request.body).toEqual({
    timezone: expect.any(String),
    query: 'tea',
    excludeTransactionType: ['Pending', 'MiscellaneousNarration'],
  });
  first.flush({ transactions: rows('1'), nextPageId: 'p2', totalCount: 2, totalAmount: '-4.50' });
  // One of two rows has arrived and the reply named a further page, so the search is not finished.
  expect(done()).toBe(false);

  const next = { ...payload, paginationToken: 'p2' };
  store.dispatch(AccountsActions.appendSearchAccountsTransactions({ payload: next }));
  // This reply has no `nextPageId`, and with it both rows of the total are there.
  request('transactions/search').flush({
    transactions: rows('2'),
    totalCount: 2,
    totalAmount: '-4.50',
  });
  // Here the results are a flat list, in the order in which the pages came.
  expect(state().accountsTransactionsSearchResults.map(({ id }) => id)).toEqual(['1', '2']);
  expect(done()).toBe(true);
});
