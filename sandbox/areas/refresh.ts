/*
 * Shows whether a customer's details are due for confirmation and takes the answers. Which
 * accounts still need explaining is kept per customer, offered by one route and demanded by the
 * other. The gaps in a request are collected before anything is written, so an incomplete one is
 * refused with their names and changes nothing.
 */
import { Hono } from 'hono';
import type { ComplianceUpdateRequest } from '../../src/app/data/financial-crime/compliance-update-request.ts';
import type { CustomerAddress } from '../data/customers.ts';
import { ownDataOnly } from '../own-data.ts';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

/** From time to time customers confirm who they are and what they use their accounts for. */
export function refresh(): Hono<BankEnv> {
  /** Ids of the accounts of which the bank doesn't know where their money comes from. */
  const unexplainedOf = perCustomer(({ accounts, details }) => ({
    ids:
      details.financialCrime.refreshStatus === 'completed'
        ? []
        : accounts.filter(({ type }) => type === 'TRANSACTION').map(({ id }) => id),
  }));

  return new Hono<BankEnv>()
    .get('/refresh-status', (c) => c.json(c.var.customer.details.financialCrime))
    .get('/accounts/missing-eaa-sof', (c) =>
      c.json({ invalidAccountIds: unexplainedOf(c.var.customer).ids }),
    )
    .post('/refresh-status/customer/:customerId', ownDataOnly, async (c) => {
      const body = await c.req.json<ComplianceUpdateRequest>();
      const unexplained = unexplainedOf(c.var.customer);
      const missing = missingAnswers(body, unexplained.ids);
      if (missing.length) {
        return fail(c, 400, `Not answered: ${missing.join(', ')}.`);
      }
      const { addresses, occupationId, ...answers } = body.customer;
      // The remaining answers overwrite the details of the same name, and the status set here is
      // what `/refresh-status` reports from then on.
      Object.assign(c.var.customer.details, answers, {
        addresses: addresses as CustomerAddress[],
        occupationId,
        financialCrime: { refreshRemainingDays: 0, refreshStatus: 'completed' },
      });
      // The list isn't worked out again from the new status, so without this the same accounts
      // would still be reported and demanded.
      unexplained.ids = [];
      return c.json({});
    });
}

function missingAnswers(
  { accountsData, customer }: ComplianceUpdateRequest,
  accountIds: string[],
): string[] {
  // Empty text and empty lists count as unanswered. Numbers and booleans have no `length`, so 0
  // and false pass as answers.
  const isMissing = (answer: unknown) =>
    answer === null || answer === undefined || (answer as unknown[]).length === 0;
  const missing = Object.entries(customer)
    .filter(([, answer]) => isMissing(answer))
    .map(([name]) => name);
  // The order carries the meaning: mailing address first, home second. Only the home address needs
  // a street name and number.
  const [mailing, home] = customer.addresses;
  const isPlace = ({ suburb, state, postcode }: typeof mailing | typeof home) =>
    suburb && state && postcode;
  if (!isPlace(mailing) || !isPlace(home) || !home.streetName || !home.streetNumber) {
    missing.push('addresses');
  }
  // Only accounts on the bank's list are checked; answers about others are passed over.
  for (const id of accountIds) {
    const answers = accountsData.find(({ accountId }) => accountId === id);
    if (!answers || Object.values(answers).some(isMissing)) {
      missing.push('accountsData');
    }
  }
  return missing;
}
