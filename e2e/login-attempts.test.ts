import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { useApp } from './app.ts';

const app = useApp();
const password = 'Sandbox-1';

/** People tap twice when nothing seems to happen. */
const next = (page: Page) => page.getByRole('button', { name: 'Next' }).dblclick();
const home = (page: Page) => page.waitForURL('**/home/tabs**');

async function say(page: Page, identity: string) {
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByLabel('Email or mobile number').fill(identity);
  await next(page);
  await page.getByRole('heading', { name: 'Security check' }).waitFor();
}

async function givePassword(page: Page, text: string) {
  await page.getByRole('textbox', { name: 'Password' }).fill(text);
  await next(page);
}

async function giveCard(page: Page, digits: string, pin: string) {
  await page.getByRole('button', { name: 'Use debit card' }).click();
  await page.getByRole('textbox', { name: 'Last 4 digits of your card number' }).fill(digits);
  for (const digit of pin) {
    await page.getByRole('button', { name: digit, exact: true }).click();
  }
}

async function giveCode(page: Page, code = '123456') {
  await page.getByRole('heading', { name: 'Enter security code' }).waitFor();
  await page.getByRole('textbox', { name: 'Security code' }).fill(code);
  await next(page);
}

async function keepPassword(page: Page) {
  await page.getByRole('button', { name: 'Use password and SMS OTP' }).click();
  await home(page);
}

/** From a fresh browser to the home page. */
async function logIn(page: Page) {
  await say(page, '0400 000 001');
  await page.getByRole('button', { name: 'Online banking password' }).click();
  await givePassword(page, password);
  await giveCode(page);
  await keepPassword(page);
}

test('a customer logs in with the password, and the device keeps no secret', async () => {
  const page = await app.open();
  await logIn(page);

  const asked = await app.requests();
  const steps = asked.filter((request) => /welcome|challenge\//.test(request));
  assert.deepEqual(steps, ['POST welcome', 'POST challenge/password', 'POST challenge/otp']);
  const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  assert.match(kept, /deviceUuid/);
  assert.doesNotMatch(kept, new RegExp(`${password}|123456|token"|authKey`, 'i'));
});

test('a customer logs in with a card', async () => {
  const page = await app.open();
  await say(page, 'alex@example.com');
  await giveCard(page, '4242', '2580');
  await giveCode(page);
  await keepPassword(page);
});

test('the late answer to a wrong password does not spoil the right one', async () => {
  const page = await app.open();
  await say(page, '0400 000 001');
  await page.getByRole('button', { name: 'Online banking password' }).click();
  await app.tellBank('next', { path: 'challenge/password', delay: 3000 });
  await givePassword(page, 'Wrong-1');
  await page.waitForURL('**/loading/**');
  await page.goBack();
  await givePassword(page, password);
  await giveCode(page);
  await keepPassword(page);
  assert.equal(await page.getByRole('dialog').count(), 0);
});

test('without a connection customers stay where they are, with what they typed', async () => {
  app.expectErrors(/ERR_FAILED/);
  const page = await app.open();
  await page.getByRole('button', { name: 'Log in' }).click();
  const identity = page.getByLabel('Email or mobile number');
  await identity.fill('alex@example.com');
  await page.route('**/api/**', (route) => route.abort());
  await next(page);
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  assert.equal(await identity.inputValue(), 'alex@example.com');
  await page.unroute('**/api/**');
  await next(page);
  await page.getByRole('heading', { name: 'Security check' }).waitFor();
});

test('whoever leaves the app alone is logged out, reads why, and comes back by password', async () => {
  const page = await app.open();
  await page.clock.install();
  await page.reload();
  await logIn(page);
  await page.clock.fastForward('05:01');

  await page.getByText('We logged you out to play it safe.').waitFor();
  await page.getByRole('button', { name: 'Sign in' }).click();
  await givePassword(page, password);
  await giveCode(page);
  await home(page);
});

test('a session that the bank has ended leads back to the log-in', async () => {
  app.expectErrors(/401/);
  const page = await app.open();
  await page.clock.install();
  await page.reload();
  await app.tellBank('tokens', { lifetime: 95 });
  await logIn(page);
  await app.tellBank('tokens', { expired: true });
  await page.clock.fastForward('01:00'); // the app renews its tokens by then
  await page.getByText('We logged you out to play it safe.').waitFor();
});

test('five wrong passwords lock the password, and a card opens it again', async () => {
  const page = await app.open();
  await say(page, '0400 000 001');
  await page.getByRole('button', { name: 'Online banking password' }).click();
  for (let tries = 1; tries < 5; tries++) {
    await givePassword(page, 'Wrong-1');
    const dialog = page.getByRole('dialog', { name: 'Sorry, wrong password' });
    await dialog.getByRole('button', { name: 'OK' }).click();
    await dialog.waitFor({ state: 'detached' });
  }
  await givePassword(page, 'Wrong-1');
  await page.getByText('Too many login attempts, please reset your password.').waitFor();
  await givePassword(page, password);
  await page.getByText('Too many login attempts, please reset your password.').waitFor();

  await page.reload();
  await say(page, '0400 000 001');
  await giveCard(page, '4242', '2580');
  await giveCode(page);
  await keepPassword(page);
  await page.reload();
  await page.getByRole('button', { name: 'Sign in' }).click();
  await givePassword(page, password);
  await giveCode(page);
  await home(page);
});
