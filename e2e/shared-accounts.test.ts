/*
 * Plays an invitation to a shared account from both ends, on two pages that talk to the same
 * pretended bank. What one customer sends therefore turns up on the other's list. Troubles are
 * given to the bank just before the tap that runs into them, since "next" means the next request
 * that fits. The screens show what the customers are told, and the count of POSTs shows that a
 * lost reply didn't make the app send twice. The second test covers an app that couldn't find out
 * at all.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { heading, logIn, openTab, pullDown, tap } from './log-in.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();

/**
 * A locator looks anew at each use, so the same call counts the rows before a change and finds the
 * added one afterwards.
 */
const accounts = (page: Page) => page.locator('page-account-list .zt-account-group__account-title');

/**
 * Both customers get these questions, the one before the mobile number, the other after the
 * security code. The heading is awaited first because the page before has a "Next" of its own.
 */
async function answerQuestions(page: Page): Promise<void> {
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
}

/**
 * Takes any code: a wrong one isn't refused here but at the tap that sends the invitation or opens
 * the account.
 */
async function typeCode(page: Page, code: string): Promise<void> {
  await shown(page, 'Code is valid for 3 minutes.').waitFor();
  await page.getByLabel('Security code').fill(code);
  await tap(page, 'Next');
}

/**
 * Counts what has reached the bank from both pages so far. The whole line is compared, so
 * "invitation" doesn't count "invitation/update".
 */
const sent = async (path: string) =>
  (await app.requests()).filter((request) => request === `POST shared-accounts/${path}`).length;

test('one customer invites another, who accepts: once each, though both answers get lost', async () => {
  app.expectErrors(/Failed to load resource/);
  const alex = await app.open();
  await logIn(alex);
  await openTab(alex, 'Accounts');
  await shown(alex, 'Add new account').click();
  await alex.getByText('Shared Save', { exact: true }).click();
  await tap(alex, 'Next');
  await answerQuestions(alex);
  await alex.getByLabel('Mobile number').fill('0499 999 999');
  await assertAccessible(alex);
  await tap(alex, 'Next');
  await alex.getByLabel('Name', { exact: true }).fill('Sam');
  await tap(alex, 'Next');

  await shown(alex, "isn't a customer with us yet").waitFor();
  await tap(alex, 'Try again');
  // The page with the first number is still in the document, so the label is there twice and the
  // last field is the new one.
  await alex.getByLabel('Mobile number').last().fill('0400 000 002');
  await tap(alex, 'Next');
  await heading(alex, 'Open shared Save').last().waitFor();
  await tap(alex, 'Next');
  await typeCode(alex, '111111');
  await tap(alex, 'Yes, send invite');
  await shown(alex, "That security code's incorrect").waitFor();
  await tap(alex, 'OK');
  await typeCode(alex, '123456');
  // The bank carries out the request and its reply gets lost. The app still has to say that the
  // invitation went out.
  await app.tellBank('next', { path: 'shared-accounts/*', method: 'POST', lost: 'reply' });
  await tap(alex, 'Yes, send invite');
  await shown(alex, "We've emailed Sam with your invitation").waitFor();
  await tap(alex, 'OK');
  await shown(alex, 'Waiting for Sam to accept').waitFor();
  // One POST with the refused code 111111 and one with 123456, whose reply was lost. A third would
  // be a second invitation.
  assert.equal(await sent('invitation'), 2);

  const sam = await app.open();
  await logIn(sam, '0400 000 002');
  await openTab(sam, 'Accounts');
  await shown(sam, 'From Alex Ellis').waitFor();
  // Counted before the new account exists. As `nth` starts at 0, with 4 rows `nth(4)` is the
  // fifth, which appears only when one is added.
  const samsAccounts = await accounts(sam).count();
  await shown(sam, 'From Alex Ellis').click();
  await assertAccessible(sam);
  await tap(sam, 'Continue');
  await typeCode(sam, '000000'); // too old when it is checked
  await answerQuestions(sam);
  await tap(sam, 'Open account');
  await shown(sam, "That security code's incorrect").waitFor();
  await tap(sam, 'OK');
  await typeCode(sam, '123456');
  await app.tellBank('next', { path: 'shared-accounts/*', method: 'POST', lost: 'reply' });
  await tap(sam, 'Open account');
  await shown(sam, "We've let Alex Ellis know").waitFor();
  await tap(sam, 'OK');
  await shown(sam, "We're preparing your account").waitFor();
  assert.equal(await sent('invitation/update'), 2);

  // Both see the account without another log-in. The bank takes a moment to open it.
  await sam.waitForTimeout(3000);
  await pullDown(sam);
  await accounts(sam).nth(samsAccounts).waitFor();
  const alexsAccounts = await accounts(alex).count();
  await pullDown(alex); // scrolls to the top
  await pullDown(alex);
  await accounts(alex).nth(alexsAccounts).waitFor();
  await shown(alex, 'Waiting for Sam to accept').waitFor({ state: 'detached' });

  const declined = { path: 'shared-accounts/invitation/update', code: 'INVITATION-NOT-OPEN' };
  await app.tellBank('next', declined); // on another phone
  await shown(sam, 'From José Moreau').click();
  await tap(sam, 'Decline invitation');
  await tap(sam, 'Yes, Decline');
  await shown(sam, 'Something seems to have gone wrong').waitFor();
  await tap(sam, 'OK');

  // The refused answer has left the invitation on the list, so it can be declined again, this time
  // with a block.
  await shown(sam, 'From José Moreau').click();
  await tap(sam, 'Decline invitation');
  await shown(sam, 'Block future invitations from José Moreau').click();
  await tap(sam, 'Yes, Decline');
  await shown(sam, 'From José Moreau').waitFor({ state: 'detached' });
});

test('whoever has given up finds an invitation that went out unheard when they pull the list down', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await shown(page, 'Add new account').click();
  await page.getByText('Shared Save', { exact: true }).click();
  await tap(page, 'Next');
  await answerQuestions(page);
  await page.getByLabel('Mobile number').fill('0400 000 002');
  await tap(page, 'Next');
  await page.getByLabel('Name', { exact: true }).fill('Sam');
  await tap(page, 'Next');
  await typeCode(page, '123456');
  const list = 'shared-accounts/invitation';
  // Both troubles have the same path and differ in the method: the invitation gets through without
  // a reply, and the look at the list that would have shown it never arrives. So the app can't
  // know, and says that something went wrong.
  await app.tellBank('next', { path: list, method: 'POST', lost: 'reply' });
  await app.tellBank('next', { path: list, method: 'GET', lost: 'request' });
  await tap(page, 'Yes, send invite');
  await shown(page, 'Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');
  // Goes back page by page until the address is that of the account list. The pause lets a page
  // change end before the address is read again.
  while (!page.url().endsWith('/tabs/accounts')) {
    await page.evaluate(() => history.back());
    await page.waitForTimeout(600);
  }
  await pullDown(page);
  await shown(page, 'Waiting for Sam to accept').waitFor();
});
