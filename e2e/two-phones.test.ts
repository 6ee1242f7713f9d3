import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { useApp } from './app.ts';
import { button, heading, logIn, openTab, tap } from './log-in.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();

/** Two phones of one customer: each knows what the bank had when it logged in. */
async function openTwo(identity?: string): Promise<[Page, Page]> {
  const phones = [await app.open(), await app.open()] as [Page, Page];
  for (const phone of phones) {
    await logIn(phone, identity);
  }
  return phones;
}

test('two phones keep each other’s settings', async () => {
  const [one, two] = await openTwo();
  await openTab(two, 'Settings');
  await shown(two, 'Personal details').click();
  await two.locator('zt-advanced-tile').first().click();
  await two.getByRole('textbox', { name: 'Nickname' }).fill('Lexie');
  await tap(two, 'Save');
  await shown(two, 'Lexie').waitFor();

  await openTab(one, 'Accounts');
  await shown(one, 'Group by').click();
  await shown(one, 'Spend and savings, Loans etc.').click();
  await heading(one, 'Everyday money').waitFor();
  await one.waitForLoadState('networkidle');

  const third = await app.open();
  await logIn(third);
  await openTab(third, 'Accounts');
  await heading(third, 'Everyday money').waitFor();
  await openTab(third, 'Settings');
  await shown(third, 'Personal details').click();
  await shown(third, 'Lexie').waitFor();
});

test('what one phone has ended, the other understands after one refusal', async () => {
  app.expectErrors(/Failed to load resource/);
  const [one, two] = await openTwo();
  for (const phone of [one, two]) {
    await openTab(phone, 'Settings');
    await shown(phone, 'PayTo agreements').click();
    await shown(phone, 'Telescope TV').click();
    await shown(phone, 'Authorise').waitFor();
  }
  await tap(one, 'Decline');
  await shown(one, 'Once you decline').waitFor();
  await tap(one, 'Decline');
  await shown(one, 'Done').waitFor();

  await tap(two, 'Authorise');
  await tap(two, 'OK');
  await shown(two, "This agreement's been cancelled").waitFor();
  await tap(two, 'OK');
  await button(two, 'Authorise').waitFor({ state: 'detached' });
});

test('a changed amount leaves the reminder that another phone has switched on meanwhile', async () => {
  const [one, two] = await openTwo();
  for (const phone of [one, two]) {
    await phone.getByRole('heading', { name: 'Bill Planner' }).click({ force: true });
    await tap(phone, 'Skip');
    await tap(phone, 'Bill settings');
  }
  await shown(one, 'View all tracked bills').click();
  await shown(one, 'Oakley Property').click();
  await tap(one, 'Edit bill');

  await shown(two, 'Bill reminders').click();
  await two.getByRole('switch', { name: 'Remind me of Oakley Property' }).click();
  await two.getByRole('switch', { name: 'Remind me of Oakley Property', checked: true }).waitFor();

  await one.getByRole('textbox', { name: 'Amount due' }).fill('49.50');
  const sent = one.waitForRequest((request) => request.method() === 'PUT');
  await tap(one, 'Save');
  const { amount, notify } = (await sent).postDataJSON();
  assert.deepEqual({ amount, notify }, { amount: 49.5, notify: true });
  await shown(one, 'Bill updated').waitFor();
});
