import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { CallError } from '../../core/errors/call-error';
import type {
  AccountActivity,
  AccountClosing,
  AccountRename,
  CreatedAccount,
  NewAccountRequest,
  ReferenceId,
} from './own-accounts';

const failure = props<{ error: CallError }>;
const rename = props<{ payload: AccountRename }>;

/** Opening, naming and closing accounts at this bank. */
export const ownAccountActions = createActionGroup({
  source: 'Accounts',
  events: {
    SetAccountActivity: props<{ payload: AccountActivity }>(),
    SetOpenNewAccountSourceOfFunds: props<{ payload: ReferenceId[] }>(),
    CreateAccount: props<{ payload: NewAccountRequest }>(),
    CreateAccountSuccess: props<{ payload: CreatedAccount }>(),
    CreateAccountError: failure(),

    RenameAccount: rename(),
    RenameAccountSuccess: rename(),
    RenameAccountError: failure(),

    SetAccountToTransferOutstandingBalance: props<{ payload: string }>(),
    CloseAccount: props<{ payload: AccountClosing }>(),
    CloseAccountSuccess: props<{ payload: AccountClosing }>(),
    CloseAccountError: failure(),
    /** Also forgets which account was to receive the rest. */
    CloseAccountReset: emptyProps(),

    /** Which accounts lack what the bank must know: where their money comes from, and how much. */
    GetAccountsMissingEaaSof: emptyProps(),
    GetAccountsMissingEaaSofSuccess: props<{ payload: string[] }>(),
    GetAccountsMissingEaaSofError: failure(),
  },
});
