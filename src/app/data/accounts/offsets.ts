import type { Account } from './account';
import { InternalBankAccountTypes } from './accounts';

/** What the offset accounts of a home loan saved, in dollars. */
export interface OffsetBenefits {
  lastMonth: number;
  currentFinancialYear: number;
}

/** Ids of accounts. */
export interface OffsetChange {
  accountsToLink: string[];
  accountsToUnlink: string[];
}

/** Of the customer's own accounts: other borrowers of the loan may have linked some of theirs. */
export const linkedOffsets = (accounts: readonly Account[], loan: Partial<Account>): Account[] =>
  loan.number ? accounts.filter(({ offsetTo }) => offsetTo === loan.number) : [];

/** With those of the other borrower, which the customer does not see. */
export const countOffsets = (accounts: readonly Account[], loan: Partial<Account>): number =>
  loan.offsetsCount ?? linkedOffsets(accounts, loan).length;

/** An account can offset a home loan if it offsets none and is held in the same names. */
export function eligibleOffsets(accounts: readonly Account[], loan: Partial<Account>): Account[] {
  const holders = holdersOf(loan);
  return accounts.filter(
    (account) =>
      InternalBankAccountTypes.includes(account.type) &&
      !account.offsetTo &&
      (!account.isJointAccount || (!!loan.isJointAccount && holdersOf(account) === holders)),
  );
}

const holdersOf = ({ relatedMembers = [] }: Partial<Account>): string =>
  relatedMembers.map(({ customerId }) => customerId).join();
