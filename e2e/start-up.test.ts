/*
 * Checks what the app does before anybody has logged in: what it shows and asks first, which page
 * it starts on, and how it takes a closed bank, an old version or a lost connection. Most of this
 * is decided while the app loads. So the tests prepare the bank, the storage or the pretended
 * phone first, and then open or reload a page that meets those conditions.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { pretendPhone } from './phone.ts';

const app = useApp();

/**
 * By default a name also matches when it is just part of a longer one; `exact` rules that out.
 */
const logo = (page: Page) => page.getByRole('img', { name: 'Moravel', exact: true });

test('the logo shows at once, while the app asks the bank for what it needs', async () => {
  const page = await app.open('/');
  await logo(page).waitFor();
  await assertAccessible(page);
  await page.locator('page-onboarding-welcome').waitFor();
  // The browser adds an entry when a request has ended, so this one has reached the bank by the
  // time its list is read.
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.endsWith('/api/cms')),
  );
  // The bank refuses requests without the app's headers, which would fail this test.
  const asked = await app.requests();
  for (const request of ['GET health', 'GET feature-flags/environment', 'GET cms']) {
    assert.ok(asked.includes(request), request);
  }
});

/**
 * Both phones with a customer share these entries, so `loginMethod` alone decides which of the two
 * log-in pages comes up.
 */
const customer = { deviceUuid: 'device', providerAlias: 'v2' };
for (const [device, stored, startPage] of [
  ['new phone', {}, 'page-onboarding-welcome'],
  ['phone with a passkey', { ...customer, loginMethod: 'passkey' }, 'page-passkey-login'],
  ['phone with a password', { ...customer, loginMethod: 'password' }, 'page-password-login-intro'],
] as const) {
  test(`a ${device} starts on its own page, whichever was reloaded`, async () => {
    // Storage belongs to the address of the app, so a page of it has to be open before the entries
    // can be written.
    const page = await app.open('/gallery');
    await page.evaluate((entries: object) => {
      for (const [key, value] of Object.entries(entries)) {
        // Written as JSON with the value wrapped: "passkey" is stored as {"value":"passkey"}.
        localStorage.setItem(key, JSON.stringify({ value }));
      }
    }, stored);
    // Loads the app anew on a page for customers who are logged in. Without a session it has to
    // end on the start page of this phone.
    await page.goto(new URL('/home/tabs', page.url()).href);
    await page.locator(startPage).waitFor();
    await page.locator('#start-screen').waitFor({ state: 'detached' });
  });
}

test('says that the bank has switched off log-ins, until it is open again', async () => {
  app.expectErrors(/503/);
  // Set before the page opens, because the health check belongs to the start. It holds for one
  // request, so "Try again" finds the bank open.
  await app.tellBank('next', { path: 'health', status: 503, code: 'FEA-401' });
  const page = await app.open('/gallery');
  await page.getByRole('heading', { name: "We'll be right back" }).waitFor();
  await assertAccessible(page);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.locator('page-onboarding-welcome').waitFor();
});

test('a health check without an answer keeps nobody from logging in', async () => {
  // The request stays open without reply or error. The longer wait below leaves the app time to go
  // on without it.
  await app.tellBank('next', { path: 'health', hang: true });
  const page = await app.open();
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByRole('heading', { name: 'Log in' }).waitFor({ timeout: 10_000 });
});

test('a phone tells the bank its version from the first request on', async () => {
  const page = await app.open('/gallery');
  await pretendPhone(page);
  // Starts listening before the reload; afterwards the first health check might already have gone
  // by.
  const [health] = await Promise.all([page.waitForRequest('**/api/health'), page.reload()]);
  // The header holds JSON, and Playwright gives header names in lower case.
  const { binaryVersion, deviceName } = JSON.parse(health.headers()['x-device-meta']);
  assert.deepEqual([binaryVersion, deviceName], ['9.0.0', 'Ruby’s phone']);
});

test('an old version only offers the update', async () => {
  const page = await app.open('/gallery');
  await pretendPhone(page);
  // Runs before the app's own scripts at the next load. Calls to the plugin "App" get a version
  // that isn't a number, and the others go on to the earlier function, which `ask` keeps so that
  // the wrapper doesn't call itself.
  await page.addInitScript(() => {
    const { Capacitor } = window as unknown as {
      Capacitor: { nativePromise: (plugin: string, method: string, options: object) => unknown };
    };
    const ask = Capacitor.nativePromise;
    Capacitor.nativePromise = async (plugin, method, options) =>
      plugin === 'App' ? { id: 'app', version: 'unknown' } : ask(plugin, method, options);
  });
  await page.reload();
  await page.getByRole('heading', { name: 'Time for an update' }).waitFor();
  await assertAccessible(page);
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  // Time for the dialog to go away if the key or the click had closed it; `isVisible` doesn't
  // wait.
  await page.waitForTimeout(500);
  assert.ok(await page.getByRole('button', { name: 'Update app' }).isVisible());

  // As the end of a session does with whatever lies over the page.
  const dialog = page.locator('ion-popover');
  await dialog.evaluate((popover: HTMLElement & { dismiss(): void }) => popover.dismiss());
  await page.getByRole('button', { name: 'Update app' }).waitFor();
});

test('says when the phone is offline, and takes it back', async () => {
  // On a busy machine the start is still loading files. Phones have them all.
  app.expectErrors(/dynamically imported module/);
  const page = await app.open('/gallery');
  // Files still on their way when the connection is cut would fail, so the loading is left to
  // settle first.
  await page.waitForLoadState('networkidle');
  app.expectErrors(/ERR_INTERNET_DISCONNECTED/);
  await page.context().setOffline(true);
  const message = page.getByText("You're offline");
  await message.waitFor();
  await assertAccessible(page);
  await page.context().setOffline(false);
  await message.waitFor({ state: 'detached' });
});
