import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, heading, logIn, openTab } from './log-in.ts';

const app = useApp();

/** From the account list. */
async function openPay(page: Page) {
  await page.getByText('Everyday Spend').last().click();
  await page.getByText('Salary Harbour Design').first().click();
  await page.getByRole('link', { name: 'Split income Allocate' }).click();
}

async function split(page: Page, bills: string) {
  await heading(page, 'Split your income').waitFor();
  await page.getByLabel('Shared Bills').first().fill(bills);
  await button(page, 'Next').click();
  await button(page, 'Split income').click();
}

const balance = (page: Page, amount: string) =>
  page.locator('page-account-list').getByText(amount).first().waitFor();

test('a pay is split once, though the answer was lost, and the next time as before', async () => {
  app.expectErrors(/Failed to load/);
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await openPay(page);
  await button(page, 'Skip').click();
  await heading(page, 'Split your income').waitFor();
  await page.getByText('Remember this split amount').click();
  await assertAccessible(page);
  await app.tellBank('next', { path: 'money-system*', method: 'POST', lost: 'reply' });
  await split(page, '500');
  await page.getByText('Some or all may not have gone through').waitFor();
  await button(page, 'OK').click();
  await balance(page, '3,718.60');

  await openPay(page);
  await heading(page, 'Split your income').waitFor();
  await page.getByText('Remember this split amount').click();
  await split(page, '500');
  await page.getByText('Income split').waitFor();
  await balance(page, '3,718.60');

  await openPay(page);
  await page.getByText('Remaining stays in').waitFor();
  await assertAccessible(page);
  await button(page, 'Split income').click();
  await balance(page, '3,218.60');
  const splits = (await app.requests()).filter((request) => request.endsWith('split-income'));
  assert.equal(splits.length, 3);
});
