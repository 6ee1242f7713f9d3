import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { useApp } from './app.ts';
import { button, enterPassword, heading, logIn, sayWho } from './log-in.ts';

const app = useApp();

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
  await press(page, page.locator('page-payment-limits').getByRole('button', { name: 'Go Back' }));
  await untilFocused(page, row);

  const pay = button(page, 'Pay');
  await press(page, pay);
  await untilFocused(page, heading(page, "Let's send money"));
  await page.keyboard.press('Escape');
  await untilFocused(page, pay);
});

test('Escape closes a dialog that a tap beside it leaves open, and the field is ready', async () => {
  const page = await app.open();
  await sayWho(page);
  await press(page, button(page, 'Online banking password'));
  await enterPassword(page, 'Sandbox-2');
  await page.locator('dialog:focus').waitFor();
  await page.keyboard.press('Escape');
  await untilFocused(page, page.getByLabel('Password', { exact: true }));
});
