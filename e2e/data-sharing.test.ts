/*
 * Plays a customer in the browser who looks at, ends and approves the sharing of bank data. Before
 * a step that is to go wrong, tellBank arms the next request on a path to lose its way, lose its
 * answer, fail or come late, so it has to stand before the tap that sends this request. The tests
 * then compare what the page claims with the requests that the app's log holds. Each test starts
 * from openDataSharing with a page of its own.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { heading, logIn, openTab, tap } from './log-in.ts';
import { pressBackButton } from './phone.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();
const follow = (page: Page, name: string) => page.getByRole('link', { name }).click();

/**
 * Returns once the list of companies has come, so a test can tap a company straight away.
 */
async function openDataSharing(): Promise<Page> {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Settings');
  await shown(page, 'Data sharing').click();
  await shown(page, "You're sharing data with").waitFor();
  return page;
}

/**
 * Log entries read as method, space, path. The id in the middle is left open: POST
 * open-banking/consent/(any id)/revoke counts for sent('POST', '/revoke').
 */
const sent = async (method: string, path: string) =>
  (await app.requests()).filter(
    (request) => request.startsWith(`${method} open-banking/`) && request.endsWith(path),
  ).length;

test('a company loses the data when the customer says so, and only if the bank did it', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await openDataSharing();
  await assertAccessible(page);
  await shown(page, 'Budget Buddy').click();
  await shown(page, 'Direct debits and scheduled payments').waitFor();
  await assertAccessible(page);
  await tap(page, 'Stop sharing');
  await heading(page, 'Before you stop sharing').waitFor();
  await assertAccessible(page);

  // The bank never hears of this one, so the page must not claim that sharing has stopped.
  await app.tellBank('next', { path: 'open-banking/consent/*', lost: 'request' });
  await tap(page, 'Stop Sharing');
  await shown(page, 'Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');

  // This time the bank does it and only the answer is missing, so the same tap has to end in
  // "Sharing stopped".
  await app.tellBank('next', { path: 'open-banking/consent/*', lost: 'reply' });
  await tap(page, 'Stop Sharing');
  await shown(page, 'Sharing stopped').waitFor();
  await shown(page, "You've stopped sharing data with").waitFor();
  await shown(page, 'Budget Buddy').waitFor();
  // Two taps, two requests: after the lost answer the app has to find out what happened without
  // sending a third.
  assert.equal(await sent('POST', '/revoke'), 2);

  // The page now lists the companies that have lost the data, so the next one has to be looked for
  // under the active ones.
  await page.getByRole('tab', { name: 'Active' }).filter({ visible: true }).click();
  await shown(page, 'Oak Mortgage Brokers').click();
  await tap(page, 'Stop sharing');
  // The list fails twice in a row, which leaves the customer on the details of the company. Going
  // to the list afterwards makes a third attempt, and that one gets through.
  await app.tellBank('next', { path: 'open-banking/arrangements', status: 500, times: 2 });
  await tap(page, 'Stop Sharing');
  await shown(page, 'Personal details').waitFor(); // the list could not be loaded again
  await shown(page, 'Data sharing').click();
  await shown(page, "You've stopped sharing data with").waitFor();
});

test('a company that lost the data unheard does not look as if it still had them', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await openDataSharing();
  // The list comes while the customer is still there, or later.
  for (const [company, times] of [
    ['Budget Buddy', 1],
    ['Oak Mortgage Brokers', 2],
  ] as const) {
    await shown(page, company).click();
    await tap(page, 'Stop sharing');
    await app.tellBank('next', { path: 'open-banking/consent/*', lost: 'reply' });
    // With the answer lost and the list missing too, nothing tells the app that the bank has done
    // it, so an error is right at first. With times at 1 the next load brings the truth; with 2
    // one more has to fail before it.
    await app.tellBank('next', { path: 'open-banking/arrangements', lost: 'request', times });
    await tap(page, 'Stop Sharing');
    await shown(page, 'Something seems to have gone wrong').waitFor();
    await tap(page, 'OK');
    await tap(page, 'Keep Sharing');
    await shown(page, 'You chose to stop sharing your data on').waitFor();
    await tap(page, 'Go Back');
  }
});

test('a holder answers a request to share only by an answer', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await openDataSharing();
  await shown(page, 'Manage shared account data').click();
  await assertAccessible(page);

  // Closes the dialog by its first button, without an answer. The heading has to be gone before
  // the log is read, and no PATCH may be in it.
  await follow(page, 'Review request');
  await page
    .locator('zt-open-banking-confirmation-dialog-page')
    .getByRole('button')
    .first()
    .click();
  await heading(page, 'Sam Okafor has requested your approval for data sharing').waitFor({
    state: 'detached',
  });
  assert.equal(await sent('PATCH', '/disclosure'), 0);

  // Declining asks once more, and going back from that question must leave the request open, so
  // that it can still be approved below.
  await follow(page, 'Review request');
  await tap(page, 'Decline');
  await tap(page, 'Go back');
  await shown(page, 'Are you sure you want to decline').waitFor({ state: 'detached' });
  await app.tellBank('next', { path: 'open-banking/accounts/*', lost: 'reply' });
  await tap(page, 'Enable');
  await heading(page, "You've approved data sharing for your account").waitFor();
  await assertAccessible(page);
  await tap(page, 'OK');
  // Still one in all: neither closing the dialog nor backing out of the refusal sent anything, and
  // the lost answer did not make the app send the approval again.
  assert.equal(await sent('PATCH', '/disclosure'), 1);
  await shown(page, 'Review request').waitFor({ state: 'detached' });

  // Turning it on needs the other holder. Whoever goes back while the lists reload stays there.
  await app.tellBank('next', { path: 'open-banking/arrangements', delay: 1500 });
  await follow(page, 'Enable');
  // Listening starts before the tap, or the request could be gone by the time anybody waits for
  // it. The delay of 1.5 seconds then leaves room to press back while the lists are still loading.
  const reloads = page.waitForRequest(/open-banking\/arrangements$/);
  await tap(page, 'Enable');
  await reloads;
  await pressBackButton(page);
  await heading(page, "We've sent a request to share your data").waitFor();
  await tap(page, 'OK');
  await app.tellBank('co-owner', { approve: true });
  // Leaves both pages, so that opening them again shows what the other holder has answered
  // meanwhile. Each click takes the last visible button, since the pages below keep theirs in the
  // document.
  await page.getByRole('button', { name: 'Go Back' }).filter({ visible: true }).last().click();
  await page.getByRole('button', { name: 'Go Back' }).filter({ visible: true }).last().click();
  await shown(page, 'Data sharing').click();
  await shown(page, 'Manage shared account data').click();
  await shown(page, 'Shared with Sam Okafor').waitFor();
  // Counting does not wait, so it may only follow the line that has waited for the new state.
  assert.equal(await page.getByText('Pending approval').filter({ visible: true }).count(), 0);
});
