import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { pretendPhone } from './phone.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();
const tap = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
const fill = (page: Page, field: string, text: string) =>
  page.getByRole('textbox', { name: field }).fill(text);

/** Waits for the page of the question: the one before it may have a button of the same name. */
async function answer(page: Page, question: string, text: string, button = 'Next'): Promise<void> {
  await shown(page, question).waitFor();
  await shown(page, text).click();
  await tap(page, button);
}

async function choose(page: Page, field: string, answer: string): Promise<void> {
  await shown(page, field).click();
  await shown(page, answer).click();
}

async function enterDate(page: Page, day: string, month: string, year: string): Promise<void> {
  await fill(page, 'Day', day);
  await fill(page, 'Month', month);
  await fill(page, 'Year', year);
}

async function openOnPhone(): Promise<Page> {
  const page = await app.open('/assets/images/light/app-icon.svg');
  await pretendPhone(page);
  await page.goto(new URL('/', page.url()).href);
  return page;
}

/** From the welcome page to the security code. */
async function signUp(page: Page, mobileNumber = '0400 111 222'): Promise<void> {
  await tap(page, 'Sign up');
  await tap(page, "OK, let's go!");
  await tap(page, 'Yes, continue');
  await tap(page, 'Yes, I consent');
  await tap(page, 'Next, contact information');
  await fill(page, 'Mobile number', mobileNumber);
  await fill(page, 'Email address', 'kim@example.org');
  await tap(page, 'Next, security code');
  await page.getByLabel('Security code').waitFor();
}

async function enterCode(page: Page, code = '123456'): Promise<void> {
  await page.getByLabel('Security code').fill(code);
  await tap(page, 'Next');
}

async function sayWho(page: Page): Promise<void> {
  await fill(page, 'First name', 'Kim');
  await page.getByText("I don't have a middle name").click();
  await fill(page, 'Last name', 'Ng');
  await choose(page, 'Gender', 'Female');
  await enterDate(page, '17', '04', '1992');
  await tap(page, 'Next, your address');
  await shown(page, 'My mailing address is the same as my residential address').click();
  await page.getByRole('button', { name: /Residential address/ }).click();
  await page.getByLabel('Search for address').fill('salamanca');
  await page.getByText('31 Salamanca Place').click();
  await tap(page, 'Next, your ID');
}

async function showLicence(page: Page): Promise<void> {
  await choose(page, 'State or territory', 'NSW');
  await fill(page, 'Licence number', '12345678');
  await fill(page, 'Card number', '1234567890');
  await enterDate(page, '17', '04', '2031');
  await tap(page, 'Next, your citizenship');
}

const citizenship = 'Are you a citizen of a country other than Australia?';
const taxResidency = 'Are you a tax resident of a country other than Australia?';
const work = "Tell us where you're at with work";

/** The buttons say more where the app itself knows what comes next. */
async function tellOfMoney(page: Page, namesNext = false): Promise<void> {
  await tap(page, 'Country Add');
  await page.getByRole('button', { name: 'Australia' }).first().click();
  await shown(page, 'Salary or wages').click();
  await tap(page, 'Save');
  await tap(page, 'Next');
  await shown(page, 'Introducing your new Spend, Bills and Save accounts').waitFor();
  await tap(page, namesNext ? 'Next, source of funds' : 'Next');
  await choose(page, 'Source of funds', 'Salary or wages');
  await tap(page, 'Save');
  await tap(page, namesNext ? 'Next, account activity' : 'Next');
  await choose(page, 'Money-in', '$1,000 to $5,000');
  await choose(page, 'Money-out', 'Less than $1,000');
  await tap(page, 'Next');
}

const greeting = (page: Page) => page.getByRole('heading', { name: /Kim/ });

async function openAccounts(page: Page): Promise<void> {
  await shown(page, 'Your accounts are ready!').waitFor();
  await shown(page, 'Spend').waitFor();
  await assertAccessible(page);
  await tap(page, 'Next');
  await page.waitForURL('**/home/tabs/**');
  await greeting(page).waitFor();
}

const creations = async () =>
  (await app.requests()).filter((request) => request === 'POST onboarding/v3/customer').length;

test('a new customer breaks off, goes on another day, and is created once though the answer gets lost', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await openOnPhone();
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
  await page.getByLabel('Licence number').waitFor();
  assert.equal(await page.getByLabel('Licence number').inputValue(), '12345678');
  await tap(page, 'Next, your citizenship');
  await answer(page, citizenship, 'No');
  await tap(page, 'Next, tax residency');
  await answer(page, taxResidency, 'No');
  await answer(page, work, 'Working');
  await choose(page, 'Job', 'Baker');
  await tap(page, 'Next section');
  await shown(page, 'Just one last section!').waitFor();
  await tap(page, 'Next');
  await tap(page, 'Next, account use');
  await choose(page, 'Account use', 'Everyday spending');
  await tap(page, 'Save');
  await tap(page, 'Next, source of wealth');
  await tellOfMoney(page, true);
  await shown(page, '31 Salamanca Place, Battery Point TAS 7004').waitFor();
  await tap(page, 'Next');

  // It fails for a while, and the person gives up for that day.
  await app.tellBank('next', { path: 'onboarding/v3/customer', status: 500, times: 3 });
  await tap(page, 'Remind me later');
  await shown(page, "Hmm, something's not quite right").waitFor();
  await assertAccessible(page);
  await page.reload();
  await tap(page, 'Yes, keep going');
  await app.tellBank('next', { path: 'onboarding/v3/customer', lost: 'reply' });
  await tap(page, 'Try again');
  await openAccounts(page);
  assert.equal(await creations(), 5); // the fourth has made the customer
  assert.ok((await app.requests()).includes('POST campaigns/claim'));

  await page.reload();
  await greeting(page).waitFor();
});

test('the bank asks one thing after the other, also after a restart', async () => {
  app.expectErrors(/Failed to load resource/);
  await app.tellBank('flags', { enableOnboardingV2: { enabled: true } });
  const page = await openOnPhone();
  await signUp(page);
  await enterCode(page);
  await tap(page, 'Enable passkey');
  await tap(page, 'Skip');
  await sayWho(page);
  // The check is passed, but the bank does not hear of it.
  await app.tellBank('next', { path: 'onboarding/user-details/*/idv-complete', status: 500 });
  await page.frameLocator('iframe').getByRole('button', { name: 'Pass', exact: true }).click();
  await shown(page, "We couldn't start your identity verification process").waitFor();

  await page.reload();
  await tap(page, 'Yes, keep going');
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
  const requests = await app.requests();
  assert.equal(requests.filter((path) => path === 'POST onboarding/customer/self').length, 1);
});

test('customers can’t join again, and whom the bank refuses hears of it', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await signUp(page, '0400 000 001');
  await enterCode(page);
  await shown(page, 'Mobile number').waitFor();
  await tap(page, 'Go back');
  await fill(page, 'Mobile number', '0400 000 804');
  await tap(page, 'Next, security code');
  await enterCode(page);
  await shown(page, 'Something seems to have gone wrong. Please try again later.').waitFor();
  await tap(page, 'OK');
  await page.getByRole('button', { name: 'Sign up' }).waitFor();
});
