/*
 * Changes a customer's settings and checks that the changes last: passkeys, notifications,
 * personal details, and the removal of a device. Some tests use a plain browser page, others a
 * page made to look like a phone by openPhone, which logInOnPhone then gives a passkey. Besides
 * what the page shows, app.requests tells what has reached the bank, and reloading or logging in
 * again shows what was kept.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { idOf } from '../sandbox/data/ids.ts';
import { assertAccessible, useApp } from './app.ts';
import { button, enterCode, enterPassword, heading, logIn, sayWho } from './log-in.ts';
import { pretendPhone, tapPushMessage } from './phone.ts';

const app = useApp();

async function openSettings(page: Page, row: string): Promise<void> {
  await button(page, 'Settings').click();
  await page.getByText(row, { exact: true }).click();
}

/** What is saved behind a switch has reached the bank. */
async function untilAsked(request: RegExp): Promise<void> {
  // The loop ends only when a request fits, so the pattern has to match the method and path in the
  // way app.requests lists them.
  while (!(await app.requests()).some((asked) => request.test(asked))) {
    // This is the setTimeout of node:timers/promises, which can be awaited. The global one returns
    // at once and would make the loop spin.
    await setTimeout(100);
  }
}

async function openPhone(): Promise<Page> {
  // An image is opened first, not the app, so that pretendPhone has done its work before the app's
  // own code starts. The second address keeps the host and port of the first.
  const page = await app.open('/assets/images/light/app-icon.svg');
  await pretendPhone(page);
  await page.goto(new URL('/home/tabs', page.url()).href);
  return page;
}

/** Alex logs in, and the phone then has a passkey. */
async function logInOnPhone(page: Page): Promise<void> {
  await sayWho(page);
  await button(page, 'Online banking password').click();
  await enterPassword(page);
  await enterCode(page);
  await button(page, 'Use passkey').click();
}

test('a passkey that was removed logs nobody in', async () => {
  const phone = await openPhone();
  await logInOnPhone(phone);
  await button(phone, 'Settings').waitFor();

  const browser = await app.open();
  await logIn(browser);
  await openSettings(browser, 'Security & login');
  await browser.getByText('Passkeys', { exact: true }).click();
  await heading(browser, 'Your passkeys').waitFor();
  await assertAccessible(browser);
  // The phone's passkey was made moments ago, so its entry is told from older ones by an age in
  // seconds or minutes.
  const newest = browser.getByRole('listitem').filter({ hasText: /now|second|minute/ });
  await newest.getByRole('button').click();
  await button(browser, 'Yes, remove passkey').click();
  await browser.getByText('Passkey removed').waitFor();

  app.expectErrors(/Failed to load resource/);
  // Reloading makes the phone log in afresh, now with a passkey the bank no longer accepts.
  await phone.reload();
  await button(phone, 'Log in a different way').waitFor();
  // count does not wait. The line before makes sure that the login page has come, or zero would
  // prove nothing.
  assert.equal(await button(phone, 'Settings').count(), 0);
});

test('a message about a new passkey leads to its review, once the customer has logged in', async () => {
  const page = await openPhone();
  const device_id = idOf('device Ruby’s phone');
  // Tapped before anybody is logged in, so the target has to be kept through the whole login.
  await tapPushMessage(page, { deep_link: 'passkey-management', device_id });
  await logInOnPhone(page);
  await heading(page, 'Was this you?').waitFor();
  await assertAccessible(page);
  await button(page, 'No, remove passkey').click();
  await button(page, 'Yes, remove passkey').click();
  await page.getByText('The passkey has been removed').waitFor();
  await button(page, 'OK, done').click();
  await heading(page, 'Your passkeys').waitFor();
});

