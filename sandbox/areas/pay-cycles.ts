/*
 * Lists, adds, replaces and deletes the pay cycles of a customer. The routes share one seeded list
 * per customer, held in a wrapping object so that deleting can put a new list in its place. The
 * customer comes from the context; the id in the path isn't read.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type { PayCycle } from '../../src/app/data/insights/pay-day.ts';
import { seedPayCycles } from '../data/pay-cycles.ts';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

const payCyclesOf = perCustomer(({ username, details }) => ({
  list: seedPayCycles(username, details.customerId),
}));

export function payCycles(): Hono<BankEnv> {
  const path = '/customer/:customerId/paycycles';
  return new Hono<BankEnv>()
    .get(path, (c) => c.json(payCyclesOf(c.var.customer).list))
    .post(path, async (c) => {
      // The spread comes first, so the fresh id replaces any that was sent.
      const created = { ...(await c.req.json<PayCycle>()), payCycleId: randomUUID() };
      payCyclesOf(c.var.customer).list.push(created);
      return c.json(created, 201);
    })
    .put(`${path}/:payCycleId`, async (c) => {
      const held = payCyclesOf(c.var.customer);
      const changed = await c.req.json<PayCycle>();
      const at = held.list.findIndex(({ payCycleId }) => payCycleId === c.req.param('payCycleId'));
      if (at < 0) {
        return fail(c, 404, 'No such pay cycle.');
      }
      held.list[at] = changed;
      return c.body(null, 204);
    })
    .delete(`${path}/:payCycleId`, (c) => {
      const held = payCyclesOf(c.var.customer);
      // An unknown id leaves the entries as they are and is still answered with 204, unlike a
      // change, which gives a 404.
      held.list = held.list.filter(({ payCycleId }) => payCycleId !== c.req.param('payCycleId'));
      return c.body(null, 204);
    });
}
