/*
 * Tests the date arithmetic by itself, then both stores together against a mocked HTTP backend.
 * `setUp` fixes the date at 25 December 2026, logs in customer 1 and returns helpers that log in
 * and out, answer calls and collect requests. The signal effects that load figures and preferences
 * are run by `TestBed.tick`, so the helpers tick before a test looks at the outcome.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import { provideAchievementsState } from '../achievements/provide-achievements-state';
import { CustomerDetailsActions } from '../customer/customer-details.actions';
import { provideCustomerState } from '../customer/provide-customer-state';
import { PayCycleStore } from '../pay-cycle/pay-cycle.store';
import { CashFlowFrequency, CashFlowPageView, CashFlowPeriod, CashFlowToggle } from './cash-flow';
import { CashFlowDataStore } from './cash-flow-data.store';
import { createEmptyCashFlowItems, getPeriodEndDate } from './cash-flow-periods';
import { CashFlowPreferencesStore } from './cash-flow-preferences.store';

// Columns are the day, the period and the first day after it. 25 December 2026 is a Friday; the
// 28th is a Monday and already belongs to the next week, which ends before 4 January. The Monday
// of 28 December starts week 1, which is odd, so a fortnight ends there; 4 January starts week 2,
// so the next one runs on to 11 January.
it.each([
  ['2026-12-25', CashFlowPeriod.Weekly, '2026-12-28'],
  ['2026-12-28', CashFlowPeriod.Weekly, '2027-01-04'],
  ['2026-12-27', CashFlowPeriod.Weekly, '2026-12-28'],
  ['2026-12-25', CashFlowPeriod.Fortnightly, '2026-12-28'],
  ['2026-12-28', CashFlowPeriod.Fortnightly, '2027-01-11'],
  // Weeks 53 and 1 are both odd: that fortnight lasts a week.
  ['2028-12-25', CashFlowPeriod.Fortnightly, '2029-01-01'],
  ['2026-12-01', CashFlowPeriod.Monthly, '2027-01-01'],
])('the period around %s, %s, ends before %s', (day, period, end) => {
  // Noon without a zone is local time. A bare date would be read as midnight UTC, which is still
  // the day before in zones west of it.
  expect(getPeriodEndDate(period, new Date(`${day}T12:00`))).toBe(end);
});

it('ends an empty chart with the current period', () => {
  // Index 0 lies twelve months before the given end, index 11 one month before it.
  const dates = createEmptyCashFlowItems(CashFlowPeriod.Monthly, '2027-01-01').map(
    ({ date }) => date,
  );
  expect([dates.length, dates[0], dates[11]]).toEqual([12, '2026-01-01', '2026-12-01']);
});

describe('for a customer', () => {
  function setUp() {
    // Months count from 0, so 11 is December. Only `Date` is faked; timers keep running for real.
    vi.useFakeTimers({ now: new Date(2026, 11, 25, 12), toFake: ['Date'] });
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(coreReducers),
        provideEffects(),
        provideAccountsState(),
        provideAchievementsState(),
        provideCustomerState(),
        CashFlowDataStore,
      ],
    });
    const store = TestBed.inject(Store);
    const bank = TestBed.inject(HttpTestingController);
    const logIn = (customerId: string) => {
      // Both actions are needed: the preferences take a customer id into account only while the
      // customer is authenticated.
      store.dispatch(AuthActions.loginSuccess({ payload: {} } as never));
      store.dispatch(
        CustomerDetailsActions.getCustomerDetailsSuccess({ payload: { customerId } } as never),
      );
      TestBed.tick();
    };
    // Comes before the stores are injected, so they start with a customer who is already logged
    // in.
    logIn('1');
    return {
      logIn,
      logOut: () => store.dispatch(AuthActions.logout()),
      preferences: TestBed.inject(CashFlowPreferencesStore),
      payCycles: TestBed.inject(PayCycleStore),
      figures: TestBed.inject(CashFlowDataStore),
      // `match` also removes what it finds from the open requests, so a second call returns only
      // newer ones. The comparison is with the path without its query, and an exact one, so the
      // default does not pick up the totals.
      requests: (path = '') => {
        TestBed.tick();
        return bank.match(({ url }) => url === `/api/insights/cash-flow${path}`);
      },
      // Fails unless exactly one request for pay cycles is open; called without arguments it
      // answers that there are none.
      answerPayCycles: (...data: object[]) =>
        bank
          .expectOne('/api/customer/1/paycycles')
          .flush(data.map((one) => ({ payCycleId: '1', customerId: '1', data: one }))),
    };
  }
  // The preferences are written to real local storage, which would carry over into the next test.
  beforeEach(() => localStorage.clear());
  afterEach(() => vi.useRealTimers());

  it('keeps the choice over a log-out, for the same customer alone', () => {
    const { preferences, logIn, logOut } = setUp();
    preferences.updateCashFlowPreferences({ frequency: CashFlowFrequency.Weekly });
    logOut();
    // The stored entry is marked '1', so customer 2 gets the monthly default. Nothing is written
    // for customer 2, and the entry is still there when customer 1 returns.
    logIn('2');
    expect(preferences.frequency()).toBe(CashFlowFrequency.Monthly);
    logOut();
    logIn('1');
    expect(preferences.frequency()).toBe(CashFlowFrequency.Weekly);
  });

  it('waits for the pay cycle, and asks for the days until its last one', () => {
    const { preferences, payCycles, figures, requests, answerPayCycles } = setUp();
    preferences.updateCashFlowPreferences({ frequency: CashFlowFrequency.PayCycle });
    payCycles.getPayCycles();
    figures.open(CashFlowPageView.Tile);
    // While the pay cycles load, `periodsKnown` is false and the request stays null.
    expect(requests()).toHaveLength(0);

    // Fortnights from 10 December start on the 24th and then on 7 January, so the current one ends
    // on 6 January. The tile asks for one period: 14 days back from 6 January is 23 December.
    answerPayCycles({ frequency: 'Fortnightly', startDate: '2026-12-10' });
    const [figuresRequest] = requests();
    const { request } = figuresRequest;
    expect(Object.fromEntries(request.params.keys().map((key) => [key, request.params.get(key)])))
      // The next payday is 7 January.
      .toEqual({
        accountIds: '',
        fromDate: '2026-12-23',
        toDate: '2027-01-06',
        period: 'fortnightly',
      });
    expect(preferences.frequency()).toBe(CashFlowFrequency.PayCycle);
    // An empty answer leads to the empty chart. Its end is 7 January, the day after `toDate`, so
    // the last period starts on 24 December.
    figuresRequest.flush([]);
    expect(figures.periods().at(-1)).toMatchObject({
      periodStart: '2026-12-24',
      periodEnd: '2027-01-06',
    });

    payCycles.getPayCycles();
    answerPayCycles();
    // Called for its tick alone, which runs the effect that switches the frequency back.
    requests();
    expect(preferences.frequency()).toBe(CashFlowFrequency.Monthly);
  });

  it('loads what a view shows once, and anew when the customer comes back', () => {
    const { figures, requests } = setUp();
    figures.open(CashFlowPageView.Trend);
    requests()[0].flush([{ date: '2026-12-01', in: 5, out: 3 }]);

    // The tab by itself requests nothing as long as the view is not one of the details.
    figures.setActiveDetailTabView(CashFlowToggle.Categories);
    figures.setActivePageView(CashFlowPageView.DetailOut);
    // The trend and the details compare the same twelve periods, so the figures already loaded
    // still fit.
    expect(requests()).toHaveLength(0);
    const [totals] = requests('/category-totals');
    expect(totals.request.params.get('baseType')).toBe('debit');
    totals.flush(null, { status: 500, statusText: 'Failed' });
    expect(figures.categoryTotals.error()).toBeTruthy();
    // The failed request is remembered in `params`, so a further tick does not send it again;
    // `getCategoryTotals` does.
    expect(requests('/category-totals')).toHaveLength(0);
    figures.getCategoryTotals();
    expect(requests('/category-totals')).toHaveLength(1);

    // A new month has begun: opening again moves `toDate` from 1 January to 1 February, and the
    // figures loaded for the old dates are dropped.
    vi.setSystemTime(new Date(2027, 0, 1, 12));
    figures.open(CashFlowPageView.Trend);
    const [next] = requests();
    expect(next.request.params.get('toDate')).toBe('2027-02-01');
    // Last month's figures don't stand in for this one's.
    expect(figures.periods().at(-1)).toMatchObject({ periodStart: '2027-01-01', in: 0 });
  });
});
