import type { MiddlewareHandler } from 'hono';
import { fail } from './replies.ts';
import type { BankEnv } from './state.ts';

/** Paths that name a customer are for that one alone. */
export const ownDataOnly: MiddlewareHandler<BankEnv> = (c, next) =>
  c.req.param('customerId') === c.var.customer.details.customerId
    ? next()
    : Promise.resolve(fail(c, 403, "Another customer's data."));
