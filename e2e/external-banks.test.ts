/*
 * Connects accounts at other banks through the log-in widget, then manages and removes them.
 * Failures are made in two ways: tellBank breaks the next request on a path, while page.route
 * rewrites answers that the bank gave properly. The first test needs its order, since it goes from
 * no log-in at Westpac to one, to two and back to one, and tells them apart by their place among
 * the account groups.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { button, heading, logIn } from './log-in.ts';
import { connectBank, endLogIn } from './roads.ts';

const app = useApp();

const choose = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click();

test('a bank is connected, joined by a second log-in, and one of the two is taken away', async () => {
  app.expectErrors(/Failed to load/);
  const page = await app.open();
  await logIn(page);
  await connectBank(page);
  await assertAccessible(page);
  // Only the next token fails, so choosing the same bank again after the message opens the widget.
  await app.tellBank('next', { path: 'banks/external/bearer/token', status: 500 });
  await choose(page, 'Westpac');
  await page.getByText('Error encountered while getting banks Bearer token').waitFor();
  await button(page, 'OK').click();
  await choose(page, 'Westpac');
  // A refused password must leave the way open to choose the bank again and log in properly.
  await endLogIn(page, 'Wrong password');
  await choose(page, 'Westpac');
  await endLogIn(page, 'Log in');
  await page.getByText('Accounts connected').waitFor();
  await button(page, 'OK').click();

  // The second log-in never arrives: the first one doesn't count as it.
  const manage = button(page, 'Manage Westpac accounts');
  await manage.click();
  await page.getByText('Daily account').last().waitFor();
  await assertAccessible(page);
  await choose(page, 'Connect another account');
  await endLogIn(page, 'Log in, but nothing ever arrives');
  await page.getByText("We're unable to connect to Westpac. Please try again.").waitFor();
  await button(page, 'OK').click();

  const groups = page.locator('zt-account-group', { hasText: 'Westpac' });
  await groups.nth(1).waitFor();
  // Noted before anything is removed: afterwards this text shows that the group still there is the
  // second, and that the other log-in was the one taken away.
  const kept = await groups.nth(1).getByText('Acc').first().textContent();
  // Two groups are called Westpac by now, so the button is there twice and one has to be picked.
  await manage.first().click();
  const disconnect = async () => {
    await button(page, 'Disconnect external account provider').click();
    await choose(page, 'Disconnect Westpac');
    await button(page, 'Yes, remove').click();
  };
  // The first attempt fails and its message is closed; the whole way through the dialog must then
  // work a second time.
  await app.tellBank('next', { path: 'banks/external/accounts/*', method: 'DELETE', status: 500 });
  await disconnect();
  await button(page, 'OK').click();
  await disconnect();
  await page.getByText('Removed').waitFor();
  await groups.nth(1).waitFor({ state: 'detached' });
  await groups
    .getByText(kept ?? '')
    .first()
    .waitFor();

  // A log-in can lose its accounts, here after the question what became of one of them.
  let questions = 0;
  // Lets the first answer through whole and empties Westpac's accounts in the later ones. The
  // counter goes up only after the answer is made: at 0 the bank is left as it is, from 1 on its
  // accounts are []. The pattern asks for a question mark, so other addresses below accounts are
  // not touched.
  await page.route(/\/api\/accounts\?/, async (route) => {
    const response = await route.fetch();
    const reply = (await response.json()) as { linkedBanks: { shortBankName?: string }[] };
    const linkedBanks = reply.linkedBanks.map((bank) =>
      bank.shortBankName === 'Westpac' && questions ? { ...bank, accounts: [] } : bank,
    );
    questions++;
    await route.fulfill({ response, json: { ...reply, linkedBanks } });
  });
  await manage.click();
  await app.tellBank('next', { path: 'banks/external/accounts/*', method: 'DELETE', status: 500 });
  await page
    .getByRole('button', { name: /^Remove / })
    .first()
    .click();
  await button(page, 'Yes, remove').click();
  await button(page, 'OK').click();
  // The buttons to remove single accounts go once the emptied answer has arrived. Disconnecting
  // the whole bank then has nothing to work on, and the app must say so.
  await page
    .getByRole('button', { name: /^Remove / })
    .first()
    .waitFor({ state: 'detached' });
  await button(page, 'Disconnect external account provider').click();
  await choose(page, 'Disconnect Westpac');
  await page.getByText('Westpac has no accounts in this app to remove.').waitFor();
});

test('whoever closes the widget after the log-in at the other bank finds the accounts all the same', async () => {
  const page = await app.open();
  await logIn(page);
  await connectBank(page);
  await choose(page, 'Bankwest');
  await endLogIn(page, 'Log in, then close');
  await heading(page, 'Choose which accounts to connect').waitFor();
  // The customer goes back without choosing anything on this page. The log-in itself was finished,
  // so the accounts must be there.
  await page.goBack();
  await button(page, 'Manage Bankwest accounts').waitFor();
});
