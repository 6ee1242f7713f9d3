/*
 * Steers the sandbox from outside. One router changes the bank's state and reads its records back,
 * and a middleware makes chosen requests go wrong. They meet in bank.failures: /next adds a plan,
 * and the middleware takes the first plan that fits a request, counts it down and plays it. The
 * middleware also notes each request it sees, fitting or not, for /requests.
 */
import { Hono } from 'hono';
import type { MiddlewareHandler } from 'hono';
import type { Customer } from '../data/customers.ts';
import type { FeatureFlags } from '../data/flags.ts';
import { fail, refuse, reply, showDialog } from '../replies.ts';
import type { Bank } from '../state.ts';
import { newBank } from '../state.ts';
import { askForSecurityCode } from '../step-up.ts';
import { answerRequestsToShare } from './open-banking.ts';

/** What shall happen to the next request to a path. The README has the table. */
export interface Failure {
  path: string;
  /**
   * Left out, the plan fits requests of any method.
   */
  method?: string;
  /**
   * How many fitting requests it lasts for, 1 if left out.
   */
  times?: number;
  /**
   * With neither status nor code the request is handled as usual, after any delay.
   */
  status?: number;
  code?: string;
  message?: string;
  /**
   * Milliseconds to wait before the outcome is played.
   */
  delay?: number;
  hang?: boolean;
  /**
   * With 'request' the handler never runs, so it changes nothing. With 'reply' it runs and its
   * changes stay, only the answer is lost.
   */
  lost?: 'request' | 'reply';
  /**
   * Drops the sessions of all customers, not just that of the request.
   */
  expired?: boolean;
}

/** The hands behind the bank: the journeys and a developer reach in here, the app never does. */
export function switches(bank: Bank): Hono {
  return new Hono()
    .post('/next', async (c) => {
      const failure = await c.req.json<Failure>();
      if (!failure.path) {
        return fail(c, 400, 'Which path?');
      }
      // The default stands first so that a times in the body replaces it.
      bank.failures.push({ times: 1, ...failure });
      return c.body(null, 204);
    })
    .post('/tokens', async (c) => {
      const { lifetime, expired } = await c.req.json<{ lifetime?: number; expired?: boolean }>();
      // Leaving the lifetime out keeps the present one, so a body with just expired ends the
      // sessions and changes nothing else.
      bank.tokenLifetime = lifetime ?? bank.tokenLifetime;
      if (expired) {
        bank.sessions = [];
      }
      return c.body(null, 204);
    })
    .post('/one-time-passcode', async (c) => {
      bank.oneTimePasscode = (await c.req.json<{ code: string }>()).code;
      return c.body(null, 204);
    })
    .post('/flags', async (c) => {
      // Merges: flags that the body doesn't name keep their value.
      Object.assign(bank.flags, await c.req.json<FeatureFlags>());
      return c.body(null, 204);
    })
    .post('/no-flags', (c) => {
      bank.flags = {};
      return c.body(null, 204);
    })
    .post('/co-owner', async (c) => {
      answerRequestsToShare(bank, (await c.req.json<{ approve: boolean }>()).approve);
      return c.body(null, 204);
    })
    .post('/reset', (c) => {
      // Fills the same object anew, because the routers hold on to it. A new object in its place
      // would never reach them.
      Object.assign(bank, newBank());
      return c.body(null, 204);
    })
    .get('/requests', (c) => c.json(bank.requests))
    .get('/books', (c) => c.json(countRecords(bank.customers)))
    .get('/alternate-accounts', (c) => c.json(bank.alternateAccounts))
    .get('/client-errors', (c) => c.json(bank.clientErrors));
}

/** How much the bank holds of everything, so that what was done twice shows. */
function countRecords(customers: Customer[]): Record<string, number> {
  const count = (list: (customer: Customer) => unknown[]) => customers.flatMap(list).length;
  return {
    customers: customers.length,
    accounts: count(({ accounts }) => accounts),
    externalBanks: count(({ externalBanks }) => externalBanks),
    transactions: count(({ transactions }) => transactions),
    cards: count(({ cards }) => cards),
    cardReplacements: count(({ cardReplacements }) => cardReplacements),
    contacts: count(({ contacts }) => contacts),
  };
}

/**
 * Has to fit from start to end: "cards" doesn't fit "cards/7".
 */
const matches = (pattern: string, path: string) =>
  new RegExp(`^${pattern.replaceAll('*', '.*')}$`).test(path);

export function playFailures(bank: Bank): MiddlewareHandler {
  return async (c, next) => {
    const path = c.req.path.replace(/^\/api\//, '').replace(/\/$/, '');
    bank.requests.push(`${c.req.method} ${path}`);

    // The earliest plan wins, so a second one for the same path waits until the first is used up.
    const failure = bank.failures.find(
      (planned) => matches(planned.path, path) && (planned.method ?? c.req.method) === c.req.method,
    );
    if (!failure) {
      return next();
    }
    // Counted down before the first await, so two requests at once can't both use the last turn.
    failure.times = (failure.times ?? 1) - 1;
    if (failure.times <= 0) {
      bank.failures.splice(bank.failures.indexOf(failure), 1);
    }

    const { delay, hang, lost, status, code, expired } = failure;
    const { message = 'The sandbox was told to fail.' } = failure;
    if (expired) {
      bank.sessions = [];
    }
    // Waits until the client gives up, then goes on with the rest of the plan.
    if (hang) {
      await new Promise((resolve) => c.req.raw.signal.addEventListener('abort', resolve));
    }
    if (delay) {
      await new Promise((resolve) => setTimeout(resolve, delay));
    }
    if (lost) {
      if (lost === 'reply') {
        await next();
      }
      c.res = connectionLost();
      return;
    }
    // 466 asks for a security code and 468 shows a dialog. Other numbers become the HTTP status,
    // with the code in the body if there is one.
    switch (status) {
      case undefined:
        return code ? refuse(c, code, message) : next();
      case 204:
        return c.body(null, 204);
      case 466:
        return askForSecurityCode(c, bank, code ?? 'SANDBOX');
      case 468:
        return showDialog(c, {
          type: 'Simple',
          data: { title: 'A word from the bank', message, type: 'info' },
          buttons: [{ type: 'Default', data: { text: 'OK' } }],
        });
      default:
        return code
          ? reply(c, status, { message, stackError: { code } })
          : fail(c, status, message);
    }
  };
}

/** A reply that breaks off before the app can read it. */
function connectionLost(): Response {
  // The headers and a lone "{" arrive like those of a good reply. The stream breaks 20
  // milliseconds after it is asked for more, so it is the reading of the body that fails.
  const body = new ReadableStream({
    start: (stream) => stream.enqueue(new TextEncoder().encode('{')),
    async pull(stream) {
      await new Promise((resolve) => setTimeout(resolve, 20));
      stream.error(new Error('Connection lost'));
    },
  });
  return new Response(body, { headers: { 'content-type': 'application/json' } });
}
