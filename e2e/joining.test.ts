/*
 * Joins as a new customer from the welcome page to home, while the bank fails, loses replies or
 * ends the session at chosen moments. The steps come from joining.ts; app.tellBank arranges a
 * failure just before the tap that runs into it, and app.requests shows afterwards how often the
 * app asked. The first test has the app choose the next page, the second has the bank do so, and
 * the third covers people who may not join. Reloads stand for a restart of the app.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import {
  answer,
  answerQuestions,
  choose,
  citizenship,
  enterCode,
  fill,
  openOnPhone,
  sayWho,
  showLicence,
  shown,
  signUp,
  taxResidency,
  tellOfMoney,
  work,
} from './joining.ts';
import { tap } from './log-in.ts';

const app = useApp();

/** The greeting does not always have the name in it. */
const home = (page: Page) => shown(page, 'Set up your app');

/**
 * Stops at the PayID page without leaving it, because one test links a PayID there and the other
 * puts it off.
 */
async function openAccounts(page: Page): Promise<void> {
  await shown(page, 'Your accounts are ready!').waitFor();
  await shown(page, 'Spend').waitFor();
  await assertAccessible(page);
  await tap(page, 'Next');
  await shown(page, 'Add your digital card').waitFor();
  await tap(page, 'Remind me later');
  await shown(page, 'Set up PayID').waitFor();
  await assertAccessible(page);
}

/**
 * Waits for the address and then for the content, as the address can change before home is drawn.
 */
async function openHome(page: Page): Promise<void> {
  await shown(page, 'Your sign up is done!').waitFor();
  await assertAccessible(page);
  await tap(page, "Great! Let's go");
  await page.waitForURL('**/home/tabs/**');
  await home(page).waitFor();
}

/**
 * Counts attempts and not customers: a request that fails or loses its reply is in the list too.
 */
const creations = async () =>
  (await app.requests()).filter((request) => request === 'POST onboarding/v3/customer').length;

test('a new customer breaks off, goes on another day, and is created once though the answer gets lost', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await openOnPhone(app.open);
  await page.evaluate(() => {
    // A customer has logged in here before, and left.
    localStorage.setItem('loginMethod', '{"value":"passkey"}');
    localStorage.setItem('lastUpdateTimestamp', `{"value":${Date.now() + 1000}}`);
  });
  // The app starts anew with both entries in place, so the sign-up is tried on a device that
  // already knows a way to log in.
  await page.reload();
  await signUp(page);
  await enterCode(page, '111111');
  await shown(page, 'Check the code is correct, then try again.').waitFor();
  await tap(page, 'OK');
  await enterCode(page);
  await tap(page, 'Enable passkey');
  await fill(page, 'Bonus or referral code', 'alex001');
  await tap(page, 'Apply code');
  await shown(page, 'Nice! One section down').waitFor();
  await assertAccessible(page);
  await tap(page, 'Next, your name');
  await sayWho(page);
  await showLicence(page);
  await shown(page, citizenship).waitFor();
  await page.waitForTimeout(1500); // the last page is saved a moment after it was answered

  await page.reload();
  await tap(page, 'Yes, keep going');
  // The person comes back to the last page they answered, not to the question that was open. The
  // other licence fields must be filled as well, since the next tap goes on without touching them.
  await page.getByLabel('Licence number').waitFor();
  assert.equal(await page.getByLabel('Licence number').inputValue(), '12345678');
  await tap(page, 'Next, your citizenship');
  await answerQuestions(page);
  await shown(page, '31 Salamanca Place, Battery Point TAS 7004').waitFor();
  await tap(page, 'Next');

  // It fails for a while, and the person gives up for that day.
  await app.tellBank('next', { path: 'onboarding/v3/customer', status: 500, times: 3 });
  // This tap sets off the creation of the customer, so the failures have to be arranged before it.
  await tap(page, 'Remind me later');
  await shown(page, "Hmm, something's not quite right").waitFor();
  await assertAccessible(page);
  await page.reload();
  await tap(page, 'Yes, keep going');
  // With a lost reply the bank has done its work and the app can't know. It has to ask again
  // without making a second customer.
  await app.tellBank('next', { path: 'onboarding/v3/customer', lost: 'reply' });
  await app.tellBank('next', { path: 'campaigns/claim', lost: 'request' });
  await tap(page, 'Try again');
  await openAccounts(page);
  // Three answers with status 500, one lost reply and one repeat: 3 + 1 + 1 = 5.
  assert.equal(await creations(), 5); // the fourth has made the customer
  await tap(page, 'Link to Spend');
  await page.getByLabel('Security code').fill('123456');
  // Linking has to get over a lost reply as well: the page still reports success after one tap.
  await app.tellBank('next', { path: 'npp/payid/phone/*', lost: 'reply' });
  await tap(page, 'Link PayID');
  await shown(page, 'PayID linked to Spend').waitFor();
  await tap(page, 'OK');
  await openHome(page);

  // Whoever has finished joining lands on home at once and is not asked whether to keep going. The
  // bonus shows that the code was claimed, although the first request for it got lost.
  await page.reload();
  await home(page).waitFor();
  await shown(page, 'Earn $20 bonus').waitFor(); // for the friend's code
});

