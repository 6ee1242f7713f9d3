/*
 * Works out which accounts a transfer can use, and how many transfers of a batch failed, from the
 * transfer state and the customer's internal accounts. The state names the chosen accounts by id,
 * so the account objects are looked up here and follow every change of the account list.
 */
import { createSelector } from '@ngrx/store';
import { accountHelpers } from '../accounts/account-helpers';
import { accountsFeature } from '../accounts/accounts.slice';
import { transfersSlice } from './transfers.slice';

const { selectInternalAccounts } = accountsFeature;
const { selectFromAccountId, selectToAccountId, selectTransferReceipts } = transfersSlice;

/**
 * Null while no id is chosen or none matches. Stands outside the object below because the
 * from-options take it as input, and an object literal can't refer to itself while it is being
 * built.
 */
const selectTransferToAccount = createSelector(
  selectInternalAccounts,
  selectToAccountId,
  (accounts, id) => accounts.find((account) => account.id === id) ?? null,
);

/**
 * If A can send money and B can't, B is the one to-option, as A has no other account to be fed
 * from. With B chosen, A is the one from-option.
 */
export const transfersSelectors = {
  ...transfersSlice,
  selectTransferAmount: transfersSlice.selectAmount,
  selectTransferDescription: transfersSlice.selectDescription,

  /** None when no money can leave the chosen account. */
  selectTransferFromAccount: createSelector(
    selectInternalAccounts,
    selectFromAccountId,
    (accounts, id) =>
      accounts.find((account) => account.id === id && accountHelpers.canTransferFrom(account)) ??
      null,
  ),
  selectTransferToAccount,
  /** Those that money can reach from another one. */
  selectTransferToAccountOptions: createSelector(selectInternalAccounts, (accounts) =>
    accounts.filter((account) =>
      accounts.some((other) => other !== account && accountHelpers.canTransferFrom(other)),
    ),
  ),
  selectTransferFromAccountOptions: createSelector(
    selectInternalAccounts,
    selectTransferToAccount,
    (accounts, to) =>
      accounts.filter((account) => account !== to && accountHelpers.canTransferFrom(account)),
  ),

  /** Of those that were sent together. */
  selectFailedTransfersCount: createSelector(
    selectTransferReceipts,
    (results) => results.filter(({ sent }) => !sent).length,
  ),
};
