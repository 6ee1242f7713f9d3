/*
 * Remembers how a customer wants an income split, and pays such a split out. Both work on the
 * record that `splitsOf` holds for the customer: the preference routes read and change
 * `remembered`, while the payment route moves money through the ledger and notes finished payments
 * in `paid`. The payment route doesn't look at `remembered`; its allocations come with the
 * request.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type {
  SetAsideAllocation,
  SplitIncomePaymentRequest,
  SplitIncomePaymentResult,
  SplitIncomePreference,
} from '../../src/app/data/set-aside/set-aside.ts';
import { accountOf, covers, transfer } from '../ledger.ts';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

const splitsOf = perCustomer(() => ({
  remembered: [] as SplitIncomePreference[],
  /** Ids of the payments that were made. */
  paid: new Set<string>(),
}));

/** A pay, shared out among the customer's accounts. */
export function moneySystem(): Hono<BankEnv> {
  const path = '/money-system-preferences/split-income-preference';
  return new Hono<BankEnv>()
    .get(path, (c) => c.json(splitsOf(c.var.customer).remembered))
    .post(path, async (c) => {
      const split = await c.req.json<SetAsideAllocation>();
      // The fresh id stands after the spread, so it wins over an id in the body.
      const created = { ...split, splitIncomePreferenceId: randomUUID() };
      splitsOf(c.var.customer).remembered.push(created);
      return c.json(created, 201);
    })
    .put(`${path}/:id`, async (c) => {
      const held = splitsOf(c.var.customer);
      const index = held.remembered.findIndex(
        ({ splitIncomePreferenceId }) => splitIncomePreferenceId === c.req.param('id'),
      );
      if (index < 0) {
        return fail(c, 404, 'No such split.');
      }
      const split = await c.req.json<SetAsideAllocation>();
      // The entry is replaced as a whole but keeps its place in the list and, because the path's
      // id is written last, its id.
      held.remembered[index] = { ...split, splitIncomePreferenceId: c.req.param('id') };
      return c.body(null, 204);
    })
    .post('/money-system-preferences/accounts/:accountId/split-income', async (c) => {
      const { customer } = c.var;
      const source = accountOf(customer, c.req.param('accountId'));
      const { allocations, batchId, audit } = await c.req.json<
        SplitIncomePaymentRequest & { audit?: object }
      >();
      if (!source || !batchId || !audit || !allocations?.length) {
        return fail(c, 400, 'Incomplete.');
      }
      const { paid } = splitsOf(customer);
      // The filter pays as it goes and keeps what could not be paid. An id already in `paid`
      // counts as done, so sending the same request again moves money only for the allocations
      // that failed before.
      const failed = allocations.filter(({ accountId, amount, requestPaymentId }) => {
        if (paid.has(requestPaymentId)) {
          return false;
        }
        // An amount of exactly 13 is turned down even when the source covers it. Like the other
        // failures here, it ends up in `error` of a normal reply and doesn't stop the remaining
        // allocations.
        const canBePaid =
          accountOf(customer, accountId) && amount > 0 && amount !== 13 && covers(source, amount);
        if (canBePaid) {
          transfer(customer, source.id, accountId, { amount, description: 'Split income' });
          paid.add(requestPaymentId);
        }
        return !canBePaid;
      });
      const result: SplitIncomePaymentResult = { error: failed };
      return c.json(result);
    });
}
