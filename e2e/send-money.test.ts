/*
 * Walks through paying as a customer does it: new and saved payees, bills, transfers between own
 * accounts, dates and repeats. Helpers from paying.ts and roads.ts cover the common steps, and the
 * tests then leave the straight road by going back, tapping twice, losing the connection or
 * changing the payee. The outcome is read from the review's sentence, the receipt, the balance,
 * and the requests that thatMoveMoney picks out. Balances run on within a test, so a payment that
 * is added or moved changes the figures after it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, holdAnswer, useApp, withMotion } from './app.ts';
import { button, heading, logIn } from './log-in.ts';
import { pressBackButton } from './phone.ts';
import {
  balance,
  closeReceipt,
  confirmWithCode,
  cursorStands,
  payNewPayee,
  thatMoveMoney,
  type,
} from './paying.ts';
import { paySaved, payTen, startToPay, transfer } from './roads.ts';

const app = useApp();

/**
 * The sentence is spread over several elements, and innerText puts line breaks between some of
 * them. With each run of white space made one space, a pattern can span them, as in "to Harbour
 * Water ref 9988 77".
 */
const sentence = async (page: Page) =>
  (await page.locator('zt-review-payment').innerText()).replace(/\s+/g, ' ');

test('a payment whose code is not given can be sent again, and two taps send it once', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  await payNewPayee(page, '12341234');
  const code = page.getByRole('textbox', { name: 'Security code', exact: true });
  // Both ways of closing the prompt for the code must lead back to the review, with the payment
  // still there to be sent.
  for (const close of [pressBackButton, (shown: Page) => shown.keyboard.press('Escape')]) {
    await button(page, 'Send money').click();
    await code.waitFor();
    // A key goes to whatever has the focus, so Escape is pressed only once the focus is inside the
    // dialog.
    await page.locator('dialog :focus').waitFor();
    await close(page);
    await heading(page, "Let's do one last check").waitFor();
  }
  await button(page, 'Send money').click();
  await code.fill('123456');
  await button(page, 'Validate').dblclick();
  await closeReceipt(page, 'to Jordan Lee');
  // $10 less than the $4,218.60 at the start. Had the double click on "Validate" paid twice, this
  // would read +$4,198.60.
  await balance(page, '+$4,208.60');
});

test('whoever taps twice sends nothing before the review was read, and sees the receipt', async () => {
  const page = await app.open('/home', withMotion);
  await logIn(page);
  await transfer(page);
  await type(page, 'Amount', '10');
  for (const [name, read] of [
    ['Next', "Let's do one last check"],
    ['Transfer money', 'Receipt no.'],
  ] as const) {
    await button(page, name).click({ trial: true }); // the page has come in
    // The place is measured once and then clicked by its coordinates. The second tap therefore
    // lands on the same spot even if another page, with another button there, has come in
    // meanwhile; a click on the locator would look for the old button again.
    const { x, y, width } = (await button(page, name).boundingBox())!;
    // 450 ms pass between the two taps. The 1500 ms after the second give the page time to show
    // what the taps have led to.
    for (const pause of [450, 1500]) {
      await page.mouse.click(x + width / 2, y + 20);
      await page.waitForTimeout(pause);
    }
    assert.ok(await page.getByText(read).last().isVisible(), read);
    // The two taps on "Next" must not have moved money through the button of the review that
    // follows. The two on "Transfer money" must have moved it exactly once.
    assert.equal(thatMoveMoney(await app.requests()).length, name === 'Next' ? 0 : 1);
  }
});