test('messages that were switched off stay off', async () => {
  const page = await openPhone();
  await logInOnPhone(page);
  await openSettings(page, 'Notifications & comms');
  const all = page.getByRole('switch', { name: 'All push notifications' });
  await all.click();
  await page.getByText('Notifications enabled').waitFor();
  await assertAccessible(page);
  // The message of the first change has to be gone before the switch is used again.
  await page.getByText('Notifications enabled').waitFor({ state: 'detached' });
  await all.click();
  await button(page, 'Yes, disable').click();
  const news = page.getByRole('switch', { name: 'News and promos' });
  // Both conditions must hold for the same element: the switch for news, and it is off. It follows
  // the main switch without being touched itself.
  await news.and(page.locator('[aria-checked=false]')).waitFor();
  await page.locator('zt-toggle-tile[inert]').waitFor({ state: 'detached' });

  await page.getByRole('switch', { name: 'Marketing emails' }).click();
  // Reloading too early could cut the request off, and the check after it would then find the old
  // setting.
  await untilAsked(/^PUT .*notification-preferences$/);

  const told = async () => (await app.requests()).filter((request) => request.endsWith('/data'));
  assert.equal((await told()).length, 2);
  await page.reload();
  await openSettings(page, 'Notifications & comms');
  await news.waitFor();
  await page.getByRole('switch', { name: 'Marketing emails', checked: false }).waitFor();
  assert.equal(await page.getByRole('switch', { checked: true }).count(), 0);
  // Still two, as before the reload: opening the settings again must not send another.
  assert.equal((await told()).length, 2);
});

test('customers change how they are called and reached; the PayID that ends is announced', async () => {
  const page = await app.open();
  await logIn(page);
  await openSettings(page, 'Personal details');
  await assertAccessible(page);
  // Anywhere on the tile, not just on its pencil.
  await page
    .locator('zt-advanced-tile')
    .first()
    .click({ position: { x: 40, y: 20 } });
  await page.getByRole('textbox', { name: 'Nickname' }).fill('Darn it');
  await button(page, 'Save').click();
  await page.getByRole('alert').getByText('Please choose another nickname').waitFor();
  // The refused nickname leaves the form open, so the next one is typed into the same field.
  await page.getByRole('textbox', { name: 'Nickname' }).fill('Lex');
  await button(page, 'Save').click();
  await page.getByRole('main').getByText('Lex', { exact: true }).waitFor();

  await button(page, 'Edit mailing address').click();
  await page.getByText('Find your mailing address').click();
  await page.getByLabel('Search for address').fill('salamanca');
  await page.getByText('31 Salamanca Place').click();
  await button(page, 'Save').click();
  await page.getByText('Updated').waitFor();
  await page.getByText('31 Salamanca Place, Battery Point TAS 7004').waitFor();

  await button(page, 'Edit email address').click();
  // This warning comes before the new address can be typed, because the old one is in use as a
  // PayID.
  await page.getByText('alex@example.com is the PayID').waitFor();
  await button(page, 'Next').click();
  await page.getByRole('textbox', { name: 'Email address' }).fill('alex.ellis@example.com');
  await button(page, 'Save').click();
  await heading(page, "We've sent you an email").waitFor();
  await assertAccessible(page);
  await button(page, 'OK').click();
  await page.getByText('Verify email address').waitFor();
});

test('a device that was de-registered knows nothing of its last customer', async () => {
  const page = await app.open();
  await logIn(page);
  await openSettings(page, 'Personal details');
  // The details are shown once before the device is removed. Without that there might be nothing
  // of Alex on it to be cleared.
  await page.getByText('alex@example.com').waitFor();
  await page.goBack();
  await page.getByText('De-register this device').click();
  await button(page, 'Yes').click();
  await button(page, 'Log in').waitFor();
  assert.ok((await app.requests()).some((request) => request.startsWith('DELETE device/')));
  // Looks through the keys and values of localStorage together, in upper or lower case, which
  // catches the name as well as the email address.
  assert.doesNotMatch(await page.evaluate(() => JSON.stringify(localStorage)), /alex/i);

  // The same page goes on with another customer, whose details must now appear.
  await logIn(page, 'sam@example.com');
  await openSettings(page, 'Personal details');
  await page.getByText('sam@example.com').waitFor();
});
