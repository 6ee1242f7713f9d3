import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';

const app = useApp();

const logo = (page: Page) => page.getByRole('img', { name: 'Moravel', exact: true });

test('the logo shows at once, while the app asks the bank for what it needs', async () => {
  const page = await app.open();
  await logo(page).waitFor();
  await assertAccessible(page);
  await logo(page).waitFor({ state: 'detached' });
  // The bank refuses requests without the app's headers, which would fail this test.
  const asked = await app.requests();
  for (const request of ['GET health', 'GET feature-flags/environment', 'GET cms']) {
    assert.ok(asked.includes(request), request);
  }
});

test('a reload on any page starts anew, without the wait', async () => {
  const page = await app.open('/home/tabs');
  await logo(page).waitFor({ state: 'detached', timeout: 3000 });
  assert.notEqual(new URL(page.url()).pathname, '/home/tabs');
});

test('says that the bank has switched off log-ins, until it is open again', async () => {
  app.expectErrors(/503/);
  await app.tellBank('next', { path: 'health', status: 503, code: 'FEA-401' });
  const page = await app.open('/gallery');
  await page.getByRole('heading', { name: 'We’ll be right back' }).waitFor();
  await assertAccessible(page);
  await page.getByRole('button', { name: 'Try again' }).click();
  await logo(page).waitFor();
  await logo(page).waitFor({ state: 'detached' });
  assert.equal(await page.locator('page-app-unavailable').count(), 0);
});

test('an old version only offers the update', async () => {
  const page = await app.open('/gallery');
  // As on a phone, with as much of its native side as the start needs.
  await page.addInitScript(() => {
    const plugin = (name: string, method: string) => ({
      name,
      methods: [{ name: method, rtype: 'promise' }],
    });
    Object.assign(window, {
      CapacitorCustomPlatform: { name: 'ios' },
      Capacitor: {
        PluginHeaders: [
          plugin('App', 'getInfo'),
          plugin('SecureStorage', 'internalGetItem'),
          plugin('TextZoom', 'getPreferred'),
        ],
        nativePromise: async () => ({ id: 'app', version: 'unknown', data: null, value: 1 }),
      },
    });
  });
  await page.reload();
  await page.getByRole('heading', { name: 'Time for an update' }).waitFor();
  await assertAccessible(page);
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  await page.waitForTimeout(500);
  assert.ok(await page.getByRole('button', { name: 'Update app' }).isVisible());
});

test('says when the phone is offline, and takes it back', async () => {
  const page = await app.open('/gallery');
  await page.waitForLoadState('networkidle');
  app.expectErrors(/ERR_INTERNET_DISCONNECTED/);
  await page.context().setOffline(true);
  const message = page.getByText('You’re offline');
  await message.waitFor();
  await assertAccessible(page);
  await page.context().setOffline(false);
  await message.waitFor({ state: 'detached' });
});
