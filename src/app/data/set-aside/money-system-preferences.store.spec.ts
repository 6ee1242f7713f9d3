import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { MoneySystemPreferencesStore } from './money-system-preferences.store';
import type { SetAsideAllocation } from './set-aside';

function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
    ],
  });
  return {
    store: TestBed.inject(MoneySystemPreferencesStore),
    bank: TestBed.inject(HttpTestingController),
  };
}

it('replaces the split that the bank remembers, also when the app does not know it yet', () => {
  const { store, bank } = setUp();
  const url = '/api/money-system-preferences/split-income-preference';
  const split = { selected: 'Fixed', sourceAccountId: 'spend', totalAmount: 900, allocations: [] };
  store.rememberSplit(split as SetAsideAllocation);
  bank.expectOne({ method: 'GET', url }).flush([{ ...split, splitIncomePreferenceId: 'old' }]);
  bank.expectOne({ method: 'PUT', url: `${url}/old` }).flush(null);
  expect(store.moneySystemPreferences()).toEqual([{ ...split, splitIncomePreferenceId: 'old' }]);
});

it('never splits a pay twice: one call at a time, and the same ids after a lost answer', async () => {
  const { store, bank } = setUp();
  const url = '/api/money-system-preferences/accounts/spend/split-income';
  const split = (amount: number) =>
    store.splitIncomePayment({
      transactionId: 't',
      sourceAccountId: 'spend',
      amounts: [{ accountId: 'save', amount }],
    });
  const idsOf = ({ allocations, batchId }: { allocations: object[]; batchId: string }) =>
    JSON.stringify([allocations, batchId]);

  const lost = [split(100), split(100)];
  const first = bank.expectOne(url);
  const fault = { status: 500, statusText: '' };
  first.flush({ stackError: { code: 'OBP-50000' } }, fault);
  await Promise.all(lost.map((one) => expect(one).rejects.toBeTruthy()));

  // Another one meanwhile.
  const other = split(50);
  const refused = split(100);
  const [second, again] = bank.match(url);
  second.flush({});
  expect(await other).toBe(0);
  again.flush({ message: 'Not enough money.' }, { status: 400, statusText: '' });
  await expect(refused).rejects.toBeTruthy();

  const made = split(100);
  const last = bank.expectOne(url);
  expect(idsOf(last.request.body)).toBe(idsOf(first.request.body));
  last.flush({ error: [{}] });
  expect(await made).toBe(1);

  void split(100);
  expect(idsOf(bank.expectOne(url).request.body)).not.toBe(idsOf(first.request.body));
});
