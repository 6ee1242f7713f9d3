import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, heading, logIn, openTab } from './log-in.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();
const tap = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
const account = (page: Page, name: string) =>
  page.getByRole('link', { name }).filter({ visible: true });
const back = (page: Page) => tap(page, 'Go Back');

async function openAccounts(page: Page, customer?: string): Promise<void> {
  await logIn(page, customer);
  await openTab(page, 'Accounts');
}

async function openDetails(page: Page, name: string): Promise<void> {
  await account(page, name).first().click();
  await tap(page, 'View account details');
  await heading(page, 'Account').waitFor();
}

const sent = async (request: string) =>
  (await app.requests()).filter((one) => one.startsWith(request)).length;

test('a customer opens a savings account with a target: once, whatever happens on the way', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openAccounts(page);
  await shown(page, 'Add new account').click();
  await shown(page, 'Earn interest and set a goal').click();
  await tap(page, 'Next');
  await heading(page, 'A little intro for the next legal bit').waitFor();
  await tap(page, 'Next');
  await shown(page, 'Source of funds').click();
  await shown(page, 'Salary or wages').click();
  await tap(page, 'Save');
  await tap(page, 'Next');
  await shown(page, 'Money-in').click();
  await shown(page, '$1,000 to $5,000').click();
  await shown(page, 'Money-out').click();
  await shown(page, 'Less than $1,000').click();
  await tap(page, 'Next');
  await page.getByLabel('Account name').fill('New bike');

  for (const trouble of [{ status: 500 }, { lost: 'reply' }]) {
    await app.tellBank('next', { path: 'accounts', method: 'POST', ...trouble });
    await tap(page, 'Open account');
    await shown(page, 'we were unable to create your account').waitFor();
    await tap(page, 'OK');
  }
  await tap(page, 'Open account');
  await tap(page, 'Yes, set up');
  await page.getByLabel('Amount').fill('900');
  await tap(page, 'Next');
  await tap(page, 'Next month');
  await page.getByRole('button', { name: /15/ }).last().click();
  await tap(page, 'OK');
  await tap(page, 'No thanks');
  await shown(page, "Don't know yet").click();
  await tap(page, 'Set target');
  await shown(page, '$900.00 left to go').waitFor();
  await assertAccessible(page);

  await back(page);
  await account(page, 'New bike').first().waitFor();
  assert.equal(await account(page, 'New bike').count(), 1);
  await account(page, 'Rainy day Save').click();
  await shown(page, '$30,000.00 by').waitFor();
});
