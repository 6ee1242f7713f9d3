import {
  differenceInMonths,
  differenceInWeeks,
  endOfDay,
  getDate,
  isPast,
  isValid,
  parseISO,
} from 'date-fns';
import { SavingsGoalFrequency } from '../../core/model/dates';
import type { ScheduledTransfers } from '../insights/insights';
import type { ScheduledTransfer } from '../scheduled-payments/scheduled-transfer';
import type { Account } from '../accounts/account';
import { AccountType } from '../accounts/accounts';
import type { SavingsGoal } from './savings-goal';

/** What the tile of a goal tells. */
export interface SavingsGoalTileSettings {
  accountBalance: number;
  currency: string | undefined;
  dateToAchieve: Date;
  /** None while the transfer that feeds the goal is not known. */
  depositAmount: number | null;
  depositFrequency: SavingsGoalFrequency | null;
  goalMet: boolean;
  /** Dollars to reach. */
  savingsGoal: number;
  shouldDisplayGoalDetails: boolean;
  shouldDisplayGoalFrequency: boolean;
  transferId: string | null;
}

type Deposit = Exclude<SavingsGoalFrequency, 'UNKNOWN'>;

/** Counts from now, less when the day lies in the past. */
const periodsUntil: Record<Deposit, (target: Date) => number> = {
  WEEKLY: (target) => differenceInWeeks(target, new Date()),
  FORTNIGHTLY: (target) => Math.round(differenceInWeeks(target, new Date()) / 2),
  MONTHLY: (target) => {
    const months = differenceInMonths(target, new Date());
    const paysThisMonth = getDate(new Date()) <= 15;
    return months && paysThisMonth ? months + 1 : months;
  },
};

const isReached = ({ amount }: SavingsGoal, { balance }: Account) =>
  amount <= (balance?.available ?? 0);

export const savingsGoalHelper = {
  isReached,

  /** The transfer that feeds the goal. One that pays somebody else is never the goal's, whatever its id. */
  findTransfer(
    goal: Pick<SavingsGoal, 'transferId'> | undefined,
    account: Account | undefined,
    scheduled: ScheduledTransfers | null,
  ): ScheduledTransfer | undefined {
    return scheduled?.scheduledTransferDetails.find(
      ({ transferId, transferAccountNumber }) =>
        transferId === goal?.transferId && transferAccountNumber === account?.number,
    );
  },

  /** Whole dollars to pay in each period, so that the balance reaches the amount by the day ("yyyy-MM-dd"). */
  calculateDepositsForSavingsGoal(
    amount: number,
    frequency: SavingsGoalFrequency,
    balance: number,
    dateToAchieve: string,
  ): number | null {
    const target = parseISO(dateToAchieve);
    if (frequency === SavingsGoalFrequency.UNKNOWN || !isValid(target)) {
      return null;
    }
    const periods = periodsUntil[frequency](target) || 1;
    return Math.abs(Math.round((amount - balance) / periods));
  },

  /** Of a transfer that feeds the goal, its own amount and rhythm count. */
  getSavingGoalTileSetting(
    goal: SavingsGoal | undefined,
    account: Account | undefined,
    transfer?: ScheduledTransfer,
  ): SavingsGoalTileSettings | null {
    if (!goal || !account) {
      return null;
    }
    const { amount, frequency, transferId = null } = goal;
    const accountBalance = account.balance?.available ?? 0;
    const dateToAchieve = parseISO(goal.dateToAchieve);
    const goalMet = isReached(goal, account);
    const transferFrequency = transfer?.frequency.toUpperCase() as SavingsGoalFrequency;
    const deposit = transferId
      ? {
          depositAmount: transfer ? Math.round(transfer.transferAmount) : null,
          depositFrequency: SavingsGoalFrequency[transferFrequency] ?? null,
        }
      : {
          depositAmount: savingsGoalHelper.calculateDepositsForSavingsGoal(
            amount,
            frequency,
            accountBalance,
            goal.dateToAchieve,
          ),
          depositFrequency: frequency,
        };
    return {
      ...deposit,
      accountBalance,
      currency: account.balance?.currency,
      dateToAchieve,
      goalMet,
      savingsGoal: amount,
      shouldDisplayGoalDetails: goalMet || !isPast(endOfDay(dateToAchieve)),
      shouldDisplayGoalFrequency: goalMet
        ? !!transferId
        : frequency !== SavingsGoalFrequency.UNKNOWN,
      transferId,
    };
  },

  /** An account gets its first goal, or one after it has reached the last. */
  showSetGoalButton(account: Account, goal: SavingsGoal | undefined): boolean {
    return goal ? isReached(goal, account) : account.type === AccountType.Savings;
  },

  /** At most one for each account, with the account's name. */
  getSavingsGoalsAchieved(
    goals: SavingsGoal[],
    accounts: Account[],
  ): (SavingsGoal & { accountName: string })[] {
    return accounts.flatMap((account) => {
      const goal = goals.find((one) => one.accountId === account.id && isReached(one, account));
      return goal ? [{ ...goal, accountName: account.label }] : [];
    });
  },
};
