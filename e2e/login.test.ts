import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';

const app = useApp();

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Opens the app on a phone whose customer logged in with a password before. */
async function openKnownDevice(more: object): Promise<Page> {
  const page = await app.open('/assets/images/light/app-icon.svg');
  const items = {
    deviceUuid: 'd5a4b6f0-0000-4000-8000-000000000001',
    loginMethod: 'password',
    providerAlias: 'v2',
    username: 'alex.ellis',
    ...more,
  };
  await page.evaluate((stored) => {
    for (const [key, value] of Object.entries(stored)) {
      localStorage.setItem(key, JSON.stringify({ value }));
    }
  }, items);
  await page.goto(new URL('/home/tabs', page.url()).href);
  return page;
}

async function openMethods(page: Page): Promise<void> {
  await button(page, 'Log in').click();
  await page.getByLabel('Email or mobile number').fill('0400 000 001');
  await assertAccessible(page);
  await button(page, 'Next').click();
  await heading(page, 'Security check').waitFor();
}

async function enterPassword(page: Page): Promise<void> {
  await page.getByLabel('Password', { exact: true }).fill('Sandbox-1');
  await assertAccessible(page);
  await button(page, 'Next').click();
}

async function enterCode(page: Page, code: string): Promise<void> {
  await heading(page, 'Enter security code').waitFor();
  await page.getByLabel('Security code').fill(code);
  await button(page, 'Next').click();
}

async function enterCard(page: Page, pin: string): Promise<void> {
  await button(page, 'Use debit card').click();
  await page.getByLabel('Last 4 digits of your card number').fill('4242');
  await heading(page, 'Enter card PIN').waitFor();
  for (const digit of pin) {
    await button(page, digit).click();
  }
}

test('a customer who logs out comes back to the password', async () => {
  const page = await app.open('/home/tabs');
  await openMethods(page);
  await assertAccessible(page);
  await button(page, 'Online banking password').click();
  await enterPassword(page);
  await enterCode(page, '111111');
  await page.getByText('Check the code is correct, then try again.').waitFor();
  await button(page, 'OK').click();
  await enterCode(page, '123456');
  await heading(page, 'Enable your login').waitFor();
  await assertAccessible(page);
  await button(page, 'Use password and SMS OTP').click();

  await button(page, 'Settings').click();
  await button(page, 'Log out').click();
  await page.getByText("You've logged out.").waitFor();
  await assertAccessible(page);
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page, '123456');
  await button(page, 'Settings').waitFor();
});

test('after a wrong PIN the customer chooses again how to log in', async () => {
  const page = await app.open('/home/tabs');
  await openMethods(page);
  await enterCard(page, '1111');
  await page.getByText('Those card details').waitFor();
  await button(page, 'OK').click();
  await enterCard(page, '2580');
  await heading(page, 'Enter security code').waitFor();
});

test('a locked app opens again after five minutes, or when the customer asks', async () => {
  const lockoutTemporary = new Date(Date.now() - 296_000).toISOString();
  const page = await openKnownDevice({ lockoutTemporary });
  await heading(page, 'App locked').waitFor();
  await assertAccessible(page);
  await button(page, 'Sign in').waitFor();

  const other = await openKnownDevice({ lockoutTooManyAttempts: true });
  await heading(other, 'App locked').waitFor();
  await button(other, 'Try again').click();
  await button(other, 'Sign in').waitFor();
});
