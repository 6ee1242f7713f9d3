/*
 * Walks through logging in, in a real browser: by password or card, with wrong passwords, without
 * a connection, and after the app or the bank has ended the session. Each test opens a page of its
 * own and follows the steps from log-in.ts in the order the app asks for them: who, by which way,
 * the secret, the code, then past the passkey offer. Trouble is arranged just before the step it
 * should hit, and the test then waits for what the customer would read.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { assertAccessible, holdAnswer, useApp } from './app.ts';
import {
  button,
  enterCard,
  enterCode,
  enterPassword,
  heading,
  keepPassword,
  logIn,
  next,
  sayWho,
} from './log-in.ts';

const app = useApp();

test('a customer logs in with the password, and the device keeps no secret', async () => {
  const page = await app.open();
  await logIn(page);

  const asked = await app.requests();
  // Only the welcome and challenge requests count here, so the comparison pins their order and
  // number and ignores whatever the home page loads.
  const steps = asked.filter((request) => /welcome|challenge\//.test(request));
  assert.deepEqual(steps, ['POST welcome', 'POST challenge/password', 'POST challenge/otp']);
  const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  // Finding deviceUuid shows that the storage was read and holds something; otherwise the search
  // for secrets below would pass on an empty string.
  assert.match(kept, /deviceUuid/);
  assert.doesNotMatch(kept, /Sandbox-1|123456|token"|authKey/i);
});

test('a customer logs in with a card', async () => {
  const page = await app.open();
  await sayWho(page, 'alex@example.com');
  await enterCard(page);
  await enterCode(page);
  await keepPassword(page);
});

test('whoever goes back while a wrong password is checked hears of it, and logs in with the right one', async () => {
  const page = await app.open();
  await sayWho(page);
  await button(page, 'Online banking password').click();
  // Has to be in place before the password goes out. The answer is let through only after goBack,
  // so the refusal reaches a customer who has already left the loading page.
  const answer = await holdAnswer(page, 'challenge/password');
  await enterPassword(page, 'Wrong-1');
  await page.waitForURL('**/loading/**');
  await page.goBack();
  answer();
  await button(page, 'OK').click();
  await enterPassword(page);
  await enterCode(page);
  await keepPassword(page);
  // One OK must have been enough: a second dialog about the same refusal would be counted here.
  assert.equal(await page.getByRole('dialog').count(), 0);
});

test('whoever leaves the log-in and goes on with it in the same moment is not kept waiting', async () => {
  const page = await app.open();
  await button(page, 'Log in').click();
  await page.getByLabel('Email or mobile number').fill('0400 000 001');
  // Both clicks run in one script inside the page, so the app cannot finish leaving before the
  // second one arrives, as it could between two Playwright clicks. This relies on cancel being the
  // first button of that page and going on the second.
  await page.locator('page-mfa-login-enter-identity').evaluate((identityPage) => {
    const [cancel, goOn] = identityPage.querySelectorAll('button');
    cancel?.click();
    goOn?.click();
  });
  await heading(page, 'Security check').waitFor();
});

test('without a connection customers stay where they are, with what they typed', async () => {
  app.expectErrors(/ERR_FAILED/);
  const page = await app.open();
  await button(page, 'Log in').click();
  const identity = page.getByLabel('Email or mobile number');
  await identity.fill('alex@example.com');
  await assertAccessible(page);
  // The requests are cut only now, after the app has loaded, and until the same pattern is
  // unrouted below. The second try then sends what is still in the field.
  await page.route('**/api/**', (route) => route.abort());
  await next(page);
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  assert.equal(await identity.inputValue(), 'alex@example.com');
  await page.unroute('**/api/**');
  await next(page);
  await heading(page, 'Security check').waitFor();
});

test('whoever leaves the app alone is logged out, reads why, and comes back by password', async () => {
  app.expectErrors(/401/); // for what the home page was still loading
  const page = await app.openWithClock();
  await logIn(page);
  // One second more than five minutes, so the limit has passed for certain.
  await page.clock.fastForward('05:01');

  await page.getByText('We logged you out to play it safe.').waitFor();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await page.waitForURL('**/home/tabs/**');
});

test('a session that the bank has ended leads back to the log-in', async () => {
  app.expectErrors(/401/);
  const page = await app.openWithClock();
  // Set before the log-in, while the expiry follows after it, so that the log-in itself succeeds
  // and only the renewal is refused.
  await app.tellBank('tokens', { lifetime: 95 });
  await logIn(page);
  await app.tellBank('tokens', { expired: true });
  await page.clock.fastForward('01:00'); // the app renews its tokens by then
  await page.getByText('We logged you out to play it safe.').waitFor();
});

test('whoever is logged out while something loads is asked for nothing but the log-in', async () => {
  app.expectErrors(/401/);
  const page = await app.open();
  await logIn(page);
  await button(page, 'Settings').click();
  // Hits just the request for the devices that the next tap causes, so the log-out comes while
  // that page is still loading.
  await app.tellBank('next', { path: 'v2/devices', expired: true });
  await page.getByText('Security & login', { exact: true }).click();
  await page.getByText('We logged you out to play it safe.').waitFor();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await page.waitForURL('**/home/tabs/**');
});

test('five wrong passwords lock the password, and a card opens it again', async () => {
  const page = await app.open();
  await sayWho(page);
  await button(page, 'Online banking password').click();
  // Tries 1 to 4 each bring the dialog; the fifth is outside the loop because it gets a different
  // message. Waiting until the dialog is detached keeps the next round from finding the old one.
  for (let tries = 1; tries < 5; tries++) {
    await enterPassword(page, 'Wrong-1');
    const dialog = page.getByRole('dialog', { name: 'Sorry, wrong password' });
    await dialog.getByRole('button', { name: 'OK' }).click();
    await dialog.waitFor({ state: 'detached' });
  }
  await enterPassword(page, 'Wrong-1');
  await page.getByText('Too many login attempts, please reset your password.').waitFor();
  // The right password is refused as well once the lock is on.
  await enterPassword(page);
  await page.getByText('Too many login attempts, please reset your password.').waitFor();

  await page.reload();
  await sayWho(page);
  await enterCard(page);
  await enterCode(page);
  await keepPassword(page);
  // This time a log-in was completed, so the reload leads to "Sign in" instead of the welcome
  // page, and the password that was locked works again.
  await page.reload();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await page.waitForURL('**/home/tabs/**');
});
