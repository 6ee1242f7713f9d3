/*
 * Renders the page with the app's own reducers, state and effects, while HTTP, routing, tracking
 * and the send money flow are replaced, and checks the text on the screen. The helper loads the
 * accounts, enters the page and hands back the transactions request still unanswered. Each test
 * can so decide when that request succeeds or fails, and what happens in the store before or after
 * it.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import { NEVER } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { coreReducers } from '../../../core/store/core-state';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { LinkedBankAccount } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { provideAccountsState } from '../../../data/accounts/provide-accounts-state';
import { insightsSlice } from '../../../data/insights/insights.slice';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { provideCustomerState } from '../../../data/customer/provide-customer-state';
import { provideTransactionsEffects } from '../../../data/transactions/provide-transactions-effects';
import { AccountTransactionsPage } from './account-transactions.page';

const accounts: LinkedBankAccount[] = [
  { id: 'spend', type: 'TRANSACTION', label: 'Everyday' },
  { id: 'save', type: 'SAVINGS', label: 'Rainy day' },
];

async function open(accountId: string) {
  // Navigation state gives back the default that the page passes in, so isAggregatedView stays
  // false. With isOnStack false, a destroyed page resets the selected account.
  const routingService = {
    getCurrentNavigationStateValue: (_: string, value: unknown) => value,
    getCurrentNavigation: () => null,
    isOnStack: () => false,
    routeChanged: () => NEVER,
  };
  const { fixture } = await render(AccountTransactionsPage, {
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideState(insightsSlice),
      provideEffects(),
      provideAccountsState(),
      provideCustomerState(),
      provideTransactionsEffects(),
      { provide: RoutingService, useValue: routingService },
      { provide: TrackingService, useValue: {} },
      { provide: SEND_MONEY, useValue: {} },
    ],
  });
  const store = TestBed.inject(Store);
  const known = { payload: { customerId: 'alex' } };
  store.dispatch(ClientStorageActions.getClientStorageSuccess(known));
  const http = TestBed.inject(HttpTestingController);
  // Can be called repeatedly: expectOne throws unless exactly one matching request is open, and
  // flush answers it at once.
  const loadAccounts = () => {
    store.dispatch(AccountsActions.refreshAllAccounts());
    http
      .expectOne(({ params }) => params.get('type') === 'all')
      .flush({ linkedBanks: [{ bankId: 1, accounts }] });
  };
  // No Ionic outlet runs here, so the hook is called by hand. The selection has to come first,
  // because the hook copies the selected account into the page.
  const enter = (id: string) => {
    store.dispatch(AccountsActions.selectAccount({ accountId: id }));
    fixture.componentInstance.ionViewWillEnter();
    // The id in the URL proves whose transactions are asked for: entering 'save' must request
    // /accounts/save/.
    return http.expectOne(({ url }) => url.includes(`/accounts/${id}/`));
  };
  loadAccounts();
  // enter() runs while this object is built, so the page has been entered once when open()
  // resolves.
  return { enter, loadAccounts, request: enter(accountId), store };
}

it('still says why there are no transactions when only the accounts are loaded again', async () => {
  const { request, loadAccounts } = await open('spend');
  const message = 'Back on Monday.';
  const error = { message, stackError: { code: 'ACCOUNT_TRANSACTIONS_API_ERROR' } };
  request.flush(error, { status: 502, statusText: 'Bad' });
  await screen.findByText(message);
  loadAccounts();
  // Gives the reload a turn to take effect. Otherwise the next search could find the old message
  // before anything had a chance to clear it.
  await new Promise((resolve) => setTimeout(resolve));
  await screen.findByText(message);
  expect(screen.queryByText('Loading your transactions')).toBeNull();
});

it('shows the account that a link brings to the open page', async () => {
  const { enter } = await open('spend');
  await screen.findAllByText('Everyday');
  // Selecting 'save' alone would leave 'Everyday' on the page, since the ids differ. It is
  // entering again that brings the new account in.
  enter('save');
  await screen.findAllByText('Rainy day');
});

it('shows the savings target as soon as the transactions have come or failed', async () => {
  const { request, store } = await open('save');
  const goal = { goalId: 'goal', accountId: 'save', amount: 500, dateToAchieve: '2099-01-01' };
  store.dispatch(
    AccountsActions.getSavingsGoalsSuccess({ payload: [{ ...goal, frequency: 'WEEKLY' }] }),
  );
  await screen.findAllByText('Rainy day');
  // The goal is in the store already, but the request is still open, so the target is held back.
  // The failure with status 500 then releases it, just as a success would.
  expect(screen.queryByText('Your target')).toBeNull();
  request.flush(null, { status: 500, statusText: 'Down' });
  await screen.findByText('Your target');
});
