/*
 * Checks that sums of money belong to the period and the accounts named beside them. Two tests
 * compare figures or receipts with each other. The others hold back the bank's answer, change a
 * choice, and see that the old sum leaves the screen before the new one has come; then they let
 * the answer through. The hold has to be in place before the tap that sends the request, or the
 * answer could slip past.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { assertAccessible, holdAnswer, useApp } from './app.ts';
import { button, heading, logIn } from './log-in.ts';

const app = useApp();

/**
 * Ionic keeps the pages that were left in the document and marks them as hidden. The last one
 * without the mark is the page on top.
 */
const shown = (page: Page) => page.locator('.ion-page:not(.ion-page-hidden)').last();

/** In cents. */
async function amounts(texts: Locator): Promise<number[]> {
  // Doesn't wait for anything to appear, so callers first wait until the list or table is there.
  const all = await texts.allInnerTexts();
  // Keeps digits and the point, so the sign is lost: "-$19.99" becomes 19.99, times 100 is
  // 1998.9999999999998, and rounding makes it 1999. Whole cents can be added and compared exactly.
  return all.map((text) => Math.round(Number(text.replace(/[^\d.]/g, '')) * 100));
}

test('what a merchant got in an earlier month adds up from its payments', async () => {
  const page = await app.open();
  await logIn(page, '0400 000 002');
  await button(page, 'See all: Cash Flow').click();
  await button(page, 'Skip').click();
  await heading(page, 'Cash Flow').last().waitFor();
  const chosen = shown(page).locator('mb-in-and-out-frequency-navigator h2');
  // Two months back. Waiting until the heading differs from what it was keeps the second tap from
  // coming before the first has worked.
  for (let months = 0; months < 2; months++) {
    const before = await chosen.innerText();
    await button(page, 'previous period').click();
    await chosen.filter({ hasNotText: before }).waitFor();
  }
  // Kept to see that the next page shows the period chosen here and hasn't gone back to the
  // current one.
  const days = await chosen.innerText();
  await page.getByRole('link', { name: /^Money out/ }).click();
  await page.getByText('You spent').waitFor();
  assert.ok((await shown(page).innerText()).includes(days), 'the month that was chosen');
  await assertAccessible(page);

  await page.getByText('Merchants', { exact: true }).click();
  await page.locator('mb-merchant-item').first().waitFor();
  // Long lists draw only what is near the screen.
  const merchant = page.locator('mb-merchant-item').last();
  // Read before the tap, as it is the sum on the merchant's row that the payments have to match.
  const [total] = await amounts(merchant.locator('.amount'));
  await merchant.click();
  // This text ends the list. Before it appears, more payments could follow and the sum would be
  // too small.
  await page.getByText('No more transactions').waitFor();
  const payments = await amounts(shown(page).locator('.zt-transaction-item__amount'));
  assert.equal(
    payments.reduce((sum, cents) => sum + cents, 0),
    total,
  );
  await assertAccessible(page);
});

test('what a merchant got from all accounts does not stand under a choice of some', async () => {
  const page = await app.open();
  await logIn(page, '0400 000 002');
  await button(page, 'See all: Cash Flow').click();
  await button(page, 'Skip').click();
  await button(page, 'previous period').click(); // a new month has few
  await page.getByRole('link', { name: /^Money out/ }).click();
  await page.getByText('Merchants', { exact: true }).click();
  await page.locator('mb-merchant-item').first().click();
  await page.getByText('No more transactions').waitFor();
  const total = shown(page).locator('mb-summary-table');
  // Must differ from 0 here, or the 0 at the end wouldn't show that the choice had any effect.
  assert.notEqual((await amounts(total.locator('strong')))[0], 0);

  await shown(page).getByText('All accounts').click();
  await page.locator('ion-modal').getByText('Spend').first().click();
  const answer = await holdAnswer(page, 'accounts/transactions/search');
  await button(page, 'Save').click();
  // The answer for the new choice is still held. A total that stayed now would be the one for all
  // accounts.
  await total.waitFor({ state: 'detached' });
  answer();
  await total.waitFor();
  assert.equal((await amounts(total.locator('strong')))[0], 0);
});

test('the second payment that is looked at is not the first', async () => {
  const page = await app.open();
  await logIn(page);
  await button(page, 'See all: In & Out').click();
  await button(page, 'previous period').click(); // a new month has few
  await page.getByRole('link', { name: /^Money out/ }).click();
  const receipts: string[] = [];
  // Opens the first payment, goes back, and opens the second. If the page kept what it showed
  // before, both receipt texts would be the same.
  for (const payment of [0, 1]) {
    await page.locator('.zt-transaction-item').nth(payment).click();
    receipts.push(await page.getByText('Receipt no.').last().innerText());
    await shown(page).getByRole('button', { name: 'Go Back' }).click();
  }
  assert.notEqual(receipts[0], receipts[1]);
});

test('no sum of a month stands under "This week"', async () => {
  const page = await app.open();
  await logIn(page);
  const tile = page.locator('zt-in-and-out-tile');
  await tile.getByText('This month').click();
  await page.getByText('Frequency', { exact: true }).click();
  await page.getByText('Weekly', { exact: true }).click();
  // The day completes the weekly choice and sets off the request, so the hold comes just before
  // it.
  const answer = await holdAnswer(page, 'insights/in-out');
  await page.getByText('Monday', { exact: true }).click();
  await tile.waitFor({ state: 'detached' });
  answer();
  await tile.getByText('This week').waitFor();
  await button(page, 'See all: In & Out').click();
  await page.getByRole('link', { name: /^Money out/ }).waitFor();
  await assertAccessible(page);
});

test('no sums of the earlier pay cycle stand under a changed one', async () => {
  const page = await app.open();
  await logIn(page);
  const tile = page.locator('zt-in-and-out-tile');
  await tile.getByText('This month').click();
  await page.getByText('Frequency', { exact: true }).click();
  await page.getByText(/Every second/).click();
  await tile.getByText('This pay cycle').waitFor();
  await tile.getByText('Harbour Design').click();
  await page.getByText('Change pay cycle').click();
  await button(page, 'Skip').click();
  await page.getByText('Fortnightly').filter({ visible: true }).last().click();
  await page.locator('ion-modal').getByText('Weekly').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  const answer = await holdAnswer(page, 'insights/in-out');
  await button(page, 'Save').click();
  // The page has to be drawn before the tile is counted, or a count of 0 would only mean that
  // nothing was there yet.
  await heading(page, 'Total savings').waitFor();
  await page.getByText('updated').waitFor();
  // "This pay cycle" is the title for two weeks and for one, so the title can't tell old sums from
  // new. What can be checked is that the tile is gone while the answer is held.
  assert.equal(await tile.count(), 0);
  answer();
  await tile.getByText('This pay cycle').waitFor();
});

test('no savings of all accounts stand under a choice of some', async () => {
  const page = await app.open();
  await logIn(page);
  const tile = page.locator('zt-savings-tile');
  await tile.getByText('25,300').waitFor();
  await button(page, 'Choose the accounts of your total savings').click();
  await page.locator('ion-modal').getByText('Rainy day Save').click();
  const answer = await holdAnswer(page, 'insights/periodic-balances');
  await button(page, 'Save').click();
  await tile.waitFor({ state: 'detached' });
  answer();
  await tile.getByText('3 accounts').waitFor();
  // The tile now speaks of 3 accounts, and the earlier sum mustn't be left beside that.
  assert.equal(await tile.getByText('25,300').count(), 0);
});
