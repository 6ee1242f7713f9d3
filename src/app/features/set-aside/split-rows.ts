/*
 * Turns an allocation into rows with both dollars and percentages for a given pay, then works out
 * what is left of it. The confirmation page feeds the rows from splitRows into remainder and sends
 * its transfers from them.
 */
import { calculateDifference, calculateTotal } from '../../core/helpers/exact-arithmetic';
import type { Account } from '../../data/accounts/account';
import { getAmount, getFixedAllocatedPercentage } from '../../data/set-aside/income-shares';
import { type SetAsideAllocation, SetAsideAllocationType } from '../../data/set-aside/set-aside';

export interface SplitRow {
  accountId: string;
  label: string;
  allocatedAmount: number;
  allocatedPercentage: number;
}

/** What each account gets of this pay. Accounts that are gone by now get nothing. */
export function splitRows(
  { allocations, selected }: SetAsideAllocation,
  pay: number,
  accounts: readonly Account[],
): SplitRow[] {
  return allocations.flatMap(({ accountId, allocatedAmount = 0, allocatedPercentage }) => {
    const account = accounts.find(({ id }) => id === accountId);
    if (!account) {
      return [];
    }
    // The dollars beside saved percentages are those of the last pay.
    const isFixed = selected === SetAsideAllocationType.Fixed;
    return {
      accountId,
      label: account.nickname || account.label || account.type,
      allocatedAmount: isFixed ? allocatedAmount : getAmount(allocatedPercentage ?? 0, pay),
      allocatedPercentage: allocatedPercentage ?? getFixedAllocatedPercentage(allocatedAmount, pay),
    };
  });
}

/** What stays where the pay landed. */
export function remainder(rows: readonly SplitRow[], pay: number) {
  const amount = calculateTotal(rows.map(({ allocatedAmount }) => allocatedAmount));
  const percentage = calculateTotal(rows.map(({ allocatedPercentage }) => allocatedPercentage));
  // Shares of 500 from a pay of 1000 leave 500 with a total of 1000. Shares of 1200 leave 0 with a
  // total of 1200, which tells the caller that the pay is exceeded. The percentage has no lower
  // limit and can drop below 0.
  return {
    amount: Math.max(0, calculateDifference(amount, pay)),
    percentage: calculateDifference(percentage, 100),
    total: Math.max(amount, pay),
  };
}
