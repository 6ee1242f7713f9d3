/*
 * Takes a new customer as far as the review page with a chosen licence number, then follows what
 * happens when that licence alone does not settle who they are. Both tests use one app and
 * joinWithLicence, which runs the steps of joining.ts in the order in which the app shows its
 * pages. Both reload the page midway, so what was entered has to come back from what the app kept.
 * The tax details address at the end is the sign that the customer got through.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import {
  answerQuestions,
  enterCode,
  fill,
  openOnPhone,
  sayWho,
  showLicence,
  shown,
  signUp,
} from './joining.ts';
import { heading, tap } from './log-in.ts';

const app = useApp();

/** Up to the review of all that was told. */
async function joinWithLicence(number: string): Promise<Page> {
  const page = await openOnPhone(app.open);
  await signUp(page);
  await enterCode(page);
  await tap(page, 'Enable passkey');
  await tap(page, 'Skip');
  await tap(page, 'Next, your name');
  await sayWho(page);
  // The other fields of the licence are the same in both tests, so the number alone makes their
  // outcomes differ.
  await showLicence(page, number);
  await answerQuestions(page);
  return page;
}

test('a verified licence stays verified while a Medicare card is mistyped, also over a restart', async () => {
  const page = await joinWithLicence('12345025');
  await assertAccessible(page);
  await tap(page, 'Next');

  await heading(page, "We're almost there!").waitFor();
  await tap(page, 'Medicare card');
  await fill(page, 'Card number', '2123456709');
  await tap(page, 'Name on your medicare card Select title Select');
  await shown(page, 'KIM NG').click();
  await fill(page, 'Position on the card', '2');
  await fill(page, 'Month', '05');
  await fill(page, 'Year', '2040');
  await assertAccessible(page);
  await tap(page, 'Next');
  // The review groups the digits: 2123456709 is shown as 2123 45670 9.
  await shown(page, /2123 45670 9/).waitFor();
  await tap(page, 'Next');
  await heading(page, "Hmm... we couldn't verify your ID").waitFor();

  await page.reload();
  await tap(page, 'Yes, keep going');
  const number = page.getByLabel('Card number');
  assert.equal(await number.inputValue(), '2123456709');
  await shown(page, 'KIM NG').waitFor();
  // Name, position and expiry are not entered again, so they must have outlived the reload. Just
  // the last digit changes, from 9 to 1.
  await number.fill('2123456701');
  await tap(page, 'Next');
  await heading(page, 'Check your details').waitFor();
  await tap(page, 'Next');
  await page.waitForURL('**/onboarding/tax-details');
});

test('whoever has no second document goes back and shows another first one, also after a restart', async () => {
  const page = await joinWithLicence('12345432');
  await tap(page, 'Next');
  await shown(page, 'Please provide a second ID.').waitFor();
  await tap(page, 'OK');
  await tap(page, 'Go Back');
  await heading(page, 'Check your details').waitFor();

  await page.reload();
  await tap(page, 'Yes, keep going');
  await page.getByLabel('Document number').waitFor();
  await tap(page, 'Go Back');
  await heading(page, 'Check your details').waitFor();
  // The number picks the licence among the tables of the review.
  const licence = page.locator('.zt-review-table__table', { hasText: '12345432' });
  await licence.getByRole('button', { name: 'Edit' }).last().click();
  await fill(page, 'Licence number', '12345678');
  await tap(page, 'Next');
  await heading(page, 'Check your details').waitFor();
  await tap(page, 'Next');
  await page.waitForURL('**/onboarding/tax-details');
});
