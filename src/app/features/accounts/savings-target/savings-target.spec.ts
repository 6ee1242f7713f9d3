/*
 * Tests the service, and the component that uses it, with the real store and effects over a fake
 * HTTP backend; routing, dialogs, tracking and flags are replaced. `start` fills the store, a test
 * sets something going, and `answer` then plays the bank. Requests must have been made before they
 * can be answered, which is why waits stand between the steps. Results are read from the last
 * dialog or from the requests that were sent.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { coreReducers } from '../../../core/store/core-state';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { provideAccountsState } from '../../../data/accounts/provide-accounts-state';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { InsightsEffects } from '../../../data/insights/insights.effects';
import { insightsSlice } from '../../../data/insights/insights.slice';
import type { SavingsGoal } from '../../../data/savings-goals/savings-goal';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import { SavingsTargetComponent } from './savings-target.component';
import { SavingsTargetService } from './savings-target.service';

/**
 * The one account that `start` puts into the store, so it is also the only one that can be found
 * as a payer.
 */
const save = {
  id: 'save',
  number: '22222222',
  type: 'SAVINGS',
  label: 'Save',
  balance: { available: 100 },
} as Account;
const goal: SavingsGoal = {
  goalId: 'goal',
  accountId: 'save',
  amount: 1000,
  dateToAchieve: '2031-01-01',
  frequency: 'MONTHLY',
  transferId: 'old',
};
/**
 * Its `accountNumber`, 11111111, belongs to no account in the store. `stopTransfer` can therefore
 * find no payer for it, as if the paying account were closed.
 */
const transfer = {
  transferId: 'old',
  transactionType: 'OwnAccount',
  accountNumber: '11111111',
  transferAccountNumber: save.number,
  transferAmount: 50,
  frequency: 'Monthly',
  nextTransferDate: '2099-01-01T00:00:00',
} as ScheduledTransfer;

/**
 * Shared by the tests in this file, so `start` clears its calls; otherwise a dialog from an
 * earlier test would satisfy the waits below.
 */
const show = vi.fn<(data: DialogData) => void>();
let bank: HttpTestingController;

/**
 * Shaped like the insights answer, since the scheduled transfers are read from there. Without
 * arguments it is a known but empty list.
 */
const listOf = (...scheduledTransferDetails: ScheduledTransfer[]) => ({
  scheduledTransfers: { receiptNumber: 0, scheduledTransferDetails },
});
/**
 * A timer fires after the promise callbacks that are already queued, which gives the code under
 * test time to send its next request.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

/**
 * Must run before anything else is injected, because it configures the test module and sets
 * `bank`.
 */
function start(...transfers: ScheduledTransfer[]): void {
  show.mockClear();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideState(insightsSlice),
      provideAccountsState(),
      provideEffects(InsightsEffects),
      { provide: DialogService, useValue: { show } },
      { provide: TrackingService, useValue: { trackAnonymousEvent: vi.fn() } },
      { provide: FeatureFlagService, useValue: { isFeatureEnabled: () => false } },
      {
        provide: RoutingService,
        useValue: {
          navigateBackward: async () => true,
          // Stands in for the loading page. The error dialog is the second argument of `then`, so
          // it answers a rejected `load` but not a failure inside `loadedAction`.
          navigateToLoading: (request: {
            load: () => Promise<unknown>;
            loadedAction: (result: unknown) => void;
          }) => request.load().then(request.loadedAction, () => show(DefaultErrorDialog)),
        },
      },
    ],
  });
  const store = TestBed.inject(Store);
  bank = TestBed.inject(HttpTestingController);
  // Success actions put the starting state straight into the store, without requests that would
  // have to be answered.
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: [save] }));
  store.dispatch(AccountsActions.getSavingsGoalsSuccess({ payload: [goal] }));
  store.dispatch(InsightsActions.getInsightsSuccess({ payload: listOf(...transfers) }));
}

/**
 * `match` takes the requests it finds off the waiting list and accepts finding none, so this can
 * be called again, or when nothing waits.
 */
const answer = (path: string, reply: object) =>
  bank.match(({ url }) => url.includes(path)).forEach((asked) => asked.flush(reply));

// Both cases give `stopTransfer` a reason instead of a cancellation, and the deletion has to go on
// regardless.
it.each<[string, ScheduledTransfer[]]>([
  ['its paying account is closed', [transfer]],
  ['its transfer has ended', []],
])('deletes a target though there is nothing to cancel: %s', async (_, transfers) => {
  start(...transfers);
  TestBed.inject(SavingsTargetService).deleteSavingsGoal(goal, true);
  await settled();
  // Needed for the case with no transfer in the store, where `loadAnew` asks for both lists before
  // it can say that the transfer has ended.
  answer('insights', listOf(...transfers));
  answer('savings-goals', [goal]);
  await settled();
  bank.match(({ method }) => method === 'DELETE').forEach((asked) => asked.flush({}));
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(show.mock.lastCall?.[0].message).toBe('Target deleted');
});

it('keeps a target while nobody can tell whether its transfer runs', async () => {
  start();
  TestBed.inject(SavingsTargetService).deleteSavingsGoal(goal, true);
  await settled();
  // An answer without `scheduledTransfers` is not an empty list: `loadAnew` yields false,
  // `stopTransfer` rejects, and the error dialog follows.
  answer('insights', {});
  answer('savings-goals', [goal]);
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(show.mock.lastCall?.[0].type).toBe('error');
  // The dialog alone wouldn't prove that the target stays; no delete request may have gone out
  // either.
  bank.expectNone(({ method }) => method === 'DELETE');
});

// Both cases begin with 'old' on the goal and no transfers in the store. In the first the reload
// confirms that the transfer is gone, so one save is due. In the second, goal and list both come
// back with 'new', so they match and nothing is saved.
it.each<[string, SavingsGoal, ScheduledTransfer[], number]>([
  ['takes an ended transfer off its target once, though the bank keeps it there', goal, [], 1],
  [
    'leaves a target the transfer that another device has changed',
    { ...goal, transferId: 'new' },
    [{ ...transfer, transferId: 'new' }],
    0,
  ],
])('%s', async (_, held, transfers, expected) => {
  start();
  const fixture = TestBed.createComponent(SavingsTargetComponent);
  fixture.componentRef.setInput('account', save);
  let saved = 0;
  // Several rounds, because the bank's answer goes on naming the transfer after it was taken off.
  // A component that tried again at each such answer would push the count above 1.
  for (let round = 0; round < 4; round++) {
    await fixture.whenStable();
    await settled();
    answer('insights', listOf(...transfers));
    answer('savings-goals', [held]);
    await settled();
    const saving = bank.match(({ method }) => method === 'PATCH');
    saving.forEach((asked) => asked.flush({}));
    saved += saving.length;
  }
  expect(saved).toBe(expected);
});

it('keeps what another device has changed about a target when its transfer comes off', async () => {
  start();
  TestBed.inject(SavingsTargetService).cancelTransfer(goal);
  // Tried again until the save appears: `expectOne` throws while there is none, and each try first
  // answers whatever requests have come up since.
  const saving = await vi.waitFor(() => {
    answer('insights', listOf());
    answer('savings-goals', [{ ...goal, amount: 2000 }]);
    return bank.expectOne(({ method }) => method === 'PATCH');
  });
  // The amount is the reloaded 2000, not the 1000 of the goal passed in, and no transfer id is
  // sent along.
  expect(saving.request.body).toEqual({
    amount: 2000,
    dateToAchieve: goal.dateToAchieve,
    frequency: goal.frequency,
  });
});
