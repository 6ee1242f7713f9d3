/*
 * Logs in, opens pages that show names, numbers and card details, logs out, and then searches a
 * heap snapshot of the page for those texts. The same search runs before the log-out as a control.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { useApp } from './app.ts';
import { button, logIn, openTab } from './log-in.ts';
import { paySaved } from './roads.ts';

const app = useApp();

/** Every text that the page still holds. */
async function textsInMemory(page: Page): Promise<string[]> {
  // The snapshot arrives in pieces as events, so the listener must be attached before it is
  // requested. The joined JSON lists the strings of the heap in one table.
  const devTools = await page.context().newCDPSession(page);
  let snapshot = '';
  devTools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => (snapshot += chunk));
  await devTools.send('HeapProfiler.takeHeapSnapshot');
  return (JSON.parse(snapshot) as { strings: string[] }).strings;
}

test('after a log-out nothing of the customer is left in memory', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Cards');
  await page.getByText('Reveal card details').click();
  await page.getByText('4000 0000 0000 4242').waitFor();
  await paySaved(page, 'Priya');
  await button(page, 'Send money').click();
  await page.locator('zt-receipt').getByText('Receipt no.').first().waitFor();
  await button(page, 'Close').click();
  await page.locator('page-account-list').getByRole('link', { name: 'Everyday Spend' }).click();
  await page.getByRole('link', { name: 'Oakley Property' }).first().click();
  await page.getByText('Repeat transaction').click();
  await button(page, 'Send money').click();
  await button(page, 'Close').click();
  // The card number is matched with and without its spaces, as it is shown and as it may be
  // stored.
  const customers = /55120934|400000111|Priya|12345694|4000 ?0000 ?0000 ?4242/;
  const found = async () => [
    ...new Set((await textsInMemory(page)).filter((text) => customers.test(text))),
  ];
  // Without this a search that finds nothing at all would pass the check at the end.
  assert.ok((await found()).length > 4);

  await button(page, 'Settings').filter({ visible: true }).last().click();
  await button(page, 'Log out').click();
  await page.getByText("You've logged out.").waitFor();
  await page.waitForTimeout(1000); // the last page leaves
  assert.deepEqual(await found(), []);
});
