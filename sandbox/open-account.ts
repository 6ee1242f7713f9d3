/*
 * Creates an account with a zero balance and adds it to the list of every holder, who needs to
 * exist as a customer already.
 */
import { randomInt } from 'node:crypto';
import type { LinkedBankAccount } from '../src/app/data/accounts/account.ts';
import { ownAccount } from './data/accounts.ts';
import type { Customer } from './data/customers.ts';

const names: Partial<Record<LinkedBankAccount['type'], string>> = {
  TRANSACTION: 'Spend',
  SAVINGS: 'Save',
  BILLS: 'Bills',
};

/** Opens one account; with several holders it is a joint one that each of them sees. */
export function openAccount(
  type: LinkedBankAccount['type'],
  holders: Customer[],
  nickname?: string,
): LinkedBankAccount {
  const isJointAccount = holders.length > 1;
  // The upper bound is exclusive, so the number always has eight digits and starts with 6.
  const number = String(randomInt(60_000_000, 69_999_999));
  const account = ownAccount(type, names[type] ?? '', number, 0, {
    openDate: new Date().toISOString(),
    isJointAccount,
    ...(nickname && { nickname }),
    ...(isJointAccount && {
      relatedMembers: holders.map(({ details: { customerId, firstName, lastName } }) => ({
        customerId,
        firstName,
        lastName,
      })),
    }),
  });
  // All holders share this one object, so a balance that `book` sets through one of them shows for
  // the others too.
  holders.forEach(({ accounts }) => accounts.push(account));
  return account;
}
