/*
 * Checks that buttons and tiles can be touched over their full height, with enlarged text and in a
 * long list. isWhole asks the browser what lies on top at points of the element; it doesn't
 * scroll, so the element must be in view before.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { useApp } from './app.ts';
import { button, logIn, openTab } from './log-in.ts';

const app = useApp();

/** Whether a finger reaches all of it: nothing cuts it off or lies over it. */
const isWhole = (locator: Locator) =>
  locator.evaluate((element) => {
    const { left, width, top, height } = element.getBoundingClientRect();
    // Takes 21 points down the middle, staying 4 pixels clear of both edges: at a height of 48
    // they run from 4 to 44 in steps of 2. A point outside the window finds no element and counts
    // as out of reach.
    const heights = Array.from({ length: 21 }, (_, i) => top + 4 + ((height - 8) * i) / 20);
    return heights.every((y) => element.contains(document.elementFromPoint(left + width / 2, y)));
  });

test('with text of twice its size, a new card can be activated', async () => {
  const page = await app.open();
  await logIn(page, '0400 000 018');
  await page.evaluate(() => (document.documentElement.style.fontSize = '200%'));
  await page.getByRole('button', { name: /^Cards/ }).click();
  await button(page, 'Activate').waitFor();
  assert.equal(await isWhole(button(page, 'Activate')), true);
});

test('nothing lies over a long list without a button below it', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await page.getByText('Add new account').click();
  const accounts = page.locator('page-account-product-list zt-action-tile');
  await accounts.last().waitFor();
  await page.waitForTimeout(500); // the page has come in
  for (const account of await accounts.all()) {
    // In the centre, a tile is clear of the window's edges, and only what really covers it can
    // fail the check.
    await account.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    assert.equal(await isWhole(account), true, await account.innerText());
  }
});
