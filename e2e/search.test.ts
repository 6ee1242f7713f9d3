/*
 * Drives the transaction search in a browser: finding a payment and coming back from it, searches
 * that overtake each other, paging, filtering, exporting, and trying again after an error. The
 * tests share one app handle, and each opens its own page from it. openSearch has to run first,
 * because search, scrollDown, rows and countOf expect the search page to be showing. Where the
 * bank is to be slow or to fail, app.tellBank comes just before the action it is meant for.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, heading, logIn, openTab } from './log-in.ts';

const app = useApp();

const field = (page: Page) => page.getByRole('searchbox');
const rows = (page: Page) => page.locator('page-account-smart-search mb-transaction-list .row');
/**
 * parseInt stops at the first character that is no digit, so "42 payments" gives 42. Text that
 * begins with a word gives NaN, which no line count of an export can equal.
 */
const countOf = async (page: Page) =>
  parseInt(await page.locator('zt-account-smart-search-summary p').innerText());

async function openSearch(page: Page): Promise<void> {
  await logIn(page);
  await openTab(page, 'Accounts');
  await button(page, 'Search Transactions').click();
  await heading(page, 'Search total').waitFor();
}

async function search(page: Page, text: string): Promise<void> {
  await field(page).fill(text);
  await field(page).press('Enter');
}

/**
 * The wheel acts on what lies under the pointer, so the mouse is first put over the list. If the
 * text is there already, nothing is scrolled. Otherwise it gives up after 200 turns, which is
 * 100,000 pixels and at least ten seconds.
 */
async function scrollDown(page: Page, until: string): Promise<void> {
  await page.mouse.move(200, 500);
  for (let turns = 0; (await page.getByText(until).count()) === 0; turns++) {
    assert.ok(turns < 200, `"${until}" never came`);
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(50);
  }
}

test('a customer finds a payment in all accounts, and comes back from it to the same place', async () => {
  const page = await app.open();
  await openSearch(page);
  await assertAccessible(page);
  await scrollDown(page, 'No more transactions');
  const row = rows(page).filter({ hasText: 'Quorrel' }).last();
  await row.scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  await row.click({ trial: true }); // waits until it stands still
  // Measured against the window, not the list, so the equal box after the return proves that the
  // scroll position came back as well as the row.
  const before = (await row.boundingBox())!;
  await row.click();
  await page.locator('page-account-transaction-details').getByText('Classic account').waitFor();
  await button(page, 'Go Back').last().click();
  await page.locator('page-account-transaction-details').waitFor({ state: 'detached' });
  await row.click({ trial: true });
  assert.deepEqual(await row.boundingBox(), before);

  // Without a finger: from the text to the first result.
  await search(page, 'paper lantern');
  await rows(page).first().getByText('Paper Lantern').waitFor();
  // Counting does not wait, so each turn looks once and then presses Tab. Eight presses are
  // allowed.
  for (let turns = 0; (await rows(page).locator(':focus').count()) === 0; turns++) {
    assert.ok(turns < 8, 'the first result is a few steps away');
    await page.keyboard.press('Tab');
  }
  await page.keyboard.press('Enter');
  await page.getByText('Receipt no.').waitFor();
});

test('results, next pages and the export belong to the last search, whatever is typed since', async () => {
  const page = await app.open();
  await openSearch(page);
  // The answer to "coffee" comes 1500 ms late, after the one to "transit". The wait of 2000 ms
  // below outlasts it, so a late answer that replaced the newer rows would show.
  await app.tellBank('next', { path: 'accounts/transactions/search', delay: 1500 });
  await search(page, 'coffee');
  await search(page, 'transit');
  await page.waitForTimeout(2000);
  assert.match(await rows(page).first().innerText(), /City Transit/);

  // Filled without Enter: the text stands in the field but was not searched for, and the pages
  // that scrolling loads must still be those of "transit".
  await field(page).fill('coffee');
  await scrollDown(page, 'No more transactions');
  assert.match(await rows(page).last().innerText(), /City Transit/);

  await field(page).fill('');
  await button(page, 'Filters').click();
  await page.getByRole('button', { name: /^Amount/ }).click();
  await page.getByText('Money in', { exact: true }).click();
  await page.getByLabel('To', { exact: true }).fill('300');
  await button(page, 'Save').click();
  await page.getByRole('button', { name: /^Amount Money in < \$300/ }).waitFor();
  await assertAccessible(page);
  await button(page, 'Apply filter').click();
  await rows(page).filter({ hasText: 'Interest' }).first().waitFor();
  // Read after a row of the filtered list has shown, or it could still be the total of the search
  // before.
  const count = await countOf(page);

  await button(page, 'Export').click();
  // Listening starts before the click that causes the download, since an event that came earlier
  // would be missed.
  const download = page.waitForEvent('download');
  await page.getByText('CSV').click();
  const file = await download;
  assert.match(file.suggestedFilename(), /^Moravel transactions [\d-]{10} - [\d-]{10}\.csv$/);
  const lines = (await readFile(await file.path(), 'utf8')).trim().split('\r\n');
  // The first line holds the column names: 12 payments make 13 lines. The trim above keeps a
  // closing line break from counting as one more.
  assert.equal(lines.length - 1, count);
  assert.equal(await countOf(page), count);
});

test('a search, its next page and its export that fail are tried again', async () => {
  app.expectErrors(/500/);
  const page = await app.open();
  await openSearch(page);
  const fail = { path: 'accounts/transactions/*', status: 500 };
  await app.tellBank('next', fail);
  await search(page, 'coffee');
  await page.getByText('Try again').click();
  await heading(page, 'Search total').waitFor();

  await app.tellBank('next', fail);
  await search(page, '');
  await page.getByText('Try again').click();
  await heading(page, 'Search total').waitFor();
  // Set once the first results stand, so that the failure falls on the page that scrolling asks
  // for and not on the search itself.
  await app.tellBank('next', fail);
  await scrollDown(page, "we're unable to load more");
  await page.getByText('Try again').click();
  await scrollDown(page, 'No more transactions');

  await app.tellBank('next', fail);
  await button(page, 'Export').click();
  await page.getByText('PDF').click();
  await page.getByText('unable to export your transactions').waitFor();
  await button(page, 'OK').click();
  await page.getByText('No more transactions').waitFor();
});
