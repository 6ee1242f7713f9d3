/*
 * Takes a customer's cards through their life: looked at, locked, reported, replaced, activated,
 * and told of a trip. What the screen says is held against what the bank got, by counting its
 * requests, by reading the body that was sent, or by logging in on a second phone. Requests are
 * held back, refused or robbed of their reply to see that switches and messages don't claim more
 * than is known. Such orders to the bank, and listeners for a request, have to stand before the
 * tap that sends it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, holdAnswer, useApp, withMotion } from './app.ts';
import {
  button,
  enterCard,
  enterCode,
  enterPassword,
  heading,
  logIn,
  openTab,
  sayWho,
  tap,
} from './log-in.ts';
import { lockCard } from './roads.ts';

const app = useApp();

const lockSwitch = (page: Page) => page.getByRole('switch', { name: 'Lock card' });
/**
 * Waits for the state instead of reading it once, as the switch changes only after the bank has
 * been asked.
 */
const waitForLock = (page: Page, locked: boolean) =>
  page.locator(`[role="switch"][aria-label="Lock card"][aria-checked="${locked}"]`).waitFor();
const count = async (request: string) =>
  (await app.requests()).filter((asked) => asked.endsWith(request)).length;

async function typePin(page: Page, pin: string): Promise<void> {
  for (const digit of pin) {
    // The keypad for choosing a PIN can still be in the document, hidden, while the one for
    // confirming it is shown.
    await button(page, digit).filter({ visible: true }).click();
  }
}

test('a customer looks at the number of a card, locks it and unlocks it, and the switch tells the truth', async () => {
  const page = await app.open('/', withMotion);
  await logIn(page);
  await openTab(page, 'Cards');
  await page.getByText('Control card usage').click();
  const abroad = { name: 'Foreign currency' };
  // While the answer is held, the spinner and the step back can be tested without a race.
  const answer = await holdAnswer(page, 'card/*/card-controls');
  await page.getByRole('switch', abroad).click();
  await page.getByRole('switch', abroad).waitFor({ state: 'detached' }); // it spins
  await page.goBack(); // waits until the bank has answered
  answer();
  // The switch is seen again, so the first step back didn't leave the page; the next one does. It
  // is off now, as the bank was told.
  await page.getByRole('switch', { ...abroad, checked: false }).waitFor();
  await page.goBack();

  await page.getByText('Reveal card details').click();
  await page.getByText('4000 0000 0000 4242').waitFor();
  await assertAccessible(page);

  app.expectErrors(/Failed to load resource/);
  // The bank locks the card but its reply is lost; the switch has to end up locked all the same.
  await app.tellBank('next', { path: 'card/*', method: 'PUT', lost: 'reply' });
  await lockCard(page);
  await waitForLock(page, true);
  // Locking also takes the revealed number off the screen.
  assert.equal(await page.getByText('4000 0000 0000 4242').count(), 0);

  await app.tellBank('next', { path: 'card/*', method: 'PUT', status: 500 });
  await lockSwitch(page).click();
  await page.getByText("weren't able to unlock your card").waitFor();
  await button(page, 'OK').click();
  // The unlocking was refused, so the card is still locked and the switch has to say so.
  await waitForLock(page, true);
});

test('a card that was first called damaged, then stolen, is reported as stolen', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Cards');
  const reportAs = async (reason: string) => {
    await page.getByText('Replace card').filter({ visible: true }).click();
    await page.getByText(reason).click();
    await tap(page, 'Next');
  };
  const toAddress = async () => {
    await button(page, 'No, update my address').waitFor();
    await button(page, 'No, update my address').click();
    await heading(page, 'Update mailing address').waitFor();
  };
  await reportAs("It's damaged");
  await toAddress();
  await tap(page, 'Go Back');
  // Both pages have a "Go Back", so the upper one has to be gone before the second tap, which
  // could otherwise hit it again.
  await heading(page, 'Update mailing address').waitFor({ state: 'detached' });
  await tap(page, 'Go Back');

  await reportAs('It was stolen');
  // Exact, since "No" is also a part of longer texts such as "No, update my address".
  await page.getByText('No', { exact: true }).click();
  await tap(page, 'Next');
  await toAddress();
  await page.getByText('Find your mailing address').click();
  await page.getByLabel('Search for address').fill('salamanca');
  await page.getByText('Salamanca').first().click();
  await tap(page, 'Save');
  const order = page.waitForRequest('**/request-replacement');
  await tap(page, 'Cancel and order card');
  // The first round left "damaged" behind; if that choice stuck, it would show in this request.
  assert.equal((await order).postDataJSON().reason, 'STOLEN');
});

