/*
 * Tests the preferences from the dispatched action to the HTTP request and back, with the real
 * store, reducers and effects, while HttpTestingController plays the back end. setUp gives each
 * test its own store and helpers that act for the customer, the bank and the device. Requests have
 * to be answered in the order in which the effects send them: a save is one GET and then one PUT.
 * Some tests leave an answer out or change it, as a lost connection or another device would.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { coreReducers } from '../../core/store/core-state';
import { CustomerPreferencesActions } from './customer-preferences.actions';
import { provideCustomerState } from './provide-customer-state';
import {
  selectAccountListPreferences,
  selectAppPreferences,
  selectCustomerNickname,
  selectCustomerPreferencesReady,
  selectCustomerPreferencesSyncingError,
} from './customer-preferences.selectors';
import { completeDashboard } from './customer-preferences-document';

function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(ClientStorageEffects),
      provideCustomerState(),
    ],
  });
  const store = TestBed.inject(Store);
  const http = TestBed.inject(HttpTestingController);
  return {
    store,
    http,
    // expectOne throws unless exactly one open request matches, so calling this is a check in
    // itself.
    request: (method: string) => http.expectOne({ method, url: '/api/customer-preferences' }),
    /** Each save asks first. */
    saveOnto: (held: object) => {
      // The GET must be answered before the PUT exists, because the save puts the change onto this
      // reply.
      http.expectOne({ method: 'GET', url: '/api/customer-preferences' }).flush(held);
      return http.expectOne({ method: 'PUT', url: '/api/customer-preferences' });
    },
    order: () => store.selectSignal(selectAccountListPreferences)().accountOrder,
    reorder: (...accountOrder: string[]) =>
      store.dispatch(
        CustomerPreferencesActions.setPartialAppPreferences({
          payload: { accountList: { accountOrder } },
        }),
      ),
    /** As the start of the app finds it. */
    keepOnDevice: (hoursAgo: number) => {
      const updated = new Date(Date.now() - hoursAgo * 3_600_000).toISOString();
      const appPreferences = { accountList: { accountOrder: ['a', 'b'], groupBy: 'account' } };
      const cachedCustomerPreferences = { appPreferences, name: 'Lex', updated } as never;
      // Fills the storage state as if it had just been read; the preferences slice itself still
      // holds nothing.
      store.dispatch(
        ClientStorageActions.getClientStorageSuccess({ payload: { cachedCustomerPreferences } }),
      );
    },
  };
}

it('saves the whole document, with the changes made during a save in a second one', () => {
  const { store, request, saveOnto, order, reorder } = setUp();
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  const cardExpiry = { mailingAddressConfirmationDate: '2026-01-01' };
  const held = { appPreferences: { cardExpiry }, name: 'Lex' };
  request('GET').flush(held);

  reorder('a', 'b', 'c');
  const first = saveOnto(held);
  // The grouping comes from the defaults and cardExpiry from the bank's reply; the change named
  // neither.
  expect(first.request.body).toMatchObject({
    name: 'Lex',
    appPreferences: {
      accountList: { accountOrder: ['a', 'b', 'c'], groupBy: 'bank' },
      cardExpiry,
    },
  });
  // The first PUT is still open here, so this change shows at once but its save waits its turn.
  reorder('c', 'a');
  first.flush(null);
  expect(order()).toEqual(['c', 'a']);

  // By now the bank holds the first body with a, b, c, and the later order c, a has to win over
  // it.
  const second = saveOnto(first.request.body);
  expect(second.request.body.appPreferences.accountList.accountOrder).toEqual(['c', 'a']);
  second.flush(null);
});

it('never saves over a document that could not be loaded, but loads it for the next change', () => {
  const { store, http, request, saveOnto, reorder } = setUp();
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  request('GET').flush(null, { status: 400, statusText: 'No' });
  expect(store.selectSignal(selectCustomerPreferencesReady)()).toBe(true); // the log-in goes on
  reorder('b', 'a');
  request('GET').flush(null, { status: 500, statusText: 'Down' });
  http.expectNone(() => true);
  expect(store.selectSignal(selectCustomerPreferencesSyncingError)()).toBeTruthy();

  // The failed change was dropped, so it is made again; the effect must still be listening after
  // an error.
  reorder('b', 'a');
  const held = { appPreferences: { accountList: { groupBy: 'account' } }, name: 'Lex' };
  request('GET').flush(held);
  expect(saveOnto(held).request.body).toMatchObject({
    name: 'Lex',
    appPreferences: { accountList: { accountOrder: ['b', 'a'], groupBy: 'account' } },
  });
});

it('loads the document for a new nickname, too', () => {
  const { store, saveOnto } = setUp();
  store.dispatch(CustomerPreferencesActions.updateCustomerNickname({ payload: 'Zed' }));
  // No load went before: the save's own GET supplies the account grouping that must survive the
  // renaming.
  const save = saveOnto({
    appPreferences: { accountList: { groupBy: 'account' } },
    name: 'Lex',
  });
  expect(save.request.body).toMatchObject({
    name: 'Zed',
    appPreferences: { accountList: { groupBy: 'account' } },
  });
  save.flush(null);
  expect(store.selectSignal(selectCustomerNickname)()).toBe('Zed');
});

