import { createSelector } from '@ngrx/store';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';

/** The account that a new customer's card and PayID belong to. */
export const selectSpendAccount = createSelector(
  accountsFeature.selectInternalAccounts,
  (accounts) => accounts.find(({ type }) => type === AccountType.Transaction),
);
