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

it('never splits a pay twice: one call at a time, and the same ids after a lost answer', () => {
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

  split(100);
  split(100);
  const first = bank.expectOne(url);
  const fault = { status: 500, statusText: '' };
  first.flush({ stackError: { code: 'OBP-50000' } }, fault);
  expect(store.incomeSplitError()).toBeTruthy();

  split(50);
  bank.expectOne(url).flush({});

  split(100);
  bank.expectOne(url).flush({ message: 'Not enough money.' }, { status: 400, statusText: '' });

  split(100);
  const again = bank.expectOne(url);
  expect(idsOf(again.request.body)).toBe(idsOf(first.request.body));
  again.flush({ error: [{}] });
  expect([store.isIncomeSplit(), store.incomeSplitFailedPayments()]).toEqual([true, 1]);

  split(100);
  expect(idsOf(bank.expectOne(url).request.body)).not.toBe(idsOf(first.request.body));
});
