/*
 * Follows bills through the planner: tracked from a payment, reminded of, edited, picked from
 * spotted ones, and set against a first pay cycle. `openPlanner` logs in and goes there;
 * `openReminders` and `openTrackedBills` both start from the planner and go through its settings.
 * Two kinds of failure are told apart: after a status of 500 the bank has changed nothing and the
 * app has to say so, while after a lost reply the change is made and the app has to report
 * success.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { inDays } from '../sandbox/data/days.ts';
import { assertAccessible, useApp } from './app.ts';
import { enterDate, heading, logIn, tap } from './log-in.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();

const failed = 'Something seems to have gone wrong';

/**
 * The introduction appears on a customer's first visit only, and the bank remembers that, so a
 * second phone in the same test passes false. `identity` logs in another customer than the usual
 * one.
 */
async function openPlanner(page: Page, isFirstTime = true, identity?: string): Promise<void> {
  await logIn(page, identity);
  // The whole heading is a part of the button beside it.
  await page.getByRole('heading', { name: 'Bill Planner' }).click({ force: true });
  if (isFirstTime) {
    await tap(page, 'Skip');
  }
  await page.locator('bill-planner').getByText('Estimated left to pay').waitFor();
}

async function openReminders(page: Page): Promise<Locator> {
  await tap(page, 'Bill settings');
  await shown(page, 'Bill reminders').click();
  // A locator looks anew at each use, so the caller can go on using it after the switch has
  // changed.
  return page.getByRole('switch', { name: 'Remind me of Oakley Property' });
}

async function openTrackedBills(page: Page): Promise<void> {
  await tap(page, 'Bill settings');
  await shown(page, 'View all tracked bills').click();
  await shown(page, 'Total of').waitFor();
}

test('a payment becomes a bill, which is called tracked only when the bank has it', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openPlanner(page);
  await assertAccessible(page);
  await tap(page, 'Track new bill');
  await page.getByRole('searchbox', { name: 'Search recent transactions' }).fill('Grocer');
  await page.keyboard.press('Enter');
  await page.locator('mb-accounts-search-results').getByText('Green Grocer').first().click();
  await heading(page, 'Track new bill').last().waitFor();
  await shown(page, 'Select').click();
  await page.locator('ion-modal').getByText('Weekly').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await assertAccessible(page);

  // Has to be told before "Save", as it applies to the next matching request.
  await app.tellBank('next', { path: 'customer/*/bills', method: 'POST', status: 500 });
  await tap(page, 'Save');
  await shown(page, failed).waitFor();
  await tap(page, 'OK');
  // The second try arrives, though its answer doesn't.
  await app.tellBank('next', { path: 'customer/*/bills', method: 'POST', lost: 'reply' });
  await tap(page, 'Save');
  await shown(page, 'Bill tracked').waitFor();

  await openTrackedBills(page);
  // Counts the new bill once. Had the try with the lost reply been repeated as another bill, there
  // would be 7.
  await shown(page, 'Total of 6 bills tracked').waitFor();
  await tap(page, 'Go Back');
  await tap(page, 'Go Back');
  // Three steps back: from the list to the settings, to the planner, and to the page with the
  // tile.
  await tap(page, 'Go Back');
  await page.locator('mb-bill-planner-tile').getByText('Green Grocer').first().waitFor();
});

test('a reminder is on when the bank has it', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openPlanner(page);
  const rent = await openReminders(page);
  await app.tellBank('next', { path: 'customer/*/bills/*', method: 'PUT', status: 500 });
  await rent.click();
  await shown(page, failed).waitFor();
  await tap(page, 'OK');
  // The refused change must not stay on the screen: the switch is off again, as it is at the bank.
  assert.equal(await rent.getAttribute('aria-checked'), 'false');
  await page.waitForTimeout(250); // two taps within less count as one
  await rent.click();
  // `nth(1)` is the second match, so this waits until at least two switches are on.
  await page.getByRole('switch', { checked: true }).nth(1).waitFor();
  await assertAccessible(page);

  // Another phone shares nothing with the first but the bank, so a reminder that is on here was
  // really saved there.
  const otherPhone = await app.open();
  await openPlanner(otherPhone, false);
  assert.equal(await (await openReminders(otherPhone)).getAttribute('aria-checked'), 'true');
});

test('a bill of the 31st keeps its day when its amount changes', async () => {
  const page = await app.open();
  // Listens before the planner opens; started later, it could miss the reply. The dates in it are
  // what the edit is measured against.
  const list = page.waitForResponse((reply) => /\/bills$/.test(reply.url()));
  await openPlanner(page);
  const bills = (await (await list).json()) as { name: string; date: string }[];
  await openTrackedBills(page);
  await shown(page, 'Chatter Mobile').click();
  await assertAccessible(page);
  await tap(page, 'Edit bill');
  await page.getByRole('textbox', { name: 'Amount due' }).fill('49.50');
  const sent = page.waitForRequest((request) => request.method() === 'PUT');
  await tap(page, 'Save');
  const { amount, date } = (await sent).postDataJSON();
  // Only the amount was edited, so the date has to go back just as the bank gave it. The typed
  // "49.50" is sent as the number 49.5.
  assert.deepEqual(
    { amount, date },
    { amount: 49.5, date: bills.find(({ name }) => name === 'Chatter Mobile')!.date },
  );
  await shown(page, 'Bill updated').waitFor();
});

test('spotted bills are tracked together, and once, though the answer gets lost', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openPlanner(page);
  await shown(page, 'Review 3 spotted bills').click();
  await tap(page, 'Yes');
  await shown(page, '2 of 3 spotted bills').waitFor();
  // After an answer the focus moves to the next bill, so that a screen reader goes on there.
  await page.locator('li:focus').getByText('Reading Room').waitFor();
  await assertAccessible(page);
  await tap(page, 'No');
  await shown(page, '3 of 3 spotted bills').waitFor();

  const track = { path: 'customer/*/spotted-bills/track', method: 'POST' };
  await app.tellBank('next', { ...track, status: 500 });
  // The third bill is left without an answer: "Done" settles the first two only.
  await tap(page, 'Done');
  await shown(page, 'There was an issue tracking your bills').waitFor();
  await tap(page, 'OK');
  // The answers given survive the failure, so "Done" can be tapped again without going through the
  // bills anew.
  await app.tellBank('next', { ...track, lost: 'reply' });
  await tap(page, 'Done');
  await shown(page, 'Bill tracked').waitFor();
  // Of 3 spotted bills one was tracked and one declined, which leaves 1 to review.
  await shown(page, 'Review 1 spotted bill').waitFor();
});

test('a first pay cycle leads back to the planner, which says what it changes there', async () => {
  const page = await app.open();
  await openPlanner(page, true, '0400 000 018');
  await shown(page, 'Set up your pay cycle').click();
  await tap(page, 'Skip');
  await shown(page, 'Select').click();
  await page.locator('ion-modal').getByText('Weekly').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  // Counted from today, so the date lies ahead on whatever day the test runs.
  await enterDate(page, inDays(3));
  await tap(page, 'Save');
  await shown(page, 'Switch to see how much to set aside').waitFor();
  await tap(page, 'OK, got it');
  await page.waitForURL('**/bill-planner');
});
