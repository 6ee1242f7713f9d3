import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import { coreReducers } from '../../core/store/core-state';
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
  const schedule = { ...toScheduledOptions(rent), transferDate: '2026-10-05' };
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

describe('when nobody answers a change of the description', () => {
  it.each<[string, Partial<ScheduledTransfer>[], string]>([
    ['changed, with a new id', [{ transferId: 'new', description: 'Flat' }], 'new'],
    ['changed', [{ description: 'Flat' }], 'old'],
    ['as it was', [{}, { transferId: 'other' }], DefaultErrorMessage],
    ['gone', [], UnconfirmedScheduleMessage],
  ])('looks for the payment: %s', (_, list, outcome) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(coreReducers),
        provideState(editScheduledPaymentSlice),
        provideEffects(EditScheduledPaymentEffects),
      ],
    });
    const store = TestBed.inject(Store);
    const http = TestBed.inject(HttpTestingController);
    const payload = buildEditScheduledPaymentRequest(
      'a',
      410,
      'Flat',
      null,
      toScheduledOptions(rent),
      'old',
    );
    store.dispatch(EditScheduledPaymentActions.editScheduledTransfer({ payload }));
    http.expectOne(({ method }) => method === 'PUT').error(new ProgressEvent('error'));
    const scheduledTransferDetails = list.map((changes) => ({ ...rent, ...changes }));
    http
      .expectOne(({ url }) => url.endsWith('insights/refresh'))
      .flush({ scheduledTransfers: { scheduledTransferDetails } });

    const state = store.selectSignal(editScheduledPaymentSlice.selectEditScheduledPaymentState)();
    expect(state.editResponse?.transferId ?? state.editingError).toBe(outcome);
  });
});
