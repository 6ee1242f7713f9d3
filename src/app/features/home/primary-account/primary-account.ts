import { createSelector } from '@ngrx/store';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';

/** The account that the customer chose on this device, or else the oldest one for everyday money. */
export const selectPrimaryAccount = createSelector(
  accountsFeature.selectInternalAccounts,
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('primaryAccountId'),
  (accounts, chosen) =>
    accounts.find(({ id }) => id === chosen) ??
    accountHelpers.getOldestAccountByType(accounts, AccountType.Transaction) ??
    accountHelpers.getOldestAccountByType(accounts, AccountType.Savings),
);
