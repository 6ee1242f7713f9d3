/*
 * Checks in the gallery pages how sheets and dialogs stack, close and hold the focus. The first
 * test is made twice, for the Escape key and for the device's back button, as both must behave
 * alike.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { pressBackButton } from './phone.ts';

const app = useApp();

/**
 * White space is collapsed, so the text can be compared with a plain label however the markup is
 * broken up.
 */
const focused = (page: Page) =>
  page.evaluate(() => document.activeElement?.textContent?.replace(/\s+/g, ' ').trim());

for (const [key, goBack] of [
  ['Escape', (page: Page) => page.keyboard.press('Escape')],
  ["the device's back button", pressBackButton],
] as const) {
  test(`${key} closes the overlay on top only, and the focus goes back where it came from`, async () => {
    const page = await app.open('/gallery/action-sheet');
    const sheet = page.locator('ion-modal');
    const dialog = page.locator('dialog');

    await page.getByText('One choice').click();
    await page.getByText('What is a cycle?').click();
    // Going back before the dialog has the focus would test a state that is still changing.
    await page.locator('dialog:focus').waitFor();
    await assertAccessible(page);

    await goBack(page);
    await dialog.waitFor({ state: 'detached' });
    // The first step back may take only the dialog; the second one takes the sheet.
    assert.equal(await sheet.isVisible(), true);

    await goBack(page);
    await sheet.waitFor({ state: 'detached' });
    assert.equal(await focused(page), 'One choice');
  });
}

test('two quick taps open a sheet once, and leave it open', async () => {
  const page = await app.open('/gallery/action-sheet');
  const sheet = page.locator('ion-modal');
  await page.getByText('One choice').dblclick({ delay: 50 });
  // A trial click waits until the choice can be clicked but does not click it, so the sheets are
  // counted after the opening has settled.
  await page.getByText('Monthly').click({ trial: true });
  assert.equal(await sheet.count(), 1);
  await page.getByText('Monthly').click();
  await sheet.waitFor({ state: 'detached' });
});

test('a sheet keeps the focus from a date below it', async () => {
  const page = await app.open('/gallery/form-page');
  // Taken before the sheet opens, so the field can be focused from behind it without looking it up
  // again. The choice must still work after that.
  const day = await page.getByRole('textbox', { name: 'Day' }).elementHandle();
  await page.getByRole('button', { name: /^Gender/ }).click();
  await page.getByText('Female').click({ trial: true });
  await day!.focus();
  await page.getByText('Female').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
});
