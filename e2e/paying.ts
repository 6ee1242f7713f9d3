/*
 * Holds the steps that payment journeys share, from filling in a form to checking the receipt and
 * the balance. payNewPayee leaves the page at the review that payTen waits for; pressing the last
 * button is up to the caller, and confirmWithCode serves where a code is then asked for. The
 * helpers keep no state besides the page.
 */
import type { Page } from 'playwright-core';
import { button, heading } from './log-in.ts';
import { payTen, startToPay } from './roads.ts';

// What the journeys about payments have in common.

export const type = (page: Page, label: string, text: string) =>
  page.getByRole('textbox', { name: label, exact: true }).fill(text);

/** A form puts the cursor into its first field when it has opened: what was typed elsewhere would land there. */
export const cursorStands = (page: Page) => page.locator('zt-action-page input:focus').waitFor();

/**
 * Works from a page with the Pay button. Without a nickname the field is filled with an empty
 * text.
 */
export async function payNewPayee(page: Page, accountNumber: string, nickname = ''): Promise<void> {
  await startToPay(page, 'Pay someone or BPAY');
  await button(page, 'Add new contact').click();
  await page.getByText('BSB and account number').click();
  await cursorStands(page);
  await type(page, 'Account name', 'Jordan Lee');
  await type(page, 'BSB', '082140');
  await type(page, 'Account number', accountNumber);
  await type(page, 'Nickname', nickname);
  await button(page, 'Check').click();
  await heading(page, 'The account is in the name of Jordan Lee').waitFor();
  await button(page, 'Next').click();
  await payTen(page);
}

/**
 * Returns right after the press, so the caller waits for the outcome itself and can pass a wrong
 * code to see it refused.
 */
export async function confirmWithCode(page: Page, code = '123456'): Promise<void> {
  await heading(page, 'Enter security code').waitFor();
  await type(page, 'Security code', code);
  await button(page, 'Validate').click();
}

/**
 * The match is exact, so 90.00 is not found inside 190.00.
 */
export const balance = (page: Page, text: string) =>
  page.locator('page-account-list').getByText(text, { exact: true }).waitFor();

/**
 * The receipt number is checked even when no texts are given. A text may occur more than once,
 * hence first().
 */
export async function closeReceipt(page: Page, ...texts: string[]): Promise<void> {
  for (const text of ['Receipt no.', ...texts]) {
    await page.locator('zt-receipt').getByText(text).first().waitFor();
  }
  await button(page, 'Close').click();
}

export const payment = { path: 'accounts/*', method: 'POST' };

/** Of what the bank was asked. */
export const thatMoveMoney = (requests: string[]) =>
  requests.filter((request) => /^POST accounts\/[^/]+\/(bank|bpay)/.test(request));
