import { Hono } from 'hono';
import type { PayIdAlias, PayIdAliasType } from '../../src/app/data/pay-id/pay-id-alias.ts';
import type { Customer } from '../data/customers.ts';
import { perCustomer } from '../per-customer.ts';
import type { BankEnv } from '../state.ts';

/** The PayIDs of a customer: which alias leads to which account. */
export const payIdsOf = perCustomer(({ username, details, accounts }) =>
  // Alex can be paid at the email address.
  username === 'alex.ellis' ? new Map([[details.email, accounts[0]!.id]]) : new Map(),
);

/** An email address can only be a PayID once it is verified. */
function aliasesOf(customer: Customer): PayIdAlias[] {
  const { email, emailVerified, mobileNumber } = customer.details;
  const phone = `+61-${mobileNumber.slice(1)}`;
  const alias = (type: PayIdAliasType, text: string): PayIdAlias => {
    const accountId = payIdsOf(customer).get(text);
    return accountId
      ? { alias: text, type, status: 'unavailable', accountId, isMoravelRegistered: true }
      : { alias: text, type, status: 'available', isMoravelRegistered: false };
  };
  return [alias('phone', phone), ...(emailVerified ? [alias('email', email)] : [])];
}

export function payId(): Hono<BankEnv> {
  return new Hono<BankEnv>().post('/npp/payid/aliases', (c) => c.json(aliasesOf(c.var.customer)));
}