it('saves a nickname and an order that are chosen together, whichever comes first', () => {
  const rename = CustomerPreferencesActions.updateCustomerNickname({ payload: 'Zed' });
  const { store, http, reorder } = setUp();
  const changes = [() => store.dispatch(rename), () => reorder('b', 'a')];
  const before = { appPreferences: {}, name: 'Lex' };
  let held: object;
  const answer = () => {
    // An answer can trigger the next request, so the loop runs until none is left. match takes all
    // that it finds off the list while only the first is answered, which works because the saves
    // queue up and leave one open at a time.
    for (let [next] = http.match(() => true); next; [next] = http.match(() => true)) {
      const isSave = next.request.method === 'PUT';
      // A PUT becomes what the bank holds, and a GET gets it back.
      held = isSave ? next.request.body : held;
      next.flush(isSave ? null : held);
    }
  };
  for (const inOrder of [changes, changes.toReversed()]) {
    held = before;
    // Forced, because after the first round the copy on the device is fresh and a plain load would
    // not ask.
    store.dispatch(CustomerPreferencesActions.getCustomerPreferences({ forceGet: true }));
    answer();
    inOrder.forEach((change) => change());
    answer();
    expect(held).toMatchObject({
      name: 'Zed',
      appPreferences: { accountList: { accountOrder: ['b', 'a'] } },
    });
  }
});

it.each([
  [23, false, 0],
  [25, false, 1],
  [1, true, 1],
])('with a copy that is %s hours old (forced: %s) it asks %s times', (hours, forceGet, times) => {
  const { store, http, keepOnDevice } = setUp();
  keepOnDevice(hours);
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences({ forceGet }));
  // A request that was sent stays unanswered, so what is checked below comes from the copy and the
  // defaults alone.
  expect(http.match(() => true)).toHaveLength(times);
  // The copy shows at once, with defaults for what it lacks.
  expect(store.selectSignal(selectCustomerNickname)()).toBe('Lex');
  expect(store.selectSignal(selectAppPreferences)()).toMatchObject({
    accountList: { accountOrder: ['a', 'b'], groupBy: 'account' },
    setAside: { splitIncomeFirstLanding: true },
  });
});

it('asks the bank at the next log-in when nobody heard what became of a save', async () => {
  const { store, request, saveOnto, reorder, keepOnDevice } = setUp();
  keepOnDevice(1);
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  reorder('b', 'a');
  // The PUT gets no answer, so the copy stays marked with a date in 1970 and counts as old.
  saveOnto({ appPreferences: { accountList: { accountOrder: ['a', 'b'] } }, name: 'Lex' });
  await new Promise((resolve) => setTimeout(resolve));
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  request('GET');
});

it.each([1, 25])(
  'saves only what was changed, with a copy that is %s hours old and another device at work',
  (hours) => {
    const { store, http, request, saveOnto, order, reorder, keepOnDevice } = setUp();
    const done = (...ids: string[]) => ({ completed: ids.map((id) => ({ id, timestamp: '' })) });
    const accountList = { accountOrder: ['a', 'b'], groupBy: 'bank' };
    const held = { appPreferences: { accountList }, name: 'Zed' };
    // Answers whatever loads are open: with the copy of 25 hours both the plain load and the
    // change ask, with that of 1 hour only the save does. A cancelled request is passed over,
    // since flushing it would throw.
    const load = () =>
      http.match({ method: 'GET' }).forEach((get) => get.cancelled || get.flush(held));
    keepOnDevice(hours);
    store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
    reorder('b', 'a');
    load();
    load();
    expect(order()).toEqual(['b', 'a']);
    const save = request('PUT');
    // The name Lex and the grouping by account stood only in the copy; the customer did not change
    // them, so the bank's values are kept.
    expect(save.request.body).toMatchObject({
      name: 'Zed',
      appPreferences: { accountList: { accountOrder: ['b', 'a'], groupBy: 'bank' } },
    });
    save.flush(null);
    load();

    const achievements = done('mine') as never;
    store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { achievements } }),
    );
    // Another device has renamed the customer and added an achievement since the last save.
    const since = { ...held, appPreferences: { achievements: done('theirs') }, name: 'Zoe' };
    // Both achievements stay, the bank's first, and the new name is not overwritten with the Zed
    // held before.
    expect(saveOnto(since).request.body).toMatchObject({
      name: 'Zoe',
      appPreferences: { achievements: done('theirs', 'mine') },
    });
  },
);

it('shows new modules at their place in a stored dashboard, and none that are gone', () => {
  const { modules, surpriseGreetings } = completeDashboard({
    modules: [
      { type: 'Graph', enabled: false },
      { type: 'Offers', enabled: true },
      { type: 'InOut', enabled: true },
    ],
    surpriseGreetings: false,
  });
  // Offers is still in the list while the missing modules go in, so SpendingFootprint lands at
  // index 4, between Graph and Offers; only then is Offers removed.
  expect(modules.map(({ type }) => type)).toEqual([
    'PrimaryAccount',
    'BillPlanner',
    'CashFlow',
    'Graph',
    'SpendingFootprint',
    'InOut',
  ]);
  // Graph keeps its stored setting; only modules that were missing are added as enabled.
  expect(modules[3].enabled).toBe(false);
  expect(surpriseGreetings).toBe(false);
});