test('whoever goes back while their money is on its way stays, pays once, and sees the receipt', async () => {
  for (const goBack of [(page: Page) => page.evaluate(() => history.back()), pressBackButton]) {
    const page = await app.open();
    await logIn(page);
    await paySaved(page, 'Priya');
    // The answer is held back before the payment is sent, which keeps the page at "Sending
    // money..." for as long as the test needs to go back.
    const answer = await holdAnswer(page, '**/transactions/payment');
    // Waiting begins before the click, so the response cannot be missed. The method is checked
    // too, because the address alone would also fit a request that pays nothing.
    const paid = page.waitForResponse(
      (response) =>
        response.request().method() === 'POST' && response.url().endsWith('/transactions/payment'),
    );
    await button(page, 'Send money').click();
    await page.getByText('Sending money...').waitFor();
    await goBack(page);
    // isVisible answers at once, so a page that did give way needs this second to be gone before
    // it is asked.
    await page.waitForTimeout(1000);
    assert.equal(await page.getByText('Sending money...').isVisible(), true);
    // The receipt's page takes a while to open, too.
    await page.route('**/chunk-*.js', async (route) => {
      await page.waitForTimeout(1500);
      await route.continue();
    });
    answer();
    await paid;
    // The answer is in, but scripts loaded from here on are held for 1500 ms. Going back after 500
    // ms is meant to fall between the payment and the opening of its receipt.
    await page.waitForTimeout(500);
    await goBack(page);
    await closeReceipt(page, 'to Priya');
    // A delayed script may still be in its handler. This option drops errors such a handler throws
    // after its route has been taken away.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  }
  // Counted over both rounds, since they share the app: one payment for each way of going back.
  assert.equal(thatMoveMoney(await app.requests()).length, 2);
});

test('customers pay whom and what they have confirmed', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);

  await payNewPayee(page, '12341234');
  await assertAccessible(page);
  await button(page, 'Send money').click();
  // The wrong code comes first. The balance further down is only $10 lower, which shows that this
  // try paid nothing.
  await confirmWithCode(page, '000000');
  await page.getByText(/security code isn.t right/).waitFor();
  // The dialog itself must hold the focus here, not something inside it: "dialog:focus" has no
  // space, unlike the "dialog :focus" used above.
  await page.locator('dialog:focus').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Send money').click();
  await confirmWithCode(page);
  await page.getByText('Receipt no.').waitFor();
  await assertAccessible(page);
  await closeReceipt(page, 'to Jordan Lee', '1234 1234');
  await balance(page, '+$4,208.60');

  // Somebody else may have the PayID by now.
  await paySaved(page, 'Wren');
  await button(page, 'Send money').click();
  await page.getByText('PayID has changed').waitFor();
  // The changed name is first declined and then, on sending again, accepted. The balance goes from
  // $4,208.60 to $4,198.60, so the declined round took nothing.
  await button(page, 'Go back').click();
  await button(page, 'Send money').click();
  await button(page, 'Yes').click();
  await closeReceipt(page);
  await balance(page, '+$4,198.60');

  await startToPay(page, 'Pay someone or BPAY');
  await button(page, 'Add new contact').click();
  await page.getByText('BPAY Biller').click();
  await cursorStands(page);
  await type(page, 'Biller code', '10110');
  await type(page, 'Ref number', '998877');
  await button(page, 'Check').click();
  await heading(page, 'Is this right?').waitFor();
  await button(page, 'Next').click();
  await payTen(page);
  await button(page, 'Send money').click();
  await confirmWithCode(page); // of the new contact: the bill is paid
  // The page shows such numbers in groups of four: 998877 becomes "9988 77", and 12345 further
  // down becomes "1234 5". Patterns for the receipt and the review need the spaces.
  await closeReceipt(page, '9988 77');
  await balance(page, '+$4,188.60');
  await paySaved(page, 'Harbour Water');
  assert.match(await sentence(page), /to Harbour Water ref 9988 77/);

  // This biller was saved without a number, and the customer leaves the page that asks for it.
  await button(page, 'Harbour Water').click();
  await page.locator('ion-modal').getByText('Tax', { exact: true }).click();
  await page.waitForURL('**/edit-reference');
  await page.locator('ion-modal').waitFor({ state: 'detached' }); // "back" would close the sheet
  await page.goBack();
  // Since the reference is still missing, this click must lead to the page that asks for it
  // instead of paying.
  await button(page, 'Send money').click();
  await page.waitForURL('**/edit-reference');
  await page.getByLabel('Ref number').last().fill('12345');
  await button(page, 'Next').last().click();
  await page.getByLabel('Ref number').waitFor({ state: 'detached' });
  assert.match(await sentence(page), /to Tax ref 1234 5/);
  await button(page, 'Send money').click();
  // Harbour Water was exchanged for Tax on the review before anything was sent, so only one
  // payment of $10 has come off $4,188.60.
  await balance(page, '+$4,178.60');
});

