/*
 * Pays people and billers and looks after saved contacts, with the newer payment flows switched
 * off before each test. The helpers fill in one field per page and go on, up to a last check and,
 * for new payees, a security code. Many steps lose the bank's reply on purpose: the bank has done
 * its part, so the app has to find that out and report success without doing it twice. Balances
 * and the bank's list of requests show whether it did.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, holdAnswer, useApp } from './app.ts';
import { button, heading, logIn } from './log-in.ts';

const app = useApp();

/** The earlier pages serve while these are off. */
beforeEach(() =>
  app.tellBank('flags', {
    sendMoneyPayFlow: { enabled: false },
    sendMoneyTransferFlow: { enabled: false },
  }),
);

/** Fills in one field and goes on. */
async function answer(page: Page, field: string, text: string) {
  // Fields of earlier steps may still be in the document; the last one belongs to the current
  // page.
  await page.getByRole('textbox', { name: field }).last().fill(text);
  await button(page, 'Next').last().click();
}

async function startNewPayee(page: Page, kind: string) {
  await button(page, 'Pay').click();
  await button(page, 'Choose payment method').click();
  await page.getByText(kind).click();
}

/** Not before the cursor stands there: so soon a tap would still count as a part of the last one. */
const typeCode = async (page: Page, code = '123456') => {
  // As fast as people type: a second tap on the same spot doesn't count at once.
  await page.locator('dialog input:focus').pressSequentially(code, { delay: 100 });
  await button(page, 'Validate').click();
};

/**
 * Waits for the message but leaves the dialog open. Before tapping anything beneath it, a test has
 * to close it or wait until it is detached.
 */
const told = (page: Page, text: string) => page.getByRole('dialog').getByText(text).waitFor();

test('a new payee is paid once, though the answer after the security code is lost', async () => {
  const page = await app.open();
  await logIn(page);
  await startNewPayee(page, 'BSB and account number');
  await answer(page, 'Account name', 'Jordan Lee');
  await answer(page, 'BSB', '082140');
  await answer(page, 'Account number', '12341234');
  await heading(page, 'Confirm details').waitFor();
  await assertAccessible(page);
  await button(page, 'Next').last().click();
  await answer(page, 'Amount', '25');
  await answer(page, 'Why are you sending money?', 'Dinner');
  await heading(page, 'One last check').waitFor();
  await assertAccessible(page);

  // Covers both the refused code and the lost reply, as the browser logs a line for each failed
  // request.
  app.expectErrors(/Failed to load resource/);
  await button(page, 'Send money').click();
  await typeCode(page, '654321');
  await told(page, "That security code isn't right");
  // The dialog has the focus once it is open; a tap on "OK" before that might not count.
  await page.locator('dialog:focus').waitFor();
  await button(page, 'OK').click();
  await page.getByRole('textbox', { name: 'Security code' }).waitFor();
  // Told after the wrong code, which would otherwise have used up the lost reply.
  await app.tellBank('next', { path: 'accounts/*', method: 'POST', lost: 'reply' });
  await typeCode(page);
  await told(page, 'Money sent');
  // One payment of $25 leaves this balance; a second one would leave $4,168.60.
  await page.getByText('$4,193.60').waitFor();
  const sent = (await app.requests()).filter((request) => request.endsWith('/payment/validate'));
  // One request for the wrong code and one for the right one. A third would mean that the payment
  // was sent again after the lost reply.
  assert.equal(sent.length, 2);

  // The bank has saved the payee along with the payment.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await button(page, 'Pay').click();
  await page.getByRole('button', { name: /^Jordan Lee/ }).waitFor();

  // Another PayID than the contact's is a new payee's.
  await page.getByRole('button', { name: /^Priya/ }).click();
  await heading(page, 'Confirm PayID').waitFor();
  await page.goBack();
  await page.getByRole('textbox', { name: 'Enter PayID' }).fill('jo@example.com');
  await button(page, 'Check PayID').click();
  await page.getByText('Pause to be sure').filter({ visible: true }).waitFor();
  await page.goBack();
  // The contact's own PayID, typed by hand, is recognised: the name appears and there is nothing
  // to save. The name is awaited first, because `count` doesn't wait and would find no button on a
  // page still loading.
  await page.getByRole('textbox', { name: 'Enter PayID' }).fill('0400 000 111');
  await button(page, 'Check PayID').click();
  await heading(page, 'Confirm PayID').waitFor();
  await page.getByText('Priya Nair').waitFor();
  assert.equal(await button(page, 'Save contact').filter({ visible: true }).count(), 0);
});

