/*
 * Follows customers who come back to the app: after a log-out, after a wrong PIN, to a locked app,
 * from an earlier version or without a password. A test either logs in from the start, or has
 * openKnownDevice write the stored values of a former customer and then checks which page the app
 * opens. Failures on the way are followed by a correct try on the same page, to show that the
 * customer is not stuck.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, enterCard, enterCode, enterPassword, heading, sayWho } from './log-in.ts';

const app = useApp();

/** Opens the app on a phone whose customer logged in with a password before. */
async function openKnownDevice(more: object, open = app.open): Promise<Page> {
  // Local storage belongs to the origin, so an image from the app's own address is enough to fill
  // it, and no app code runs before the values are there.
  const page = await open('/assets/images/light/app-icon.svg');
  // The argument is spread last and so wins: { providerAlias: 'v1' } replaces the 'v2' above it.
  const items = {
    deviceUuid: 'd5a4b6f0-0000-4000-8000-000000000001',
    loginMethod: 'password',
    providerAlias: 'v2',
    username: 'alex.ellis',
    ...more,
  };
  // The callback runs in the browser and cannot see this scope, so the items are passed in. Each
  // is stored wrapped, for example loginMethod as {"value":"password"}.
  await page.evaluate((stored) => {
    for (const [key, value] of Object.entries(stored)) {
      localStorage.setItem(key, JSON.stringify({ value }));
    }
  }, items);
  // The current address supplies only the origin; the path of the image is replaced.
  await page.goto(new URL('/home/tabs', page.url()).href);
  return page;
}

test('a customer who logs out comes back to the password', async () => {
  const page = await app.open('/home/tabs');
  await sayWho(page);
  await assertAccessible(page);
  await button(page, 'Online banking password').click();
  await heading(page, 'Your password').waitFor();
  await assertAccessible(page);
  app.expectErrors(/401/);
  await app.tellBank('tokens', { expired: true }); // while the customer looked for the password
  await enterPassword(page);
  await page.getByText('Something went wrong!').waitFor();
  await button(page, 'OK').click();
  await enterPassword(page);
  // A wrong code, after which enterCode must work again without a new password.
  await enterCode(page, '111111');
  await page.getByText('Check the code is correct, then try again.').waitFor();
  await button(page, 'OK').click();
  await enterCode(page);
  await heading(page, 'Enable your login').waitFor();
  await assertAccessible(page);
  await button(page, 'Use password and SMS OTP').click();

  await button(page, 'Settings').click();
  await button(page, 'Log out').click();
  await page.getByText("You've logged out.").waitFor();
  await assertAccessible(page);
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await heading(page, 'Enter security code').waitFor();
  await page.goBack();
  // enterCode waits for this same heading, so the page being left has to be gone first, or its
  // heading could be taken for the new one.
  await heading(page, 'Enter security code').waitFor({ state: 'detached' });
  await enterPassword(page);
  await enterCode(page);
  await button(page, 'Settings').waitFor();
});

test('after a wrong PIN the customer chooses again how to log in', async () => {
  const page = await app.open('/home/tabs');
  await sayWho(page);
  // A wrong PIN. The second enterCard begins with "Use debit card", so it gets through only if the
  // app has gone back to the choice.
  await enterCard(page, '1111');
  await page.getByText('Those card details').waitFor();
  await button(page, 'OK').click();
  await enterCard(page);
  await heading(page, 'Enter security code').waitFor();
  await assertAccessible(page);
});

test('a locked app opens again after five minutes, or when the customer asks', async () => {
  // The lock starts now, and the clock then jumps to one second past five minutes. That jump needs
  // a page opened with openWithClock, which is why it is passed on.
  const locked = { lockoutTemporary: new Date().toISOString() };
  const page = await openKnownDevice(locked, app.openWithClock);
  await heading(page, 'App locked').waitFor();
  await assertAccessible(page);
  await page.clock.fastForward('05:01');
  await button(page, 'Sign in').waitFor();

  // Here no time passes: "Try again" alone has to open the app.
  const other = await openKnownDevice({ lockoutTooManyAttempts: true });
  await heading(other, 'App locked').waitFor();
  await button(other, 'Try again').click();
  await button(other, 'Sign in').waitFor();
});

test('a customer of earlier versions proves who they are once more', async () => {
  const page = await openKnownDevice({ providerAlias: 'v1' });
  await button(page, 'Update your login').click();
  await enterCard(page, '1111');
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  await enterCard(page);
  await enterCode(page);
  await heading(page, 'Enable your login').waitFor();
});

test('a customer without a password chooses one, which the device then asks for', async () => {
  const page = await app.open('/home/tabs');
  // Runs twice, and the second run works only if the reload has led back to the welcome page,
  // where sayWho starts.
  const logInByCard = async () => {
    await sayWho(page, '0400 000 019');
    await enterCard(page, '2580', '5150');
    await enterCode(page);
    await heading(page, 'Enable your login').waitFor();
  };
  await logInByCard();
  await page.reload(); // there is no password to ask for yet
  await logInByCard();
  await button(page, 'Use password and SMS OTP').click();
  await page.getByLabel('Enter your new password').fill('Moonrise-7');
  await assertAccessible(page);
  await button(page, 'Next').click();
  await page.getByLabel('Confirm your password').fill('Moonrise-8');
  // The page with the first password has a Next of its own and may still be in the document, so
  // the last one is the one meant.
  await button(page, 'Next').last().click();
  await page.getByText('Password does not match').waitFor();
  await page.getByLabel('Confirm your password').fill('Moonrise-7');
  await button(page, 'Next').last().click();
  await page.waitForURL('**/home/tabs/**');

  // The new password must have reached the bank: after the reload it leads on to the security
  // code.
  await page.reload();
  await button(page, 'Sign in').click();
  await enterPassword(page, 'Moonrise-7');
  await heading(page, 'Enter security code').waitFor();
});
