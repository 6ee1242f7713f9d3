import type { Page } from 'playwright-core';
import { tapUntilHeard } from './taps.ts';

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true });

/** On the page in front: those that were left stay in the document, hidden. */
export async function tap(page: Page, name: string): Promise<void> {
  await button(page, name).filter({ visible: true }).last().click();
}

/** People tap twice when nothing seems to happen. */
export const next = (page: Page) => button(page, 'Next').dblclick();

/** From the welcome page to the choice of how to log in. */
export async function sayWho(page: Page, identity = '0400 000 001'): Promise<void> {
  await tapUntilHeard(page);
  await button(page, 'Log in').click();
  await page.getByLabel('Email or mobile number').fill(identity);
  await next(page);
  await heading(page, 'Security check').waitFor();
}

export async function enterPassword(page: Page, password = 'Sandbox-1'): Promise<void> {
  await page.getByLabel('Password', { exact: true }).fill(password);
  await next(page);
}

export async function enterCard(page: Page, pin = '2580', lastDigits = '4242'): Promise<void> {
  await button(page, 'Use debit card').click();
  await page.getByLabel('Last 4 digits of your card number').fill(lastDigits);
  await heading(page, 'Enter card PIN').waitFor();
  for (const digit of pin) {
    await button(page, digit).click();
  }
}

export async function enterCode(page: Page, code = '123456'): Promise<void> {
  await heading(page, 'Enter security code').waitFor();
  await page.getByRole('textbox', { name: 'Security code' }).fill(code); // a dialog of that name may still be closing
  await next(page);
}

/** "yyyy-MM-dd", part by part. */
export async function enterDate(page: Page, date: string): Promise<void> {
  const parts = date.split('-');
  for (const [i, name] of ['Year', 'Month', 'Day'].entries()) {
    await page.getByRole('textbox', { name, exact: true }).fill(parts[i]!);
  }
}

/** Leaves the offer of a passkey for the home page. */
export async function keepPassword(page: Page): Promise<void> {
  await button(page, 'Use password and SMS OTP').click();
  await page.waitForURL(/\/(home\/tabs|financial-claims-scheme)\//);
}

/** From a fresh browser to the home page. */
export async function logIn(page: Page, identity?: string): Promise<void> {
  // Home congratulates whoever has reached a savings target, a moment after it has come into view.
  await page.addLocatorHandler(page.getByText('Bullseye!'), () =>
    button(page, 'OK, great!').click(),
  );
  await sayWho(page, identity);
  await button(page, 'Online banking password').click();
  await enterPassword(page);
  await enterCode(page);
  await keepPassword(page);
}

/** From the home page, which stays alive behind the others. */
export async function openTab(page: Page, name: string): Promise<void> {
  await button(page, name).click();
  await page.locator('page-insights-dashboard.ion-page-hidden').waitFor({ state: 'attached' });
}

/** As a customer who pulls the page down. */
export async function pullDown(page: Page): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });
  await touch('touchStart', 200);
  for (let y = 220; y <= 600; y += 20) {
    await touch('touchMove', y);
    await page.waitForTimeout(16);
  }
  await touch('touchEnd');
}
