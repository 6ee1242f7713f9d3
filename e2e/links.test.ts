/*
 * Taps push messages and opens links on a pretended phone, and checks that the right page comes
 * up: before the log-in, after it, or once the session has ended. openPhone and logInOnPhone bring
 * a test to home; tapPushMessage or openLink then hands over the target, and a text on the screen
 * proves the arrival. findPurchases gets real ids from the bank's reply first, since a message
 * about a payment has to name one that exists. The tables messages and links pair targets with the
 * texts they are expected to show.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { idOf } from '../sandbox/data/ids.ts';
import { useApp } from './app.ts';
import {
  button,
  enterCode,
  enterPassword,
  heading,
  logIn,
  openTab,
  sayWho,
  tap,
} from './log-in.ts';
import { openLink, pressBackButton, pretendPhone, tapPushMessage } from './phone.ts';

const app = useApp();

async function openPhone(): Promise<Page> {
  const page = await app.open('/assets/images/light/app-icon.svg');
  await pretendPhone(page);
  await page.goto(new URL('/home', page.url()).href);
  await button(page, 'Log in').waitFor();
  return page;
}

/**
 * This first log-in takes password and code, and then turns down the quicker ways to log in. Later
 * ones on the same phone start with "Sign in" and need the password alone.
 */
async function logInOnPhone(page: Page, identity?: string): Promise<void> {
  await sayWho(page, identity);
  await button(page, 'Online banking password').click();
  await enterPassword(page);
  await enterCode(page);
  await heading(page, 'Enable your login').waitFor();
  await button(page, 'Use password and SMS OTP').click();
}

/** Purchases of the demo customer's by the merchant, as a message of the bank names them. */
async function findPurchases() {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  // Waits from before the click, or a quick reply could be missed.
  const reply = page.waitForResponse(/\/bank\/1\/transactions/);
  await page.locator('page-account-list').getByRole('link', { name: 'Everyday Spend' }).click();
  const { transactions } = (await (await reply).json()) as {
    transactions: { id: string; accountId: string; lwc?: { merchantName?: string } }[];
  };
  // The log-in was just for reading the transactions. The phone gets a page of its own and starts
  // logged out.
  await page.context().close();
  // Takes the first transaction of the merchant and renames its ids to the fields of a message. A
  // merchant without one makes this throw, which ends the test.
  return (merchant: string) => {
    const { id, accountId } = transactions.find(({ lwc }) => lwc?.merchantName === merchant)!;
    return { account_id: accountId, transaction_id: id };
  };
}

/** The heading of each page, or a text that it alone shows. */
const messages: Record<string, string> = {
  'account-list': 'Total cash',
  'activate-card': 'Everyday Spend',
  'bill-planner': 'Plan and budget for your upcoming bills.',
  'device-management': 'The device has been removed',
  'save-account': 'Rainy day Save',
  'coming-up': 'Scheduled payments',
  'transaction-view': 'Receipt no.',
  'minimum-balance-alerts': 'Today, ', // the account has enough
  'open-data-sharing': 'Manage shared account data',
  payto: 'PayTo agreements',
  'spend-account': 'Everyday Spend',
  cards: 'Add your digital card',
  'settings-contact-us': 'Contact us',
  'pay-cycle': 'Make payday last',
  'passkey-management': 'The passkey has been removed',
  payid: 'Create a',
  'payment-limits': 'Payment limits',
  'interest-rate-breakdown': 'Set a low balance alert',
  'passkey-management-page': 'Passkeys',
  'personal-details': 'Residential address',
  'travel-notification': 'Travelling overseas',
  'offset-accounts': 'Set a low balance alert',
  'settings-statements': 'Statements',
  'pay-someone-or-bpay': "Let's send money",
};
/**
 * Whole addresses, of the app's own scheme or of the web, which openLink hands over. The keys of
 * messages are just names that travel inside a push message.
 */
const links: Record<string, string> = {
  'moravel://achievements-category': 'Set up your app',
  'moravel://achievement-tasks?categoryIdSelection=categorySecurity': 'Stay secure',
  'moravel://refer-a-friend': 'Give $20, get $20',
  'moravel://in-and-out': 'In & Out',
  'https://app.moravel.example/provide-tfn': 'Tax file number',
  'moravel://settings-accounts-list': 'Statements',
  'moravel://customer-details': 'Residential address',
};

