import type { Page } from 'playwright-core';

/** Pages that were left stay in the document, hidden. */
export const shown = (page: Page, text: string | RegExp) =>
  page
    .getByText(text, { exact: typeof text === 'string' })
    .filter({ visible: true })
    .last();

export const tap = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();

const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name }).filter({ visible: true }).last();

export async function choose(page: Page, name: string, answer: string): Promise<void> {
  await page.getByRole('button', { name }).filter({ visible: true }).last().click();
  await shown(page, answer).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
}

async function typeDate(page: Page, ...parts: string[]): Promise<void> {
  const names = parts.length === 3 ? ['Day', 'Month', 'Year'] : ['Month', 'Year'];
  for (const [index, name] of names.entries()) {
    await field(page, name).fill(parts[index]);
  }
}

/** From the welcome page to a login of one's own. A phone also makes a passkey. */
export async function makeLogin(page: Page, { isPhone = false } = {}): Promise<void> {
  await tap(page, 'Sign up');
  await tap(page, "OK, let's go!");
  await shown(page, /By ticking this box/).click({ position: { x: 5, y: 5 } });
  await tap(page, 'Yes, continue');
  await tap(page, 'Next, contact information');
  await field(page, 'Mobile number').fill('0400 123 456');
  await field(page, 'Email').fill('kim@example.com');
  await tap(page, 'Next, security code');
  await field(page, 'Security code').fill('123456');
  await tap(page, 'Next');
  if (isPhone) {
    await tap(page, 'Enable passkey');
  }
}

export async function tellAboutYou(page: Page): Promise<void> {
  await field(page, 'First name').fill('Kim');
  await field(page, 'Middle name').fill('Anna');
  await field(page, 'Last name').fill('Ng');
  await choose(page, 'Gender', 'Female');
  await typeDate(page, '10', '05', '1990');
  await tap(page, 'Next, your address');

  await page.getByRole('button', { name: 'Residential address' }).click();
  await page.getByRole('searchbox').fill('3/12 Har');
  await page.getByRole('button', { name: /Harbour Street/ }).click();
  await shown(page, /My mailing address is the same/).click();
  await tap(page, 'Next, your ID');
}

export async function typeLicence(page: Page, number: string): Promise<void> {
  await choose(page, 'State or territory', 'NSW');
  await field(page, 'Licence number').fill(number);
  await field(page, 'Card number').fill('1234567890');
  await typeDate(page, '10', '05', '2040');
}

export async function typeMedicareCard(page: Page, number: string): Promise<void> {
  await field(page, 'Card number').fill(number);
  await choose(page, 'Name on your medicare card', 'KIM A NG');
  await field(page, 'Position on the card').fill('2');
  await typeDate(page, '05', '2040');
}

/** From the question about citizenship to the review of all answers. */
export async function answerQuestions(page: Page): Promise<void> {
  await shown(page, 'Are you a citizen of a country other than Australia?').waitFor();
  await shown(page, 'No').click();
  await tap(page, 'Next');
  await tap(page, 'Next, tax residency');
  await tap(page, 'Next');
  await shown(page, 'Not working').click();
  await tap(page, 'Next');
  await shown(page, "I'm retired").click();
  await tap(page, 'Next section');
  await tap(page, 'Next');
  await tap(page, 'Next, account use');
  await addAnswer(page, 'Account use Add', 'Everyday spending');
  await tap(page, 'Next, source of wealth');
  await addAnswer(page, 'Country Add', 'Japan', 'Investments');
  await tap(page, 'Next');
  await tap(page, 'Next, source of funds');
  await addAnswer(page, 'Source of funds Add', 'Superannuation or pension');
  await tap(page, 'Next, account activity');
  await choose(page, 'Money-in', '$1,000 to $5,000');
  await choose(page, 'Money-out', 'Less than $1,000');
  await tap(page, 'Next');
}

async function addAnswer(page: Page, question: string, ...answers: string[]): Promise<void> {
  await page.getByRole('button', { name: question }).filter({ visible: true }).last().click();
  for (const answer of answers) {
    await shown(page, answer).click();
  }
  await tap(page, 'Save');
  await page.locator('ion-modal').waitFor({ state: 'detached' });
}
