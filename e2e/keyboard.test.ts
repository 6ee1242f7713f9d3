/*
 * Uses the app by keyboard and checks where the focus goes: to the title or first field of a page
 * that opens, and back to the button that opened it. press works a control without a click, and
 * untilFocused then waits for the focus to arrive. The first two tests leave the motion out; the
 * last has it, because fields and sheets then compete for the focus while they move.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { useApp, withMotion } from './app.ts';
import { button, enterPassword, heading, keepPassword, logIn, sayWho } from './log-in.ts';
import { startToPay } from './roads.ts';

const app = useApp();

/**
 * Matches only while this very element has the focus. It waits and does not look just once, as the
 * focus moves after the page has changed.
 */
const untilFocused = (page: Page, element: Locator) =>
  element.and(page.locator(':focus')).waitFor();

/** Without a click, which would move the focus by itself. */
async function press(page: Page, element: Locator): Promise<void> {
  await element.focus();
  await page.keyboard.press('Enter');
}

test('a page begins at its title, and the way back ends where it began', async () => {
  const page = await app.open();
  await logIn(page);
  await press(page, button(page, 'Settings'));
  await untilFocused(page, heading(page, 'Settings'));

  const row = button(page, 'Payment limits');
  await press(page, row);
  await untilFocused(page, heading(page, 'Payment limits'));
  // Pages beneath stay in the document, so the button is sought inside the page on top.
  await press(page, page.locator('page-payment-limits').getByRole('button', { name: 'Go Back' }));
  await untilFocused(page, row);

  const pay = button(page, 'Pay');
  await press(page, pay);
  await untilFocused(page, heading(page, "Let's send money"));
  // Escape has to do the same as the button for going back, including the return of the focus.
  await page.keyboard.press('Escape');
  await untilFocused(page, pay);
});

test('Escape closes a dialog that a tap beside it leaves open, and the field is ready', async () => {
  const page = await app.open();
  await sayWho(page);
  await press(page, button(page, 'Online banking password'));
  // The last test logs in with Sandbox-1, so this password is refused and a dialog opens.
  await enterPassword(page, 'Sandbox-2');
  await page.locator('dialog:focus').waitFor();
  await page.keyboard.press('Escape');
  await untilFocused(page, page.getByLabel('Password', { exact: true }));
});

test("with motion, too, a page's first field has the cursor when the page has come in", async () => {
  const page = await app.open('/home', withMotion);
  const cursorStandsIn = (name: string) =>
    untilFocused(page, page.getByRole('textbox', { name, exact: true }));
  await button(page, 'Log in').click();
  await cursorStandsIn('Email or mobile number');
  // These keys go to whatever has the focus. Without the cursor in the field, the log-in would get
  // stuck here.
  await page.keyboard.type('0400000001');
  await page.keyboard.press('Enter');
  await button(page, 'Online banking password').click();
  await untilFocused(page, page.getByLabel('Password', { exact: true }));
  await page.keyboard.type('Sandbox-1');
  await page.keyboard.press('Enter');
  await cursorStandsIn('Security code');
  await page.keyboard.type('123456');
  await page.keyboard.press('Enter');
  await keepPassword(page);

  // A sheet closes as these pages come in.
  await startToPay(page, 'Pay someone or BPAY');
  for (const kind of ['BSB and account number', 'PayID', 'BPAY biller']) {
    await button(page, 'Add new contact').click();
    await page.getByText(kind).click();
    // The three forms begin with different fields, so any focused input of the form counts.
    const cursor = page.locator('zt-action-page input:focus');
    await cursor.waitFor();
    await page.waitForTimeout(500); // nothing takes it away again
    assert.equal(await cursor.count(), 1, kind);
    // Back to the list, so that the sheet opens afresh for the next kind.
    await button(page, 'Go Back').filter({ visible: true }).click();
  }
});
