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
    request: (method: string) => http.expectOne({ method, url: '/api/customer-preferences' }),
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
      store.dispatch(
        ClientStorageActions.getClientStorageSuccess({ payload: { cachedCustomerPreferences } }),
      );
    },
  };
}

it('saves the whole document, with the changes made during a save in a second one', () => {
  const { store, request, order, reorder } = setUp();
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  const cardExpiry = { mailingAddressConfirmationDate: '2026-01-01' };
  request('GET').flush({ appPreferences: { cardExpiry }, name: 'Lex' });

  reorder('a', 'b', 'c');
  const first = request('PUT');
  expect(first.request.body).toMatchObject({
    name: 'Lex',
    appPreferences: {
      accountList: { accountOrder: ['a', 'b', 'c'], groupBy: 'bank' },
      cardExpiry,
    },
  });
  reorder('c', 'a');
  first.flush(null);
  expect(order()).toEqual(['c', 'a']);

  const second = request('PUT');
  expect(second.request.body.appPreferences.accountList.accountOrder).toEqual(['c', 'a']);
  second.flush(null);
});

it('never saves over a document that could not be loaded, but loads it for the next change', () => {
  const { store, http, request, reorder } = setUp();
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  request('GET').flush(null, { status: 500, statusText: 'Down' });
  expect(store.selectSignal(selectCustomerPreferencesReady)()).toBe(true); // the log-in goes on
  reorder('b', 'a');
  request('GET').flush(null, { status: 500, statusText: 'Down' });
  http.expectNone(() => true);
  expect(store.selectSignal(selectCustomerPreferencesSyncingError)()).toBeTruthy();

  reorder('b', 'a');
  request('GET').flush({ appPreferences: { accountList: { groupBy: 'account' } }, name: 'Lex' });
  expect(request('PUT').request.body).toMatchObject({
    name: 'Lex',
    appPreferences: { accountList: { accountOrder: ['b', 'a'], groupBy: 'account' } },
  });
});

it('loads the document for a new nickname, too', () => {
  const { store, request } = setUp();
  store.dispatch(CustomerPreferencesActions.updateCustomerNickname({ payload: 'Zed' }));
  request('GET').flush({ appPreferences: { accountList: { groupBy: 'account' } }, name: 'Lex' });
  const save = request('PUT');
  expect(save.request.body).toMatchObject({
    name: 'Zed',
    appPreferences: { accountList: { groupBy: 'account' } },
  });
  save.flush(null);
  expect(store.selectSignal(selectCustomerNickname)()).toBe('Zed');
});

it('saves a nickname and an order that are chosen together, whichever comes first', () => {
  const rename = CustomerPreferencesActions.updateCustomerNickname({ payload: 'Zed' });
  const { store, http, request, reorder } = setUp();
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  request('GET').flush({ appPreferences: {}, name: 'Lex' });
  const changes = [() => store.dispatch(rename), () => reorder('b', 'a')];
  for (const inOrder of [changes, changes.toReversed()]) {
    inOrder.forEach((change) => change());
    let held = {};
    for (let [save] = http.match(() => true); save; [save] = http.match(() => true)) {
      held = save.request.body;
      save.flush(null);
    }
    expect(held).toMatchObject({
      name: 'Zed',
      appPreferences: { accountList: { accountOrder: ['b', 'a'] } },
    });
    store.dispatch(CustomerPreferencesActions.updateCustomerNickname({ payload: 'Lex' }));
    request('PUT').flush(null);
    reorder('a', 'b');
    request('PUT').flush(null);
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
  expect(http.match(() => true)).toHaveLength(times);
  // The copy shows at once, with defaults for what it lacks.
  expect(store.selectSignal(selectCustomerNickname)()).toBe('Lex');
  expect(store.selectSignal(selectAppPreferences)()).toMatchObject({
    accountList: { accountOrder: ['a', 'b'], groupBy: 'account' },
    setAside: { splitIncomeFirstLanding: true },
  });
});

it('asks the bank at the next log-in when nobody heard what became of a save', async () => {
  const { store, request, reorder, keepOnDevice } = setUp();
  keepOnDevice(1);
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  reorder('b', 'a');
  request('PUT');
  await new Promise((resolve) => setTimeout(resolve));
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  request('GET');
});

it('puts a change on top of what another device has saved, though the document is still loading', () => {
  const { store, request, http, order, reorder, keepOnDevice } = setUp();
  const held = { appPreferences: { accountList: { groupBy: 'bank' } }, name: 'Zed' };
  keepOnDevice(25);
  store.dispatch(CustomerPreferencesActions.getCustomerPreferences());
  const load = request('GET');
  reorder('b', 'a');
  request('GET').flush(held);
  load.flush(held);
  expect(order()).toEqual(['b', 'a']);
  const [save] = http.match({ method: 'PUT' });
  expect(save.request.body).toMatchObject({
    name: 'Zed',
    appPreferences: { accountList: { accountOrder: ['b', 'a'], groupBy: 'bank' } },
  });
});

it('shows new modules at their place in a stored dashboard, and none that are gone', () => {
  const { modules, surpriseGreetings } = completeDashboard({
    modules: [
      { type: 'Graph', enabled: false },
      { type: 'Offers', enabled: true },
      { type: 'InOut', enabled: true },
    ],
    surpriseGreetings: false,
  });
  expect(modules.map(({ type }) => type)).toEqual([
    'PrimaryAccount',
    'BillPlanner',
    'CashFlow',
    'Graph',
    'SpendingFootprint',
    'InOut',
  ]);
  expect(modules[3].enabled).toBe(false);
  expect(surpriseGreetings).toBe(false);
});
