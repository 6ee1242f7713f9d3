/*
 * Tests how a lost answer to a new schedule is settled by looking for a matching payment in the
 * bank's list. The store gets the paying account and the list known so far, while a stub in place
 * of the insights API returns the list as it stands afterwards. Each case changes one thing about
 * that setup and expects either the payment's id or the original failure.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { firstValueFrom, of, throwError } from 'rxjs';
import type { Account } from '../accounts/account';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountsFeature } from '../accounts/accounts.slice';
import type { InsightsDocument } from '../insights/insights';
import { InsightsApiService } from '../insights/insights-api.service';
import { InsightsActions } from '../insights/insights.actions';
import { insightsSlice } from '../insights/insights.slice';
import { hasTermsOf } from './schedule-comparison';
import { ScheduleListService } from './schedule-list.service';
import type { ScheduledPaymentRequest, ScheduledTransfer } from './scheduled-transfer';

/**
 * Meets `request` in payer, payee, amount, day and frequency, so a row that changes one field
 * shows that this field counts.
 */
const rent = {
  transferId: 'new',
  accountNumber: '11111111',
  transferAmount: 410,
  nextTransferDate: '2026-10-04T00:00:00',
  frequency: 'Monthly',
  transferAccountNumber: '33333333',
} as ScheduledTransfer;
const request: ScheduledPaymentRequest = {
  amount: 410,
  frequency: 'Monthly',
  toAccountNumber: '33333333',
  transferDate: '2026-10-04',
};

const listOf = (...scheduledTransferDetails: ScheduledTransfer[]): InsightsDocument => ({
  scheduledTransfers: { scheduledTransferDetails } as InsightsDocument['scheduledTransfers'],
});

// The columns are the title, the list known before, changes to the payment found afterwards, the
// expected id or failure, and whether the service has read the list already.
it.each<[string, ScheduledTransfer[], Partial<ScheduledTransfer>, string, boolean?]>([
  ['is found', [], {}, 'new'],
  ['was there before', [rent], {}, 'lost'],
  ['was there before, though the pages don’t show it yet', [], {}, 'lost', true],
  ['leaves another account', [], { accountNumber: '22222222' }, 'lost'],
  ['goes to somebody else', [], { transferAccountNumber: '44444444' }, 'lost'],
  ['leaves on another day', [], { nextTransferDate: '2026-10-05T00:00:00' }, 'lost'],
])('after a lost answer, a schedule like the one that was asked for %s', async (...example) => {
  const [, before, changes, outcome, wasRead] = example;
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideEffects(),
      provideState(accountsFeature),
      provideState(insightsSlice),
      {
        provide: InsightsApiService,
        useValue: { refreshInsights: () => of(listOf({ ...rent, ...changes })) },
      },
    ],
  });
  const store = TestBed.inject(Store);
  const payload = [{ id: 'spend', number: '11111111' }] as Account[];
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload }));
  // Needed even when empty: with no known list at all, `watchForNew` treats nothing as new, and
  // the first row would fail.
  store.dispatch(InsightsActions.refreshInsightsSuccess({ payload: listOf(...before) }));

  const list = TestBed.inject(ScheduleListService);
  // This read adds the id `new` to those the service has seen, though the store's list is still
  // empty. It must happen before `orFindNew` is called, which is when the seen ids are copied.
  if (wasRead) {
    await firstValueFrom(list.getSchedules());
  }
  const sent$ = throwError(() => 'lost').pipe(list.orFindNew('spend', request));
  // Turns the failure into the shape of a reply, so one expectation covers both endings: `lost`
  // means that no match was found and the first error came through.
  const found = await firstValueFrom(sent$).catch((failed: string) => ({ transferId: failed }));
  expect(found.transferId).toBe(outcome);
});

it('knows a single payment that the bank lists as one daily payment', () => {
  const once = { ...request, frequency: undefined };
  const listed = { ...rent, frequency: 'Daily', numberOfTransfers: 1 } as ScheduledTransfer;
  // Daily with a count of 1 doesn't recur, so its frequency and count are dropped before
  // comparing. With a count of 2 it stays Daily, which differs from the request's undefined.
  expect(hasTermsOf(listed, once)).toBe(true);
  expect(hasTermsOf({ ...listed, numberOfTransfers: 2 }, once)).toBe(false);
});
