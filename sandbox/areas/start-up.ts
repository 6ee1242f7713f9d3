/*
 * Serves the health check, the feature flags and the CMS content, and collects the error reports
 * which the app sends.
 */
import { Hono } from 'hono';
import { cms } from '../data/cms.ts';
import type { Bank, BankEnv } from '../state.ts';

export interface ClientErrorReport {
  code: string;
  message?: string;
}

/** What the app asks before anybody has logged in. */
export function startUp(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/health', (c) => c.json({ status: 'UP' }))
    .get('/feature-flags/environment', (c) => c.json(bank.flags))
    .get('/cms', (c) => c.json(cms))
    .post('/log-client-errors', async (c) => {
      // Kept in order of arrival, and read back through /client-errors among the switches.
      bank.clientErrors.push(await c.req.json<ClientErrorReport>());
      return c.body(null, 204);
    });
}