test('the bank asks one thing after the other, also after a restart', async () => {
  app.expectErrors(/Failed to load resource/);
  // Set before the app is opened, so that the whole journey runs with it. The bank then names the
  // next page, and the buttons say just "Next".
  await app.tellBank('flags', { enableOnboardingV2: { enabled: true } });
  const page = await openOnPhone(app.open);
  await signUp(page);
  await enterCode(page);
  await tap(page, 'Enable passkey');
  await shown(page, 'Skip').waitFor();
  // With another number, the earlier answers would go to the wrong login.
  assert.equal(
    await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).count(),
    0,
  );
  await tap(page, 'Skip');
  await sayWho(page);
  // The check is passed, but the bank does not hear of it.
  await app.tellBank('next', { path: 'onboarding/user-details/*/idv-complete', status: 500 });
  // The identity check runs in a frame of its own, which locators of the page don't look into. The
  // exact name keeps out buttons that merely contain "Pass".
  await page.frameLocator('iframe').getByRole('button', { name: 'Pass', exact: true }).click();
  await shown(page, 'Something seems to have gone wrong. Please try again.').waitFor();

  await page.reload();
  await tap(page, 'Yes, keep going');
  // The check is not asked for a second time after the restart, although the report of it failed.
  await shown(page, citizenship).waitFor();
  await app.tellBank('tokens', { expired: true });
  await answer(page, citizenship, 'No');
  await shown(page, 'We logged you out to play it safe.').waitFor();
  await tap(page, 'Yes, keep going');
  // The answer that met the expired session did not count, so the same question is answered once
  // more.
  await answer(page, citizenship, 'No');
  await answer(page, taxResidency, 'No');
  await answer(page, work, 'Working');
  await choose(page, 'Job', 'Baker');
  await tap(page, 'Next');
  await shown(page, 'A quick intro for the legal bit').waitFor();
  await tap(page, 'Next');
  await choose(page, 'Account use', 'Everyday spending');
  await tap(page, 'Save');
  await tap(page, 'Next');
  await tap(page, 'Skip for now');
  await tellOfMoney(page);
  await shown(page, "Nicely done! Let's get your accounts ready").waitFor();

  // The customer is there, the accounts can't be loaded: nobody is created again.
  await app.tellBank('next', { path: 'accounts', status: 500, times: 2 });
  await tap(page, 'Next');
  await shown(page, 'Sorry, something went wrong').waitFor();
  await tap(page, 'Try again');
  await openAccounts(page);
  await tap(page, 'Remind me later');
  await openHome(page);
  const requests = await app.requests();
  // Exactly one request: neither the failed accounts nor the second try may lead to another
  // creation.
  assert.equal(requests.filter((path) => path === 'POST onboarding/customer/self').length, 1);
});

test('customers can’t join again, and whom the bank refuses hears of it', async () => {
  app.expectErrors(/Failed to load resource/);
  // A plain browser will do, as neither number gets as far as the passkeys.
  const page = await app.open();
  // keyboard.test.ts logs in with this number, so it belongs to a customer already.
  await signUp(page, '0400 000 001');
  await enterCode(page);
  await shown(page, 'Mobile number').waitFor();
  await tap(page, 'Go back');
  // The email address is still there after going back, so just the number is replaced.
  await fill(page, 'Mobile number', '0400 000 804');
  await tap(page, 'Next, security code');
  await enterCode(page);
  await shown(page, 'Something seems to have gone wrong. Please try again later.').waitFor();
  await tap(page, 'OK');
  await page.getByRole('button', { name: 'Sign up' }).waitFor();
});
