/*
 * Splits an income three times on one page, and checks the balance after each round. In the first
 * the reply to the split is lost, in the second the reply to saving the preference, and the third
 * runs undisturbed with the remembered split. The rounds build on each other and cannot change
 * places.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, heading, logIn, openTab } from './log-in.ts';
import { openSplit, splitPay } from './roads.ts';

const app = useApp();

const balance = (page: Page, amount: string) =>
  page.locator('page-account-list').getByText(amount).first().waitFor();

test('a pay is split once, though the answer was lost, and the next time as before', async () => {
  app.expectErrors(/Failed to load/);
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await openSplit(page);
  await button(page, 'Skip').click();
  await heading(page, 'Split your income').waitFor();
  await page.getByText('Remember this split amount').click();
  await assertAccessible(page);
  await app.tellBank('next', { path: 'money-system*', method: 'POST', lost: 'reply' });
  await splitPay(page, '500');
  await page.getByText('Some or all may not have gone through').waitFor();
  await button(page, 'OK').click();
  await balance(page, '3,718.60');

  await openSplit(page);
  await heading(page, 'Split your income').waitFor();
  await page.getByText('Remember this split amount').click();
  await app.tellBank('next', { path: 'money-system*preference', method: 'POST', lost: 'reply' });
  await splitPay(page, '500');
  await page.getByText("We didn't resend what had already gone through.").waitFor();
  await button(page, 'OK').click();
  // The same figure as after the first round: entering the 500 again has not taken it again.
  await balance(page, '3,718.60');

  await openSplit(page);
  await page.getByText('Remaining stays in').waitFor();
  await assertAccessible(page);
  await button(page, 'Split income').click();
  await balance(page, '3,218.60');
  const splits = (await app.requests()).filter((request) => request.endsWith('split-income'));
  // One request for each round, although the balance fell by 500 only between the second and the
  // third.
  assert.equal(splits.length, 3);
});
