/*
 * Tests `TrackingService` together with the real collector service, whose browser version reports
 * each request as an 'analytics' event on the window. `heard` gathers those requests in order.
 * Modals and dialogs are replaced, so that a test can announce a modal and count the warnings.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { ModalService } from '../../core/overlays/modal.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { coreReducers } from '../../core/store/core-state';
import { UiActions } from '../../core/store/ui.slice';
import { TrackingService } from './tracking.service';

let heard: unknown[];
const hear = (event: Event) => heard.push((event as CustomEvent).detail);
const modalDisplayed$ = new Subject<string>();
const dialogs = { show: vi.fn() };
/**
 * Most tracking methods return before their work is done and give no promise to await, so the
 * tests pause briefly instead.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(() => {
  heard = [];
  // The mock is shared by all tests, and its calls would otherwise add up.
  dialogs.show.mockClear();
  addEventListener('analytics', hear);
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', children: [] }]),
      provideStore(coreReducers),
      provideEffects(),
      { provide: ModalService, useValue: { modalDisplayed$ } },
      { provide: DialogService, useValue: dialogs },
    ],
  });
});
afterEach(() => removeEventListener('analytics', hear));

it('reports who, which screens and which modals, once each', async () => {
  const tracking = TestBed.inject(TrackingService);
  await tracking.trackView('/too-early');
  await tracking.initialize();
  // `initialize` has subscribed already. This second call must replace those subscriptions, or
  // each report would arrive twice.
  tracking.initSubscribers();
  // Drops the 'UKN' user id that `initialize` reports.
  heard = [];

  const store = TestBed.inject(Store);
  store.dispatch(
    ClientStorageActions.setClientStorageItemsSuccess({ payload: { username: 'ada-1' } }),
  );
  await settled();
  await TestBed.inject(Router).navigateByUrl('/home/tabs/accounts?token=secret');
  // The action sheet is filtered out and the empty name is ignored, which leaves one modal.
  ['ActionSheetPage', '', 'CallUsModal'].forEach((name) => modalDisplayed$.next(name));
  await settled();

  expect(heard).toEqual([
    { userId: 'ada-1' },
    { screenName: '/home/tabs/accounts' },
    { screenName: 'CallUsModal' },
  ]);
});

it('tells the first login from later ones', async () => {
  await TestBed.inject(TrackingService).initialize();
  heard = [];
  const store = TestBed.inject(Store);
  // A count of 0 sends nothing, 1 is the first login, and 2 or more is a later one.
  [0, 1, 2].forEach((payload) => store.dispatch(UiActions.logInCounter({ payload })));
  await settled();
  expect(heard).toMatchObject([{ name: 'gf_first_login' }, { name: 'gf_login' }]);
});

it('sends anonymous events under clean names, with our own labels and amounts as they are', async () => {
  const tracking = TestBed.inject(TrackingService);
  await tracking.initialize();
  heard = [];

  // The amount and the phone number below arrive whole, since labels do not pass through
  // `withoutTypedNumbers`; screen names do.
  tracking.trackAnonymousEvent('Transactions search', 'Search by text', 'Over $1000000');
  tracking.trackAnonymousEvent("Look Who's Charging", '[Menu] open →', 'In Australia 1300 123 456');
  tracking.trackButton('[Send Money] swap button');
  await settled();

  expect(heard).toEqual([
    { name: 'transactions_search', params: { search_by_text: 'Over $1000000' } },
    { name: 'look_who_s_charging', params: { _menu_open: 'In Australia 1300 123 456' } },
    { name: 'button_clicked', params: { moravel_name: '[Send Money] swap button' } },
  ]);
});

// Environment, length of the action, and events expected. The limit of 40 itself passes, and
// production lets 41 through.
it.each([
  ['uat', 41, 0],
  ['uat', 40, 1],
  ['production', 41, 1],
] as const)(
  'in %s, sends of an action with %i characters: %i',
  async (environment, length, sent) => {
    TestBed.inject(AppMetadataService).update({ environment });
    const tracking = TestBed.inject(TrackingService);
    await tracking.initialize();
    heard = [];
    tracking.trackAnonymousEvent('Login', 'a'.repeat(length), 'init');
    await settled();
    expect(heard).toHaveLength(sent);
    // Either the event is sent or the dialog is shown, so the two counts add up to 1.
    expect(dialogs.show).toHaveBeenCalledTimes(1 - sent);
  },
);
