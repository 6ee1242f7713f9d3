/*
 * Tests the insights actions, effects, reducer and selectors together, in a store whose HTTP calls
 * are answered by hand. A test dispatches actions, claims the requests they cause, answers some of
 * them and then looks at the state or at the next request. Requests left unclaimed fail the test
 * at its end, so the tests also prove which calls are not made. The date is fixed, as the expected
 * periods depend on it.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import type { PartialAppPreferences } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { provideCustomerState } from '../customer/provide-customer-state';
import { MerchantsActions } from '../merchants/merchants.slice';
import { provideMerchantsState } from '../merchants/provide-merchants-state';
import { InsightsActions } from './insights.actions';
import {
  selectInOut,
  selectSavingAccountDailyBalances,
  selectScheduledTransfers,
  selectTodos,
} from './insights.selectors';
import { loadPeriods } from './load-insights';
import { provideInsightsState } from './provide-insights-state';
import { TransactionEnrichmentStore } from './transaction-enrichment.store';

function setUp() {
  // Wednesday 4 March 2026, 9 o'clock: months count from 0. Date alone is faked, so timers still
  // run for code that waits.
  vi.useFakeTimers({ now: new Date(2026, 2, 4, 9), toFake: ['Date'] });
  // What an earlier test stored on the device must not carry over.
  localStorage.clear();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideCustomerState(),
      provideAccountsState(),
      provideInsightsState(),
      provideMerchantsState(),
    ],
  });
  const store = TestBed.inject(Store);
  const http = TestBed.inject(HttpTestingController);
  return {
    store,
    // Fails unless exactly one such request is open, and claims it. The url is compared without
    // its query parameters.
    request: (path: string) => http.expectOne(({ url }) => url === `/api/insights${path}`),
    load: (todos = [{ actionId: 'a' }, { actionId: 'b' }]) => {
      store.dispatch(InsightsActions.getInsights());
      http.expectOne(({ url }) => url === '/api/insights').flush({ todos });
    },
    todos: () =>
      store
        .selectSignal(selectTodos)()
        .map(({ actionId }) => actionId),
  };
}

afterEach(() => {
  // Claimed requests no longer count here, whether or not they were answered.
  TestBed.inject(HttpTestingController).verify();
  vi.useRealTimers();
});

const failure = { status: 400, statusText: 'Failed' };

it('refreshes what is known, and loads the whole where it is missing', () => {
  const { store, request, load, todos } = setUp();
  const refresh = () => store.dispatch(InsightsActions.refreshInsights());
  refresh();
  // Nothing has been loaded yet, so the refresh asks for the whole. After this failure the next
  // one does so again.
  request('').flush(null, failure);
  refresh();
  request('').flush({ todos: [{ actionId: 'a' }] });

  refresh();
  // The transfer of 3 March is past and has to go; that of today stays and shows the nickname as
  // its label.
  request('/refresh').flush({
    scheduledTransfers: {
      scheduledTransferDetails: [
        { transferId: 'yesterday', nextTransferDate: '2026-03-03T00:00:00' },
        {
          transferId: 'today',
          nextTransferDate: '2026-03-04',
          accountLabel: 'Spend',
          nickname: 'Ed',
        },
      ],
    },
  });
  // The refresh reply holds no to-dos, and the loaded one is still there.
  expect(todos()).toEqual(['a']);
  expect(store.selectSignal(selectScheduledTransfers)()?.scheduledTransferDetails).toMatchObject([
    { transferId: 'today', accountLabel: 'Ed' },
  ]);

  // A refresh beside a load that still runs must not pass for the whole.
  store.dispatch(InsightsActions.getInsights());
  refresh();
  // Two requests went to the same url, the first already cancelled, so expectOne would fail here.
  const [given, taken] = TestBed.inject(HttpTestingController).match(
    ({ url }) => url === '/api/insights',
  );
  expect(given.cancelled).toBe(true);
  taken.flush({ todos: [] });
  load();
});

it('takes today’s balance into the history, and loads all days where there is none', () => {
  const { store, request } = setUp();
  const refresh = () => store.dispatch(InsightsActions.refreshPeriodicBalances());
  const history = (...amounts: number[]) => ({
    periodicBalances: amounts.map((amount) => ({ amount, date: '2026-03-04' })),
  });
  // Query parameters are text, hence the days as a string.
  const answer = (days: string, ...amounts: number[]) => {
    const sent = request('/periodic-balances');
    expect(sent.request.params.get('nbDays')).toBe(days);
    sent.flush({ dailyBalances: history(...amounts), weeklyBalances: history(...amounts) });
  };
  refresh();
  // No history exists, so all days are asked for. The second refresh comes while this call runs
  // and asks for all days again, instead of for today alone.
  const early = request('/periodic-balances');
  refresh(); // after a payment
  expect(early.cancelled).toBe(true);
  answer('365', 10, 20, 30);
  refresh();
  // Now a history is known: 0 days are asked for, and 35 takes the place of 30.
  answer('0', 35);
  const balances = store.selectSignal(selectSavingAccountDailyBalances)()?.periodicBalances;
  expect(balances?.map(({ amount }) => amount)).toEqual([10, 20, 35]);
});

it('remembers two to-dos that are dismissed at once', async () => {
  const { store, load, todos } = setUp();
  load();
  store.dispatch(InsightsActions.removeTodo({ payload: 'a' }));
  // Sent before the first removal has been waited for, so neither may overwrite what the other
  // stores.
  store.dispatch(InsightsActions.removeTodo({ payload: 'b' }));
  await vi.waitFor(() => expect(todos()).toEqual([]));
  const dismissed = store.selectSignal(clientStorageSelectors.selectDismissedToDoTiles);
  expect(dismissed()).toEqual(['a', 'b']);
});

it('keeps comparing periods when a link opened their page before the customer’s preferences came', () => {
  const { store, request } = setUp();
  TestBed.runInInjectionContext(loadPeriods);
  store.dispatch(InsightsActions.getInOut(12));
  // Twelve months that end with March 2026 begin on 1 April 2025.
  expect(request('/in-out').request.params.get('fromDate')).toBe('2025-04-01');
  store.dispatch(CustomerPreferencesActions.getCustomerPreferencesError({ payload: 'failed' }));
  // Runs the pending signal effects, which react to the failed preferences.
  TestBed.tick();
  // The earlier request is claimed already, so this is a new one, and it must still span 12
  // months.
  expect(request('/in-out').request.params.get('fromDate')).toBe('2025-04-01');
  // Claimed without an answer, just for the check after the test.
  request('/periodic-balances');
  request('/spending-footprint');
});

it('brings other figures when other periods or accounts are chosen, whatever was on its way', () => {
  const { store, request } = setUp();
  const choose = (payload: PartialAppPreferences) =>
    store.dispatch(CustomerPreferencesActions.setPartialAppPreferences({ payload }));
  const sent = (path: string, name: string) => request(path).request.params.get(name);
  TestBed.runInInjectionContext(loadPeriods);
  store.dispatch(CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload: {} }));
  TestBed.tick();
  request('/periodic-balances').flush({ dailyBalances: null, weeklyBalances: null });
  request('/in-out').flush([{ in: 400, out: 300 }]);
  // Left open on purpose, to see it cancelled by the new choice.
  const month = request('/spending-footprint');
  store.dispatch(MerchantsActions.getMerchantsFootprint());
  // Even a failed call has to be made again for the new period, as checked below.
  request('/spending-footprint-by-merchant').error(new ProgressEvent('error'));

  const weeks = { frequency: 'Weekly', value: 'Monday' } as const;
  choose({ inOut: weeks, spendingFootprint: weeks, savingsGraph: { accounts: ['linked'] } });
  expect(month.cancelled).toBe(true);
  // The monthly totals are gone before the weekly ones arrive, so they cannot be shown as weeks.
  expect(store.selectSignal(selectInOut)()).toBeNull();
  expect(sent('/in-out', 'period')).toBe('week');
  // The Monday of the week that holds Wednesday 4 March.
  expect(sent('/spending-footprint', 'fromDate')).toBe('2026-03-02');
  expect(sent('/spending-footprint-by-merchant', 'fromDate')).toBe('2026-03-02');
  expect(sent('/periodic-balances', 'accounts')).toBe('linked');

  // Neither this change nor the one after the logout may ask for figures: an unclaimed request
  // would fail the check after the test.
  choose({ inOut: { actionTileEnabled: false } }); // no other figures
  store.dispatch(AuthActions.logout());
  choose({ inOut: { frequency: 'Monthly', value: '1' } });
  TestBed.inject(HttpTestingController).match('/api/customer-preferences'); // the saves
});

it('brings the figures that stand in for a cash flow when it is switched off during a visit', () => {
  const { store, request } = setUp();
  const http = TestBed.inject(HttpTestingController);
  // Answers the flag request, then lets the signal effects see the new value.
  const release = (enabled: boolean) => {
    TestBed.inject(FeatureFlagService).initialiseIdentityFeatureFlags().subscribe();
    http.expectOne('/api/feature-flags/identity').flush({ cashFlowReleased: { enabled } });
    TestBed.tick();
  };
  release(true);
  TestBed.inject(TransactionEnrichmentStore).getEnrichmentServicesAvailable();
  request('/enrichment-services-available').flush({ enrichmentServicesAvailable: true });
  TestBed.runInInjectionContext(loadPeriods);
  store.dispatch(CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload: {} }));
  TestBed.tick();
  request('/periodic-balances');
  // With the cash flow on, nothing but the balances was asked for.
  http.verify();

  // Switching it off must bring the totals and the footprint without loadPeriods being called
  // again.
  release(false);
  request('/in-out');
  request('/spending-footprint');
});
