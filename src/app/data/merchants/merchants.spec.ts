/*
 * Tests the period change, the search for one merchant's payments and the sorting of merchants.
 * The first two run the real store and effects against a fake HTTP backend, with the dialog
 * service replaced by a spy. The sorting is tested on the helper alone.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import { coreReducers } from '../../core/store/core-state';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { provideCustomerState } from '../customer/provide-customer-state';
import { MerchantsActions, selectSelectedMerchant } from './merchants.slice';
import { provideMerchantsState } from './provide-merchants-state';
import { merchantFootprintHelpers } from './spending-footprint';
import { SpendingFootprintFacade } from './spending-footprint-facade.service';

function setUp() {
  const show = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideCustomerState(),
      provideMerchantsState(),
      { provide: DialogService, useValue: { show } },
    ],
  });
  return { show, store: TestBed.inject(Store), bank: TestBed.inject(HttpTestingController) };
}
// Noon on 18 March 2026, as months count from 0. Just `Date` is faked, so promises and timers run
// as usual and the `await` below can finish.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 18, 12), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

it('tells that a period was not saved, whatever else was', async () => {
  const { show, store, bank } = setUp();
  // Saving reads the preferences before it writes them: this answers the GET and hands back the
  // PUT, still open.
  const save = () => {
    bank.expectOne({ method: 'GET', url: '/api/customer-preferences' }).flush({});
    return bank.expectOne({ method: 'PUT', url: '/api/customer-preferences' });
  };
  store.dispatch(CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload: {} }));
  store.dispatch(
    CustomerPreferencesActions.setPartialAppPreferences({
      payload: { savingsGraph: { accounts: ['a'] } },
    }),
  );
  // This PUT stays open while the period is changed, so its answer comes when the facade is
  // already waiting.
  const earlier = save();
  const change = TestBed.inject(SpendingFootprintFacade).setSpendingFootprintNewPreferences({
    frequency: 'Weekly',
    value: 'Wednesday',
  });
  earlier.flush(null);
  // The period's own save fails. The dialog is expected although the earlier save went well, so
  // that success must not pass for this one's.
  save().flush(null, { status: 400, statusText: 'No' });
  await change;
  expect(show).toHaveBeenCalledOnce();
});

it('takes the days that a page names for a merchant, and drops the reply for one that was left', () => {
  const { store, bank } = setUp();
  // Far from the faked date in March, so these days can have come from the payload alone.
  const october = { fromDate: '2025-10-01', toDate: '2025-10-31', merchantGuid: 'm' };
  store.dispatch(MerchantsActions.getSelectedMerchant({ payload: october }));
  const search = bank.expectOne('/api/accounts/transactions/search');
  expect(search.request.body).toMatchObject({ ...october, limit: 199 });
  store.dispatch(MerchantsActions.clearSelectedMerchant());
  // Clearing must cancel the request itself, not merely ignore its reply.
  expect(search.cancelled).toBe(true);
  expect(store.selectSignal(selectSelectedMerchant)()).toBeNull();
});

it('lists the merchants by what they got', () => {
  const of = (merchantName: string, totalAmount: number) =>
    ({ merchantName, totalAmount }) as never;
  // By absolute amount, 120 comes before the two of 80. The tie goes by lower-case name, a before
  // c; with case kept, "C" would sort before "a".
  const sorted = merchantFootprintHelpers.sortMerchants([of('C', -80), of('a', 80), of('b', -120)]);
  expect(sorted.map(({ merchantName }) => merchantName)).toEqual(['b', 'a', 'C']);
});
