import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { Account, AccountLists } from './account';

interface LoadOptions {
  /** Have the bank bring the balances up to date first. */
  forceRefresh: boolean;
  /** Have it ask the other banks too. */
  externalRefresh?: boolean;
}

const load = (payload: LoadOptions = { forceRefresh: false }) => ({ payload });
const failure = props<{ error: string }>;

export const accountListActions = createActionGroup({
  source: 'Accounts',
  events: {
    GetInternalAccounts: load,
    /** A refresh shows no loading state over what is there. */
    RefreshInternalAccounts: load,
    GetInternalAccountsSuccess: props<{ payload: Account[] }>(),
    GetInternalAccountsError: failure(),

    GetAllAccounts: load,
    RefreshAllAccounts: load,
    GetAllAccountsSuccess: props<{ payload: AccountLists }>(),
    GetAllAccountsError: failure(),

    GetAccountsSummary: emptyProps(),
    GetAccountsSummarySuccess: props<{ payload: AccountLists }>(),
    GetAccountsSummaryError: failure(),

    SetClosedInternalAccounts: props<{ payload: Account[] }>(),
    /** A home loan of the sister brand could not be brought up to date. */
    FerrowHomeLoanAccountError: props<{ accountId: string; errorMessage: string }>(),

    ResetAccountState: emptyProps(),
  },
});
