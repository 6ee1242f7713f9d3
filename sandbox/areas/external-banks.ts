/*
 * Lists the banks that can be connected, issues a token for connecting and removes connected
 * accounts. Token and connected banks are kept on c.var.customer, so each customer changes only
 * their own.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type { ExternalBank } from '../../src/app/data/external-banks/external-bank.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

/** What customers can connect. */
export const banks: ExternalBank[] = [
  { id: '3952', fullName: 'ANZ' },
  { id: '3885', fullName: 'Westpac' },
  { id: '4337', fullName: 'Bankwest' },
  { id: '3', fullName: 'Quorrel' },
  { id: '15601', fullName: 'élan Credit Union' },
  { id: '15602', fullName: 'Eastern Mutual' },
  { id: '15603', fullName: 'Harbour Building Society' },
];

/** Banks that customers can connect, and the accounts there that they remove again. */
export function externalBanks(): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/banks', (c) => c.json({ banks }))
    .get('/banks/popular', (c) => c.json({ banks: banks.slice(0, 3) }))
    .post('/banks/external/bearer/token', (c) => {
      const userToken = randomUUID();
      // Asking again replaces the token that was remembered before.
      c.var.customer.aggregatorToken = userToken;
      return c.json({ userToken });
    })
    .delete('/banks/external/accounts/:accountId', (c) => {
      const { customer } = c.var;
      const isAsked = ({ id }: { id: string }) => id === c.req.param('accountId');
      // The path names only the account, so the bank that holds it is found by looking through the
      // accounts of each connected bank.
      const bank = customer.externalBanks.find(({ accounts }) => accounts.some(isAsked));
      if (!bank) {
        return fail(c, 404, 'No such account.');
      }
      bank.accounts = bank.accounts.filter((account) => !isAsked(account));
      // Must follow the removal above: a bank that has just lost its last account disappears as
      // well.
      customer.externalBanks = customer.externalBanks.filter(({ accounts }) => accounts.length > 0);
      return c.body(null, 204);
    });
}
