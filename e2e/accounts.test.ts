/*
 * Walks the accounts tab in a real browser against the sandbox bank: order and grouping of the
 * list, one account's transactions, search, and recovery from failed requests. Each test opens a
 * page, logs in and opens the tab, with a fresh bank behind it, so request counts and settings
 * begin anew. Failures come from the bank through `tellBank` or from a route in the browser. A
 * test that provokes them has to call `expectErrors`, or the console errors fail it at the end.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, enterCode, enterPassword, heading, logIn, openTab } from './log-in.ts';

const app = useApp();

const account = (page: Page, name: string) =>
  page.getByRole('link', { name }).filter({ visible: true });
const back = (page: Page) => button(page, 'Go Back').last().click();
const totalCash = (page: Page) => page.locator('[zt-automation-id="total-cash"]').innerText();
const accountTitles = (page: Page) =>
  page.locator('page-account-list .zt-account-group__account-title');
const ownAccounts = (page: Page) => accountTitles(page).allInnerTexts();

/** Scrolls as a hand does, until it is there. */
async function scrollTo(page: Page, text: string) {
  // The wheel turns whatever lies under the pointer, so the pointer has to stand over the list
  // first.
  await page.mouse.move(200, 500);
  // `count` looks once without waiting; the pause in each turn gives older entries time to load.
  // After 200 turns, 100,000 pixels in all, the search gives up.
  for (let turns = 0; (await page.getByText(text).count()) === 0; turns++) {
    assert.ok(turns < 200, `"${text}" never came`);
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(50);
  }
}

/**
 * Takes the topmost row that starts below 300 pixels: of tops at 250, 310 and 370 it is the one at
 * 310. Text and position come together, so comparing two results shows both another row and a
 * shifted one.
 */
const rowInTheMiddle = (page: Page) =>
  page.locator('mb-transaction-list .row').evaluateAll((rows) => {
    const tops = rows.map((row) => ({ text: row.textContent, y: row.getBoundingClientRect().y }));
    return tops.sort((a, b) => a.y - b.y).find(({ y }) => y > 300)!;
  });

const transactionRequests = async () =>
  (await app.requests()).filter((request) => request.endsWith('/transactions')).length;

test('a customer sees all accounts by bank and by type, in an order that lasts', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await account(page, 'Classic account').waitFor();
  assert.match(await totalCash(page), /^\$31,906\s*\.42$/);
  await assertAccessible(page);

  await button(page, 'Custom order accounts').click();
  const handles = page.locator('ion-reorder');
  await handles.nth(2).hover();
  await page.mouse.down();
  const first = (await handles.first().boundingBox())!;
  // Ten small moves instead of one jump, so that the list can follow the drag. The end lies just
  // inside the first handle, which puts the third account on top.
  await page.mouse.move(200, first.y + 10, { steps: 10 });
  await page.mouse.up();
  await page.locator('ion-reorder-group > :first-child:has-text("Shared Bills")').waitFor();
  await assertAccessible(page);
  await back(page);
  // The third account moved to the top, so the former first and second each slip down by one.
  const order = ['Shared Bills', 'Everyday Spend', 'Rainy day Save'];
  await accountTitles(page).first().filter({ hasText: 'Shared Bills' }).waitFor();
  assert.deepEqual((await ownAccounts(page)).slice(0, 3), order);

  await page.getByText('Group by').click();
  await page.getByText('Spend and savings, Loans etc.').click();
  await heading(page, 'Everyday money').waitFor();
  // A reload aborts requests that are under way, so whatever the new grouping sends has to be
  // through first.
  await page.waitForLoadState('networkidle');

  await page.reload();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await openTab(page, 'Accounts');
  await heading(page, 'Everyday money').waitFor();
  await page.getByText('Group by').click();
  await page.getByText('Banks, Institutions').click();
  await page.getByRole('heading', { name: 'Quorrel' }).waitFor();
  assert.deepEqual((await ownAccounts(page)).slice(0, 3), order);
});

test('a customer scrolls through months, opens a payment and comes back to the same place', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await account(page, 'Everyday Spend').click();
  await page.getByText('Today, ').waitFor();
  await assertAccessible(page);

  await scrollTo(page, 'No more transactions');
  const pages = await transactionRequests();
  await page.mouse.wheel(0, -1500);
  // Lets the scrolling come to rest; a position measured on the way would not match the later one.
  await page.waitForTimeout(500);
  const before = await rowInTheMiddle(page);
  await page.mouse.click(200, before.y + 5);
  await page.getByText('Receipt no.').waitFor();
  await assertAccessible(page);
  await back(page);
  await page.locator('page-account-transaction-details').waitFor({ state: 'detached' });
  assert.deepEqual(await rowInTheMiddle(page), before);
  // If 5 requests had loaded the whole history, there may be 6 now; loading every page again would
  // make 10.
  assert.equal(await transactionRequests(), pages + 1, 'only the newest page is asked for again');
});

test('where the search across accounts is off, a customer searches one account', async () => {
  // Told before the page opens, so that the app starts with the flag off.
  await app.tellBank('flags', { smartSearch: { enabled: false } });
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await account(page, 'Everyday Spend').click();
  await button(page, 'Search').click();
  await page.getByRole('searchbox').fill('paper lantern');
  await account(page, 'Paper Lantern Cinema').first().waitFor();
  await assertAccessible(page);
  await page.getByRole('searchbox').fill('no such shop');
  await page.getByText('couldn\'t find any results for "no such shop"').waitFor();
});

test('accounts that cannot be loaded are asked for again; what is known stays', async () => {
  app.expectErrors(/500/);
  const page = await app.open();
  // Matches "api/accounts" and "api/accounts/summary", with or without a query, but not
  // "api/accounts/7/transactions". The route answers in the browser until `unroute`, so no
  // repeated attempt reaches the bank.
  const lists = /api\/accounts(\/summary)?(\?|$)/; // a single failure heals by itself
  await page.route(lists, (route) => route.fulfill({ status: 500, json: {} }));
  await logIn(page);
  await openTab(page, 'Accounts');
  const list = page.locator('page-account-list');
  await list.getByText("Sorry, we're unable to display your accounts right now.").waitFor();
  assert.equal(await list.getByText('$').count(), 0, 'no amount before there is one');
  await page.unroute(lists);
  await button(page, 'Try again').click();
  await account(page, 'Everyday Spend').click();
  await page.getByText('Today, ').waitFor();
  await back(page);

  // Fails one request only, so the transactions already known can be seen beside the notice, and
  // "Try again" succeeds.
  await app.tellBank('next', { path: 'accounts/*', method: 'GET', status: 500 });
  await account(page, 'Everyday Spend').click();
  await page.getByText("We couldn't update this account").waitFor();
  await page.getByText('Today, ').waitFor();
  await button(page, 'Try again').click();
  await page.getByText("We couldn't update this account").waitFor({ state: 'detached' });
});

test('an older page that fails is asked for again, and comes once', async () => {
  app.expectErrors(/500/);
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await account(page, 'Everyday Spend').click();
  await page.getByText('Today, ').waitFor();
  // Told only after the newest page has come; earlier, the failure would hit that one instead of
  // an older page.
  await app.tellBank('next', { path: 'accounts/*', method: 'GET', status: 500 });
  await scrollTo(page, 'Retry');
  await button(page, 'Retry').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await scrollTo(page, 'No more transactions');
});
