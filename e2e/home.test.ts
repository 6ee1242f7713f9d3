/*
 * Looks at the home page from the customer's side: its parts fail and recover one by one, it
 * catches up after a lost connection, keeps the arrangement the customer gave it, and shows pay
 * cycles changed on another phone. Failures come from routes in the browser or from switching the
 * network off, while tellBank supplies the one-time code. Many steps wait for the network to fall
 * quiet, because the next one reloads the page or looks from a second phone and needs the change
 * to be stored.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { inDays } from '../sandbox/data/days.ts';
import { assertAccessible, useApp } from './app.ts';
import {
  button,
  enterCode,
  enterDate,
  enterPassword,
  heading,
  logIn,
  openTab,
  pullDown,
} from './log-in.ts';

const app = useApp();

const back = (page: Page) => button(page, 'Go Back').last().click();
async function modules(page: Page): Promise<string[]> {
  await heading(page, 'Bill Planner').waitFor(); // the last to have its figures
  return page.locator('page-insights-dashboard .modules h2').allInnerTexts();
}

test('each part of the home page fails and recovers by itself', async () => {
  app.expectErrors(/500/);
  const page = await app.open();
  // Ends in a question mark or the end of the address, so accounts and accounts/summary fail, but
  // not an address that goes on further.
  const parts =
    /api\/(accounts(\/summary)?|insights(\/(in-out|periodic-balances|spending-footprint))?)(\?|$)/;
  await page.route(parts, (route) => route.fulfill({ status: 500, json: {} }));
  await logIn(page);
  const tryAgain = page.getByText('Try again');
  await page.getByText('unable to show your savings').waitFor();
  // One for each of the five parts, as none may pull the others down or hide behind them.
  assert.equal(await tryAgain.count(), 5);
  await page.unroute(parts);
  for (const part of [
    page.getByText('Go to Security'),
    page.getByText('4,218'),
    page.getByText('This month'),
    page.locator('mb-spending-footprint-tile'), // empty early in a month
    page.getByText('12M'),
  ]) {
    // A part that recovers loses its button, so the first one left belongs to the next part. The
    // list above therefore has to be in the order of the page.
    await tryAgain.first().click();
    await part.first().waitFor();
  }
  assert.equal(await tryAgain.count(), 0);
  await assertAccessible(page);
});

test('what failed on the home page is asked for again when the customer comes back to it', async () => {
  app.expectErrors(/500/);
  const page = await app.open();
  const figures = /api\/insights\/(in-out|periodic-balances|spending-footprint)/;
  await page.route(figures, (route) => route.fulfill({ status: 500, json: {} }));
  await logIn(page);
  const failed = page.getByText("we're unable to show");
  // Counts from 0, so this waits for the third message: all the figures have failed before the
  // page is left.
  await failed.nth(2).waitFor();
  await button(page, 'Edit').click();
  // The requests work again before the customer returns, and nobody taps "Try again": coming back
  // has to be enough.
  await page.unroute(figures);
  await back(page);
  await page.locator('zt-savings-tile').waitFor();
  await page.locator('zt-in-and-out-tile').waitFor();
  await page.locator('mb-spending-footprint-tile').waitFor();
  assert.equal(await failed.count(), 0);
});

test('after a pull without connection, home is up to date with the next pull or visit', async () => {
  app.expectErrors(/INTERNET_DISCONNECTED/);
  const page = await app.open();
  await logIn(page);
  await page.locator('zt-savings-tile').waitFor();
  // Lets the first load finish, so that the failures below come from the pull and not from
  // requests cut off halfway.
  await page.waitForLoadState('networkidle');
  const failed = page.getByText(/unable to show|couldn't update/);
  const pull = async () => {
    await pullDown(page);
    // Returns when the pull is over, whether or not it brought anything.
    await page.locator('page-insights-dashboard .refresher-active').waitFor({ state: 'detached' });
  };
  const comeBack = async () => {
    await openTab(page, 'Cards');
    await button(page, 'Home').click();
  };
  for (const askAgain of [pull, comeBack]) {
    await page.context().setOffline(true);
    await pull();
    // The sixth message, counted from 0: one each for to-dos, balance and bills, and three for the
    // figures.
    await failed.nth(5).waitFor(); // to-dos, balance, bills, and three kinds of figures
    await page.context().setOffline(false);
    await askAgain();
    await failed.first().waitFor({ state: 'detached' });
  }
});

test('a customer arranges the home page and finds it so after the next log-in', async () => {
  const page = await app.open();
  await logIn(page);
  await heading(page, 'Total savings').waitFor();
  await button(page, 'Edit').click();
  await button(page, 'Hide In & Out').click();
  const twice = (element: HTMLElement) => [1, 2].forEach(() => element.click());
  // Both clicks happen inside the page in one go. Two clicks by Playwright would each wait for the
  // button to stand still, and the second would never meet rows that are yet to move.
  await button(page, 'Move Total savings up').evaluate(twice); // before the rows have moved
  await assertAccessible(page);
  await back(page);
  assert.deepEqual(await modules(page), [
    'To do',
    'Set up your app',
    'Bill Planner',
    'Total savings',
    'Spending footprint',
  ]);
  // A reload cuts off what is still under way, and the new arrangement has to be with the bank by
  // then.
  await page.waitForLoadState('networkidle');

  await page.reload();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await heading(page, 'Total savings').waitFor();
  assert.deepEqual(await modules(page), [
    'To do',
    'Set up your app',
    'Bill Planner',
    'Total savings',
    'Spending footprint',
  ]);
});

test('whoever pulls the page down sees the cash flow of the pay cycle that another phone has set', async () => {
  const [one, two] = [await app.open(), await app.open()];
  const cashFlow = (page: Page) => page.locator('mb-cash-flow-module');
  // Both phones belong to the same customer and show the pay cycle before one of them changes it,
  // so the other holds figures that are out of date.
  for (const page of [one, two]) {
    await logIn(page, '0400 000 007');
    await cashFlow(page).getByText('This month').click();
    await page.locator('ion-modal').getByText('Pay cycle').click();
    await cashFlow(page).getByText('This pay cycle').waitFor();
  }
  await cashFlow(two).locator('mb-pay-cycle-tile').click();
  await two.getByText('Change pay cycle').click();
  await button(two, 'Skip').click();
  await two.getByText('Weekly', { exact: true }).filter({ visible: true }).last().click();
  await two.locator('ion-modal').getByText('Fortnightly').click();
  await two.locator('ion-modal').waitFor({ state: 'detached' });
  // Five days from today, which is why both phones must end up saying "in 5 days".
  await enterDate(two, inDays(5));
  await button(two, 'Save').click();
  await cashFlow(two).getByText('in 5 days').waitFor();
  await two.waitForLoadState('networkidle');

  // Pulling refreshes only from the top of the page, so it scrolls up first and gives the
  // scrolling time to end.
  await one.mouse.wheel(0, -2000); // the cash flow is further down
  await one.waitForTimeout(500);
  await pullDown(one);
  await cashFlow(one).getByText('in 5 days').waitFor();
  await one.waitForLoadState('networkidle');
  // Compares the whole text, since the date alone could be right beside old amounts.
  assert.equal(await cashFlow(one).innerText(), await cashFlow(two).innerText());
});

test('whoever pulls the page down sees In & Out without the pay cycle that another phone has removed', async () => {
  const inAndOut = (page: Page) => page.locator('mb-in-and-out-module');
  const one = await app.open();
  await logIn(one);
  await inAndOut(one).getByText('This month').click();
  await one.getByText('Frequency', { exact: true }).click();
  await one.getByText(/Every second/).click();
  await inAndOut(one).getByText('This pay cycle').waitFor();
  // The second phone logs in only after the pay cycle is stored, so that it starts out with the
  // cycle that is removed later.
  await one.waitForLoadState('networkidle');
  const two = await app.open();
  await logIn(two);
  await inAndOut(two).getByText('This pay cycle').waitFor();

  await inAndOut(one).locator('mb-pay-cycle-tile').click();
  await one.getByText('Remove pay cycle').click();
  // The same words again, this time on the button that confirms it.
  await button(one, 'Remove pay cycle').click();
  await inAndOut(one).getByText('This month').waitFor();
  await one.waitForLoadState('networkidle');

  await two.mouse.wheel(0, -2000);
  await two.waitForTimeout(500);
  await pullDown(two);
  await inAndOut(two).getByText('This month').waitFor();
  await two.waitForLoadState('networkidle');
  assert.equal(await inAndOut(two).innerText(), await inAndOut(one).innerText());
});

test('a customer on the phone reads out a code; who did not ask for it reaches the bank', async () => {
  const page = await app.open();
  await logIn(page);
  await heading(page, 'Total savings').waitFor();
  // The code comes up after the log-in, so it takes the pull to bring it. It is shown in two
  // groups: 482913 reads 482 913.
  await app.tellBank('one-time-passcode', { code: '482913' });
  await pullDown(page);
  await page.getByText('482 913').waitFor();
  await assertAccessible(page);
  await page.getByText('Not expecting this?').click();
  await heading(page, "Didn't request this code?").waitFor();
  await button(page, 'Call Us').click();
  await heading(page, 'Call us').waitFor();
});

test('nothing covers a code that the call centre waits for', async () => {
  const page = await app.open();
  // Here the code is waiting before the log-in, so it competes with the congratulation that this
  // customer would otherwise get.
  await app.tellBank('one-time-passcode', { code: '482913' });
  await logIn(page, '0400 000 002');
  // Takes away a handler that would close the message by itself, or the count of 0 below would
  // prove nothing.
  await page.removeLocatorHandler(page.getByText('Bullseye!'));
  await page.getByText('482 913').waitFor();
  // A count looks only at the present moment, so a message that comes late is first given time to
  // appear.
  await page.waitForTimeout(2500);
  assert.equal(await page.getByText('Bullseye!').count(), 0);
});

test('who has reached a savings target is congratulated once', async () => {
  const page = await app.open();
  await logIn(page, '0400 000 002');
  await page.removeLocatorHandler(page.getByText('Bullseye!'));
  await page.getByText('For Lisbon 2027').waitFor();
  await assertAccessible(page);
  // Once closed, the message must stay away, even when the customer leaves the home page and
  // returns.
  await button(page, 'OK, great!').click();
  await openTab(page, 'Accounts');
  await button(page, 'Home').click();
  await page.waitForTimeout(2500);
  assert.equal(await page.getByText('Bullseye!').count(), 0);
});