test('a message about a payment opens nothing before the log-in, and the payment after it; other links follow', async () => {
  const purchaseAt = await findPurchases();
  const purchase = purchaseAt('Corner Coffee');
  const page = await openPhone();
  await tapPushMessage(page, { deep_link: 'transaction-view', ...purchase });
  // Time for the payment to open too early. The log-in after it would then not find its page.
  await page.waitForTimeout(1000);
  await logInOnPhone(page);
  await heading(page, 'Corner Coffee').waitFor();
  await tapPushMessage(page, { deep_link: 'transaction-view', ...purchaseAt('Green Grocer') });
  await heading(page, 'Green Grocer').waitFor();
  // The page of the first payment may still lie beneath, so the last button is the one on top.
  await button(page, 'Go Back').last().click();
  await page.getByText('Today, ').waitFor();

  const others = { action_sheet: 'digital-wallet', device_id: 'gone' };
  const shows = (text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
  // All of them arrive in one session and in the order of the table, so each finds the page of the
  // one before it open.
  for (const [deep_link, text] of Object.entries(messages)) {
    // One set of fields serves all the messages: the ids of a purchase, a sheet to open, and a
    // device_id that names nothing. The two management targets are expected to say that theirs has
    // been removed.
    await tapPushMessage(page, { ...purchase, deep_link, ...others });
    await shows(text);
  }
  for (const [url, text] of Object.entries(links)) {
    await openLink(page, url);
    await shows(text);
  }
  // The sheet of the last message went with its page.
  await page.locator('ion-modal').waitFor({ state: 'detached' });

  // So does a question.
  await tapPushMessage(page, { deep_link: 'cards' });
  // Leaves the question about locking the card unanswered, so that the next message meets an open
  // dialog.
  await page.getByRole('switch', { name: 'Lock card' }).click();
  await button(page, 'No, go back').waitFor();
  await tapPushMessage(page, { deep_link: 'payto' });
  await shows('PayTo agreements');
  await button(page, 'No, go back').waitFor({ state: 'detached' });
});

test('a low balance message leads to its top-up, also by way of the log-in', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await openPhone();
  // Listens before the log-in, as the app asks for the alerts soon after it. The address and
  // headers of that request are used below.
  const asked = page.waitForRequest(/minimum-balance-alerts$/);
  await logInOnPhone(page);
  const [bills, spend] = ['12345702', '12345678'].map((number) => idOf(`account ${number}`));
  // Swaps the last part of the path: ".../minimum-balance-alerts" becomes ".../<id of the bills
  // account>/minimum-balance-alert".
  const url = (await asked).url().replace(/[^/]+$/, `${bills}/minimum-balance-alert`);
  const headers = await (await asked).allHeaders();
  // Goes to the bank past the app but with the headers of its login, as another phone of the same
  // customer would. The app has to find the new alert by itself.
  await page.request.post(url, { headers, data: { amount: 2000 } });
  const topUp = { preselectedAmount: 900, preselectedFromAccountId: spend };
  await page.request.patch(url, { headers, data: topUp });
  await tapPushMessage(page, { deep_link: 'offset-accounts', account_id: bills });
  await page.getByText('Edit low balance alert').waitFor(); // although it was set elsewhere

  // After the restart the message waits for the log-in, and the top-up must still open with its
  // amount and account.
  await page.reload();
  await tapPushMessage(page, { deep_link: 'minimum-balance-alerts', account_id: bills });
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await heading(page, 'Enter amount to Shared Bills').waitFor();
  assert.equal(await page.getByRole('textbox', { name: 'Amount' }).inputValue(), '900.00');
  // Another amount than the 900 of the alert, so that there is something new to remember.
  await page.getByRole('textbox', { name: 'Amount' }).fill('800');
  await button(page, 'Next').last().click();
  await app.tellBank('next', { path: 'accounts/*/transactions/payment', lost: 'reply' });
  // Another phone changes the alert: the top-up that is remembered leaves that.
  await page.request.patch(url, { headers, data: { amount: 1500 } });
  // Listens before the payment is sent, because the app changes the alert on its own afterwards.
  const remembered = page.waitForRequest((request) => request.method() === 'PATCH');
  await button(page, 'Send money').click();
  await page.getByText('Money sent').waitFor();
  await page.locator('page-account-list').getByText('+$1,947.82').waitFor();
  // The amount is the 1500 set elsewhere and not the 2000 the app had seen before; the account
  // stays, and 800 replaces 900 as the sum to offer.
  assert.deepEqual((await remembered).postDataJSON(), {
    ...topUp,
    amount: 1500,
    preselectedAmount: 800,
  });
});

test('a message that is tapped before the log-in has home beneath it, and not the log-in', async () => {
  const page = await openPhone();
  await logInOnPhone(page);
  // A round of restart, tap and log-in. The target must be a key of messages, which gives the text
  // to wait for.
  const comeBackFor = async (deep_link: string) => {
    await page.reload();
    await tapPushMessage(page, { deep_link });
    await button(page, 'Sign in').click();
    await enterPassword(page);
    await page.getByText(messages[deep_link]!).waitFor();
  };
  await comeBackFor('pay-cycle');
  // Going back once has to reach home. With the log-in left beneath the page, it would turn up
  // here.
  await pressBackButton(page);
  await page.waitForURL('**/home/tabs/insights');
  await comeBackFor('bill-planner');
  // The planner shows an introduction first. Skipping it must not add a step to the way back.
  await tap(page, 'Skip');
  await heading(page, 'Bill Planner').waitFor();
  await tap(page, 'Go Back');
  await page.waitForURL('**/home/tabs/insights');
});

test('a message that is tapped when the session has ended unseen opens its page after the log-in', async () => {
  app.expectErrors(/401/);
  const page = await openPhone();
  await logInOnPhone(page);
  await button(page, 'OK, got it').click();
  // The app is not told of this. It finds out when the page of the message asks the bank for
  // something, hence the expected 401.
  await app.tellBank('tokens', { expired: true });
  await tapPushMessage(page, { deep_link: 'payment-limits' });
  await page.getByText('We logged you out to play it safe.').waitFor();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await heading(page, 'Payment limits').waitFor();
});

test('a message does not interrupt a form that has to come first', async () => {
  const page = await openPhone();
  await logInOnPhone(page, '0400 000 033');
  await button(page, 'Answer now').click();
  // The path is read after the question has gone, so it is that of the form and not of the page
  // before.
  await heading(page, 'Answer a checkup now for account access').waitFor({ state: 'hidden' });
  const { pathname } = new URL(page.url());
  await tapPushMessage(page, { deep_link: 'payment-limits' });
  // Nothing is supposed to happen, so there is no event to wait for. The pause gives a wrong page
  // time to open.
  await page.waitForTimeout(2000);
  assert.equal(new URL(page.url()).pathname, pathname);
});
