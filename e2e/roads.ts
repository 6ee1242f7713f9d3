/*
 * Walks the app to the point just before money moves or an account opens, so that a test can press
 * the last button itself and watch what follows. The smaller steps are chained: startToPay opens a
 * form, choose picks an entry, and enterTen ends at the review. Waiting for a page's heading
 * before choosing is essential, because neighbouring pages can show the same texts. Further down
 * are helpers for splitting income, locking a card and connecting another bank, and some of these
 * do press the final button.
 */
import type { Page } from 'playwright-core';
import { button, heading, openTab, tap } from './log-in.ts';

// The roads that move money or open something, each up to its last button.

const choose = (page: Page, text: string) =>
  page.locator('.ion-page:not(.ion-page-hidden)').getByText(text, { exact: true }).last().click();
/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string) =>
  page.getByText(text).filter({ visible: true }).last().click();

/**
 * Returns without waiting for the form, so the caller waits for a heading or field of its own.
 */
export async function startToPay(
  page: Page,
  kind: 'Transfer' | 'Pay someone or BPAY',
): Promise<void> {
  await button(page, 'Pay').click();
  await page.getByText(kind, { exact: true }).click();
}

/**
 * Returns once the review is there; the payment itself has not been sent.
 */
async function enterTen(page: Page): Promise<void> {
  await page.getByRole('textbox', { name: 'Amount', exact: true }).fill('10');
  await button(page, 'Next').click();
  await heading(page, "Let's do one last check").waitFor();
}

/** From the paying account to the review, for $10. */
export async function payTen(page: Page): Promise<void> {
  await heading(page, 'Paying from?').waitFor();
  await choose(page, 'Everyday Spend');
  await enterTen(page);
}

/**
 * The name must match the whole text of the saved contact.
 */
export async function paySaved(page: Page, name: string): Promise<void> {
  await startToPay(page, 'Pay someone or BPAY');
  await heading(page, 'Who are you paying?').waitFor();
  await choose(page, name);
  await payTen(page);
}

/** Up to the amount. */
export async function transfer(
  page: Page,
  from = 'Everyday Spend',
  to = 'Rainy day Save',
): Promise<void> {
  await startToPay(page, 'Transfer');
  // The page that is leaving has the same accounts.
  await heading(page, 'Transfer from?').waitFor();
  // Only a page that is not hidden is searched, and there the last match is taken.
  await choose(page, from);
  await heading(page, 'Transfer to?').waitFor();
  await choose(page, to);
}

/**
 * Names are handed on in order: none means from Everyday Spend to Rainy day Save, one replaces
 * only the account that pays, two replace both.
 */
export async function transferTen(page: Page, ...accounts: string[]): Promise<void> {
  await transfer(page, ...accounts);
  await enterTen(page);
}

/** From the account list. */
export async function nameNewSavingsAccount(page: Page): Promise<void> {
  await shown(page, 'Add new account');
  await shown(page, 'Earn interest and set a goal');
  await tap(page, 'Next');
  await heading(page, 'A little intro for the next legal bit').waitFor();
  await tap(page, 'Next');
  // From here on the clicks come in pairs: the first opens a question, the second picks its
  // answer.
  await shown(page, 'Source of funds');
  await shown(page, 'Salary or wages');
  await tap(page, 'Save');
  await tap(page, 'Next');
  await shown(page, 'Money-in');
  await shown(page, '$1,000 to $5,000');
  await shown(page, 'Money-out');
  await shown(page, 'Less than $1,000');
  await tap(page, 'Next');
  // Stops with the name filled in and nothing pressed, so the account is not opened yet.
  await page.getByLabel('Account name').fill('New bike');
}

/** From the account list to how the newest salary can be split. */
export async function openSplit(page: Page): Promise<void> {
  // The last match is clicked for the account, but the first for the salary, since the newest is
  // wanted.
  await page.getByText('Everyday Spend').last().click();
  await page.getByText('Salary Harbour Design').first().click();
  await page.getByRole('link', { name: 'Split income Allocate' }).click();
}

/**
 * Goes through to the final button but doesn't wait for the outcome, so a caller can check for
 * success or for an error.
 */
export async function splitPay(page: Page, bills: string): Promise<void> {
  await heading(page, 'Split your income').waitFor();
  await page.getByLabel('Shared Bills').first().fill(bills);
  await button(page, 'Next').click();
  await button(page, 'Split income').click();
}

export async function lockCard(page: Page): Promise<void> {
  await page.getByRole('switch', { name: 'Lock card' }).click();
  // The switch only asks for confirmation. The name occurs more than once by then, and the last
  // one is the button that confirms.
  await button(page, 'Lock card').last().click();
  await heading(page, 'Card locked').waitFor();
  await button(page, 'OK, done').click();
}

/** At the other bank, in the aggregator's frame. */
export const endLogIn = (page: Page, ending: string) =>
  page.frameLocator('iframe').getByRole('button', { name: ending, exact: true }).click();

/**
 * Starts from a page with the tabs and stops where the accounts to connect are chosen; the other
 * bank's frame comes later and is handled by endLogIn.
 */
export async function connectBank(page: Page): Promise<void> {
  await openTab(page, 'Accounts');
  await page.getByText('Connect account', { exact: true }).last().click();
  await heading(page, 'Choose which accounts to connect').waitFor();
}
