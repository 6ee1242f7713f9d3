import { Hono } from 'hono';
import { fail } from '../replies.ts';
import { endLogin, openSession } from '../sessions.ts';
import type { Bank, BankEnv } from '../state.ts';

/** Renewing and ending a session. The tokens in the body say whose it is. */
export function session(bank: Bank): Hono<BankEnv> {
  const find = (refreshToken?: string) =>
    bank.sessions.find(
      ({ tokens, expiresAt }) => tokens.refreshToken === refreshToken && expiresAt > Date.now(),
    );

  return new Hono<BankEnv>()
    .post('/token', async (c) => {
      const old = find((await c.req.json<{ refreshToken?: string }>()).refreshToken);
      if (old?.step !== 'loggedIn') {
        return fail(c, 401, 'Please log in again.');
      }
      // The old tokens live on to their end: requests that are under way still carry them.
      const { tokens } = openSession(bank, 'loggedIn', old.customer, old.loginId);
      return c.json({ ...tokens, refreshExpiresIn: bank.tokenLifetime });
    })
    .delete('/sessions', async (c) => {
      const old = find((await c.req.json<{ refreshToken?: string }>()).refreshToken);
      if (old) {
        endLogin(bank, old);
      }
      return c.body(null, 204);
    });
}
