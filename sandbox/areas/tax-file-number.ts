/*
 * Tells whether a customer has given a tax file number, and takes one. Both routes share a record
 * per customer, and perCustomer must hand back the same one each time for the POST to show in the
 * next GET.
 */
import { Hono } from 'hono';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

export function taxFileNumber(): Hono<BankEnv> {
  // Sam has not given it yet.
  const recordOf = perCustomer(({ username }) => ({ isSupplied: username !== 'sam.okafor' }));

  return new Hono<BankEnv>()
    .get('/tfn', (c) => {
      const { isSupplied } = recordOf(c.var.customer);
      return c.json({
        isTfnSupplied: String(isSupplied),
        taxFileNumberStatus: isSupplied ? 'Quoted' : 'Not Quoted',
      });
    })
    .post('/tfn', async (c) => {
      const { taxFileNumber } = await c.req.json<{ taxFileNumber?: string }>();
      // Blanks count against it: "123 456 789" is refused.
      if (!/^\d{9}$/.test(taxFileNumber ?? '')) {
        return fail(c, 400, 'Nine digits, please.');
      }
      // The number itself is not kept.
      recordOf(c.var.customer).isSupplied = true;
      return c.json({});
    });
}
