/*
 * Takes one customer through the daily business of the app while the bank sends no feature flags:
 * a payment to a saved payee, one to a new account, transfers, a schedule and a locked card. It is
 * one long test on one page, and its steps build on each other, since each expected balance is the
 * one before less what has really been sent. The helpers go as far as the review, and the test
 * itself sends the money, because what can go wrong there differs.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { holdAnswer, useApp } from './app.ts';
import { heading, logIn, openTab, tap } from './log-in.ts';
import { balance, confirmWithCode, cursorStands, payment } from './paying.ts';
import { lockCard } from './roads.ts';

const app = useApp();

/**
 * Keeps to the pages that are not hidden, since those left behind still hold the same names. The
 * exact match keeps a short name such as Rent from hitting a longer text.
 */
const choose = (page: Page, text: string) =>
  page.locator('.ion-page:not(.ion-page-hidden)').getByText(text, { exact: true }).last().click();

async function startToPay(page: Page): Promise<void> {
  await tap(page, 'Pay');
  await heading(page, 'Send money to').waitFor(); // the accounts, which are leaving, have the same names
}

async function enterTen(page: Page): Promise<void> {
  await page.getByLabel('Amount').filter({ visible: true }).fill('10');
  await tap(page, 'Next');
}

/** From the amount to the review of a payment to somebody else. */
async function payTen(page: Page): Promise<void> {
  // The amount and the message both have a button Next. Without waiting for the heading in
  // between, the second tap could land on the first page again.
  await enterTen(page);
  await page.getByRole('heading', { name: /^Message/ }).waitFor();
  await tap(page, 'Next');
  await heading(page, 'One last check').waitFor();
}

/** $10 from one own account to another, up to the review. */
async function startTransfer(page: Page): Promise<void> {
  await startToPay(page);
  await choose(page, 'Rainy day Save');
  await page.getByRole('button', { name: 'From Select account' }).click();
  await page.locator('ion-modal').getByText('Everyday Spend', { exact: true }).click();
  // Between own accounts nobody is asked for a message, so the review follows the amount at once
  // and payTen would wait in vain.
  await enterTen(page);
}

test('where the bank has set no flags, customers look, pay, transfer, schedule and lock a card', async () => {
  app.expectErrors(/Failed to load resource/);
  // Comes before the page is opened, so that the app starts without flags and has none left from
  // earlier.
  await app.tellBank('no-flags', {});
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await balance(page, '+$4,218.60');

  await startToPay(page);
  await choose(page, 'Priya');
  await heading(page, 'Confirm PayID').waitFor();
  await tap(page, 'Next');
  await payTen(page);
  await tap(page, 'Send money');
  await page.getByText('Money sent').waitFor();
  // $4,218.60 less the $10 just sent. The next payment makes it $4,198.60, and the first transfer
  // $4,188.60.
  await balance(page, '+$4,208.60');

  await startToPay(page);
  await tap(page, 'Choose payment method');
  await page.getByText('BSB and account number').click();
  await cursorStands(page);
  await page.getByLabel('Account name').fill('Jordan Lee');
  await tap(page, 'Next');
  await page.getByLabel('BSB').fill('082140');
  await tap(page, 'Next');
  await page.getByLabel('Account number').fill('12341234');
  await tap(page, 'Next');
  await heading(page, 'Confirm details').waitFor();
  await tap(page, 'Next');
  await payTen(page);
  await tap(page, 'Send money');
  // Only the account typed in by hand asks for a code; the saved payee above went through without
  // one.
  await confirmWithCode(page);
  await page.getByText('Money sent').waitFor();
  await balance(page, '+$4,198.60');

  await startTransfer(page);
  // Holds back the new balances from before the tap, so "Money sent" has to appear without them.
  // Calling showBalances lets them through.
  const showBalances = await holdAnswer(page, 'accounts');
  await tap(page, 'Send money');
  await page.getByText('Money sent').waitFor();
  showBalances();
  await balance(page, '+$4,188.60');

  // Whoever knows nothing of it is not led back to where it would go out again.
  await startTransfer(page);
  await app.tellBank('next', { ...payment, lost: 'request' });
  await tap(page, 'Send money');
  await page.getByText("We couldn't confirm this transfer.").waitFor();
  await tap(page, 'OK');
  // The same as before the transfer, since the request was lost on its way to the bank.
  await balance(page, '+$4,188.60');

  await startToPay(page);
  await choose(page, 'Rent');
  await payTen(page);
  await tap(page, 'Scheduled and recurring button');
  // The 15th of next month lies ahead on whatever day the test runs, and there is one in every
  // month.
  await tap(page, 'Next month');
  await page.getByRole('button', { name: /^15/ }).click();
  await tap(page, 'OK');
  await page.locator('ion-modal').getByText('Monthly', { exact: true }).click();
  await page.getByText('No end date').click();
  await tap(page, 'Schedule payment');
  await page.getByText('Payment scheduled').waitFor();
  await heading(page, 'Scheduled payments').waitFor();
  await tap(page, 'Go Back');

  await tap(page, 'Cards');
  await lockCard(page);
});
