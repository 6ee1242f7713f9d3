import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import {
  answerQuestions,
  makeLogin,
  shown,
  tap,
  tellAboutYou,
  typeLicence,
  typeMedicareCard,
} from './joining.ts';
import { button, heading } from './log-in.ts';
import { pretendPhone } from './phone.ts';

const app = useApp();

async function openOnPhone(): Promise<Page> {
  const page = await app.open();
  await pretendPhone(page);
  await page.reload();
  return page;
}

/** The app was closed, or somebody else needed the phone's memory. */
async function startAgain(page: Page): Promise<void> {
  await page.goto(new URL('/', page.url()).href);
  await button(page, 'Yes, keep going').click();
}

test('a verified licence stays verified while a Medicare card is mistyped, also over a restart', async () => {
  const page = await openOnPhone();
  await makeLogin(page, { isPhone: true });
  await tap(page, 'Skip');
  await tap(page, 'Next, your name');
  await tellAboutYou(page);
  await typeLicence(page, '12345025');
  await assertAccessible(page);
  await tap(page, 'Next, your citizenship');
  await answerQuestions(page);
  await heading(page, 'Check your details').waitFor();
  await assertAccessible(page);
  await tap(page, 'Next');

  await heading(page, "We're almost there!").waitFor();
  await tap(page, 'Medicare card');
  await typeMedicareCard(page, '2123456709');
  await tap(page, 'Next');
  await shown(page, /2123 45670 9/).waitFor();
  await tap(page, 'Next');
  await heading(page, "Hmm... we couldn't verify your ID").waitFor();

  await startAgain(page);
  await heading(page, "Hmm... we couldn't verify your ID").waitFor();
  await tap(page, 'Try again');
  const number = page.getByLabel('Card number');
  assert.equal(await number.inputValue(), '2123456709');
  await shown(page, 'KIM A NG').waitFor();
  await number.fill('2123456701');
  await tap(page, 'Next');
  await heading(page, 'Check your details').waitFor();
  await tap(page, 'Next');
  await page.waitForURL('**/onboarding/tax-details');
});

test('whoever passed the check in the frame is not checked again when the bank did not hear of it', async () => {
  app.expectErrors(/Failed to load resource/);
  await app.tellBank('flags', { enableOnboardingV2: { enabled: true } });
  const page = await openOnPhone();
  await makeLogin(page, { isPhone: true });
  await tap(page, 'Skip');
  await tellAboutYou(page);
  const frame = page.frameLocator('iframe');
  await app.tellBank('next', {
    path: 'onboarding/user-details/*/onboarding/idv-complete',
    lost: 'request',
  });
  await frame.getByRole('button', { name: 'Pass', exact: true }).click();
  await shown(page, "We couldn't start your identity verification process").waitFor();
  await tap(page, 'OK');

  await button(page, 'Yes, keep going').click();
  await shown(page, 'Are you a citizen of a country other than Australia?').waitFor();
  const checks = (await app.requests()).filter((request) => request.endsWith('idv/session/start'));
  assert.equal(checks.length, 1);
});
