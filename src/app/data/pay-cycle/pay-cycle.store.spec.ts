/*
 * Runs the pay cycle store against a fake HTTP back end, with the customer state and the effects
 * that sync the views in place. Each test starts with setUp, which answers the first load, and
 * then answers the requests in the order in which the store sends them. A save sends a GET of the
 * list before its PUT or POST, so a test must flush that GET before it can expect the write.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { CustomerDetailsActions } from '../customer/customer-details.actions';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAppPreferences } from '../customer/customer-preferences.selectors';
import { provideCustomerState } from '../customer/provide-customer-state';
import { getNextWeekdayIso } from '../insights/pay-day';
import { FollowPayCycleEffects } from './follow-pay-cycle.effects';
import { PayCycleStore } from './pay-cycle.store';

const url = '/api/customer/c1/paycycles';
/**
 * Weekday 5 is a Friday, as is the start date.
 */
const weekly = {
  customerId: 'c1',
  payCycleId: 'p1',
  data: {
    amount: 900,
    nickname: 'Pay day',
    frequency: 'Weekly',
    weekday: 5,
    startDate: '2026-01-02',
  },
};

/**
 * Starts with the weekly pay cycle; an empty list stands for a customer who has none.
 */
async function setUp(payCycles: object[] = [weekly]) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(FollowPayCycleEffects),
      provideCustomerState(),
    ],
  });
  const state = TestBed.inject(Store);
  const store = TestBed.inject(PayCycleStore);
  const bank = TestBed.inject(HttpTestingController);
  state.dispatch(CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload: {} }));
  // The request is held back until the details below bring the customer's id, so it can be
  // expected only after that dispatch.
  store.getPayCycles();
  // The customer's id is not known yet on a new device.
  state.dispatch(
    CustomerDetailsActions.getCustomerDetailsSuccess({ payload: { customerId: 'c1' } as never }),
  );
  bank.expectOne(url).flush(payCycles);
  return { state, store, bank, preferences: state.selectSignal(selectAppPreferences) };
}

it('keeps what was saved while an older answer was on its way', async () => {
  const { store, bank } = await setUp();
  store.getPayCycles();
  // Taking it here removes it from the open requests, so that the next expectOne(url) finds the
  // GET of the save alone.
  const late = bank.expectOne(url);
  store.setDraftPayCycleIncomeAmount('950');
  void store.saveDraftPayCycle();
  bank.expectOne(url).flush([weekly]);
  bank.expectOne(`${url}/p1`).flush(null);
  // The list has been replaced since this load began, so its 900 must not undo the 950.
  late.flush([weekly]);
  expect(store.activePayCycle()?.data.amount).toBe(950);
});

it('takes the views that follow the paydays along, and back to months when the last pay cycle goes', async () => {
  const { store, bank, preferences } = await setUp();
  store.setDraftPayCycleFrequency({
    frequency: 'Monthly',
    value: new Date(2026, 0, 15).toISOString(),
  });
  void store.saveDraftPayCycle();
  bank.expectOne(url).flush([weekly]);
  const save = bank.expectOne(`${url}/p1`);
  // The bank still holds what the store knew, so the draft is sent whole: day 15 from the
  // selection, 900 from before.
  expect(save.request.body.data).toMatchObject({ frequency: 'Monthly', day: 15, amount: 900 });
  expect(save.request.body.data).not.toHaveProperty('weekday');
  save.flush(null);
  // Only the bank knows that they follow: it was chosen on another device.
  const inOut = { frequency: 'Weekly', frequencyPreferenceIsPayCycle: true, value: 'Friday' };
  // A cancelled request cannot be flushed, and would throw.
  const answer = () =>
    bank
      .match({ method: 'GET', url: '/api/customer-preferences' })
      .filter(({ cancelled }) => !cancelled)
      .forEach((question) => question.flush({ appPreferences: { inOut } }));
  // The effect works asynchronously, so its request may not be there at the first try; each new
  // try answers what has come in by then.
  await vi.waitFor(() => {
    answer();
    expect(preferences().inOut).toMatchObject({ frequency: 'Monthly', value: '15' });
  });

  void store.removeActivePayCycle();
  // A removal sends its DELETE at once, without asking for the list first as a save does.
  bank.expectOne(`${url}/p1`).flush(null);
  expect(store.isPayCycleSet()).toBe(false);
  await vi.waitFor(() => {
    answer();
    expect(preferences()).toMatchObject({
      inOut: { frequency: 'Monthly', value: null, frequencyPreferenceIsPayCycle: false },
      billPlanner: { selectedTab: 'MONTHLY' },
      payCycle: { showMoneyRain: false },
    });
  });
});