test('a payee is not sent the number of the bill that was to be paid first', async () => {
  const page = await app.open();
  await logIn(page);
  await startToPay(page, 'Pay someone or BPAY');
  await page.getByText('Tax', { exact: true }).click();
  await type(page, 'Ref number', '12345');
  await button(page, 'Next').click();
  await payTen(page);
  // The bill's number has been entered by now. Choosing Rent on the review and then walking back
  // to the page of that number gives it a chance to stick to the new payee.
  await page.locator('zt-review-payment').getByRole('button', { name: 'Tax' }).click();
  await page.locator('ion-modal').getByText('Rent', { exact: true }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  for (const url of ['amount', 'pay-from', 'add-variable-reference']) {
    // Ionic keeps earlier pages in the document, so the name alone can fit several buttons. The
    // filter leaves the visible ones, and the last of them is taken.
    await button(page, 'Go Back').filter({ visible: true }).last().click();
    await page.waitForURL(`**/${url}`);
  }
  await button(page, 'Next').filter({ visible: true }).last().click();
  await page.locator('zt-send-money-pay-from').getByText('Everyday Spend').click();
  await page.waitForURL('**/amount');
  await button(page, 'Next').click();
  await page.waitForURL('**/review');
  assert.doesNotMatch(await sentence(page), /ref/);
});

test('own money moves the way it was turned, and a payment that lost its date goes out now', async () => {
  const page = await app.open();
  await logIn(page);
  await transfer(page);
  await type(page, 'Amount', '50');
  // Choosing the account that pays as the one that receives turns the transfer round: Everyday
  // Spend to Rainy day Save becomes Rainy day Save to Everyday Spend.
  await page.getByRole('button', { name: /^To Rainy day/ }).click();
  await page.locator('ion-modal').getByText('Everyday Spend', { exact: true }).click();
  await page.getByRole('button', { name: /^To Everyday/ }).waitFor();
  await button(page, 'Next').click();
  await heading(page, "Let's do one last check").waitFor();
  assert.match(await sentence(page), /\$50.00 from Rainy day Save to Everyday Spend/);
  await button(page, 'Transfer money').click();
  await closeReceipt(page, 'to Everyday Spend');
  // The $50 came in instead of going out: $4,218.60 becomes $4,268.60.
  await balance(page, '+$4,268.60');

  await paySaved(page, 'Rent');
  await page.getByRole('button', { name: 'When Now' }).click();
  // A day in the next month lies ahead on whatever day the test runs.
  await button(page, 'Next month').click();
  await page.getByRole('button', { name: /^15/ }).click();
  await button(page, 'OK').click();
  await page.getByText('Monthly', { exact: true }).click();
  await page.getByText('No end date').click();
  await button(page, 'Schedule payment').waitFor();
  // Opens the date again to cancel it. The payment then has no date left, and the button that was
  // called "Schedule payment" is looked for as "Send money" below.
  await page.getByRole('button', { name: /^When .* 15 / }).click();
  await button(page, 'Cancel').click();

  // Without a connection nothing is sent, and nothing is lost, though a slow phone leaves time for a second tap.
  app.expectErrors(/Failed to load resource/);
  await page.context().setOffline(true);
  // Both clicks are made inside the page, 5 ms apart, and go straight to the element. Clicks by
  // Playwright would first wait until the button can be reached, and a message opened by the first
  // would hold up the second.
  await button(page, 'Send money').evaluate((send: HTMLElement) => {
    send.click();
    setTimeout(() => send.click(), 5);
  });
  await page.getByText("You're offline, so nothing was sent.").waitFor();
  await button(page, 'OK').click();
  // The one request is the transfer made earlier in this test, so neither click got a payment
  // through.
  assert.equal(thatMoveMoney(await app.requests()).length, 1);
  await page.context().setOffline(false);
  await button(page, 'Send money').click();
  await closeReceipt(page, 'to Rent');
  await balance(page, '+$4,258.60');
});

test('a payee stays who they are when the customer looks for another one and comes back', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  await paySaved(page, 'Priya');
  const openPayees = () =>
    page.locator('zt-review-payment').getByRole('button', { name: /Priya/ }).click();
  const goBack = () =>
    page.getByRole('button', { name: 'Go Back' }).filter({ visible: true }).last().click();

  // First detour: the page for renaming is opened and left without saving.
  await openPayees();
  await button(page, 'Open contact options for Priya').click();
  await page.getByText('Rename contact').filter({ visible: true }).last().click();
  await page.waitForURL('**/contact-rename');
  await goBack();

  await openPayees();
  await button(page, 'Add new contact').click();
  await page.getByText('PayID (mobile, email, ABN)').click();
  await page.waitForURL('**/new-payid-contact');
  await type(page, 'Enter PayID', 'nobody@example.com');
  await button(page, 'Check PayID').click();
  // The failed lookup has to be heard before going back, so that the second detour ends with a
  // payee who was looked for and not found.
  await page.getByText("Couldn't find the PayID").first().waitFor();
  await goBack();

  await button(page, 'Send money').click();
  await closeReceipt(page, 'to Priya');
  await balance(page, '+$4,208.60');
});

