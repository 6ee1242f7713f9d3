/*
 * Checks which description and reference the edit page puts in its request after one change. It
 * runs the page with the real store and a fake HTTP backend: it fills the store, makes the change,
 * clicks the update button and reads the body of the PUT. The services for navigation, tracking
 * and the check for outdated payments are replaced by small stubs.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideState, provideStore, Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { coreReducers } from '../../../core/store/core-state';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { provideAccountsState } from '../../../data/accounts/provide-accounts-state';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { insightsSlice } from '../../../data/insights/insights.slice';
import { EditScheduledPaymentActions } from '../../../data/scheduled-payments/edit-scheduled-payment.slice';
import { MbScheduledPaymentsService } from '../../../data/scheduled-payments/mb-scheduled-payments.service';
import { provideScheduledPaymentsState } from '../../../data/scheduled-payments/provide-scheduled-payments-state';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import { EditScheduledPaymentPage } from './edit-scheduled-payment.page';

/**
 * The description contains the reference, which is the case under test. The account number matches
 * the payer below.
 */
const payment = {
  transferId: 'rent',
  transactionType: 'ExternalCreditTransfer',
  accountNumber: '11111111',
  transferAmount: 410,
  frequency: 'Monthly',
  nextTransferDate: '2099-10-04T00:00:00',
  description: 'INV 7 for June',
  transferReference: 'INV 7',
} as ScheduledTransfer;

const { addPaymentAmount, updateDescription } = EditScheduledPaymentActions;

// Each row has a name for the title, the change to dispatch, and the description and reference
// expected in the request. With only the amount changed, the description is still the stored one,
// so 'INV 7' goes along. With 'Rent' it differs, and no reference is sent.
it.each([
  ['the amount', addPaymentAmount({ payload: '420.00' }), 'INV 7 for June', 'INV 7'],
  ['the description', updateDescription({ payload: 'Rent' }), 'Rent', undefined],
])('sends the reference that the page leaves out along with %s: %s', async (...example) => {
  const [, change, description, endToEndId] = example;
  // The stub for isOutdated lets the page get as far as the request. The one for navigateToLoading
  // runs `load` and leaves out `loadedAction`, so nothing that follows the loading is tested here.
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideState(insightsSlice),
      provideAccountsState(),
      provideScheduledPaymentsState(),
      { provide: MbScheduledPaymentsService, useValue: { isOutdated: async () => false } },
      { provide: TrackingService, useValue: { trackAnonymousEvent: vi.fn() } },
      {
        provide: RoutingService,
        useValue: { navigateToLoading: ({ load }: { load: () => void }) => load() },
      },
    ],
  });
  const store = TestBed.inject(Store);
  const payer = { id: 'spend', number: '11111111', label: 'Spend' } as Account;
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: [payer] }));
  store.dispatch(InsightsActions.selectedScheduled({ payload: payment }));
  // Before the change, which has to be applied on top of the state set from the payment.
  store.dispatch(EditScheduledPaymentActions.editScheduledPaymentSetState({ payload: payment }));
  store.dispatch(change);

  const fixture = TestBed.createComponent(EditScheduledPaymentPage);
  await fixture.whenStable();
  const buttons = [...fixture.nativeElement.querySelectorAll('button')] as HTMLButtonElement[];
  buttons.find(({ textContent }) => textContent.includes('Update'))!.click();
  const bank = TestBed.inject(HttpTestingController);
  // The click returns before the request is made, as the page first awaits isOutdated. expectOne
  // throws until then, and waitFor tries again.
  const { request } = await vi.waitFor(() => bank.expectOne(({ method }) => method === 'PUT'));
  expect(request.body).toMatchObject({ description });
  // Passes for undefined whether the key is absent or has no value.
  expect(request.body.endToEndId).toBe(endToEndId);
});