it('keeps a known pay cycle when a save fails, and forgets it at the logout', async () => {
  const { state, store, bank } = await setUp();
  store.setDraftPayCycleIncomeAmount('1200.50');
  const saving = store.saveDraftPayCycle();
  bank.expectOne(url).flush([weekly]);
  // A refused save is not checked against the list: it rejects straight away, with no further GET
  // to answer.
  bank.expectOne(`${url}/p1`).flush(null, { status: 400, statusText: 'Bad' });
  await expect(saving).rejects.toBeTruthy();
  // This error belongs to loading alone; a failed save reaches its caller through the promise.
  expect(store.loadError()).toBeNull();
  expect(store.activePayCycle()).toEqual(weekly);
  store.resetDraft();
  // The draft had kept the 1200.50 that was not saved.
  expect(store.draftPayCycleAmount()).toBe(900);

  state.dispatch(AuthActions.logout());
  expect(store.activePayCycle()).toBeUndefined();
});

it('makes one pay cycle when the reply is lost, and sees that one is gone', async () => {
  const { store, bank } = await setUp([]);
  store.setDraftPayCycleFrequency({
    frequency: 'Fortnightly',
    value: new Date(2026, 0, 15).toISOString(),
  });
  const saving = store.saveDraftPayCycle();
  bank.expectOne({ method: 'GET', url }).flush([]);
  const create = bank.expectOne({ method: 'POST', url });
  expect(create.request.body).not.toHaveProperty('payCycleId');
  // The reply is lost, so the store cannot tell whether the pay cycle was made and asks for the
  // list again.
  create.error(new ProgressEvent('error'));
  bank.expectOne({ method: 'GET', url }).flush([weekly]);
  await saving;
  // The one found in the list counts as the one just made, and no second POST is sent.
  expect(store.payCycles()).toEqual([weekly]);

  void store.removeActivePayCycle();
  bank.expectOne(`${url}/p1`).error(new ProgressEvent('error'));
  // An empty list proves that the pay cycle is gone, so the lost reply to the DELETE counts as a
  // success.
  bank.expectOne({ method: 'GET', url }).flush([]);
  expect(store.isPayCycleSet()).toBe(false);
});

it('changes the pay cycle that another device has made, in place of a second one', async () => {
  const { store, bank } = await setUp([]);
  const value = new Date(2026, 0, 15).toISOString();
  store.setDraftPayCycleFrequency({ frequency: 'Monthly', value });
  const saving = store.saveDraftPayCycle();
  bank.expectOne({ method: 'GET', url }).flush([weekly]);
  // The draft has no id known to the bank, so the first pay cycle held there is changed instead.
  bank.expectOne({ method: 'PUT', url: `${url}/p1` }).flush(null);
  await saving;
  expect(store.payCycles()).toMatchObject([{ payCycleId: 'p1', data: { frequency: 'Monthly' } }]);

  const since = { ...weekly, data: { ...weekly.data, amount: 1000 } };
  store.setDraftPayCycleNickname('Wages');
  void store.saveDraftPayCycle();
  bank.expectOne({ method: 'GET', url }).flush([since]);
  const save = bank.expectOne({ method: 'PUT', url: `${url}/p1` });
  // Only the name was changed here, so the amount of 1000 and the weekly payday that the bank now
  // holds both stay.
  expect(save.request.body.data).toEqual({ ...since.data, nickname: 'Wages' });
});

it('leaves the payday that another device has chosen, where only the name is changed', async () => {
  const { store, bank } = await setUp();
  // The same Friday is chosen again. This may give a new start date, but the next payday stays the
  // same, so it does not count as moved.
  store.setDraftPayCycleFrequency({ frequency: 'Weekly', value: getNextWeekdayIso(5) });
  store.setDraftPayCycleNickname('Wages');
  const saving = store.saveDraftPayCycle();
  const data = { amount: 900, nickname: 'Pay day', frequency: 'Monthly', day: 15 };
  bank.expectOne(url).flush([{ ...weekly, payCycleId: 'p2', data }]);
  // The known p1 is no longer listed, so the change goes to p2, which took its place.
  const save = bank.expectOne({ method: 'PUT', url: `${url}/p2` });
  expect(save.request.body.data).toEqual({ ...data, nickname: 'Wages' });
  save.flush(null);
  await saving;
  expect(store.activePayCycle()?.data).toEqual({ ...data, nickname: 'Wages' });
});
