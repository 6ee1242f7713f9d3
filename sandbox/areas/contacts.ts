import { Hono } from 'hono';
import type { BankEnv } from '../state.ts';

export function contacts(): Hono<BankEnv> {
  return new Hono<BankEnv>().get('/contacts', (c) => c.json({ contacts: c.var.customer.contacts }));
}
