/*
 * Saves statements as a customer would and looks at the files that come out: their names, the
 * start of their content and how many there are. In a browser they arrive as downloads, on a
 * pretended phone as files that have to be gone after the log-out. Listeners are put in place
 * before the tap that sets off a download, since an early event would otherwise be missed.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { test } from 'node:test';
import type { Download, Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, logIn, openTab } from './log-in.ts';
import { filesOf, pretendPhone } from './phone.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();

/**
 * Starts from the account list. The last step waits for the account's name on the page of
 * statements, so a caller can't go on with those of another account.
 */
async function openStatements(page: Page, account: string): Promise<void> {
  await page.locator('page-account-list').getByRole('link', { name: account }).click();
  await button(page, 'View account details').click();
  await page.getByText('Statements', { exact: true }).filter({ visible: true }).click();
  await page.locator('page-account-statements').getByText(account).waitFor();
}

async function save(page: Page, row: string | RegExp, format: 'PDF' | 'CSV') {
  // Not awaited yet: the wait has to begin before the taps, and its result is collected after
  // them.
  const download = page.waitForEvent('download');
  await page.locator('page-account-statements').getByText(row).first().click();
  await page.locator('ion-modal').getByText(format).first().click();
  const file = await download;
  await page.locator('page-account-statements').getByText('Proof of balance').waitFor();
  // In latin1 each byte becomes one character, so a PDF can be read as text and compared at its
  // start.
  return { name: file.suggestedFilename(), content: await readFile(await file.path(), 'latin1') };
}

test('a customer saves the statements of the account that is open', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  await openStatements(page, 'Everyday Spend');
  await assertAccessible(page);
  // These months lie three apart, so any three months in a row contain one of them, whatever the
  // day of the run. The anchors keep out longer texts that merely contain a month.
  const month = /^ ?(January|April|July|October) ?$/;
  const table = await save(page, month, 'CSV');
  assert.match(table.name, /^EverydaySpend-5678_\d{4}-\d\d\.csv$/);
  // The heading line, then a row that starts with a date of ten characters. An account without any
  // transactions would fail here.
  assert.match(table.content, /^Date,Description,Amount\r\n[\d-]{10},/);
  assert.match((await save(page, month, 'PDF')).content, /^%PDF-/);
  assert.match((await save(page, 'Proof of balance', 'PDF')).content, /^%PDF-/);

  // Back from the statements to the account list. The button is at the same spot each time, and
  // the app ignores another tap there when a page has just changed, hence the pause.
  for (let pages = 0; pages < 3; pages++) {
    await button(page, 'Go Back').filter({ visible: true }).last().click();
    await page.waitForTimeout(500);
  }
  await openStatements(page, 'Rainy day Save');
  // The name has to be that of the account opened second, with its words joined: "Rainy day Save"
  // gives "RainyDaySave".
  assert.match((await save(page, month, 'CSV')).name, /^RainyDaySave-5694/);
});

test('a statement on a phone is gone after the log-out', async () => {
  // A picture from the same address: the app hasn't started yet, so it meets the pretended phone
  // from its first moment.
  const page = await app.open('/assets/images/light/app-icon.svg');
  await pretendPhone(page);
  await page.goto(new URL('/home', page.url()).href);
  await logIn(page);
  await button(page, 'OK, got it').click();
  await openTab(page, 'Accounts');
  await openStatements(page, 'Everyday Spend');
  await page.locator('page-account-statements').getByText('Proof of balance').click();
  await page.locator('ion-modal').getByText('PDF').first().click();
  // Waits until the statement is really stored. Otherwise the empty list at the end would prove
  // nothing.
  while ((await filesOf(page)).length === 0) {
    await page.waitForTimeout(100);
  }
  for (let pages = 0; pages < 2; pages++) {
    await button(page, 'Go Back').filter({ visible: true }).last().click();
    await page.waitForTimeout(500);
  }
  await button(page, 'Settings').click();
  await button(page, 'Log out').click();
  await page.getByText("You've logged out.").waitFor();
  assert.deepEqual(await filesOf(page), []);
});

test('a year of statements is complete, or the customer hears how many are missing', async () => {
  app.expectErrors(/500/);
  const page = await app.open();
  // Gathers the downloads of the whole test; the listener is there before the first export.
  const files: Download[] = [];
  page.on('download', (file) => files.push(file));
  await logIn(page);
  const open = async () => {
    await button(page, 'Settings').click();
    await shown(page, 'Statements').click();
    await shown(page, 'Export account statements').click();
  };
  await open();
  await assertAccessible(page);
  await button(page, 'Export').click();
  await shown(page, 'Download complete').waitFor();
  await button(page, 'OK').click();
  // A set counts equal names once, so 36 downloads of which two shared a name would give 35.
  assert.equal(new Set(files.map((file) => file.suggestedFilename())).size, 36);

  await shown(page, 'Export account statements').click();
  // One of the 36 requests fails, and the message has to name that number.
  await app.tellBank('next', { path: 'statements/*/*', status: 500 });
  await button(page, 'Export').click();
  await shown(page, "1 of your statements couldn't be saved").waitFor();
  await button(page, 'OK').click();

  await shown(page, 'Export account statements').click();
  // As many failures as there are statements, so nothing is saved. With 35, one file would still
  // arrive, and this would be the case above again.
  await app.tellBank('next', { path: 'statements/*/*', status: 500, times: 36 });
  await button(page, 'Export').click();
  await shown(page, 'We had an issue retrieving your statements').waitFor();
});
