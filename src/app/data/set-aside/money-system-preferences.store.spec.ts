import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { MoneySystemPreferencesStore } from './money-system-preferences.store';

it('never splits a pay twice: one call at a time, and the same ids after a lost answer', () => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
    ],
  });
  const store = TestBed.inject(MoneySystemPreferencesStore);
  const bank = TestBed.inject(HttpTestingController);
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
  first.error(new ProgressEvent('cut off'));
  expect(store.incomeSplitError()).toBeTruthy();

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
