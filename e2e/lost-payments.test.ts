/*
 * Loses requests and replies around payments and transfers and checks that the money moves once
 * and that the customer reads what is true. The first test runs a table of cases through one
 * session, carrying the expected balance and number of requests from case to case. The others look
 * at repeated payments, a log-out or closing bank before the receipt, and events that arrive late
 * while somebody pays. Failures are queued with tellBank before the tap that sends the money,
 * since they apply to the requests that come next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { holdAnswer, useApp } from './app.ts';
import { button, enterCode, enterPassword, heading, logIn, openTab } from './log-in.ts';
import {
  balance,
  closeReceipt,
  confirmWithCode,
  payment,
  payNewPayee,
  thatMoveMoney,
} from './paying.ts';
import { paySaved, transferTen } from './roads.ts';

const app = useApp();

const unconfirmed =
  "We couldn't confirm this payment. Check your transactions before you send it again.";

/**
 * One case of the table. Without "told" the case must end in a receipt, so leaving it out is a
 * claim of its own.
 */
interface Lost {
  /**
   * Has to start from a logged-in page and stop at the button that sends the money, because the
   * failures are queued only after it.
   */
  prepare: (page: Page) => Promise<void>;
  /** What goes wrong once "Send money" is pressed. */
  trouble: object[];
  /** In place of the receipt. */
  told?: string;
  /**
   * Whether the bank books the $10, whatever the customer is told; the expected balance follows
   * this alone.
   */
  isPaid: boolean;
  wantsCode?: boolean;
  /** In place of "Send money". */
  action?: string;
}

/**
 * Lost before the bank sees it. On its own it fails once; cases that need the app to stay ignorant
 * add times: 4.
 */
const question = { path: 'accounts/*', method: 'GET', lost: 'request' };
/**
 * The request sent after the security code. Losing it, instead of the payment, puts the trouble at
 * the step that decides about a new payee.
 */
const validation = { path: 'accounts/*/validate', method: 'POST' };

/**
 * The cases share one session and run in this order, so adding or moving one changes the sums
 * after it. Each key completes the message of the assertion. Priya is not paid again after the
 * third case: a payment booked but never confirmed makes the app ask before a repeat, and the loop
 * does not answer that question.
 */
const ways: Record<string, Lost> = {
  'before the bank has it': {
    prepare: (page) => paySaved(page, 'Priya'),
    trouble: [{ ...payment, lost: 'request' }],
    told: unconfirmed,
    isPaid: false,
  },
  'after the bank has booked it': {
    prepare: (page) => paySaved(page, 'Priya'),
    trouble: [{ ...payment, lost: 'reply' }],
    isPaid: true,
  },
  'after the bank has booked it, and the connection stays away': {
    // The same lost reply as in the case before, but the questions about it are lost too. The app
    // cannot learn that the money has gone, so it warns although isPaid is true.
    prepare: (page) => paySaved(page, 'Priya'),
    trouble: [
      { ...payment, lost: 'reply' },
      { ...question, times: 4 },
    ],
    told: unconfirmed,
    isPaid: true,
  },
  'in a breakdown of the bank': {
    prepare: (page) => paySaved(page, 'Rent'),
    trouble: [{ ...payment, status: 503 }],
    told: unconfirmed,
    isPaid: false,
  },
  'while the app asks whether it is done': {
    // Only one question is lost and the money is booked, so the customer reads "On its way" and no
    // warning.
    prepare: (page) => payNewPayee(page, '11110009'),
    trouble: [question],
    told: 'On its way',
    isPaid: true,
    wantsCode: true,
  },
  'after the code, and the bank has booked it': {
    // Every case with a new payee uses another account number, so that the bank asks for a code
    // each time.
    prepare: (page) => payNewPayee(page, '11112222'),
    trouble: [{ ...validation, lost: 'reply' }],
    isPaid: true,
    wantsCode: true,
  },
  'after the code, before the bank has it': {
    prepare: (page) => payNewPayee(page, '11113333'),
    trouble: [{ ...validation, lost: 'request' }],
    told: unconfirmed,
    isPaid: false,
    wantsCode: true,
  },
  'of a transfer, and the bank has booked it': {
    prepare: transferTen,
    trouble: [{ ...payment, lost: 'reply' }],
    isPaid: true,
    action: 'Transfer money',
  },
  'of a transfer, before the bank has it': {
    prepare: transferTen,
    trouble: [{ ...payment, lost: 'request' }],
    told: unconfirmed,
    isPaid: false,
    action: 'Transfer money',
  },
  'of a bill, whose status nobody can ask for': {
    // With Priya the same lost reply still ends in a receipt; for a bill it ends in the warning.
    prepare: (page) => paySaved(page, 'Electricity'),
    trouble: [{ ...payment, lost: 'reply' }],
    told: unconfirmed,
    isPaid: true,
  },
};