test('the money goes to whom the review names, whoever was entered and declined on the way', async () => {
  const page = await app.open();
  await logIn(page);
  await paySaved(page, 'Rent');
  // A locator is looked up anew at each use, so this one serves for as long as the review calls
  // the payee "Rent". After the renaming below it would find nothing.
  const payee = page.locator('zt-review-payment').getByRole('button', { name: 'Rent' });
  const goBackTo = async (url: string) => {
    await button(page, 'Go Back').filter({ visible: true }).last().click();
    await page.waitForURL(`**/${url}`);
  };
  const payId = page.getByRole('textbox', { name: 'Enter PayID' });
  const enterJo = async () => {
    await payee.click();
    await button(page, 'Add new contact').click();
    await page.getByText('PayID (mobile, email, ABN)').click();
    await cursorStands(page);
    // Checked on each visit: the field must be empty even after Jo was entered and left in the
    // round before.
    assert.equal(await payId.inputValue(), '');
    await payId.fill('jo@example.com');
    await button(page, 'Check PayID').click();
  };
  // The first lookup is answered only after the customer is back at the review. An answer that
  // comes so late must not take them away from it.
  const answer = await holdAnswer(page, 'transactions/resolve-alias');
  await enterJo();
  await goBackTo('review');
  answer();
  await page.waitForTimeout(1000); // it leads nowhere
  // Twice, because the second round starts with a payee who was already found and declined once.
  for (let time = 0; time < 2; time++) {
    await enterJo();
    await heading(page, 'Is this right?').waitFor();
    await goBackTo('new-payid-contact');
    await goBackTo('review');
  }

  await payee.click();
  await button(page, 'Open contact options for Rent').click();
  await page.getByText('Rename contact').filter({ visible: true }).last().click();
  await type(page, 'Save contact as', 'Flat');
  await button(page, 'Save').click();
  await page.getByText('Saved', { exact: true }).waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.waitForURL('**/review');
  // Both are checked before sending: the sentence has the new name, while the box below still
  // shows Oakley Property, so the renaming has not changed who is paid.
  assert.match(await sentence(page), /\$10.00 from Everyday Spend to Flat/);
  await page.locator('zt-send-money-review-box').getByText('Oakley Property').waitFor();
  await button(page, 'Send money').click();
  await closeReceipt(page, 'to Flat');
  await balance(page, '+$4,208.60');
});

