import { Hono } from 'hono';
import type { BankEnv } from '../state.ts';

export function cards(): Hono<BankEnv> {
  return new Hono<BankEnv>().get('/cards', (c) =>
    c.json({ cards: c.var.customer.cards.map(({ card }) => card) }),
  );
}
