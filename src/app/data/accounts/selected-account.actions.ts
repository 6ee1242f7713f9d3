import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  AccountTransactionsResult,
  GetTransactionsPayload,
  Transaction,
} from '../transactions/transaction';

const page = props<{ payload: GetTransactionsPayload }>;
const failure = props<{ error: string }>;

export const selectedAccountActions = createActionGroup({
  source: 'Accounts',
  events: {
    SelectAccount: props<{ accountId: string }>(),
    /** Comes with `SelectAccount` when the account is at another bank. */
    SelectExternalAccount: props<{ accountId: string }>(),
    ResetSelectedAccount: emptyProps(),

    GetTransactions: page(),
    /** Asks for the first page and the account list again. */
    RefreshTransactions: page(),
    /** Asks for the next page. */
    AppendTransactions: page(),
    GetTransactionsSuccess: props<{ payload: AccountTransactionsResult }>(),
    GetTransactionsError: failure(),
    /** Forgets how the last request ended. What was loaded stays, and where it goes on. */
    GetTransactionsReset: emptyProps(),
    FerrowHomeLoanAccountTransactionsError: props<{ accountId: string; errorMessage: string }>(),

    GetTransactionDetails: props<{ payload: { accountId: string; transactionId: string } }>(),
    GetTransactionDetailsSuccess: props<{ payload: Transaction }>(),
    GetTransactionDetailsError: failure(),
  },
});
