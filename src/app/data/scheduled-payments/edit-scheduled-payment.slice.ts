/*
 * Holds the draft of a change to one scheduled payment, and how far sending it has come. A flow
 * begins with the set-state action, which turns the bank's record into the forms that the fields
 * use; the update actions then each replace one part of the draft. An edit action marks the
 * operation as running and clears the last reply, and success or error ends it. The draft itself
 * stays through all of this, so it is still there after a failure, until the reset action.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { currencyHelpers } from '../../core/helpers/currency-helpers';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { PaymentFailure } from '../payments/payment-failure';
import type { EnteredSavingsGoal } from '../savings-goals/savings-goal';
import { scheduledPaymentHelpers } from './scheduled-payment-helpers';
import type {
  ScheduledPaymentRequest,
  ScheduledRecurringOptions,
  ScheduledTransfer,
} from './scheduled-transfer';

/**
 * Both edit actions carry this. `buildEditScheduledPaymentRequest` makes it from the draft's
 * parts; the reducer stores none of it, since it is meant for whoever sends the change.
 */
export interface EditScheduledPaymentPayload {
  /** The own account that pays. */
  accountId: string;
  transferId: string;
  /** The whole schedule: what is missing is cleared. */
  request: ScheduledPaymentRequest;
}

/** A payment that was changed may have another id. */
export interface EditScheduledPaymentReply {
  /**
   * Optional, so readers have to allow for undefined. `keepSavingsGoal` accepts such an id and
   * does nothing when it is undefined or the same as before.
   */
  transferId?: string;
}

/**
 * Not a call: the type argument alone gives a function with the payload type fixed, and each edit
 * event below calls it for its own props.
 */
const edit = props<{ payload: EditScheduledPaymentPayload }>;

/**
 * Creators get camelCase names from these keys: `EditScheduledBpay` is dispatched as
 * `editScheduledBpay`. Renaming a key therefore renames the creator and changes the action's type
 * string too.
 */
export const EditScheduledPaymentActions = createActionGroup({
  source: 'EditScheduledPayment',
  events: {
    /** Begins with the payment as it is. A savings goal that it feeds may change along with it. */
    EditScheduledPaymentSetState: props<{
      payload: ScheduledTransfer;
      /**
       * Left out, it counts as null in the reducer, so a goal from a payment edited earlier
       * doesn't stay behind.
       */
      savingsGoal?: EnteredSavingsGoal | null;
    }>(),
    AddPaymentAmount: props<{ payload: string }>(),
    AddUpdatedRecurringOptions: props<{ payload: ScheduledRecurringOptions }>(),
    UpdateDescription: props<{ payload: string | null }>(),
    UpdateReference: props<{ payload: string }>(),

    EditScheduledTransfer: edit(),
    EditScheduledBpay: edit(),
    EditScheduledPaymentSuccess: props<{ payload: EditScheduledPaymentReply }>(),
    EditScheduledPaymentError: props<PaymentFailure>(),

    ResetEditScheduledPaymentState: emptyProps(),
  },
});

/**
 * These names are the keys under which the operation lives in the state, so selectors such as the
 * one for `editingError` depend on them.
 */
const editing = operation({ loading: 'editing', done: 'edited', error: 'editingError' });

/**
 * The casts are needed because the state type is taken from this object: a bare null would allow
 * nothing but null later. Reset returns this very object, which is why reducers copy the state and
 * don't change it. Reset is also the one action that puts `isReferenceUpdated` back to false;
 * setting the state leaves it alone.
 */
const initialState = {
  ...editing.idle,
  editResponse: null as EditScheduledPaymentReply | null,
  updatedDescription: null as string | null,
  /** As the amount field holds it: "25.50". */
  updatedPaymentAmount: null as string | null,
  updatedRecurringOptions: null as ScheduledRecurringOptions | null,
  updatedReference: null as string | null,
  /** The customer has saved a reference. */
  isReferenceUpdated: false,
  /** To be saved with the change. */
  savingsGoal: null as EnteredSavingsGoal | null,
};
/**
 * Each reducer names this as its return type, so that a misspelt key in the returned object fails
 * to compile instead of slipping into the state.
 */
type EditScheduledPaymentState = typeof initialState;

/** What the customer changes about a scheduled payment, until it is sent. */
export const editScheduledPaymentSlice = createFeature({
  name: StoreFeatureKey.editScheduledPayment,
  reducer: createReducer(
    initialState,
    on(
      EditScheduledPaymentActions.editScheduledPaymentSetState,
      (state, { payload, savingsGoal = null }): EditScheduledPaymentState => ({
        ...state,
        savingsGoal,
        ...scheduledPaymentHelpers.splitDescriptionAndReference(
          payload.description,
          payload.transferReference,
        ),
        updatedPaymentAmount: currencyHelpers.setAmountDecimalValue(payload.transferAmount),
        updatedRecurringOptions: scheduledPaymentHelpers.toScheduledOptions(payload),
      }),
    ),
    on(
      EditScheduledPaymentActions.addPaymentAmount,
      (state, { payload }): EditScheduledPaymentState => ({
        ...state,
        updatedPaymentAmount: payload,
      }),
    ),
    on(
      EditScheduledPaymentActions.addUpdatedRecurringOptions,
      (state, { payload }): EditScheduledPaymentState => ({
        ...state,
        updatedRecurringOptions: payload,
      }),
    ),
    on(
      EditScheduledPaymentActions.updateDescription,
      (state, { payload }): EditScheduledPaymentState => ({
        ...state,
        updatedDescription: payload,
      }),
    ),
    on(
      EditScheduledPaymentActions.updateReference,
      (state, { payload }): EditScheduledPaymentState => ({
        ...state,
        updatedReference: payload,
        isReferenceUpdated: true,
      }),
    ),
    on(
      EditScheduledPaymentActions.editScheduledTransfer,
      EditScheduledPaymentActions.editScheduledBpay,
      (state): EditScheduledPaymentState => ({ ...state, ...editing.running, editResponse: null }),
    ),
    on(
      EditScheduledPaymentActions.editScheduledPaymentSuccess,
      (state, { payload }): EditScheduledPaymentState => ({
        ...state,
        ...editing.succeeded,
        editResponse: payload,
      }),
    ),
    on(
      EditScheduledPaymentActions.editScheduledPaymentError,
      (state, { payload }): EditScheduledPaymentState => ({ ...state, ...editing.failed(payload) }),
    ),
    on(
      EditScheduledPaymentActions.resetEditScheduledPaymentState,
      (): EditScheduledPaymentState => initialState,
    ),
  ),
});
