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
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ReschedulePaymentService } from './reschedule-payment.service';

const accounts = [
  { id: 'spend', type: 'TRANSACTION', number: '11111111', label: 'Spend' },
  { id: 'bills', type: 'BILLS', number: '22222222', label: 'Bills' },
] as Account[];

const inDays = (days: number) => format(addDays(new Date(), days), ApiDateFormat);

// Scheduled anew it would leave at once, and the old one today as well.
it.each([
  ['once, today', true, { frequency: 'Never' }],
  ['once, as one daily payment, today', true, { frequency: 'Daily', numberOfTransfers: 1 }],
  ['once, tomorrow', false, { frequency: 'Never', nextTransferDate: inDays(1) }],
  ['again and again from today', false, { frequency: 'Daily', numberOfTransfers: 2 }],
  ['once, today, to oneself', false, { frequency: 'Never', transactionType: 'OwnAccount' }],
])('leaves what is about to go out where it is: %s', (_, isRefused, fields) => {
  const [showDialog, openSheet] = [vi.fn(), vi.fn()];
  TestBed.configureTestingModule({
    providers: [
      provideMockActions(NEVER),
      provideStore(),
      provideState(accountsFeature),
      { provide: DialogService, useValue: { show: showDialog } },
      { provide: ActionSheetService, useValue: { create: openSheet } },
      { provide: RoutingService, useValue: {} },
      { provide: MbScheduledPaymentsService, useValue: {} },
    ],
  });
  TestBed.inject(Store).dispatch(AccountsActions.getInternalAccountsSuccess({ payload: accounts }));
  const payment = {
    transactionType: 'ExternalCreditTransfer',
    accountNumber: '11111111',
    toDescription: 'Jordan Lee',
    transferAmount: 20,
    nextTransferDate: `${inDays(0)}T00:00:00`,
    ...fields,
  } as ScheduledTransfer;
  TestBed.inject(ReschedulePaymentService).showRescheduleScheduledPaymentSheet(payment);
  expect(showDialog).toHaveBeenCalledTimes(isRefused ? 1 : 0);
  expect(openSheet).toHaveBeenCalledTimes(isRefused ? 0 : 1);
});
