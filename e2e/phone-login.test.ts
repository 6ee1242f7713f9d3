/*
 * Logs in on a pretended phone by passkey, by face and by password, and checks when the app starts
 * a log-in by itself. Each test begins with openOnPhone, picks a way to log in, and then reloads
 * the page to see what the app does unasked. Refusals and stored preferences are set before such a
 * reload, because that is when they come into force.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { holdAnswer, useApp } from './app.ts';
import { button, enterCode, enterPassword, heading, sayWho, tap } from './log-in.ts';
import { pretendPhone } from './phone.ts';

const app = useApp();

const home = (page: Page) => button(page, 'Settings').waitFor();

/**
 * An image from the app's own origin is opened first: it gives page.url() the right origin without
 * starting the app, so that the phone is in place when the app loads for the first time. Ends
 * where the customer chooses how to log in from now on.
 */
async function openOnPhone(): Promise<Page> {
  const page = await app.open('/assets/images/light/app-icon.svg');
  await pretendPhone(page);
  await page.goto(new URL('/home/tabs', page.url()).href);
  await sayWho(page);
  await button(page, 'Online banking password').click();
  await enterPassword(page);
  await enterCode(page);
  await heading(page, 'Enable your login').waitFor();
  return page;
}

async function logOut(page: Page): Promise<void> {
  await button(page, 'Log out').click();
  await page.getByText("You've logged out.").waitFor();
}

test('with a passkey the app logs in by itself; after a logout it waits to be asked', async () => {
  const page = await openOnPhone();
  await button(page, 'Use passkey').click();
  await home(page);
  // Nothing is pressed after this reload, so reaching home proves that the app used the passkey by
  // itself.
  await page.reload();
  await home(page);

  // The log-in before has paired the phone, too.
  await button(page, 'Settings').click();
  await page.getByText('Security & login').click();
  await page.getByText('Registered devices').click();
  await page.getByText('This device', { exact: true }).waitFor();
  await tap(page, 'Go Back');
  await tap(page, 'Go Back');
  await logOut(page);
  // A slow phone still opens the next page when the second tap comes.
  await button(page, 'Log in with Passkey').evaluate((login: HTMLElement) => {
    // Both clicks happen inside one call in the page, so the second comes before Playwright could
    // wait for the button to settle or see it go.
    login.click();
    login.click();
  });
  await home(page);

  await pretendPhone(page, ['Passkeys.passkeyAuthenticate']);
  await page.reload();
  await button(page, 'OK').click();
  await button(page, 'Log in a different way').click();
  await heading(page, 'Security check').waitFor();
});

/** What the settings store when the customer turns it on: in both copies, or the newer one forgets it. */
async function preferFace(page: Page): Promise<void> {
  // Local storage belongs to an origin, so a page of the app must be open already.
  await page.evaluate(() => {
    for (const copy of ['', 'CapacitorStorage.']) {
      localStorage.setItem(`${copy}isBiometricsPreferred`, '{"value":true}');
    }
  });
}

test('a face is enough on a paired phone; when it is not recognised, the password is', async () => {
  const page = await openOnPhone();
  await button(page, 'Use password and SMS OTP').click();
  await home(page);
  await preferFace(page);
  await page.reload();
  await home(page);
  await button(page, 'Settings').click();
  await logOut(page);
  await button(page, 'Log in with biometrics').dblclick();
  // Waits for whichever page comes first and then rules out the password. The pretended prompt
  // stays open for 200 ms and fails when asked again meanwhile, which is what a double tap can run
  // into.
  await page.waitForURL(/authentication-loading|password-login/);
  assert.doesNotMatch(page.url(), /password-login/);
  await home(page);

  await pretendPhone(page, ['BiometricVault.showBiometricPrompt']);
  await page.reload();
  await page.getByText("Unable to log in. Let's try your password.").waitFor();
  await enterPassword(page);
  await home(page);
});

test('a phone that has become too old is logged out, and does not try again by itself', async () => {
  const page = await openOnPhone();
  await preferFace(page);
  // The pretended phone reports version 18.0; a minimum of 99 with an end date in the past makes
  // it too old.
  const systems = { existing: { ios: [{ endDate: '2020-01-01', minCompatibleOS: '99' }] } };
  const flag = { enabled: true, value: JSON.stringify(systems) };
  await page.route('**/feature-flags/environment', (route) =>
    route.fulfill({ json: { supportedDevicesAndFirmware: flag } }),
  );
  // The log-in is held until the flags have arrived, so the app learns that the phone is too old
  // while the log-in is still under way. The wait for the flags is set up before the reload, or
  // the response could be missed.
  const answer = await holdAnswer(page, 'session/authorize');
  const flags = page.waitForResponse('**/feature-flags/environment');
  await page.reload();
  await flags;
  answer();
  await heading(page, 'Update your phone').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Log in with biometrics').waitFor();
});
