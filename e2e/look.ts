// Pictures of pages as a logged-in customer sees them, in both themes. `npm start` must run beside it.
//
//     npm run look -- AccountListPage SettingsPage
//     npm run look -- CardsPage --as "0400 000 002" --wide --large-text
//     npm run look -- AccountOrderPage --state '{"from": "home"}'
//     npm run look -- /home/tabs/accounts/transactions
import { mkdirSync, readdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { chromium, type Page } from 'playwright-core';
import { chromiumPath } from './chromium.ts';
import { logIn } from './log-in.ts';

const { positionals: keys, values: options } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: '0400 000 001' },
    state: { type: 'string', default: '{}' },
    wide: { type: 'boolean' },
    'large-text': { type: 'boolean' },
  },
});
/** The table of PageKey, whose parts Node can read one by one. */
const pageKeys = new URL('../src/app/core/routing/page-keys/', import.meta.url);
const parts = await Promise.all(readdirSync(pageKeys).map((file) => import(`${pageKeys}${file}`)));
const pages: Record<string, string> = Object.assign({}, ...parts.flatMap(Object.values));

const folder = 'tmp/look';
const app = `http://127.0.0.1:${process.env['PORT'] ?? 4200}`;

/** Reaches into the app's components, which only the development build allows. */
const inApp = (page: Page, selector: string, action: string) =>
  page.evaluate(
    `(() => { const it = ng.getComponent(document.querySelector('${selector}')); ${action} })()`,
  );

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage({
  viewport: options.wide ? { width: 1280, height: 844 } : { width: 390, height: 844 },
  hasTouch: true,
  reducedMotion: 'reduce',
  locale: 'en-AU',
  timezoneId: 'Australia/Sydney',
});
page.on('pageerror', (error) => console.error(error.message));
page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
await page.goto(app);
await logIn(page, options.as);
mkdirSync(folder, { recursive: true });

for (const key of keys) {
  const path = key.startsWith('/') ? key : pages[key];
  if (!path) {
    throw new Error(`There is no page ${key}: see src/app/core/routing/page-keys/`);
  }
  const routeOptions = `{ routeOptions: { state: ${options.state} } }`;
  await inApp(
    page,
    'tabs-root-root',
    `void it.routingService.navigateForward('${path}', ${routeOptions})`,
  );
  await page.waitForTimeout(300);
  await page.waitForLoadState('networkidle');
  if (options['large-text']) {
    await page.evaluate(() => (document.documentElement.style.fontSize = '200%'));
  }
  for (const theme of ['light', 'dark']) {
    await inApp(page, 'app-root', `it.appThemeService.setTheme('${theme}')`);
    await page.waitForTimeout(500);
    const file = `${folder}/${key.replaceAll('/', '-')}-${theme}.png`;
    await page.screenshot({ path: file });
    console.log(file);
  }
}
await browser.close();
