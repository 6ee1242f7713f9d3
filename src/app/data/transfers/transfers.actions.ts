import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { PaymentReply } from '../payments/payment-replies';
import type { TransferRequest, TransferResult } from './transfer';
import type { TransferDetails } from './transfers.slice';

const text = props<{ payload: string }>;

/** An own-account transfer on the earlier pages, from its first page to its receipt. */
export const TransfersActions = createActionGroup({
  source: 'Transfers',
  events: {
    StartTransfer: emptyProps(),
    ConfirmTransferDetails: props<{ payload: Partial<TransferDetails> }>(),
    SelectFromAccount: text(),
    SelectToAccount: props<{ payload: { accountId?: string; accountNumber?: string } }>(),
    SetTransferAmount: props<{ payload: number }>(),
    AddTransferDescription: text(),
    ResetTransferDescription: emptyProps(),
    SetRepeatTransfer: props<{ payload: boolean }>(),

    CreateTransfer: props<{ payload: TransferRequest }>(),
    CreateTransferSuccess: props<{ payload: PaymentReply }>(),
    /** With `TimeoutErrorName` when the bank has the transfer and goes on with it. */
    CreateTransferError: text(),
    CreateTransferReset: emptyProps(),

    /** Several at once, as when an income is split. */
    CreateMultipleTransfers: props<{ payload: TransferRequest[] }>(),
    /** In the order of the requests; some may have failed. */
    CreateMultipleTransfersSuccess: props<{ payload: TransferResult[] }>(),
    CreateMultipleTransfersReset: emptyProps(),

    ResetTransferState: emptyProps(),
  },
});
