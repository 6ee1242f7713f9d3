import { currencyHelpers } from '../../core/helpers/currency-helpers';
import {
  calculateDifference,
  calculateDivision,
  calculateMultiplication,
  calculateSum,
  calculateTotal,
} from '../../core/helpers/exact-arithmetic';
import type { InfoType } from '../../core/model/widgets';
import type { Account } from '../accounts/account';
import { AccountType } from '../accounts/accounts';
import type { Transaction } from '../transactions/transaction';
import { SetAsideAllocationType, type SplitIncomePreference } from './set-aside';

/** Shares by account id: dollars, or whole percent. */
export type Shares = Readonly<Record<string, number>>;

export const totalOf = (shares: Shares): number => calculateTotal(Object.values(shares));

/** "<1%", "62%" */
export function percentageText(percentage: number): string {
  return percentage > 0 && percentage < 1 ? '<1%' : `${Math.floor(percentage)}%`;
}

/** What an amount is of the pay, in percent. */
export function getFixedAllocatedPercentage(amount: number, pay: number): number {
  return amount && pay ? calculateMultiplication(calculateDivision(amount, pay), 100) : 0;
}

/** Dollars, rounded down to the cent: the shares never add up to more than the pay. */
export function getAmount(percentage: number, pay: number): number {
  return Math.floor(calculateMultiplication(pay, percentage)) / 100;
}

/** "New balance: $600.00" */
export function balanceLabel(balance: number, change: number): string {
  const label = change === 0 ? 'Current balance' : 'New balance';
  return `${label}: ${currencyHelpers.formatToCurrency(calculateSum(balance, change))}`;
}

const typeOrder: readonly AccountType[] = [
  AccountType.Bills,
  AccountType.Savings,
  AccountType.Loan,
  AccountType.Transaction,
  AccountType.CreditCard,
  AccountType.Investment,
];

/** Bills first, then savings; of two with the same name the newer one. */
export function sortAccounts(accounts: readonly Account[]): Account[] {
  return accounts.toSorted(
    (a, b) =>
      typeOrder.indexOf(a.type) - typeOrder.indexOf(b.type) ||
      a.label.localeCompare(b.label) ||
      (b.openDate ?? '').localeCompare(a.openDate ?? ''),
  );
}

/** The pay is still there. What a loan has received can only be taken out again where it may be redrawn. */
export function hasSufficientBalance(
  accounts: readonly Account[],
  { accountId, value }: Pick<Transaction, 'accountId' | 'value'>,
): boolean {
  const account = accounts.find(({ id }) => id === accountId);
  return (
    !!account &&
    (account.type !== AccountType.Loan || !!account.hasRedrawEnabled) &&
    (account.balance?.available ?? 0) >= Number(value?.amount ?? 0)
  );
}

/** The bank knows who paid. */
export const isRecognisedPay = ({
  directCreditSupplierName,
  rawPayerAccountName,
}: Pick<Transaction, 'directCreditSupplierName' | 'rawPayerAccountName'>): boolean =>
  !!directCreditSupplierName || !!rawPayerAccountName;

export interface SavedAllocationNotice {
  infoType: InfoType;
  title: string;
  message: string;
}

/** What has changed since the split was saved, when another pay of the same kind has come. */
export function verifyExistingAllocation(
  saved: SplitIncomePreference | undefined,
  { directCreditSupplierName, rawPayerAccountName, value }: Transaction,
  closedAccounts: readonly Pick<Account, 'id'>[],
): SavedAllocationNotice | undefined {
  if (!saved || !value || !directCreditSupplierName || !rawPayerAccountName) {
    return undefined;
  }
  const pay = Number(value.amount);
  const total = calculateTotal(saved.allocations.map(({ allocatedAmount = 0 }) => allocatedAmount));
  const isClosed = saved.allocations.some(({ accountId }) =>
    closedAccounts.some(({ id }) => id === accountId),
  );
  const isChanged = calculateDifference(saved.totalAmount, pay) !== 0;
  // Percentages fit every pay: the dollars beside them are those of the last one.
  if (saved.selected === SetAsideAllocationType.Fixed && total > pay) {
    return {
      infoType: 'error',
      title: isClosed
        ? "Your accounts have changed and your income can't cover your split"
        : 'Income can’t cover your split',
      message: 'Edit your split to make sure your accounts are covered.',
    };
  }
  if (!isClosed && !isChanged) {
    return undefined;
  }
  return {
    infoType: isChanged && pay < saved.totalAmount ? 'warning' : 'info',
    title: isClosed
      ? isChanged
        ? 'Your income and accounts have changed since last split'
        : 'Your accounts have changed'
      : 'Income has changed since last split',
    message: 'Double check or edit your split to make sure your accounts are covered.',
  };
}
