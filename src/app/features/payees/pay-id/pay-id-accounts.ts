import { createSelector } from '@ngrx/store';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';

/** The accounts that a PayID can pay into. */
export const selectPayIdAccounts = createSelector(
  accountsFeature.selectInternalAccounts,
  (accounts) => accounts.filter(({ type }) => type !== AccountType.Loan),
);