test('a biller is saved without a payment, renamed, paid and deleted', async () => {
  const page = await app.open();
  await logIn(page);
  app.expectErrors(/Failed to load resource/);
  await startNewPayee(page, 'BPAY Biller');
  await answer(page, 'Biller code', '10110');
  await heading(page, 'Confirm biller').waitFor();
  await button(page, 'Save contact').click();
  await app.tellBank('next', { path: 'contacts/validate', lost: 'reply' });
  await typeCode(page);
  await told(page, 'Contact saved');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await button(page, 'Pay').click();
  await button(page, 'Open contact options for Harbour Water').click();
  await page.getByText('Rename contact').click();
  await page.getByRole('textbox', { name: 'Save contact as' }).fill('Water');
  await app.tellBank('next', { path: 'contacts/*', method: 'PUT', lost: 'reply' });
  await button(page, 'Save').click();
  await told(page, 'Saved');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await assertAccessible(page);

  // Anchored at the start, as "Open contact options for Water" contains the name too.
  await page.getByRole('button', { name: /^Water/ }).click();
  await answer(page, 'Ref number', '12345678');
  await answer(page, 'Amount', '61.50');
  await heading(page, 'One last check').waitFor();
  // Renaming changes only what the customer calls the biller; its own name and code still stand in
  // the last check.
  await page.getByText('Harbour Water (10110)').waitFor();
  await button(page, 'Send money').click();
  await told(page, 'Bill paid');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await button(page, 'Pay').click();
  await button(page, 'Open contact options for Water').click();
  await page.getByText('Delete contact', { exact: true }).click();
  await app.tellBank('next', { path: 'contacts/*', method: 'DELETE', lost: 'reply' });
  // Keeps the request in the browser, so that the waiting text can be seen however fast the bank
  // is. The bank hears of the deletion only after `deleted()`, and loses its reply then.
  const deleted = await holdAnswer(page, 'contacts/*');
  await button(page, 'Delete').click();
  await page.getByText('Just a sec...').waitFor();
  deleted();
  await told(page, 'Contact deleted');
  // Looked at without waiting: by the time success is told, the contact has to be gone from the
  // list.
  assert.equal(await page.getByRole('button', { name: /^Water/ }).count(), 0);
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  // Nothing lies over the way back in when the session ends meanwhile.
  await button(page, 'Open contact options for Gym').click();
  await page.getByText('Delete contact', { exact: true }).click();
  await app.tellBank('next', { path: 'contacts/*', method: 'DELETE', expired: true });
  await button(page, 'Delete').click();
  // Playwright clicks only what can receive the click, so a dialog left on top would make this
  // time out.
  await button(page, 'Sign in').click();
});

test('whoever has savings only is offered an account that can pay others', async () => {
  const page = await app.open();
  // Lets the real reply through but keeps only savings accounts of the first bank in it. `own` is
  // a part of `json`, so changing it changes what is sent on. Set before the log-in, or the first
  // list would arrive whole.
  await page.route(/\/api\/accounts(\/summary)?(\?|$)/, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    const [own] = json.linkedBanks;
    own.accounts = own.accounts.filter(({ type }: { type: string }) => type === 'SAVINGS');
    await route.fulfill({ response, json });
  });
  await logIn(page);
  await button(page, 'Pay').click();
  await page.getByText('Get another account with us').waitFor();
  for (const name of [/^Rent/, 'Choose payment method']) {
    await page.getByRole('button', { name }).click();
    await heading(page, 'Open a Spend account to pay someone or use BPAY').waitFor();
    await button(page, "I'll do it later").click();
    // The sheet has to be gone before the second round, whose button it would cover.
    await page.locator('ion-modal').waitFor({ state: 'detached' });
  }
});

test('a payment for tomorrow is not made when tomorrow has come', async () => {
  const page = await app.openWithClock();
  // Hour 24 of today is the coming midnight. It is worked out in the page, whose time zone is
  // Sydney's, whatever the machine's own is.
  const midnight = await page.evaluate(() => new Date().setHours(24, 0, 0, 0));
  await page.clock.setSystemTime(midnight - 120_000);
  // Starts the app anew at two minutes to midnight, as a running one would be confused by the
  // jump.
  await page.reload();
  await logIn(page);
  await button(page, 'Pay').click();
  await page.getByRole('button', { name: /^Rent/ }).click();
  await answer(page, 'Amount', '3');
  await answer(page, 'Why are you sending money?', 'Rent');
  await button(page, 'Scheduled and recurring button').click();
  const tomorrow = await page.evaluate(
    (time) => new Date(time).toLocaleDateString('en-AU', { day: 'numeric', month: 'long' }),
    midnight,
  );
  // On 30 April tomorrow is "1 May", which is on the calendar's next page. The space keeps "11
  // May" from matching.
  if (tomorrow.startsWith('1 ')) {
    await button(page, 'Next month').click();
  }
  await button(page, tomorrow).click();
  await button(page, 'OK').click();
  await page.locator('ion-modal').getByText('Never').click();
  await button(page, 'Schedule payment').waitFor();

  // One minute past midnight: the date chosen as tomorrow is today by now.
  await page.clock.setSystemTime(midnight + 60_000);
  await button(page, 'Schedule payment').click();
  await told(page, 'Choose another date');
  await button(page, 'OK').click();
  await heading(page, 'One last check').waitFor();
  const sent = (await app.requests()).filter((request) => /payment|scheduled/.test(request));
  // Compares the list itself instead of its length, so a failure names the request that was sent.
  assert.deepEqual(sent, []);
});