test('a new payee gets no name of the one who was chosen before', async () => {
  const page = await app.open();
  await app.tellBank('flags', { enableConfirmationOfPayee: { enabled: false } });
  await logIn(page);
  await paySaved(page, 'Rent');
  await page.locator('zt-review-payment').getByRole('button', { name: 'Rent' }).click();
  await button(page, 'Add new contact').click();
  await page.getByText('BSB and account number', { exact: true }).click();
  await cursorStands(page);
  // "Enter" leads from field to field, and checks at the last.
  for (const [field, text] of [
    ['Account name', 'Jordan Lee'],
    ['BSB', '082140'],
    ['Account number', '12341234'],
  ]) {
    // No button is clicked to check the account. The heading after the loop appears only if Enter
    // in the third field has done it.
    await type(page, field, text);
    await page.keyboard.press('Enter');
  }
  await heading(page, 'Is this right?').waitFor();
  await button(page, 'Next').click();
  await heading(page, 'Paying from?').waitFor();
  await page.locator('zt-send-money-pay-from').getByText('Everyday Spend').click();
  await button(page, 'Next').click();
  await heading(page, "Let's do one last check").waitFor();
  assert.match(await sentence(page), /to Jordan Lee/);

  // The button bears the name of the present payee, so the name passed in also checks who is
  // chosen at that moment.
  const payee = (name: string) =>
    page.locator('zt-review-payment').getByRole('button', { name }).click();
  await payee('Jordan Lee');
  await page.locator('ion-modal').getByText('Priya', { exact: true }).click();
  await payee('Priya');
  await button(page, 'Add new contact').click();
  await page.getByText('BSB and account number', { exact: true }).click();
  await cursorStands(page);
  // Jordan Lee was typed into this form before, and Priya was chosen since. Neither may be left in
  // it.
  assert.equal(await page.getByRole('textbox', { name: 'Account name' }).inputValue(), '');
});

test('whoever goes back to correct a new payee finds what they typed, not who was entered before', async () => {
  const page = await app.open();
  await logIn(page);
  await startToPay(page, 'Pay someone or BPAY');
  const payId = page.getByRole('textbox', { name: 'Enter PayID' });
  // Works from the list of payees at the start as well as from the one opened on the review. fill
  // replaces what is in the field, so text left over would not disturb it.
  const enter = async (text: string) => {
    await button(page, 'Add new contact').click();
    await page.getByText('PayID (mobile, email, ABN)').click();
    await payId.fill(text);
    await button(page, 'Check PayID').click();
    await heading(page, 'Is this right?').waitFor();
  };
  await enter('jo@example.com');
  await button(page, 'Next').click();
  await payTen(page);

  await page.locator('zt-review-payment').getByRole('button', { name: 'Jo Marsh' }).click();
  await enter('0400 000 111');
  await button(page, 'Go Back').filter({ visible: true }).last().click();
  await page.waitForURL('**/new-payid-contact');
  assert.equal(await payId.inputValue(), '0400 000 111');
});

test('a number that was too long for one branch is right for another, also when that is heard at the second try only', async () => {
  const page = await app.open();
  await logIn(page);
  await startToPay(page, 'Pay someone or BPAY');
  await button(page, 'Add new contact').click();
  await page.getByText('BSB and account number').click();
  await cursorStands(page);
  await type(page, 'Account name', 'Jordan Lee');
  await type(page, 'BSB', '400100');
  await type(page, 'Account number', '1234567890');
  await button(page, 'Check').click();
  await page.getByText('The account number is too long.').first().waitFor();
  app.expectErrors(/Failed to load resource/);
  await app.tellBank('next', { path: 'accounts/validation', lost: 'request' });
  // Only the BSB is typed again. The ten digits stay as they are, so the complaint about their
  // length must go with the branch it belonged to.
  await type(page, 'BSB', '082140');
  await button(page, 'Check').click();
  // The request of the first check was lost on its way, so the name in the heading can come only
  // from this second one.
  await button(page, 'Retry').click();
  await heading(page, 'The account is in the name of Jordan Lee').waitFor();
});

