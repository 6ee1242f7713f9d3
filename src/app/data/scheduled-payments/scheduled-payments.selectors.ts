/*
 * Adds answers that span several operations to the selectors of the slice, so that a page needn't
 * combine the flags of payments, transfers and cancellations itself.
 */
import { createSelector } from '@ngrx/store';
import { scheduledPaymentsSlice } from './scheduled-payments.slice';

const {
  selectScheduledPaymentsState,
  selectScheduledPaymentCancelled,
  selectScheduledPaymentCreated,
  selectScheduledTransferCreated,
} = scheduledPaymentsSlice;

/**
 * The slice's own selectors are spread in, so callers need only this object. When several
 * operations have failed, the error of the payment's creation comes first, then that of the
 * cancellation, then that of the transfer.
 */
export const scheduledPaymentsSelectors = {
  ...scheduledPaymentsSlice,

  selectScheduledPaymentBusy: createSelector(
    selectScheduledPaymentsState,
    (state) =>
      state.scheduledPaymentCancelling ||
      state.scheduledPaymentCreating ||
      state.scheduledTransferCreating,
  ),

  /** A new payment stands in the place of one that was cancelled. */
  selectScheduledPaymentReplaced: createSelector(
    selectScheduledPaymentCancelled,
    selectScheduledPaymentCreated,
    selectScheduledTransferCreated,
    (cancelled, ...created) => cancelled && created.some(Boolean),
  ),

  selectScheduledPaymentAnyError: createSelector(
    selectScheduledPaymentsState,
    (state) =>
      state.scheduledPaymentCreateError ||
      state.scheduledPaymentCancellingError ||
      state.scheduledTransferCreateError,
  ),
};
