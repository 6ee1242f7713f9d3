/*
 * Keeps the chosen schedule and the progress of three operations: creating a payment, creating a
 * transfer between own accounts and cancelling. The actions that start one set its running state,
 * and the effects' success or error action ends it. Each reset for one operation touches only that
 * operation's fields, while the two general resets clear all three and differ in whether the
 * chosen schedule survives.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { ScheduledPaymentsActions as Actions } from './scheduled-payments.actions';
import type { ScheduledRecurringOptions } from './scheduled-transfer';

/**
 * Used for BPAY payments as well, so the state doesn't tell which of the two kinds is being
 * created.
 */
const creation = operation({
  loading: 'scheduledPaymentCreating',
  done: 'scheduledPaymentCreated',
  error: 'scheduledPaymentCreateError',
});
/**
 * One set of fields for all three cancel actions, whatever kind of schedule is cancelled.
 */
const cancellation = operation({
  loading: 'scheduledPaymentCancelling',
  done: 'scheduledPaymentCancelled',
  error: 'scheduledPaymentCancellingError',
});
/**
 * Apart from `creation`, so that resetting or failing a transfer leaves the result of a payment as
 * it was.
 */
const transferCreation = operation({
  loading: 'scheduledTransferCreating',
  done: 'scheduledTransferCreated',
  error: 'scheduledTransferCreateError',
});

/**
 * The operations are spread side by side, so their field names must differ: with a shared name the
 * later spread would win and two operations would overwrite each other. The cast on null is needed
 * because the state's type is derived from this object and would otherwise not admit any options.
 */
const initialState = {
  scheduledRecurringOptions: null as ScheduledRecurringOptions | null,
  ...creation.idle,
  ...cancellation.idle,
  ...transferCreation.idle,
};
/**
 * Follows the object above, so a new field is added there only. The reducers name it as their
 * return type, which makes the compiler check what they return.
 */
type ScheduledPaymentsState = typeof initialState;

/** Payments that go out later or repeat, while they are created or cancelled. The insights list them. */
export const scheduledPaymentsSlice = createFeature({
  name: StoreFeatureKey.scheduledPayments,
  reducer: createReducer(
    initialState,
    on(Actions.setScheduledRecurringOptions, (state, { payload }): ScheduledPaymentsState => ({
      ...state,
      scheduledRecurringOptions: payload,
    })),

    on(
      Actions.createScheduledPayment,
      Actions.createScheduledBpayPayment,
      (state): ScheduledPaymentsState => ({ ...state, ...creation.running }),
    ),
    on(Actions.createScheduledPaymentSuccess, (state): ScheduledPaymentsState => ({
      ...state,
      ...creation.succeeded,
    })),
    on(Actions.createScheduledPaymentError, (state, { payload }): ScheduledPaymentsState => ({
      ...state,
      ...creation.failed(payload),
    })),
    on(Actions.createScheduledPaymentReset, (state): ScheduledPaymentsState => ({
      ...state,
      ...creation.idle,
    })),

    on(Actions.createScheduledTransfer, (state): ScheduledPaymentsState => ({
      ...state,
      ...transferCreation.running,
    })),
    on(Actions.createScheduledTransferSuccess, (state): ScheduledPaymentsState => ({
      ...state,
      ...transferCreation.succeeded,
    })),
    on(Actions.createScheduledTransferError, (state, { payload }): ScheduledPaymentsState => ({
      ...state,
      ...transferCreation.failed(payload),
    })),
    on(Actions.createScheduledTransferReset, (state): ScheduledPaymentsState => ({
      ...state,
      ...transferCreation.idle,
    })),

    on(
      Actions.cancelScheduledPayment,
      Actions.cancelScheduledTransfer,
      Actions.cancelScheduledBpay,
      (state): ScheduledPaymentsState => ({ ...state, ...cancellation.running }),
    ),
    on(Actions.cancelScheduledPaymentSuccess, (state): ScheduledPaymentsState => ({
      ...state,
      ...cancellation.succeeded,
    })),
    on(Actions.cancelScheduledPaymentError, (state, { payload }): ScheduledPaymentsState => ({
      ...state,
      ...cancellation.failed(payload),
    })),
    on(Actions.cancelScheduledPaymentReset, (state): ScheduledPaymentsState => ({
      ...state,
      ...cancellation.idle,
    })),

    on(Actions.resetScheduledPaymentState, (): ScheduledPaymentsState => initialState),
    on(
      Actions.resetScheduledPaymentStateExceptOptions,
      ({ scheduledRecurringOptions }): ScheduledPaymentsState => ({
        ...initialState,
        scheduledRecurringOptions,
      }),
    ),
  ),
});
