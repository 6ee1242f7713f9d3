import { ahead, moveClock } from './today.ts'; // before the bank, which begins its books today
import { AxeBuilder } from '@axe-core/playwright';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import assert from 'node:assert/strict';
import type { AddressInfo } from 'node:net';
import { matchesGlob } from 'node:path';
import { after, afterEach, before, beforeEach } from 'node:test';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { createBank } from '../sandbox/bank.ts';
import { chromiumPath } from './chromium.ts';
import { tapUntilHeard } from './taps.ts';

/** Optimised, with the gallery, its files joined. APP_DIR names another one. */
const journeysBuild = process.env['APP_DIR'] ?? 'dist/journeys/browser';

/** For a page that speaks after a dialog, which may still be closing. Without motion, pages are quicker to walk. */
export const withMotion: BrowserContextOptions = { reducedMotion: 'no-preference' };

interface AppUnderTest {
  /**
   * Opens a phone-sized page, as after a reload: on "/" the logo plays for some seconds first. `options` lie over
   * the phone's settings.
   */
  open: (path?: string, options?: BrowserContextOptions) => Promise<Page>;
  /** The same with a clock that the test can move: a running app would be confused by the change of clocks. */
  openWithClock: (path?: string) => Promise<Page>;
  /** Console errors that a test expects, such as the browser's own line about a failed request. */
  expectErrors: (...expected: RegExp[]) => void;
  /** Reaches behind the bank's counter: `tellBank('next', { path: 'cms', status: 500 })`. */
  tellBank: (path: string, body: object) => Promise<void>;
  /** What the app has asked since the test began, in order: "POST challenge/password". */
  requests: () => Promise<string[]>;
  /** How many customers, accounts, transactions and so on the bank has. */
  books: () => Promise<Record<string, number>>;
}

/** Serves the built app with a fresh sandbox bank for each test. An error in the page fails the test. */
export function useApp(build = journeysBuild): AppUnderTest {
  let browser: Browser;
  let server: ReturnType<typeof serve>;
  let base: string;
  let bank: ReturnType<typeof createBank>;
  const errors: string[] = [];
  const expectedErrors: RegExp[] = [];

  before(async () => {
    const site = new Hono()
      .all('/api/*', (c) => bank.fetch(c.req.raw))
      .get('/assets/scripts/*', () => bank.request('/api/_sandbox/aggregator/widget.js'))
      .use(serveStatic({ root: build }))
      .get('*', serveStatic({ path: `${build}/index.html` }));
    server = serve({ fetch: site.fetch, port: 0, hostname: '127.0.0.1' });
    await new Promise((resolve) => server.once('listening', resolve));
    base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    browser = await chromium.launch({ executablePath: chromiumPath() });
  });
  beforeEach(() => {
    bank = createBank();
  });
  afterEach(async () => {
    await Promise.all(browser.contexts().map((context) => context.close()));
    const unexpected = errors
      .splice(0)
      .filter((error) => !expectedErrors.some((expected) => expected.test(error)));
    expectedErrors.length = 0;
    assert.deepEqual(unexpected, [], 'errors in the page');
  });
  after(async () => {
    await browser?.close();
    server?.close();
  });

  async function newPage(options: BrowserContextOptions = {}, clock = ahead): Promise<Page> {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      reducedMotion: 'reduce',
      locale: 'en-AU',
      timezoneId: 'Australia/Sydney',
      ...options,
    });
    if (clock) {
      await context.addInitScript(moveClock, clock);
    }
    const page = await context.newPage();
    await tapUntilHeard(page);
    page.setDefaultTimeout(30_000); // for slow machines; nothing waits that long when all is well
    const report = (text: string) => errors.push(`${new URL(page.url()).pathname}: ${text}`);
    page.on('pageerror', (error) => report(error.message));
    page.on('console', (message) => message.type() === 'error' && report(message.text()));
    return page;
  }

  async function askBank<T>(path: string): Promise<T> {
    const reply = await bank.request(`/api/_sandbox/${path}`);
    return (await reply.json()) as T;
  }

  return {
    async open(path = '/home', options) {
      const page = await newPage(options);
      await page.goto(base + path);
      return page;
    },
    async openWithClock(path = '/home') {
      const page = await newPage({}, 0);
      await page.clock.install({ time: Date.now() });
      await page.goto(base + path);
      return page;
    },
    expectErrors(...expected) {
      expectedErrors.push(...expected);
    },
    async tellBank(path, body) {
      const reply = await bank.request(`/api/_sandbox/${path}`, {
        method: 'POST',
        body: JSON.stringify(body),
      });
      assert.equal(reply.status, 204, await reply.text());
    },
    requests: () => askBank<string[]>('requests'),
    books: () => askBank<Record<string, number>>('books'),
  };
}

/**
 * Keeps the bank's answers to this request back until it may answer: for what happens meanwhile, however long a
 * machine takes for it.
 */
export async function holdAnswer(page: Page, path: string): Promise<() => void> {
  const gate = Promise.withResolvers<void>();
  const isMeant = ({ pathname }: URL) => matchesGlob(pathname, `/api/${path}`);
  await page.route(isMeant, async (route) => {
    await gate.promise;
    await route.continue();
  });
  return gate.resolve;
}

/** Looks when nothing fades any more: a colour on its way has no contrast to speak of. Spinners go on. */
export async function assertAccessible(page: Page): Promise<void> {
  await page.waitForFunction(() =>
    document
      .getAnimations()
      .every(
        ({ playState, effect }) =>
          playState !== 'running' || Number(effect?.getComputedTiming().endTime) > 1000,
      ),
  );
  const { violations } = await new AxeBuilder({ page })
    .setLegacyMode()
    .withTags(['wcag2a', 'wcag2aa', 'wcag21aa'])
    .analyze();
  assert.deepEqual(
    violations.map((v) => `${v.id}: ${v.nodes.map((n) => n.target.join(' ')).join(', ')}`),
    [],
  );
}
