/*
 * Checks that a single payment to somebody else which is due today can't be switched to another
 * account. The check is made twice in the service, so it is tested at both points: before the
 * sheet opens, and again when the switch is about to run. Accounts come from a real store filled
 * by setUp, while dialogs, sheet, routing and the bank are mocks that record or answer.
 */
import { TestBed } from '@angular/core/testing';
import { provideMockActions } from '@ngrx/effects/testing';
import { provideState, provideStore, Store } from '@ngrx/store';
import { addDays, format } from 'date-fns';
import { NEVER } from 'rxjs';
import { ApiDateFormat } from '../../../core/model/dates';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { MbScheduledPaymentsService } from '../../../data/scheduled-payments/mb-scheduled-payments.service';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import { UnfinishedSwitchService } from '../../../data/scheduled-payments/unfinished-switch.service';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ReschedulePaymentService } from './reschedule-payment.service';

/**
 * The number of the first account is the payer's number in the payment below, which is how the
 * service finds the payer. The second is the account to switch to.
 */
const accounts = [
  { id: 'spend', type: 'TRANSACTION', number: '11111111', label: 'Spend' },
  { id: 'bills', type: 'BILLS', number: '22222222', label: 'Bills' },
] as Account[];

const inDays = (days: number) => format(addDays(new Date(), days), ApiDateFormat);

/**
 * Single or repeated is left open here and filled in by each case. The date carries a time, as the
 * service compares only the day at its start.
 */
const payment = {
  transactionType: 'ExternalCreditTransfer',
  accountNumber: '11111111',
  toDescription: 'Jordan Lee',
  transferAmount: 20,
  nextTransferDate: `${inDays(0)}T00:00:00`,
} as ScheduledTransfer;

/**
 * Routing is empty unless a test needs it: the refusals and the opening of the sheet don't
 * navigate. The bank answers that the payment isn't outdated, so a switch gets as far as the check
 * for today.
 */
function setUp(routing: object = {}) {
  const [showDialog, openSheet] = [vi.fn(), vi.fn()];
  TestBed.configureTestingModule({
    providers: [
      provideMockActions(NEVER),
      provideStore(),
      provideState(accountsFeature),
      { provide: DialogService, useValue: { show: showDialog } },
      { provide: ActionSheetService, useValue: { create: openSheet } },
      { provide: RoutingService, useValue: routing },
      { provide: MbScheduledPaymentsService, useValue: { isOutdated: () => false } },
      { provide: UnfinishedSwitchService, useValue: {} },
    ],
  });
  // Dispatched before the service is used. Without accounts there would be no candidates, and the
  // dialog about opening a Spend account would appear instead.
  TestBed.inject(Store).dispatch(AccountsActions.getInternalAccountsSuccess({ payload: accounts }));
  return { openSheet, service: TestBed.inject(ReschedulePaymentService), showDialog };
}

// Keeps the faked date of the last test from reaching others.
afterEach(() => vi.useRealTimers());

// Scheduled anew it would leave at once, and the old one today as well.
it.each([
  ['once, today', true, { frequency: 'Never' }],
  ['once, as one daily payment, today', true, { frequency: 'Daily', numberOfTransfers: 1 }],
  ['once, tomorrow', false, { frequency: 'Never', nextTransferDate: inDays(1) }],
  ['again and again from today', false, { frequency: 'Daily', numberOfTransfers: 2 }],
  ['once, today, to oneself', false, { frequency: 'Never', transactionType: 'OwnAccount' }],
])('leaves what is about to go out where it is: %s', (_, isRefused, fields) => {
  const { openSheet, service, showDialog } = setUp();
  service.showRescheduleScheduledPaymentSheet({ ...payment, ...fields } as ScheduledTransfer);
  expect(showDialog).toHaveBeenCalledTimes(isRefused ? 1 : 0);
  expect(openSheet).toHaveBeenCalledTimes(isRefused ? 0 : 1);
});

it('leaves it there, too, when midnight has passed since the sheet opened', async () => {
  // Only Date is faked, so promises and timers run as usual. Months count from 0: this is 28
  // February 2027, one minute before midnight, and the payment is due the day after.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 1, 28, 23, 59) });
  const navigateToLoading = vi.fn();
  const { openSheet, service } = setUp({ navigateToLoading });
  service.showRescheduleScheduledPaymentSheet({ ...payment, nextTransferDate: '2027-03-01' });
  // The first argument holds the items, the second the callbacks; both are used below to play the
  // customer's part.
  const [{ items }, { didDismiss }] = openSheet.mock.lastCall!;
  // The service reads the choice from the very objects it handed over, so they are changed in
  // place.
  items.forEach((item: { value: string; checked: boolean }) => {
    item.checked = item.value === 'bills';
  });
  vi.setSystemTime(new Date(2027, 2, 1));
  didDismiss({ buttonClicked: 'apply' });
  // The mocked routing doesn't run load, so the test does. It is now 1 March, the payment's own
  // day, and the switch stops before anything is noted or scheduled.
  expect(await navigateToLoading.mock.lastCall![0].load()).toBe('dueToday');
});
