/*
 * Holds the steps of joining that several tests share, each starting on the page where the one
 * before it ends: openOnPhone, signUp, enterCode, then the passkey page, sayWho, showLicence and
 * answerQuestions. The steps keep no state; what ties them together is the page they are given.
 * They go by the visible texts of the app, so a changed label breaks them here and not in every
 * test. Defaults describe one person who gets through, and a test passes another value where it
 * wants another outcome.
 */
import type { Page } from 'playwright-core';
import { tap } from './log-in.ts';
import { pretendPhone } from './phone.ts';

/** Pages that were left stay in the document, hidden. */
export const shown = (page: Page, text: string | RegExp) =>
  page
    .getByText(text, { exact: typeof text === 'string' })
    .filter({ visible: true })
    .last();
/**
 * Playwright finds the name anywhere in the label, whatever its case, and leaves hidden fields
 * out. If two visible fields match, it throws and does not pick one.
 */
export const fill = (page: Page, field: string, text: string) =>
  page.getByRole('textbox', { name: field }).fill(text);

/** Waits for the page of the question: the one before it may have a button of the same name. */
export async function answer(
  page: Page,
  question: string,
  text: string,
  button = 'Next',
): Promise<void> {
  await shown(page, question).waitFor();
  await shown(page, text).click();
  await tap(page, button);
}

/**
 * Opens the list of the field, then picks from it. As shown takes the last visible match, an entry
 * of the list wins over the same text further up in the document.
 */
export async function choose(page: Page, field: string, answer: string): Promise<void> {
  await shown(page, field).click();
  await shown(page, answer).click();
}

async function enterDate(page: Page, day: string, month: string, year: string): Promise<void> {
  await fill(page, 'Day', day);
  await fill(page, 'Month', month);
  await fill(page, 'Year', year);
}

/** With passkeys, which browsers don't have. */
export async function openOnPhone(open: (path: string) => Promise<Page>): Promise<Page> {
  // The picture has the origin of the app but runs none of its code. So the phone is in place
  // before the app starts on /home and looks for it.
  const page = await open('/assets/images/light/app-icon.svg');
  await pretendPhone(page);
  await page.goto(new URL('/home', page.url()).href);
  return page;
}

/** From the welcome page to the security code. */
export async function signUp(page: Page, mobileNumber = '0400 111 222'): Promise<void> {
  await tap(page, 'Sign up');
  await tap(page, "OK, let's go!");
  await tap(page, 'Yes, continue');
  await tap(page, 'Yes, I consent');
  await tap(page, 'Next, contact information');
  await fill(page, 'Mobile number', mobileNumber);
  await fill(page, 'Email address', 'kim@example.org');
  await tap(page, 'Next, security code');
  // The code page has to be there before enterCode types, or a wrong step would show up later and
  // further from its cause.
  await page.getByLabel('Security code').waitFor();
}

export async function enterCode(page: Page, code = '123456'): Promise<void> {
  await fill(page, 'Security code', code); // a dialog of that name may still be closing
  await tap(page, 'Next');
}

export async function sayWho(page: Page): Promise<void> {
  await fill(page, 'First name', 'Kim');
  await page.getByText("I don't have a middle name").click();
  await fill(page, 'Last name', 'Ng');
  await choose(page, 'Gender', 'Female');
  await enterDate(page, '17', '04', '1992');
  await tap(page, 'Next, your address');
  await shown(page, 'My mailing address is the same as my residential address').click();
  await page.getByRole('button', { name: /Residential address/ }).click();
  // A part of the street is enough to get suggestions. The one chosen fills in the rest, and the
  // review later shows the address with suburb, state and postcode.
  await page.getByLabel('Search for address').fill('salamanca');
  await page.getByText('31 Salamanca Place').click();
  await tap(page, 'Next, your ID');
}

export async function showLicence(page: Page, number = '12345678'): Promise<void> {
  await choose(page, 'State or territory', 'NSW');
  await fill(page, 'Licence number', number);
  await fill(page, 'Card number', '1234567890');
  await enterDate(page, '17', '04', '2031');
  await tap(page, 'Next, your citizenship');
}

/**
 * These are the complete questions, because shown compares a string with the whole text of an
 * element.
 */
export const citizenship = 'Are you a citizen of a country other than Australia?';
export const taxResidency = 'Are you a tax resident of a country other than Australia?';
export const work = "Tell us where you're at with work";

/** From the question about citizenship to the review of all answers. */
export async function answerQuestions(page: Page): Promise<void> {
  await answer(page, citizenship, 'No');
  // Here a page lies between the two questions. Where the bank chooses the pages, joining.test.ts
  // goes from one straight to the other.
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
  // True, since this is the way on which the app knows the next page: the button reads "Next,
  // source of funds" and not "Next".
  await tellOfMoney(page, true);
  await shown(page, 'Check your details').waitFor();
}

/** The buttons say more where the app itself knows what comes next. */
export async function tellOfMoney(page: Page, namesNext = false): Promise<void> {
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
  // Leaves the wait for the next page to the caller, as it differs: the review in one journey, the
  // accounts in the other.
  await tap(page, 'Next');
}
