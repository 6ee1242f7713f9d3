import { randomUUID } from 'node:crypto';
import type { Customer } from './data/customers.ts';
import { cardRecord } from './data/cards.ts';
import { newCustomer } from './data/new-customer.ts';
import { openAccount } from './open-account.ts';
import type { Bank } from './state.ts';

/** Numbers with which a sign-up takes another turn. The README has the table. */
export const applicantsOf = {
  twoPasskeys: '0400000801',
  tooManyPasskeys: '0400000802',
  homeLoan: '0400000803',
  homeLoanUnverified: '0400000804',
  fraud: '0400000805',
  accountErrors: '0400000806',
};

/** Somebody with a login, but without a name or an account. The same number finds the same person again. */
export function findApplicant(bank: Bank, mobileNumber: string): Customer {
  const known = bank.customers.find(({ details }) => details.mobileNumber === mobileNumber);
  if (known) {
    return known;
  }
  const applicant = newCustomer(1000 + bank.customers.length, 'New', 'Customer', {
    isJoining: true,
  });
  const passkeys = { [applicantsOf.twoPasskeys]: 2, [applicantsOf.tooManyPasskeys]: 5 };
  applicant.username = `joining-${randomUUID()}`;
  applicant.details.email = '';
  applicant.details.mobileNumber = mobileNumber;
  applicant.login.password = undefined;
  applicant.login.passkeys = Array.from({ length: passkeys[mobileNumber] ?? 0 }, () =>
    randomUUID(),
  );
  bank.customers.push(applicant);
  return applicant;
}

/** A customer from now on, with accounts and a card in the post. */
export function welcome(applicant: Customer, details: Partial<Customer['details']>): void {
  Object.assign(applicant.details, details, {
    dateCreated: new Date().toISOString(),
    emailVerified: false,
  });
  applicant.isJoining = false;
  const spend = openAccount('TRANSACTION', [applicant]);
  openAccount('SAVINGS', [applicant]);
  openAccount('BILLS', [applicant]);
  const { firstName, lastName, mobileNumber } = applicant.details;
  const name = `${firstName} ${lastName}`.toUpperCase();
  applicant.cards.push(
    cardRecord(`9${mobileNumber.slice(-3)}`, '2580', name, spend, 'inactive', {
      panReferenceId: undefined, // no wallet can know it before it is made
    }),
  );
}
