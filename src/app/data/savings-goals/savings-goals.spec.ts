/*
 * Checks savings goals in two ways: the helper's sums and tile flags as plain functions, and the
 * flow through a real store with its effects. In the second part HTTP, dialogs and tracking are
 * replaced, so a test plays the bank by answering requests in the order in which the effects send
 * them.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import type { SavingsGoalFrequency } from '../../core/model/dates';
import { DialogData } from '../../core/overlays/dialog-data';
import { DialogService } from '../../core/overlays/dialog.service';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { coreReducers } from '../../core/store/core-state';
import { UiEffects } from '../../core/store/ui.effects';
import { UiActions } from '../../core/store/ui.slice';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { Account } from '../accounts/account';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountsFeature } from '../accounts/accounts.slice';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import type { ScheduledTransfer } from '../scheduled-payments/scheduled-transfer';
import type { SavingsGoal } from './savings-goal';
import { SavingsGoalActionService } from './savings-goal-action.service';
import { savingsGoalHelper } from './savings-goal-helper';

const account = (id: string, available: number) =>
  ({ id, type: 'SAVINGS', label: id, balance: { available } }) as Account;
/**
 * `more` comes last, so it can override the defaults, the id included. The default id follows from
 * the account, so two goals of one account share it unless told otherwise.
 */
const goal = (accountId: string, amount: number, more: Partial<SavingsGoal> = {}): SavingsGoal => ({
  goalId: `goal of ${accountId}`,
  accountId,
  amount,
  dateToAchieve: '2031-01-01',
  frequency: 'MONTHLY',
  ...more,
});

describe('with the clock set', () => {
  // Just `Date` is replaced, so timers go on as usual.
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  // The columns are today, the day, frequency, amount, balance and deposit. 10 March to 12 October
  // is 7 full months, plus one as today is not after the 15th: 600 / 8 = 75. From 20 March nothing
  // is added: 600 / 7 rounds to 86. A span of 0 periods counts as 1. For fortnights, 3 weeks give
  // 1.5, rounded to 2, and 1 week gives 0.5, rounded to 1.
  it.each<[string, string, SavingsGoalFrequency, number, number, number | null]>([
    ['2026-03-10', '2026-10-12', 'MONTHLY', 1000, 400, 75],
    ['2026-03-20', '2026-10-22', 'MONTHLY', 1000, 400, 86],
    ['2026-03-10', '2026-03-30', 'MONTHLY', 1000, 400, 600],
    ['2026-03-10', '2026-03-16', 'WEEKLY', 1000, 400, 600],
    ['2026-03-10', '2026-04-01', 'FORTNIGHTLY', 1000, 0, 500],
    ['2026-03-10', '2026-03-18', 'FORTNIGHTLY', 1000, 0, 1000],
    ['2026-03-10', '2029-03-10', 'WEEKLY', 1001, 1000, 0],
    ['2026-03-10', '2026-10-12', 'UNKNOWN', 1000, 400, null],
  ])('on %s a goal for %s asks %s', (today, date, frequency, amount, balance, deposit) => {
    // Noon, while the target is parsed as midnight local time: 10 to 16 March is 5.5 days and so 0
    // full weeks.
    vi.setSystemTime(new Date(`${today}T12:00`));
    expect(
      savingsGoalHelper.calculateDepositsForSavingsGoal(amount, frequency, balance, date),
    ).toBe(deposit);
  });
});

// The goal is 1000, and a balance of exactly 1000 reaches it. Details vanish just for a goal that
// is late and not reached. The frequency of a reached goal shows if a transfer feeds it. No clock
// is set here, so the days are compared with the real one.
it.each([
  ['not reached', 900, '2031-01-01', undefined, { goalMet: false, details: true, frequency: true }],
  ['reached', 1000, '2031-01-01', undefined, { goalMet: true, details: true, frequency: false }],
  ['too late', 900, '2020-01-01', undefined, { goalMet: false, details: false, frequency: true }],
  ['reached, late', 1000, '2020-01-01', 't', { goalMet: true, details: true, frequency: true }],
])('says of a goal what matters: %s', (_, balance, dateToAchieve, transferId, expected) => {
  const settings = savingsGoalHelper.getSavingGoalTileSetting(
    goal('save', 1000, { dateToAchieve, transferId }),
    account('save', balance),
  );
  expect({
    goalMet: settings?.goalMet,
    details: settings?.shouldDisplayGoalDetails,
    frequency: settings?.shouldDisplayGoalFrequency,
  }).toEqual(expected);
});

