import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { PaymentFailure } from '../payments/payment-failure';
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
    CreateTransferError: props<PaymentFailure>(),
    CreateTransferReset: emptyProps(),

    /** Several at once, as when an income is split. */
    CreateMultipleTransfers: props<{ payload: TransferRequest[] }>(),
    /** In the order of the requests; some may have failed. */
    CreateMultipleTransfersSuccess: props<{ payload: TransferResult[] }>(),
    CreateMultipleTransfersReset: emptyProps(),

    ResetTransferState: emptyProps(),
  },
});