test('however a reply is lost, nobody pays twice, and the customer is told the truth', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  // The balance before the first case; within this test it hides the imported helper of the same
  // name. Case one leaves 4218.60 with 1 request, case two 4208.60 with 2, and the whole table
  // ends at 4158.60 with 13.
  let balance = 4218.6;
  let sent = 0;
  for (const [way, lost] of Object.entries(ways)) {
    const { action = 'Send money', isPaid, prepare, told, trouble, wantsCode } = lost;
    await prepare(page);
    // Queued after prepare, whose own requests could otherwise use the failures up.
    for (const failure of trouble) {
      await app.tellBank('next', failure);
    }
    await button(page, action).click();
    if (wantsCode) {
      await confirmWithCode(page);
    }
    if (told) {
      await page.getByText(told, { exact: true }).waitFor();
      await button(page, 'OK').click();
    } else {
      await page.getByText('Receipt no.').waitFor();
      await button(page, 'Close').click();
    }
    balance -= isPaid ? 10 : 0;
    // With a code, both the payment and its validation count. A request that the app sent again by
    // itself would push the total above this.
    sent += wantsCode ? 2 : 1;
    await button(page, 'Accounts').click();
    const shown = `+$${balance.toLocaleString('en-AU', { minimumFractionDigits: 2 })}`;
    // Limited to the account list, since pages left behind stay in the document and may show the
    // same amount.
    await page.locator('page-account-list').getByText(shown, { exact: true }).waitFor();
    assert.equal(
      thatMoveMoney(await app.requests()).length,
      sent,
      `requests, when the reply is lost ${way}`,
    );
  }
});

test('a payment that nobody confirmed is not made twice, and a second one that is wanted is made', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  const payPriya = async () => {
    await paySaved(page, 'Priya');
    await button(page, 'Send money').click();
  };
  // Books $10 but loses the reply and the four questions after it, so the app is left not knowing.
  const loseAnswers = async () => {
    await app.tellBank('next', { ...payment, lost: 'reply' });
    await app.tellBank('next', { ...question, path: 'accounts/*/payment/*', times: 4 });
    await payPriya();
    await page.getByText(unconfirmed, { exact: true }).waitFor();
    await button(page, 'OK').click();
  };
  await loseAnswers();
  await payPriya();
  // Declining the repeat leads to the receipt of the first payment, and only that one is deducted:
  // 4218.60 - 10 = 4208.60.
  await button(page, 'No, once is enough').click();
  await closeReceipt(page, 'to Priya');
  await balance(page, '+$4,208.60');

  await loseAnswers();
  await button(page, 'Accounts').click();
  await page.locator('page-account-list').getByRole('link', { name: 'Everyday Spend' }).click();
  // The customer now sees the second payment in the list. After that the next one goes straight to
  // its receipt without a question, and 4208.60 becomes 4198.60 and then 4188.60.
  await page.locator('mb-transaction-list').getByRole('link', { name: 'Priya' }).nth(1).waitFor();
  await button(page, 'Accounts').click();
  await paySaved(page, 'Priya');
  await app.tellBank('next', { path: 'accounts', method: 'GET', status: 503 }); // which would bring the new balance
  await button(page, 'Send money').click();
  await closeReceipt(page, 'to Priya');
  await balance(page, '+$4,188.60');
});

test('whoever is logged out before the receipt is asked before the same payment goes out again', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  await paySaved(page, 'Priya');
  // The payment itself goes through, and the session ends at the reload of the accounts that
  // follows. The app must remember the payment across the log-in, or it would not ask below.
  await app.tellBank('next', { path: 'accounts', method: 'GET', expired: true });
  await button(page, 'Send money').click();
  await page.getByText('We logged you out to play it safe.').waitFor();
  await button(page, 'Sign in').click();
  await enterPassword(page);
  await enterCode(page);
  await paySaved(page, 'Priya');
  await button(page, 'Send money').click();
  await button(page, 'No, once is enough').click();
  await closeReceipt(page, 'to Priya');
  await balance(page, '+$4,208.60');
});

test('when the bank closes while money is on its way, the receipt comes first, then the word of it', async () => {
  const page = await app.open();
  await logIn(page);
  await paySaved(page, 'Priya');
  // The closing is reported by the accounts request after the payment, so the notice has to wait
  // until the receipt is closed.
  await app.tellBank('next', { path: 'accounts', method: 'GET', code: 'FEA-401' });
  await button(page, 'Send money').click();
  await closeReceipt(page, 'to Priya');
  await heading(page, "We'll be right back").waitFor();
});

test('what opens late leaves alone whoever is paying by then', async () => {
  const page = await app.open();
  // Held from before the log-in, so that what depends on it can be released at a chosen moment.
  const answer = await holdAnswer(page, 'products');
  await logIn(page, '0400 000 002');
  await openTab(page, 'Accounts');
  await page.getByText('From Jordan Lee').first().click();
  await transferTen(page, 'Spend', 'Lisbon 2027');
  // The two seconds keep the loading page up long enough for the held answer to arrive in the
  // middle of the payment.
  await app.tellBank('next', { ...payment, delay: 2000 });
  await button(page, 'Transfer money').click();
  await page.waitForURL('**/loading/**');
  answer();
  await closeReceipt(page);
  await heading(page, 'Accounts').waitFor();
});

test('what fails late is told after the payment, by its name', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page, '0400 000 008');
  await openTab(page, 'Accounts');
  const path = 'shared-accounts/invitation/update';
  const answer = await holdAnswer(page, path);
  // The same request is both held and refused: it fails only once answer() lets it go, when the
  // transfer is already filled in.
  await app.tellBank('next', { path, status: 503 });
  await page.getByText('Waiting for Dan Whitfield to accept').click();
  await page.getByText('Cancel invitation', { exact: true }).click();
  await button(page, 'Yes, cancel').click();
  await transferTen(page, 'Spend', 'New car');
  // Listening starts before the release, so the response cannot slip by. Awaiting it before the
  // transfer is sent makes sure the failure comes first and its message still waits for the
  // receipt.
  const told = page.waitForResponse('**/api/shared-accounts/invitation');
  answer();
  await told;
  await button(page, 'Transfer money').click();
  await closeReceipt(page);
  await page.getByText("We couldn't cancel your invitation to Dan Whitfield.").waitFor();
  await button(page, 'OK').click();
  await heading(page, 'Accounts').waitFor();
});
