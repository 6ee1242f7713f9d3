import type { LinkedBankAccount } from '../src/app/data/accounts/account.ts';
import type { Transaction } from '../src/app/data/transactions/transaction.ts';
import type { TransactionType } from '../src/app/data/transactions/transactions.ts';
import type { Customer } from './data/customers.ts';
import { transaction } from './data/transactions.ts';

/** Money that leaves or reaches one of the customer's accounts. */
interface Entry {
  accountId: string;
  type: TransactionType;
  /** Dollars; below zero when it leaves. */
  amount: number;
  details?: Partial<Transaction>;
}

const inCents = (dollars: number) => Math.round(dollars * 100);

export const accountOf = (customer: Customer, id: string): LinkedBankAccount | undefined =>
  customer.accounts.find((account) => account.id === id);

/** Whether so much can leave the account. */
export const covers = (account: LinkedBankAccount, amount: number): boolean =>
  inCents(account.balance?.available ?? 0) >= inCents(amount);

/** Moves the balance and adds the row, now. All money that moves in this bank goes through here. */
export function book(customer: Customer, entry: Entry): Transaction {
  const account = accountOf(customer, entry.accountId);
  if (!account?.balance) {
    throw new Error('No such account');
  }
  const { balance } = account;
  const add = (dollars: number, amount = entry.amount) =>
    (inCents(dollars) + inCents(amount)) / 100;
  account.balance = {
    ...balance,
    available: add(balance.available),
    // Of a loan it is what the customer owes.
    current: add(balance.current, account.type === 'LOAN' ? -entry.amount : entry.amount),
  };
  const { type, amount, details = {} } = entry;
  const row = transaction(account, type, amount, new Date().toISOString(), 0, details);
  customer.transactions.unshift(row);
  return row;
}

/** Between own accounts: a row on each. Gives that of the account which pays. */
export function transfer(
  customer: Customer,
  from: string,
  to: string,
  { amount, description }: { amount: number; description?: string },
): Transaction {
  const side = (id: string) => {
    const { bsb, label, number } = accountOf(customer, id)!;
    return { bsb, number, description: label };
  };
  const details = { description, from: side(from), to: side(to) };
  book(customer, {
    accountId: to,
    type: 'IncomingTransfer',
    amount,
    details: { ...details, shortDescription: `From ${details.from.description}` },
  });
  return book(customer, {
    accountId: from,
    type: 'OutgoingTransfer',
    amount: -amount,
    details: { ...details, shortDescription: `To ${details.to.description}` },
  });
}
