import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { coreReducers } from '../../../core/store/core-state';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { provideAccountsState } from '../../../data/accounts/provide-accounts-state';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { InsightsEffects } from '../../../data/insights/insights.effects';
import { insightsSlice } from '../../../data/insights/insights.slice';
import type { SavingsGoal } from '../../../data/savings-goals/savings-goal';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { SavingsTargetComponent } from './savings-target.component';
import { SavingsTargetService } from './savings-target.service';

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
const transfer = {
  transferId: 'old',
  transactionType: 'OwnAccount',
  accountNumber: '11111111',
  transferAccountNumber: save.number,
  transferAmount: 50,
  frequency: 'Monthly',
  nextTransferDate: '2099-01-01T00:00:00',
} as ScheduledTransfer;

const show = vi.fn<(data: DialogData) => void>();
const openSheet = vi.fn<(sheet: { title: string }) => Promise<void>>(async () => undefined);
let bank: HttpTestingController;

const listOf = (...scheduledTransferDetails: ScheduledTransfer[]) => ({
  scheduledTransfers: { receiptNumber: 0, scheduledTransferDetails },
});
const settled = () => new Promise((resolve) => setTimeout(resolve));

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
      { provide: ActionSheetService, useValue: { create: openSheet } },
      { provide: TrackingService, useValue: { trackAnonymousEvent: vi.fn() } },
      { provide: FeatureFlagService, useValue: { isFeatureEnabled: () => true } },
      {
        provide: RoutingService,
        useValue: {
          navigateBackward: async () => true,
          navigateToLoading: (request: {
            load: () => Promise<unknown>;
            loadedAction: (result: unknown) => void;
            errorAction: () => void;
          }) => request.load().then(request.loadedAction, request.errorAction),
        },
      },
    ],
  });
  const store = TestBed.inject(Store);
  bank = TestBed.inject(HttpTestingController);
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: [save] }));
  store.dispatch(AccountsActions.getSavingsGoalsSuccess({ payload: [goal] }));
  store.dispatch(InsightsActions.getInsightsSuccess({ payload: listOf(...transfers) }));
}

it.each<[string, ScheduledTransfer[], string]>([
  ['its paying account is closed', [transfer], 'Target deleted'],
  ['its transfer has ended', [], 'Target deleted'],
  [
    'its transfer may run under another id',
    [{ ...transfer, transferId: 'new' }],
    'Something seems to have gone wrong. Please try again.',
  ],
])('deletes a target without a cancellation, unless a transfer goes on: %s', async (...example) => {
  const [, transfers, outcome] = example;
  start(...transfers);
  TestBed.inject(SavingsTargetService).deleteSavingsGoal(goal, true);
  await settled();
  bank
    .match(({ url }) => url.includes('insights'))
    .forEach((asked) => asked.flush(listOf(...transfers)));
  await settled();
  bank.match(({ method }) => method === 'DELETE').forEach((asked) => asked.flush({}));
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(show.mock.lastCall?.[0].message).toBe(outcome);
});

it('takes an ended transfer off its target once, though the bank keeps it there', async () => {
  start();
  const fixture = TestBed.createComponent(SavingsTargetComponent);
  fixture.componentRef.setInput('account', save);
  let saved = 0;
  for (let round = 0; round < 4; round++) {
    await fixture.whenStable();
    await settled();
    bank.match(({ url }) => url.includes('insights')).forEach((asked) => asked.flush(listOf()));
    await settled();
    const saving = bank.match(({ method }) => method === 'PATCH');
    saving.forEach((asked) => asked.flush({}));
    saved += saving.length;
    await fixture.whenStable();
    bank.match(({ url }) => url.endsWith('savings-goals')).forEach((asked) => asked.flush([goal]));
  }
  expect(saved).toBe(1);
});

it('offers no transfers of an old list while the bank is asked what feeds the target now', async () => {
  start({ ...transfer, transferId: 'older' });
  const fixture = TestBed.createComponent(SavingsTargetComponent);
  fixture.componentRef.setInput('account', save);
  await fixture.whenStable();
  fixture.nativeElement.querySelector('[aria-label="Target options"]').click();
  await settled();
  expect(openSheet).not.toHaveBeenCalled();

  bank
    .expectOne(({ url }) => url.includes('insights'))
    .flush(listOf({ ...transfer, transferId: 'new' }));
  await settled();
  bank.expectOne('/api/savings-goals').flush([{ ...goal, transferId: 'new' }]);
  await vi.waitFor(() => expect(openSheet).toHaveBeenCalled());
  expect(openSheet.mock.lastCall?.[0].title).toBe('Your target');
});
