/*
 * Tests the way from a listed payment to an edit request, and what becomes of an edit that gets no
 * answer. The first tests call the pure helpers directly. The others run the real store, slices
 * and effects against a fake HTTP backend: they dispatch an edit, let the PUT fail, answer the
 * list refresh that follows, and read the outcome from the slice.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { DefaultErrorMessage, NothingSentMessage } from '../../core/errors/default-texts';
import { coreReducers } from '../../core/store/core-state';
import { NetworkService } from '../../device/network.service';
import type { InsightsDocument } from '../insights/insights';
import { InsightsActions } from '../insights/insights.actions';
import { insightsSlice } from '../insights/insights.slice';
import { UnconfirmedScheduleMessage } from '../payments/payment-dialogs';
import { EditScheduledPaymentEffects } from './edit-scheduled-payment.effects';
import {
  EditScheduledPaymentActions,
  editScheduledPaymentSlice,
} from './edit-scheduled-payment.slice';
import { scheduledPaymentHelpers } from './scheduled-payment-helpers';
import type { ScheduledTransfer } from './scheduled-transfer';

const { buildEditScheduledPaymentRequest, splitDescriptionAndReference, toScheduledOptions } =
  scheduledPaymentHelpers;

/**
 * Count and expiry agree: six monthly payments from 4 October 2026 end on 4 March 2027.
 */
const rent = {
  transferId: 'old',
  transferAmount: 410,
  nextTransferDate: '2026-10-04T00:00:00',
  frequency: 'Monthly',
  numberOfTransfers: 6,
  transferExpiryDate: '2027-03-04T00:00:00',
  description: 'Rent',
} as ScheduledTransfer;

it('keeps repeats and count when only the day changes', () => {
  // Spread first, so that the new day replaces 2026-10-04 while frequency, count and end date stay
  // as listed.
  const schedule = { ...toScheduledOptions(rent), transferDate: '2026-10-05' };
  // No `endDate` is expected although the options hold 2027-03-04: the count of 6 already sets the
  // end. `toEqual` ignores keys that are undefined, so the missing reference needs no entry
  // either.
  expect(buildEditScheduledPaymentRequest('a', 410, 'Rent', null, schedule, 'old')).toEqual({
    accountId: 'a',
    transferId: 'old',
    request: {
      amount: 410,
      description: 'Rent',
      frequency: 'Monthly',
      numberOfTransfers: 6,
      transferDate: '2026-10-05',
    },
  });
});

// The columns are the bank's description and reference, then what should remain of each. The
// second row drops the bank's default text whatever its case, the third a reference that the
// description begins with. In the last row the default text stays, because without a reference
// nothing is split.
it.each([
  ['Rent', 'INV 7', 'Rent', 'INV 7'],
  ['INTERNET TRANSFER', 'INV 7', null, 'INV 7'],
  ['INV 7 for June', 'INV 7', 'INV 7 for June', null],
  ['Internet Transfer', undefined, 'Internet Transfer', null],
])('of "%s" and "%s" the customer wrote "%s" and "%s"', (description, reference, ...expected) => {
  const { updatedDescription, updatedReference } = splitDescriptionAndReference(
    description,
    reference,
  );
  expect([updatedDescription, updatedReference]).toEqual(expected);
});

describe('a change of the description', () => {
  // Differs from `rent` in its description alone, so the text is what tells a changed payment from
  // an unchanged one in the refreshed list.
  const payload = buildEditScheduledPaymentRequest(
    'a',
    410,
    'Flat',
    null,
    toScheduledOptions(rent),
    'old',
  );
  let store: Store;
  let bank: HttpTestingController;
  // Made once for all tests in this block, so each test has to start by setting it back to true.
  const online = signal(true);
  // One value for either ending: the id from the reply, or else the error. Sending clears
  // `editResponse`, so an earlier reply can't hide an error.
  const outcome = () => {
    const { editResponse, editingError } = store.selectSignal(
      editScheduledPaymentSlice.selectEditScheduledPaymentState,
    )();
    return editResponse?.transferId ?? editingError;
  };

  beforeEach(() => {
    online.set(true);
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(coreReducers),
        provideState(editScheduledPaymentSlice),
        provideState(insightsSlice),
        provideEffects(EditScheduledPaymentEffects),
        { provide: NetworkService, useValue: { online } },
      ],
    });
    store = TestBed.inject(Store);
    bank = TestBed.inject(HttpTestingController);
    // Both ids are known before the edit. That lets `new` stand out as a new id later, while
    // `other` can't pass for the changed payment.
    const scheduledTransferDetails = [rent, { ...rent, transferId: 'other' }];
    const payload = { scheduledTransfers: { scheduledTransferDetails } } as InsightsDocument;
    store.dispatch(InsightsActions.refreshInsightsSuccess({ payload }));
  });

  // Each row lists how the refreshed payments differ from `rent`. The text Flat proves the change,
  // under the new id or the old one. The old id with the text Rent proves that nothing changed,
  // hence the ordinary error. If the old id is gone with no new one, or no list comes, the outcome
  // stays open and the message says so.
  it.each<[string, Partial<ScheduledTransfer>[] | null, string]>([
    ['changed, with a new id', [{ transferId: 'new', description: 'Flat' }], 'new'],
    ['changed', [{ description: 'Flat' }], 'old'],
    ['as it was', [{}, { transferId: 'other' }], DefaultErrorMessage],
    ['gone, beside one like it', [{ transferId: 'other' }], UnconfirmedScheduleMessage],
    ['not known', null, UnconfirmedScheduleMessage],
  ])('is looked for when nobody answers: the payment is %s', (_, list, expected) => {
    store.dispatch(EditScheduledPaymentActions.editScheduledTransfer({ payload }));
    // A ProgressEvent stands for a failed connection, not for an answer with an error status: the
    // bank may or may not have made the change.
    bank.expectOne(({ method }) => method === 'PUT').error(new ProgressEvent('error'));
    // Null stays undefined here, which makes a reply without a list, unlike an empty one.
    const scheduledTransferDetails = list?.map((changes) => ({ ...rent, ...changes }));
    bank
      .expectOne(({ url }) => url.endsWith('insights/refresh'))
      .flush({ scheduledTransfers: { scheduledTransferDetails } });
    expect(outcome()).toBe(expected);
  });

  it('is not sent without a connection, and the customer hears so', () => {
    online.set(false);
    store.dispatch(EditScheduledPaymentActions.editScheduledTransfer({ payload }));
    // Matches any request, so neither the PUT nor a refresh of the list may go out.
    bank.expectNone(() => true);
    expect(outcome()).toBe(NothingSentMessage);
  });
});
