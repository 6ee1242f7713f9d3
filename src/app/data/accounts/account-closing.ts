import { TZDate } from '@date-fns/tz';
import { differenceInDays } from 'date-fns';
import type { TransactionDayGroup } from '../transactions/transaction';
import { TransactionType } from '../transactions/transactions';
import type { Account } from './account';
import { AccountStatus, AccountType, InternalBankAccountTypes } from './accounts';

/** In the app. Others are closed by phone. */
export function canCustomerCloseAccount(
  { status, type, offsetTo }: Partial<Account>,
  accounts: readonly Account[],
): boolean {
  const spend = accounts.filter((account) => account.type === AccountType.Transaction).length;
  const save = accounts.filter((account) => account.type === AccountType.Savings).length;
  if (
    status?.toUpperCase() !== AccountStatus.ACTIVE ||
    offsetTo ||
    !type ||
    !InternalBankAccountTypes.includes(type)
  ) {
    return false;
  }
  if (type === AccountType.Bills) {
    return spend > 0;
  }
  const isOnlySpend = type === AccountType.Transaction && spend === 1;
  return !isOnlySpend && spend + save !== 1;
}

/** The bank closes its books around midnight, and longer when a month begins. */
export function daInNightMode(now = new Date()): boolean {
  const sydney = new TZDate(now, 'Australia/Sydney');
  const time = sydney.getHours() * 60 + sydney.getMinutes();
  return time >= 23 * 60 + 30 || time <= 30 || (sydney.getDate() === 1 && time <= 2 * 60 + 30);
}

/** Why the account can't be closed yet. The days are those of its newest transactions, the newest first. */
export function obstacleToClosing(
  { id, balance }: Account,
  days: readonly TransactionDayGroup[],
): 'pending' | 'overdrawn' | null {
  const recent = days.filter(
    ({ dateCompleted }) => differenceInDays(new Date(), dateCompleted) <= 30,
  );
  if (
    recent.some(
      ({ items: [first] }) => first?.accountId === id && first.type === TransactionType.Pending,
    )
  ) {
    return 'pending';
  }
  const { available = 0, current = 0 } = balance ?? {};
  return available < 0 || current < 0 ? 'overdrawn' : null;
}