/** From the home page or an account's own to a transaction of the account. */
async function repeat(page: Page, name: string, option: string): Promise<void> {
  await button(page, 'Accounts').click();
  await page.locator('page-account-list').getByRole('link', { name: 'Everyday Spend' }).click();
  // An account can hold several transactions with the same name; the first in the list is
  // repeated.
  await page.locator('mb-transaction-list').getByRole('link', { name }).first().click();
  await page.getByText(option).click();
}

test('customers repeat a payment from its own page, and hear when the payee has another name now', async () => {
  const page = await app.open();
  await logIn(page);
  await repeat(page, 'Wren Larkin', 'Repeat transaction');
  await heading(page, 'Is this right?').waitFor();
  await button(page, 'Next').click();
  // Amount, payee and description are taken over from the old transaction; nothing was typed here.
  assert.match(await sentence(page), /\$42.00 from Everyday Spend to Wren Larkin for Lunch/);
  await button(page, 'Send money').click();
  await page.getByText(/has been changed to Wren Abbott/).waitFor();
  await button(page, 'Yes').click();
  await closeReceipt(page, 'to Wren');
  await balance(page, '+$4,176.60');

  await repeat(page, 'To Rainy day Save', 'Repeat transfer');
  // Another amount that is left without "Next" is none.
  await button(page, '$300.00').click();
  await page.getByLabel('Amount').fill('30000');
  await button(page, 'Go Back').last().click();
  // sentence reads the review once and does not wait, so the page for the amount has to be gone
  // first.
  await page.locator('zt-send-money-amount-page').waitFor({ state: 'detached' });
  assert.match(await sentence(page), /\$300.00 from Everyday Spend to Rainy day Save/);
  await button(page, 'Transfer money').click();
  await closeReceipt(page, 'to Rainy day Save');
  // $42 and then $300 have gone out: $4,218.60, $4,176.60, $3,876.60.
  await balance(page, '+$3,876.60');
});

test('where the earlier pages serve, they begin with what is repeated', async () => {
  // Told before the page opens, so that the app starts with both flows switched off.
  await app.tellBank('flags', {
    sendMoneyPayFlow: { enabled: false },
    sendMoneyTransferFlow: { enabled: false },
  });
  const page = await app.open();
  await logIn(page);
  await repeat(page, 'Oakley Property', 'Repeat transaction');
  await heading(page, 'Enter amount to Oakley Property').waitFor();
  assert.equal(await page.getByLabel('Amount').inputValue(), '410.00');
  await button(page, 'Next').click();
  await heading(page, 'Message to Oakley Property').waitFor();
  await button(page, 'Next').last().click();
  await button(page, 'Cancel').click();
  await page.getByText('Receipt no.').waitFor();
});

test('a new payee can be paid on a date, and is saved under the name that was chosen', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  await payNewPayee(page, '12349999', 'Jordi');
  await button(page, 'Add description').click();
  await page.getByLabel("What's your description?").fill('Lunch');
  await button(page, 'Next').last().click();
  await page.getByRole('button', { name: 'When Now' }).click();
  await button(page, 'Next month').click();
  await page.getByRole('button', { name: /^15/ }).click();
  await button(page, 'OK').click();
  await page.locator('ion-modal').getByText('Never').click();
  await button(page, 'Schedule payment').click();
  await confirmWithCode(page);
  const receipt = page.locator('zt-receipt');
  await receipt.getByText('scheduled').waitFor();
  // The bank takes none with such a payment.
  assert.equal(await receipt.getByText('Lunch').count(), 0);
  await button(page, 'Close').click();
  await heading(page, 'Scheduled payments').waitFor();
  // Starts another payment just to see the list of payees, where the new one must stand as
  // "Jordi", the name given to payNewPayee above.
  await button(page, 'Schedule payment').click();
  await page.locator('zt-send-money-pay-to').getByText('Jordi').waitFor();
});
