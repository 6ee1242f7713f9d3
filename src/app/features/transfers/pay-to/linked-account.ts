/*
 * Finds an own account by its number and names it by type and by whether it is shared. An account
 * that isn't found passes through as undefined and ends up with the general label.
 */
import { type Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';

/** What an own account is called where it is charged. */
export const PayToAccountLabel = {
  spendAccount: 'Spend account',
  sharedSpendAccount: 'Spend account - shared',
  saveAccount: 'Save account',
  sharedSaveAccount: 'Save account - shared',
  billsAccount: 'Bills Account',
  default: 'Account',
} as const;
export type PayToAccountLabel = (typeof PayToAccountLabel)[keyof typeof PayToAccountLabel];

export function getPayToAccountLabel(account: Account | undefined): PayToAccountLabel {
  const isShared = account?.isJointAccount;
  switch (account?.type) {
    case AccountType.Transaction:
      return isShared ? PayToAccountLabel.sharedSpendAccount : PayToAccountLabel.spendAccount;
    case AccountType.Savings:
      return isShared ? PayToAccountLabel.sharedSaveAccount : PayToAccountLabel.saveAccount;
    // Bills accounts have one label, shared or not.
    case AccountType.Bills:
      return PayToAccountLabel.billsAccount;
    default:
      return PayToAccountLabel.default;
  }
}

/**
 * Without a number nothing is searched, so an empty one can't match an account that has none
 * either.
 */
export const findAccountByNumber = (
  number: string | null | undefined,
  accounts: readonly Account[],
): Account | undefined =>
  number ? accounts.find((account) => account.number === number) : undefined;
