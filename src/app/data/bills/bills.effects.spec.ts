/*
 * Runs the bill effects together with the store and reducers, and plays the bank through a fake
 * HTTP back end. Each test starts from `setUp`, which puts one bill into the state, dispatches an
 * action and then answers the requests in the order in which they must come. What counts in the
 * end is the list that the selector gives.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { coreReducers } from '../../core/store/core-state';
import { CustomerIdService } from '../customer/customer-id.service';
import type { Bill } from './bill';
import { BillActions } from './bills.actions';
import { selectBills } from './bills.selectors';
import { provideBillsState } from './provide-bills-state';

const rent = {
  billId: 'b',
  name: 'Rent',
  amount: 10,
  frequency: 'MONTHLY',
  date: '2025-03-20T00:00:00+11:00',
  description: 'Old flat',
} as Bill;

function setUp() {
  // `withId` is replaced by a stub that calls at once with the id "c", so requests go out
  // synchronously and the tests need not wait.
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideBillsState(),
      {
        provide: CustomerIdService,
        useValue: { withId: (call: (id: string) => unknown) => call('c') ?? of() },
      },
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(BillActions.getBillsSuccess({ payload: [rent] }));
  return { store, bank: TestBed.inject(HttpTestingController) };
}
const all = '/api/customer/c/bills';

it.each(['Old flat', 'New flat'])('without an answer the note is what the bank has: %s', (held) => {
  const { store, bank } = setUp();
  store.dispatch(
    BillActions.updateBill({ payload: { ...rent, description: 'New flat' }, before: rent }),
  );
  // The other device's `notify` and this customer's note must both be in the body that is saved:
  // the change is put on top of what the bank holds now, not on top of the older copy.
  const since = { ...rent, notify: true }; // on another device
  bank.expectOne(all).flush([since]);
  const save = bank.expectOne(`${all}/b`);
  expect(save.request.body).toEqual({ ...since, description: 'New flat' });
  // A network error leaves open whether the save arrived, so the list is read again, and its note
  // is the one that must be shown.
  save.error(new ProgressEvent('error'));
  bank.expectOne(all).flush([{ ...since, description: held }]);
  expect(store.selectSignal(selectBills)()).toMatchObject([{ description: held }]);
});

it('tracks a new bill whose answer was lost, if the bank has it', () => {
  const { store, bank } = setUp();
  const power = { ...rent, billId: undefined, name: 'Power' };
  store.dispatch(BillActions.createBill({ payload: power }));
  bank.expectOne({ method: 'POST' }).error(new ProgressEvent('error'));
  // Of the three, "b" was known before, and "c" is new but looks like the rent. Only "p" is both
  // new and like the bill that was sent, so it alone is added.
  bank.expectOne(all).flush([rent, { ...rent, billId: 'c' }, { ...power, billId: 'p' }]);
  expect(store.selectSignal(selectBills)()).toMatchObject([{ billId: 'b' }, { billId: 'p' }]);
});

it('does not bring back what was deleted while the list was loading', () => {
  const { store, bank } = setUp();
  store.dispatch(BillActions.getBills());
  const before = bank.expectOne(all);
  store.dispatch(BillActions.deleteBill({ payload: rent }));
  bank.expectOne(`${all}/b`).flush(null);
  // The list was requested before the deletion and could still contain the bill. It is dropped,
  // and a second request takes its place.
  expect(before.cancelled).toBe(true);
  bank.expectOne(all).flush([]);
  expect(store.selectSignal(selectBills)()).toEqual([]);
});

it('takes a bill away that another device has untracked, when it cannot be changed any more', () => {
  const { store, bank } = setUp();
  store.dispatch(BillActions.updateBill({ payload: { ...rent, amount: 20 }, before: rent }));
  bank.expectOne(all).flush([]);
  // The bill is missing from the list that is read first, so no save may follow.
  bank.expectNone(`${all}/b`);
  expect(store.selectSignal(selectBills)()).toEqual([]);
});
