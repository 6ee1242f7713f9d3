/*
 * Registers a customer's phone number and verified email address as PayIDs and releases them
 * again. `payIdsOf` holds only the aliases in use; `aliasesOf` works out the full list from the
 * contact details and that map on every request. Registering and releasing both find their alias
 * through `findAlias`, then change the map, so the next listing shows the new state.
 */
import { Hono } from 'hono';
import type { PayIdAlias, PayIdAliasType } from '../../src/app/data/pay-id/pay-id.ts';
import type { Customer } from '../data/customers.ts';
import { accountOf } from '../ledger.ts';
import { perCustomer } from '../per-customer.ts';
import { fail, refuse } from '../replies.ts';
import type { Bank, BankEnv } from '../state.ts';
import { checkSecurityCode, codeRefusals } from '../step-up.ts';

/**
 * Stands in the map where an account id would be, for an alias that is taken but not held here.
 */
const elsewhere = 'at another bank';
/**
 * Drops the first digit and puts the country code before the rest: "0400000001" becomes
 * "+61-400000001".
 */
const phoneOf = ({ details }: Customer) => `+61-${details.mobileNumber.slice(1)}`;

/** The PayIDs of a customer: which alias leads to which account. */
export const payIdsOf = perCustomer((customer) => {
  const { username, details, accounts } = customer;
  return new Map(
    username === 'alex.ellis'
      ? [[details.email, accounts[0]!.id]]
      : username === 'sam.okafor'
        ? [[phoneOf(customer), elsewhere]]
        : [],
  );
});

/** An email address can only be a PayID once it is verified. */
function aliasesOf(customer: Customer): PayIdAlias[] {
  const { email, emailVerified } = customer.details;
  const alias = (type: PayIdAliasType, text: string): PayIdAlias => {
    // There are three cases: no entry is available, an account id is unavailable and registered
    // here, and `elsewhere` is unavailable without being registered here. Only the second gives an
    // `accountId`.
    const accountId = payIdsOf(customer).get(text);
    return {
      alias: text,
      type,
      status: accountId ? 'unavailable' : 'available',
      isMoravelRegistered: !!accountId && accountId !== elsewhere,
      ...(accountId && accountId !== elsewhere && { accountId }),
    };
  };
  return [alias('phone', phoneOf(customer)), ...(emailVerified ? [alias('email', email)] : [])];
}

/** Listed as "+61-400000001", asked for as "+61400000001". */
const findAlias = (customer: Customer, kind: string, asked: string): PayIdAlias | undefined =>
  aliasesOf(customer).find(
    ({ alias, type }) =>
      type === kind && asked === (type === 'phone' ? alias.replace('-', '') : alias),
  );

/** The customer's contact details as addresses for payments to them. */
export function payId(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .post('/npp/payid/aliases', async (c) => {
      const { customer } = c.var;
      const { audit } = await c.req.json<{ audit?: { customerId?: number } }>();
      // The body must carry the number of the customer in the context, or no aliases are listed.
      return audit?.customerId === customer.details.externalCustomerNumber
        ? c.json(aliasesOf(customer))
        : fail(c, 400, 'Whose PayIDs?');
    })
    .put('/npp/payid/:type/:alias', async (c) => {
      const { customer } = c.var;
      const found = findAlias(customer, c.req.param('type'), c.req.param('alias'));
      const { account, otpToken, otpUuid } = await c.req.json<Record<string, string>>();
      if (!found || !account || !accountOf(customer, account)) {
        return fail(c, 404, 'No such PayID or account.');
      }
      // Covers aliases held here and at another bank. To move a PayID to another account, it has
      // to be released first.
      if (found.status === 'unavailable') {
        return refuse(c, 'PAYID-REGISTERED', 'This PayID is already registered.');
      }
      // The code is checked last, once the alias is known to be free and the account to be the
      // customer's.
      const result = checkSecurityCode(bank, otpUuid ?? '', otpToken ?? '');
      if (result !== 'right') {
        return refuse(c, ...codeRefusals[result]);
      }
      // Stored under the listed form with its hyphen, not the form in the path, because
      // `aliasesOf` looks it up that way.
      payIdsOf(customer).set(found.alias, account);
      return c.body(null, 204);
    })
    .post('/npp/payid/:type/:alias', (c) => {
      const { customer } = c.var;
      const found = findAlias(customer, c.req.param('type'), c.req.param('alias'));
      // An alias that is free and one that is held at another bank are both refused, so only
      // PayIDs registered here can be released.
      if (!found?.isMoravelRegistered) {
        return fail(c, 404, 'No such PayID here.');
      }
      payIdsOf(customer).delete(found.alias);
      return c.body(null, 204);
    });
}
