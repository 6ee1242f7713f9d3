/*
 * Runs the real store, its service and the client storage effects against a fake HTTP backend, so
 * what is checked is the requests that leave and the state that results. The main rule under test
 * is that a payment keeps its id until a whole split is confirmed, across errors, partial failures
 * and a restart of the app. The tests answer requests by hand, and the order of those answers is
 * part of each scenario.
 */
import { provideHttpClient } from '@angular/common/http';
import {
  HttpTestingController,
  provideHttpClientTesting,
  type TestRequest,
} from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import type { ClientStorageItems } from '../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageEffects } from '../../core/storage/client-storage.effects';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { coreReducers } from '../../core/store/core-state';
import { MoneySystemPreferencesStore } from './money-system-preferences.store';
import type { SetAsideAllocation, SplitIncomePaymentRequest } from './set-aside';

/** `device` is what an earlier run of the app has left. */
function setUp(device: ClientStorageItems = {}) {
  // Lets one test call this twice: the second call gets new root services, as a restarted app
  // would, and shares just what is passed in `device`.
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(ClientStorageEffects),
    ],
  });
  const state = TestBed.inject(Store);
  state.dispatch(ClientStorageActions.getClientStorageSuccess({ payload: device }));
  return {
    device: state.selectSignal(clientStorageSelectors.selectClientStorage),
    store: TestBed.inject(MoneySystemPreferencesStore),
    bank: TestBed.inject(HttpTestingController),
  };
}

// Although nothing was loaded before, the store asks for the list first and takes the id from its
// first entry, which turns the save into a PUT.
it('replaces the split that the bank remembers, also when the app does not know it yet', () => {
  const { store, bank } = setUp();
  const url = '/api/money-system-preferences/split-income-preference';
  const split = { selected: 'Fixed', sourceAccountId: 'spend', totalAmount: 900, allocations: [] };
  store.rememberSplit(split as SetAsideAllocation);
  bank.expectOne({ method: 'GET', url }).flush([{ ...split, splitIncomePreferenceId: 'old' }]);
  // The empty answer shows that the state comes from the split sent plus the known id.
  bank.expectOne({ method: 'PUT', url: `${url}/old` }).flush(null);
  expect(store.moneySystemPreferences()).toEqual([{ ...split, splitIncomePreferenceId: 'old' }]);
});

it('makes no payment of a split twice: one call at a time, and the same ids until all are made', async () => {
  const { store, bank } = setUp();
  const url = '/api/money-system-preferences/accounts/spend/split-income';
  const split = (...amounts: [accountId: string, amount: number][]) =>
    store.splitIncomePayment({
      transactionId: 't',
      sourceAccountId: 'spend',
      amounts: amounts.map(([accountId, amount]) => ({ accountId, amount })),
    });
  const idsOf = ({ request }: TestRequest) =>
    (request.body as SplitIncomePaymentRequest).allocations.map((one) => one.requestPaymentId);

  // Identical calls share one request, which `expectOne` proves, and both reject when it fails.
  const lost = [split(['save', 100]), split(['save', 100])];
  const first = bank.expectOne(url);
  const [id] = idsOf(first);
  // After a server error the payment may have been made, so its id has to survive.
  first.flush({ stackError: { code: 'OBP-50000' } }, { status: 500, statusText: '' });
  await Promise.all(lost.map((one) => expect(one).rejects.toBeTruthy()));

  // Another one meanwhile.
  const other = split(['save', 50]);
  const refused = split(['save', 100]);
  // Splits with different amounts are not held back by each other: both requests are open, in the
  // order of the calls.
  const [second, again] = bank.match(url);
  second.flush({});
  expect(await other).toEqual({ failed: 0, isRepeated: false });
  // A refusal does not settle the payment either. The success of the 50 dollars settled that
  // payment alone.
  again.flush({ message: 'Not enough money.' }, { status: 400, statusText: '' });
  await expect(refused).rejects.toBeTruthy();

  const partly = split(['save', 100], ['bills', 20]);
  const third = bank.expectOne(url);
  expect(idsOf(third)[0]).toBe(id);
  third.flush({ error: [{}] });
  // One failure of two settles neither, since the answer is used just for its count. `isRepeated`
  // is true because the 100 dollars had an id from before.
  expect(await partly).toEqual({ failed: 1, isRepeated: true });

  const made = split(['bills', 30], ['save', 100]);
  const last = bank.expectOne(url);
  // The id follows the payment, not its position: the 100 dollars now come second, beside a new
  // amount for bills.
  expect(idsOf(last)[1]).toBe(id);
  last.flush({ error: [] });
  expect(await made).toEqual({ failed: 0, isRepeated: true });

  // The full success before this released the id, so the same amount is now a new payment.
  void split(['save', 100]);
  expect(idsOf(bank.expectOne(url))).not.toContain(id);
});

it('makes no payment of a split twice when the app was closed before the answer', async () => {
  const url = '/api/money-system-preferences/accounts/spend/split-income';
  const split = {
    transactionId: 't',
    sourceAccountId: 'spend',
    amounts: [{ accountId: 'save', amount: 100 }],
  };
  const sentBy = ({ store, bank }: ReturnType<typeof setUp>) => {
    void store.splitIncomePayment(split);
    return (bank.expectOne(url).request.body as SplitIncomePaymentRequest).allocations;
  };
  const before = setUp();
  const sent = sentBy(before);
  // The id has to reach the storage state before it is handed to the next run; without the wait,
  // the second setup could start empty and create another id.
  await vi.waitFor(() => expect(before.device().unconfirmedPayments).toBeTruthy());
  expect(sentBy(setUp(before.device()))).toEqual(sent);
});
