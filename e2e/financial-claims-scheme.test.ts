/*
 * Follows a customer who names an account at another bank for the Financial Claims Scheme, from
 * the notice after the log-in to the confirmation. On the way the form is sent empty, sent without
 * consent, met by a failing bank and corrected after going back. At the end the test reads what
 * the sandbox has stored and compares it with what was typed last.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { assertAccessible, useApp } from './app.ts';
import { button, enterCode, enterPassword, heading, logIn, tap } from './log-in.ts';

const app = useApp();

test('the bank learns the other account as it was typed, and only with consent', async () => {
  app.expectErrors(/Failed to load resource/);
  // Set before the page opens, since the notice depends on this flag.
  await app.tellBank('flags', { financialClaimsScheme: { enabled: true } });
  const page = await app.open();
  // Takes the last match for each field, as an earlier copy of the form can still be in the
  // document. The default number starts with zeros, which would be lost if it were ever treated as
  // a number.
  const fillIn = async (accountNumber = '0012345') => {
    await page.getByLabel('Account holder name (in full)').last().fill("Alex O'Ellis-Ng (savings)");
    await page.getByLabel('BSB').last().fill('012003');
    await page.getByLabel('Account number').last().fill(accountNumber);
    await tap(page, 'Submit');
    await heading(page, 'Consent').last().waitFor();
  };

  await logIn(page);
  await tap(page, 'Previous');
  await page.getByText("You've logged out.").waitFor();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await heading(page, 'Financial Claims Scheme').waitFor();
  await assertAccessible(page);
  await tap(page, 'Enter details');
  await heading(page, 'Alternative Banking Details').waitFor();
  await tap(page, 'Submit');
  await page.getByText('Enter BSB.').waitFor();
  await assertAccessible(page);
  await fillIn();
  // The box is not ticked yet, so this tap must send nothing.
  await tap(page, 'Submit');
  assert.equal((await app.requests()).includes('PUT fcs'), false);
  await assertAccessible(page);

  await app.tellBank('next', { path: 'fcs', status: 500 });
  await page.locator('.zt-checkbox__box').click();
  await tap(page, 'Submit');
  await page.getByText('Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');
  // After the failure the form comes back empty, so the details have to be typed again.
  assert.equal(await page.getByLabel('Account number').last().inputValue(), '');
  await tap(page, 'Previous');
  await heading(page, 'Financial Claims Scheme').waitFor();
  await tap(page, 'Enter details');
  // A wrong number goes as far as the consent page and is then corrected; it must not reach the
  // bank.
  await fillIn('99999999');
  await tap(page, 'Previous');
  await fillIn();
  await page.locator('.zt-checkbox__box').last().click();
  await tap(page, 'Submit');
  await page.getByText("We've captured your details").waitFor();
  await assertAccessible(page);
  const kept = await page.request.get(new URL('/api/_sandbox/alternate-accounts', page.url()).href);
  // Exactly one record, with the corrected number as text: 0012345 and not 12345, and the name
  // with its apostrophe, hyphen and brackets.
  assert.deepEqual(Object.values((await kept.json()) as object), [
    { accountName: "Alex O'Ellis-Ng (savings)", bsb: '012003', accountNumber: '0012345' },
  ]);
  await tap(page, 'OK');
  await page.getByText("You've logged out.").waitFor();
});