it('shows the amount and rhythm of the transfer that feeds the goal', () => {
  // 24.5 is rounded up to 25, and the frequency is upper-cased before it is looked up.
  const transfer = { transferAmount: 24.5, frequency: 'Fortnightly' } as ScheduledTransfer;
  const fed = goal('save', 1000, { transferId: 't' });
  const show = (transfer?: ScheduledTransfer) =>
    savingsGoalHelper.getSavingGoalTileSetting(fed, account('save', 0), transfer);
  expect(show(transfer)).toMatchObject({ depositAmount: 25, depositFrequency: 'FORTNIGHTLY' });
  // The goal names a transfer that isn't at hand, so null is expected rather than a deposit worked
  // out from the goal's own monthly rhythm.
  expect(show()).toMatchObject({ depositAmount: null, depositFrequency: null });
});

describe('in the store', () => {
  const show = vi.fn<(data: DialogData) => void>();
  let store: Store;
  let http: HttpTestingController;

  beforeEach(() => {
    // The mock is shared by the tests, so calls from an earlier one would be counted.
    show.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(coreReducers),
        provideEffects(UiEffects, ClientStorageEffects),
        provideAccountsState(),
        { provide: DialogService, useValue: { show } },
        { provide: TrackingService, useValue: { trackAnonymousEvent: vi.fn() } },
      ],
    });
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    // At these balances a goal of 1000 for "save" is open, and one of 5000 for "trip" is reached.
    const accounts = [account('save', 100), account('trip', 5000)];
    store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: accounts }));
  });

  it('saves only the goal again when its transfer runs already', async () => {
    const service = TestBed.inject(SavingsGoalActionService);
    store.dispatch(AccountsActions.selectAccount({ accountId: 'save' }));
    const payload = { amount: 1000, dateToAchieve: '2031-01-01' };
    store.dispatch(AccountsActions.setSavingsGoalAmountAndDate({ payload }));
    void service.updateOrCreateGoal({ ...service.entered('WEEKLY')!, transferId: 't' });
    // Matches by method, since a load of the list may be open at the same time.
    const saving = () => http.expectOne(({ method }) => method === 'POST');
    const first = saving();
    first.flush({}, { status: 400, statusText: 'Bad' });
    await vi.waitFor(() => expect(show).toHaveBeenCalled());
    // Presses the dialog's first button, which starts the second try.
    show.mock.lastCall?.[0].buttons?.[0].handler?.();
    const second = saving();
    expect(second.request.body).toEqual(first.request.body);
    expect(second.request.body).toMatchObject({ transferId: 't', frequency: 'WEEKLY' });
    second.flush({ ...second.request.body, goalId: 'new' });
    // The one call is that of the failed try: the success adds no dialog.
    expect(show).toHaveBeenCalledTimes(1);
  });

  it('sets a goal anew that was deleted on another device, at the second try', async () => {
    const service = TestBed.inject(SavingsGoalActionService);
    const known = goal('save', 1000);
    store.dispatch(AccountsActions.getSavingsGoalsSuccess({ payload: [known] }));
    const first = service.save(known);
    // The update asks for the bank's goal first. An empty list means that it is gone, so no patch
    // is sent.
    http.expectOne('/api/savings-goals').flush([]);
    await expect(first).rejects.toBeDefined();
    // This is the reload after the failure. It empties the list in the store, and the next save
    // becomes a creation.
    http.expectOne('/api/savings-goals').flush([]);
    void service.save(known);
    http.expectOne(({ method }) => method === 'POST');
  });

  it('leaves a goal the transfer that another device has changed', () => {
    const known = goal('save', 1000, { transferId: 'old' });
    store.dispatch(AccountsActions.getSavingsGoalsSuccess({ payload: [known] }));
    void TestBed.inject(SavingsGoalActionService).save({ ...known, amount: 1200 });
    // The store still says "old" and the customer changed the amount alone, so the bank's "new"
    // has to survive.
    http.expectOne('/api/savings-goals').flush([{ ...known, transferId: 'new' }]);
    const { request } = http.expectOne(({ method }) => method === 'PATCH');
    expect(request.body).toMatchObject({ amount: 1200, transferId: 'new' });
  });

  it('goes on with the new transfer when the goal is loaded while it is being changed', () => {
    const known = goal('save', 1000, { transferId: 'old' });
    store.dispatch(AccountsActions.selectAccount({ accountId: 'save' }));
    // Selected with "old"; the list that arrives next holds "new" for the same goal id.
    store.dispatch(AccountsActions.setSelectedSavingsGoal({ payload: known }));
    const payload = [{ ...known, transferId: 'new' }];
    store.dispatch(AccountsActions.getSavingsGoalsSuccess({ payload }));
    const entered = TestBed.inject(SavingsGoalActionService).entered();
    expect(entered).toMatchObject({ transferId: 'new' });
  });

  // The columns are a label, the status of the DELETE, the goals the bank then lists and how many
  // stay in the store. In the last row the id is gone, but the account has another goal, so the
  // deletion counts as failed.
  it.each([
    ['a lost reply: gone', 504, [], 0],
    ['a lost reply: still there', 504, [goal('save', 1000)], 1],
    ['the refusal of a second try: gone', 404, [], 0],
    ['a refusal: replaced on another phone', 404, [goal('save', 7000, { goalId: 'new' })], 1],
  ])('asks the bank after %s', (_, status, held, left) => {
    const goals = store.selectSignal(accountsFeature.selectSavingsGoals);
    store.dispatch(AccountsActions.getSavingsGoalsSuccess({ payload: [goal('save', 1000)] }));
    store.dispatch(AccountsActions.deleteSavingsGoal({ goalId: 'goal of save' }));
    const deletion = http.expectOne(({ method }) => method === 'DELETE');
    deletion.flush(null, { status, statusText: 'Not deleted' });
    http.expectOne('/api/savings-goals').flush(held);
    // A failed deletion leaves the store's list as it was, and the reload it sets off isn't
    // answered here, so 1 stands for the goal known before.
    expect(goals()).toHaveLength(left);
  });

  it('shows a goal that the bank has saved though nobody heard so', () => {
    const goals = store.selectSignal(accountsFeature.selectSavingsGoals);
    const payload = goal('save', 1000);
    const lost = { status: 504, statusText: 'Later' };
    store.dispatch(AccountsActions.createSavingsGoal({ payload }));
    http.expectOne(({ method }) => method === 'POST').flush(null, lost);
    // The check after the lost reply fails too, so the creation ends as an error. That leads to
    // the reload answered next, which brings the goal.
    http.expectOne('/api/savings-goals').flush(null, lost);
    http.expectOne('/api/savings-goals').flush([payload]);
    expect(goals()).toEqual([payload]);
  });

  it('remembers which reached goals have celebrated', async () => {
    const shown = store.selectSignal(clientStorageSelectors.selectClientStorage);
    // Reached at a balance of 100, so the reached goals aren't empty when "trip" is raised to
    // 9000. Otherwise the effect would take its other path and store no items.
    const other = goal('save', 50);
    for (const [amount, celebrated] of [
      [5000, ['goal of trip']],
      [9000, []],
      [5000, ['goal of trip']],
    ] as const) {
      const payload = [other, goal('trip', amount)];
      store.dispatch(AccountsActions.getSavingsGoalsSuccess({ payload }));
      store.dispatch(UiActions.manageSavingsGoalsAchievedState({ payload: 'goal of trip' }));
      // The record passes through further effects, so the test waits until it shows up.
      await vi.waitFor(() => expect(shown().savingsGoalAnimationDisplayed).toEqual(celebrated));
    }
  });
});
