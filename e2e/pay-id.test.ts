/*
 * Takes one customer through the PayID settings on a single page: the list loads at the second
 * attempt, an address is unlinked, and the same address is linked again. Each tellBank call stands
 * before the click that causes the request it is meant for. The steps build on each other, so the
 * linking half needs the unlinking to have worked.
 */
import { test } from 'node:test';
import { assertAccessible, useApp } from './app.ts';
import { button, heading, logIn } from './log-in.ts';

const app = useApp();

test('a PayID is unlinked and linked, also when the bank’s answers are lost', async () => {
  const page = await app.open();
  await logIn(page);
  await button(page, 'Settings').click();
  // The first read of the list gets a 204 with no list in it; the app has to offer Try again
  // instead of an empty page.
  await app.tellBank('next', { path: 'npp/payid/aliases', status: 204 });
  await page.getByText('Create and view PayIDs').click();
  await button(page, 'Try again').click();
  await heading(page, 'Active PayIDs').waitFor();
  await assertAccessible(page);

  app.expectErrors(/Failed to load resource/);
  await app.tellBank('next', { path: 'npp/payid/email/*', method: 'POST', lost: 'reply' });
  await page.getByText('alex@example.com').click();
  await button(page, 'Yes, unlink').click();
  await page.getByText('PayID unlinked').waitFor();
  // The message must be gone before the address is clicked again.
  await page.getByText('PayID unlinked').waitFor({ state: 'detached' });

  await page.getByText('alex@example.com').click();
  await button(page, 'Next').click();
  await page.getByLabel('Security code').fill('111111');
  await button(page, 'Create PayID').click();
  await page.getByText('Check the code is correct, then try again.').waitFor();
  await button(page, 'OK').click();

  await app.tellBank('next', { path: 'npp/payid/email/*', method: 'PUT', lost: 'reply' });
  await page.getByLabel('Security code').fill('123456');
  // With the reply to the PUT and the following read of the aliases both lost, the app can't tell
  // whether the link exists, so it has to show an error. The second press must still end in
  // success.
  await app.tellBank('next', { path: 'npp/payid/aliases', lost: 'request' });
  await button(page, 'Create PayID').click();
  await page.getByText('Something seems to have gone wrong').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Create PayID').click();
  await page.getByText('PayID created').waitFor();
  await button(page, 'OK').click();
  await page.getByText('Linked to').waitFor();
});
