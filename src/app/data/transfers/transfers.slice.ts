/*
 * Holds the transfer that is being put together and what became of it once sent, alone or with
 * several others. Actions of the entry steps fill in single fields, a create action then marks the
 * operation as running, and its success or error puts the outcome in place. Single and multiple
 * transfers share one pair of loading and error fields, so the two can't be told apart by these.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { PaymentReply } from '../payments/payment-replies';
import type { EnteredSavingsGoal } from '../savings-goals/savings-goal';
import type { TransferRequest, TransferResult } from './transfer';
import { TransfersActions } from './transfers.actions';

/**
 * The casts give each null its later type; inferred from the value alone, a field would admit
 * nothing but null.
 */
const details = {
  /** Dollars. */
  amount: null as number | null,
  description: null as string | null,
  fromAccountId: null as string | null,
  toAccountId: null as string | null,
  toAccountNumber: null as string | null,
  toBsb: null as string | null,
  /** It repeats an earlier one. */
  repeatTransfer: false,
  /** The goal that it is to feed. That one is saved when the transfer is set up. */
  savingsGoal: null as EnteredSavingsGoal | null,
};
/**
 * Derived from the object, so a field added there belongs to the type at once.
 */
export type TransferDetails = typeof details;

/**
 * Supplies the patches that the reducers spread: `idle`, `running` and `failed(...)` each set the
 * two fields named here.
 */
const creation = operation({ loading: 'transferCreating', error: 'transferCreateError' });

/**
 * Spreading `creation.idle` is what brings the loading and error fields into the state and its
 * type.
 */
const initialState = {
  ...details,
  ...creation.idle,
  /** The answer to the last single transfer. */
  transferReceipt: null as PaymentReply | null,
  /** Several transfers have been sent, and what became of each. */
  transferCreated: false,
  transferReceipts: [] as TransferResult[],
  transfers: [] as TransferRequest[],
};
type TransfersState = typeof initialState;

/**
 * createFeature makes a selector for each state field, `selectAmount` for `amount`, and the
 * transfer selectors build on these. The return type on every reducer lets the compiler reject a
 * misspelt field in the literal. `selectToAccount` writes id and number together: choosing by id
 * alone sets the number to null, so no number of an earlier choice remains. `createTransferReset`
 * clears the amount, the description, both ids and the receipt, and leaves the other fields as
 * they are; `startTransfer` and `resetTransferState` bring back the whole initial state.
 */
export const transfersSlice = createFeature({
  name: StoreFeatureKey.transfers,
  reducer: createReducer(
    initialState,
    on(
      TransfersActions.startTransfer,
      TransfersActions.resetTransferState,
      (): TransfersState => initialState,
    ),
    on(TransfersActions.confirmTransferDetails, (state, { payload }): TransfersState => ({
      ...state,
      ...payload,
    })),
    on(TransfersActions.selectFromAccount, (state, { payload }): TransfersState => ({
      ...state,
      fromAccountId: payload,
    })),
    on(TransfersActions.selectToAccount, (state, { payload }): TransfersState => ({
      ...state,
      toAccountId: payload.accountId ?? null,
      toAccountNumber: payload.accountNumber ?? null,
    })),
    on(TransfersActions.setTransferAmount, (state, { payload }): TransfersState => ({
      ...state,
      amount: payload,
    })),
    on(TransfersActions.addTransferDescription, (state, { payload }): TransfersState => ({
      ...state,
      description: payload,
    })),
    on(TransfersActions.resetTransferDescription, (state): TransfersState => ({
      ...state,
      description: null,
    })),
    on(TransfersActions.setRepeatTransfer, (state, { payload }): TransfersState => ({
      ...state,
      repeatTransfer: payload,
    })),

    on(TransfersActions.createTransfer, (state): TransfersState => ({
      ...state,
      ...creation.running,
    })),
    on(TransfersActions.createTransferSuccess, (state, { payload }): TransfersState => ({
      ...state,
      ...creation.idle,
      transferReceipt: payload,
    })),
    on(TransfersActions.createTransferError, (state, { payload }): TransfersState => ({
      ...state,
      ...creation.failed(payload),
    })),
    on(TransfersActions.createTransferReset, (state): TransfersState => ({
      ...state,
      amount: null,
      description: null,
      fromAccountId: null,
      toAccountId: null,
      transferReceipt: null,
    })),

    on(TransfersActions.createMultipleTransfers, (state, { payload }): TransfersState => ({
      ...state,
      ...creation.running,
      transfers: payload,
    })),
    on(TransfersActions.createMultipleTransfersSuccess, (state, { payload }): TransfersState => ({
      ...state,
      ...creation.idle,
      transferCreated: true,
      transferReceipts: payload,
    })),
    on(TransfersActions.createMultipleTransfersReset, (state): TransfersState => ({
      ...state,
      ...creation.idle,
      transferCreated: false,
      transferReceipts: [],
      transfers: [],
    })),
  ),
});