test('a stolen card is replaced once, its successor activated, and the new PIN logs in', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Cards');
  await page.getByText('Replace card').click();
  await page.getByText('It was stolen').click();
  await button(page, 'Next').click();
  await page.getByText('Yes', { exact: true }).click();
  await button(page, 'Next').last().click();
  await button(page, 'Yes, this is my address').click();
  await assertAccessible(page);
  app.expectErrors(/Failed to load resource/);
  await app.tellBank('next', { path: 'card/*', method: 'POST', lost: 'reply' });
  // Tapped twice and answered not at all: either could lead to a second order. The count below
  // allows one request.
  await button(page, 'Cancel and order card').dblclick();
  await heading(page, 'Your card is cancelled and a new one is on the way!').waitFor();
  assert.equal(await count('/request-replacement'), 1);
  await button(page, "I'll do it later").click();

  await button(page, 'Activate').first().click();
  // The successor ends in 4243, the old card in 4242. The fourth digit leads on without a button.
  await page.getByLabel('Last 4 digits of your card number').fill('4243');
  await heading(page, 'Choose a card PIN').waitFor();
  await assertAccessible(page);
  await typePin(page, '1704');
  await page.getByText("You can't use your date of birth").waitFor();
  await button(page, 'OK').click();
  const choosePin = async () => {
    await typePin(page, '2468');
    // The digits are the same both times, so without this wait the second PIN could still go to
    // the first keypad.
    await heading(page, 'Confirm card PIN').first().waitFor();
    await typePin(page, '2468');
  };
  // The bank's own words have to reach the customer. Afterwards the PIN is chosen and confirmed
  // afresh.
  await app.tellBank('next', { path: 'card/activate', status: 422, message: 'Not today.' });
  await choosePin();
  await page.getByText('Error encountered while activating card: Not today.').waitFor();
  await button(page, 'OK').click();
  await choosePin();
  await heading(page, 'Your card is now active').waitFor();

  const otherPhone = await app.open();
  await sayWho(otherPhone);
  // Logging in with the new number and PIN shows that the bank has taken both, not just this
  // screen.
  await enterCard(otherPhone, '2468', '4243');
  await enterCode(otherPhone);
});

test('an empty list of cards is called a failure, and stops neither the log-out nor the next log-in', async () => {
  // Twenty times, so that repeated attempts get the empty answer too and the list can't recover
  // midway.
  await app.tellBank('next', { path: 'cards', status: 204, times: 20 });
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Cards');
  await page.getByText("we're unable to load").waitFor();
  await button(page, 'Settings').click();
  await button(page, 'Log out').click();
  await page.getByText("You've logged out.").waitFor();
  // The session is ended at the bank once, though the cards never loaded.
  assert.equal(await count('DELETE sessions'), 1);

  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await button(page, 'Cards').waitFor();
});

test('a trip is told to the bank, and not called refused when the answer is lost', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Cards');
  await page.getByText('Travelling overseas').click();
  await tap(page, 'Add my trip');
  // Exact, because "Add my trip" contains the word as well.
  await page.getByText('Add', { exact: true }).click();
  await page.getByText('Fiji', { exact: true }).click();
  await tap(page, 'Save');
  await tap(page, 'Next');
  const departure = page.getByRole('group', { name: 'Departure date' });
  // The first of January of next year lies ahead on any day: a run in 2030 enters 2031-01-01.
  const year = String(new Date().getFullYear() + 1);
  for (const [field, value] of [
    ['Day', '01'],
    ['Month', '01'],
    ['Year', year],
  ]) {
    await departure.getByLabel(field).fill(value);
  }
  await page.getByText("I'm not sure when I'll be back").click();
  await tap(page, 'Next');
  await tap(page, 'Skip');

  app.expectErrors(/Failed to load resource/);
  await app.tellBank('next', { path: 'customer/*/travel*', method: 'POST', lost: 'reply' });
  const sent = page.waitForRequest('**/travel-notifications');
  await tap(page, 'Submit trip');
  // Without a known return the request has no end date at all; an additional field, even an empty
  // one, would fail this comparison.
  assert.deepEqual((await sent).postDataJSON(), { countries: ['FJI'], startDate: `${year}-01-01` });
  // After a lost reply the app can't know whether the trip was noted, so it says neither that it
  // was nor that it was refused.
  await heading(page, 'Trip not confirmed').waitFor();
});
