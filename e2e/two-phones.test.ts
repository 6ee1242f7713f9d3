/*
 * Runs two browser pages as two phones of the same customer and checks what the second does with
 * knowledge that the first has made stale. A test lets both log in, changes something at the bank
 * through one phone, then acts on the other and waits for the refusal, the renewed screen or the
 * merged result. The helpers from app.ts and log-in.ts drive the pages, and app.tellBank and
 * holdAnswer steer how and when the bank answers. Order matters throughout: the stale phone has to
 * reach its starting point before the other one makes the change.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { holdAnswer, useApp } from './app.ts';
import { button, heading, logIn, openTab, tap } from './log-in.ts';
import { lockCard, nameNewSavingsAccount, paySaved, startToPay, transfer } from './roads.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();

/** Two phones of one customer: each knows what the bank had when it logged in. */
async function openTwo(identity?: string): Promise<[Page, Page]> {
  // Both phones are open before either logs in, and both logins end before the pair is returned.
  // Whatever a test then does on one phone comes after the other has loaded its data.
  const phones = [await app.open(), await app.open()] as [Page, Page];
  for (const phone of phones) {
    await logIn(phone, identity);
  }
  // The first element is called one and the second two in the tests; they have the same identity,
  // so either can play the phone that is behind.
  return phones;
}

// Phone two saves a nickname and an address, then phone one, which logged in earlier, saves how
// accounts are grouped. Neither save may put back the older values of the other phone.
test('two phones keep each other’s settings', async () => {
  const [one, two] = await openTwo();
  await openTab(two, 'Settings');
  await shown(two, 'Personal details').click();
  await two.locator('zt-advanced-tile').first().click();
  await two.getByRole('textbox', { name: 'Nickname' }).fill('Lexie');
  await tap(two, 'Save');
  await shown(two, 'Lexie').waitFor();

  await button(two, 'Edit mailing address').click();
  await two.getByText('Find your mailing address').click();
  await two.getByLabel('Search for address').fill('salamanca');
  await two.getByText('Salamanca').first().click();
  await tap(two, 'Save');
  await shown(two, 'Updated').waitFor();

  // Phone one has not logged in again since the address changed, so its own save of the grouping
  // is where stale settings could overwrite the newer ones.
  await openTab(one, 'Accounts');
  await shown(one, 'Group by').click();
  await shown(one, 'Spend and savings, Loans etc.').click();
  await heading(one, 'Everyday money').waitFor();
  // Lets the save of the grouping finish before the card page is asked for the address, which has
  // to be the one chosen on phone two.
  await one.waitForLoadState('networkidle');
  await tap(one, 'Cards');
  await shown(one, 'Replace card').click();
  await shown(one, "It's damaged").click();
  await tap(one, 'Next');
  await heading(one, 'Is this your mailing address?').waitFor();
  await shown(one, '31 Salamanca Place').waitFor();

  // A third login starts without anything remembered from the first two pages, so it shows what
  // the bank really holds: the grouping from phone one and the nickname from phone two.
  const third = await app.open();
  await logIn(third);
  await openTab(third, 'Accounts');
  await heading(third, 'Everyday money').waitFor();
  await openTab(third, 'Settings');
  await shown(third, 'Personal details').click();
  await shown(third, 'Lexie').waitFor();
});

test('what one phone has ended, the other understands after one refusal', async () => {
  // The browser logs a refused request as a console error with this text, and the test provokes
  // one on purpose, so the error is announced beforehand.
  app.expectErrors(/Failed to load resource/);
  const [one, two] = await openTwo();
  // Both phones must have the agreement open with its Authorise button before one of them
  // declines; otherwise phone two might load it already ended and there would be no refusal to
  // test.
  for (const phone of [one, two]) {
    await openTab(phone, 'Settings');
    await shown(phone, 'PayTo agreements').click();
    await shown(phone, 'Telescope TV').click();
    await shown(phone, 'Authorise').waitFor();
  }
  // The first tap brings up the text on what declining means, and the second, after that text has
  // appeared, carries it out.
  await tap(one, 'Decline');
  await shown(one, 'Once you decline').waitFor();
  await tap(one, 'Decline');
  await shown(one, 'Done').waitFor();

  await tap(two, 'Authorise');
  await tap(two, 'OK');
  await shown(two, "This agreement's been cancelled").waitFor();
  await tap(two, 'OK');
  // Closing the message is not enough: the button has to leave the document, so that the ended
  // agreement can't be authorised a second time.
  await button(two, 'Authorise').waitFor({ state: 'detached' });
});

test('what one phone has cancelled or changed, the other neither schedules anew nor keeps', async () => {
  app.expectErrors(/Failed to load resource/);
  const [one, two] = await openTwo();
  // Lookups start from the page element of the scheduled payments, so that the same name on
  // another page still in the document doesn't match.
  const payments = (phone: Page) => phone.locator('page-account-scheduled-payments');
  const choose = async (phone: Page, name: string, option: string) => {
    await payments(phone).getByRole('button', { name }).click();
    await tap(phone, 'Options');
    await shown(phone, option).click();
  };
  const editAmount = async (phone: Page, name: string, amount: string) => {
    await choose(phone, name, 'Edit payment');
    await phone.locator('[zt-automation-id="edit-amount"]').filter({ visible: true }).click();
    await phone.getByRole('textbox', { name: 'Amount' }).filter({ visible: true }).fill(amount);
    await tap(phone, 'Done');
    await tap(phone, 'Update');
  };
  // Both lists are loaded before the first cancellation, which leaves phone two with payments that
  // phone one then cancels or changes.
  for (const phone of [one, two]) {
    await openTab(phone, 'Accounts');
    await shown(phone, 'scheduled payments').click();
    await payments(phone).getByRole('button', { name: 'Oakley' }).waitFor();
  }
  const switchPayer = async (phone: Page, name: string) => {
    await choose(phone, name, 'Switch where you pay from');
    await phone.locator('ion-modal').getByText('Shared Bills').click();
    await tap(phone, 'Save');
  };
  await choose(one, 'Rainy', 'Cancel transfer');
  await tap(one, 'Yes');
  await shown(one, 'Cancelled').waitFor();
  // Set after the cancellation on phone one and before phone two acts, so that it hits the next
  // two refresh requests of phone two. With those lost, the phone shows the general message to try
  // later instead of the one about a changed payment, yet Rainy must still leave its list.
  await app.tellBank('next', { path: 'insights/refresh', lost: 'request', times: 2 });
  await switchPayer(two, 'Rainy');
  await shown(two, 'Please try again later').waitFor();
  await tap(two, 'OK');
  await payments(two).getByText('Rainy').waitFor({ state: 'detached' });

  // Two changes pile up here before phone two asks again: Oakley is cancelled and Bondi goes to
  // $70.00. A single refusal over Oakley then has to bring both to phone two.
  await choose(one, 'Oakley', 'Cancel payment');
  await tap(one, 'Yes');
  await shown(one, 'Cancelled').waitFor();
  await editAmount(one, 'Bondi', '70');
  await shown(one, 'Updated').waitFor();

  await switchPayer(two, 'Oakley');
  await shown(two, 'This payment has changed').waitFor();
  await tap(two, 'OK');
  // This wait must come before the count below, because count() reads the page at once without
  // waiting. When $70.00 is there, the list has been renewed, and a missing Oakley means
  // something.
  await payments(two).getByText('$70.00').waitFor();
  assert.equal(await payments(two).getByText('Oakley').count(), 0);

  // Phone one is still at Bondi after editing it, so Options is tapped directly instead of going
  // through choose, which would first look for the payment in the list.
  await tap(one, 'Options');
  await shown(one, 'Cancel payment').click();
  await tap(one, 'Yes');
  await shown(one, 'Cancelled').waitFor();
  // Phone two now edits a payment that no longer exists. Bondi has to vanish from its list while
  // the message is still open, hence the wait before OK.
  await editAmount(two, 'Bondi', '80');
  await shown(two, 'This payment has changed').waitFor();
  await payments(two).getByText('Bondi').waitFor({ state: 'detached' });
  await tap(two, 'OK');

  // The order of the pairs counts: phone one cancels Bright first and succeeds, so the same steps
  // on phone two meet a payment that is already gone and end in the other message.
  for (const [phone, told] of [
    [one, 'Cancelled'],
    [two, 'This payment has changed'],
  ] as const) {
    await choose(phone, 'Bright', 'Cancel payment');
    await tap(phone, 'Yes');
    await shown(phone, told).waitFor();
  }
  await payments(two).getByText('Bright').waitFor({ state: 'detached' });
});

test('a refused payment shows what another phone has spent, and what may still leave today', async () => {
  const [one, two] = await openTwo();
  // Takes phone two as far as the last step of paying Rent. It stays there, with the balance and
  // limit it knew, until it taps Send money further down.
  await paySaved(two, 'Rent');

  await transfer(one);
  // This transfer empties the account so far that the payment waiting on phone two is refused. The
  // later payment of 1000 comes from Shared Bills and uses up part of the daily limit instead.
  await one.getByRole('textbox', { name: 'Amount' }).fill('4215');
  await tap(one, 'Next');
  await tap(one, 'Transfer money');
  await shown(one, 'Receipt no.').waitFor();
  await tap(one, 'Close');
  await startToPay(one, 'Pay someone or BPAY');
  await shown(one, 'Rent').click();
  await heading(one, 'Paying from?').waitFor();
  await shown(one, 'Shared Bills').click();
  await one.getByRole('textbox', { name: 'Amount' }).fill('1000');
  await tap(one, 'Next');
  await tap(one, 'Send money');
  await shown(one, 'Receipt no.').waitFor();

  await tap(two, 'Send money');
  await shown(two, 'Insufficient funds').waitFor();
  await tap(two, 'OK');
  await tap(two, 'Go Back');
  // After the refusal phone two shows the new balance and the new rest of the limit. The $4,000.00
  // already accounts for the 1000 paid on phone one, while the transfer of 4215 has not reduced
  // it.
  await shown(two, '$3.60').waitFor();
  await shown(two, 'You can pay up to $4,000.00 today').waitFor();

  await tap(one, 'Close');
  await tap(one, 'Settings');
  await shown(one, 'Payment limits').click();
  await one.locator('page-payment-limits').getByText('Edit').first().click();
  await one.locator('ion-picker-column-option', { hasText: '$10,000' }).click();
  await tap(one, 'Update daily pay limit');
  await shown(one, 'has increased to $10,000.00').waitFor();
  // 4500 lies above the $4,000.00 that phone two last showed, but within the raised limit: 10,000
  // less the 1000 already paid leaves $9,000.00, which the phone has to find out by itself.
  await two.getByRole('textbox', { name: 'Amount' }).fill('4500');
  await shown(two, 'You can pay up to $9,000.00 today').waitFor();
  app.expectErrors(/Failed to load resource/);
  await app.tellBank('next', { path: 'payment-limits', status: 503 });
  // The wait is set up before the amount is typed, since a response that arrives earlier would be
  // missed. The bank answers this one with 503.
  const asked = two.waitForResponse('**/payment-limits');
  // One cent above the $9,000.00 left. Though the renewed question about the limits fails, the
  // phone must still hold to the limit it knows.
  await two.getByRole('textbox', { name: 'Amount' }).fill('9000.01');
  await asked;
  // Gives the page time to deal with the failed answer, so that the message is checked in its
  // settled state and not just before it.
  await two.waitForTimeout(300);
  await shown(two, 'This amount exceeds your daily pay limit.').waitFor();
});

// Phone one opens the bill for editing while the reminder is off, then phone two switches it on.
// Saving a new amount from the older form must not switch it off again.
test('a changed amount leaves the reminder that another phone has switched on meanwhile', async () => {
  const [one, two] = await openTwo();
  for (const phone of [one, two]) {
    await phone.getByRole('heading', { name: 'Bill Planner' }).click({ force: true });
    await tap(phone, 'Skip');
    await tap(phone, 'Bill settings');
  }
  await shown(one, 'View all tracked bills').click();
  await shown(one, 'Oakley Property').click();
  await tap(one, 'Edit bill');

  await shown(two, 'Bill reminders').click();
  await two.getByRole('switch', { name: 'Remind me of Oakley Property' }).click();
  // Waits until the switch shows as on, so that the reminder has been turned on before phone one
  // saves.
  await two.getByRole('switch', { name: 'Remind me of Oakley Property', checked: true }).waitFor();

  await one.getByRole('textbox', { name: 'Amount due' }).fill('49.50');
  // Listens before the tap, because the PUT may leave at once. Its body is what counts: 49.50
  // typed must go out as the number 49.5, together with notify set to true, which phone one did
  // not have when it opened the form.
  const sent = one.waitForRequest((request) => request.method() === 'PUT');
  await tap(one, 'Save');
  const { amount, notify } = (await sent).postDataJSON();
  assert.deepEqual({ amount, notify }, { amount: 49.5, notify: true });
  await shown(one, 'Bill updated').waitFor();
});

test('where one phone has chosen weeks, the other shows no sums of the month under them', async () => {
  const [one, two] = await openTwo();
  const tileOf = (phone: Page) => phone.locator('zt-in-and-out-tile');
  await tileOf(one).getByText('This month').click();
  await one.getByText('Frequency', { exact: true }).click();
  await one.getByText('Weekly', { exact: true }).click();
  await one.getByText('Monday', { exact: true }).click();
  await tileOf(one).getByText('This week').waitFor();
  // The choice of weeks must have reached the bank before phone two saves, or its save would bring
  // back the month.
  await one.waitForLoadState('networkidle');

  await tap(two, 'Edit');
  await button(two, 'Hide Total savings').click(); // a save, which brings what the bank has
  await two.waitForLoadState('networkidle');
  await tap(two, 'Go Back');
  await tileOf(two).getByText('This week').waitFor();
  // Compares the whole text of both tiles, so sums of the month standing under the new label would
  // fail here even though the label is right.
  assert.equal(await tileOf(two).innerText(), await tileOf(one).innerText());
});

test('a card that one phone has locked shows so on the other, once it is asked for the number', async () => {
  app.expectErrors(/Failed to load resource/);
  const [one, two] = await openTwo();
  for (const phone of [one, two]) {
    await openTab(phone, 'Cards');
  }
  await lockCard(one);

  // Holds back the bank's answer about the card number until answer() is called, which lets phone
  // two move on to paying while its request is still open.
  const answer = await holdAnswer(two, 'card/*/details');
  const refusal = two.waitForResponse((response) => response.url().includes('/details?'));
  await shown(two, 'Reveal card details').click();
  await startToPay(two, 'Pay someone or BPAY');
  await heading(two, 'Who are you paying?').waitFor();
  answer();
  await refusal;
  // A dialog that should not appear can't be waited for, so the page gets half a second in which a
  // late one would show up before they are counted.
  await two.waitForTimeout(500);
  assert.equal(await two.getByRole('dialog').count(), 0, 'nothing disturbs who has gone on');
  // Back on the card page, the refusal that came in meanwhile must have left its mark: the lock
  // switch is on without any further request for the number.
  await two.evaluate(() => history.back());
  await two.getByRole('switch', { name: 'Lock card', checked: true }).waitFor();
});

test('an account at another bank that one phone has removed is asked for again on the other, and can be removed there, too', async () => {
  app.expectErrors(/Failed to load resource/);
  const [one, two] = await openTwo();
  const account = (phone: Page) => phone.locator('page-account-list').getByText('Classic account');
  for (const phone of [one, two]) {
    await openTab(phone, 'Accounts');
    await account(phone).waitFor();
  }
  // Ends with the confirmation, so that the next step starts only once the account is removed;
  // both phones go through the same steps.
  const remove = async (phone: Page) => {
    await tap(phone, 'Disconnect external account');
    await shown(phone, 'Remove account').click();
    await tap(phone, 'Yes, remove');
    await shown(phone, 'Removed').waitFor();
  };
  await account(one).click();
  await remove(one);

  await account(two).click();
  // Phone two still lists the account that phone one removed. Trying again must ask for the
  // account list, and finished() waits until the whole answer has arrived, so that the removal
  // afterwards runs with the fresh list.
  const list = two.waitForResponse(/\/api\/accounts\?/);
  await shown(two, 'Try again').click();
  await (await list).finished();
  await remove(two); // its page is still open
  await account(two).waitFor({ state: 'detached' });
});

test('a target is not deleted while the transfer that another phone has changed still runs', async () => {
  app.expectErrors(/Failed to load resource/);
  const [one, two] = await openTwo();
  // Both phones have to show the old $300.00 before phone one changes it, so that phone two
  // decides about the target with an outdated transfer.
  for (const phone of [one, two]) {
    await openTab(phone, 'Accounts');
    await phone.getByRole('link', { name: 'Rainy day Save' }).filter({ visible: true }).click();
    await shown(phone, '$300.00 fortnightly').waitFor();
  }
  await shown(one, '$300.00 fortnightly').click();
  await tap(one, 'Options');
  await shown(one, 'Edit transfer').click();
  await one.locator('[zt-automation-id="edit-amount"]').filter({ visible: true }).click();
  await one.getByRole('textbox', { name: 'Amount' }).filter({ visible: true }).fill('320');
  await tap(one, 'Done');
  await tap(one, 'Update');
  await shown(one, 'Updated').waitFor();

  const deleteTarget = async () => {
    await tap(two, 'Target options');
    await shown(two, 'Delete your target').click();
    await tap(two, 'Yes, delete');
  };
  // The next DELETE for an account is lost on its way, so the first attempt fails. Phone two must
  // then keep the target and show the transfer at its new $320.00; the second attempt deletes the
  // target, and the transfer is gone from the list too.
  await app.tellBank('next', { path: 'accounts/*', method: 'DELETE', lost: 'request' });
  await deleteTarget();
  await tap(two, 'OK');
  await shown(two, '$320.00 fortnightly').waitFor();
  await deleteTarget();
  await shown(two, 'Target deleted').waitFor();
  await tap(two, 'Go Back');
  await shown(two, 'scheduled payments').click();
  await heading(two, 'Scheduled payments').waitFor();
  assert.equal(await shown(two, 'Rainy day Save').count(), 0);
});

test('what one phone changes about a target and its transfer, the other knows when it decides', async () => {
  app.expectErrors(/Failed to load resource/);
  const [one, two] = await openTwo();
  const openAccount = async (phone: Page) => {
    await openTab(phone, 'Accounts');
    await phone.getByRole('link', { name: 'Rainy day Save' }).filter({ visible: true }).click();
  };
  const choose = async (phone: Page, option: string) => {
    await tap(phone, 'Target options');
    await shown(phone, option).click();
  };
  // Phone two opens the account first and keeps the target on its screen while phone one deletes
  // it.
  await openAccount(two);
  await openAccount(one);
  await choose(one, 'Delete your target');
  await tap(one, 'Yes, delete');
  await shown(one, 'Target deleted').waitFor();

  // Phone two edits a target that the bank no longer has and then tries to change its transfer,
  // which is refused as changed.
  await choose(two, 'Edit your target');
  await two.getByRole('textbox', { name: 'Amount' }).fill('40000');
  await tap(two, 'Next');
  await tap(two, 'OK');
  await tap(two, 'Update transfer');
  await shown(two, 'Monthly').click();
  await tap(two, 'Next');
  await tap(two, 'Update');
  await shown(two, 'This payment has changed').waitFor();
  await tap(two, 'OK');
  await tap(two, 'Go Back');

  await tap(one, 'Go Back');
  await openAccount(one);
  // The amount entered on phone two now shows on phone one, which had deleted the target; phone
  // one then gives it a new scheduled transfer that phone two has not heard of.
  await shown(one, '$40,000.00 by').waitFor();
  await choose(one, 'Set up scheduled transfer');
  await shown(one, /a month$/).click();
  await tap(one, 'Next');
  await shown(one, 'Select account').click();
  await shown(one, '1234 5678').click();
  await tap(one, 'Next');
  await tap(one, 'Schedule transfer');
  await shown(one, 'Transfer scheduled').waitFor();

  // Set up before the account is opened again, so the answer can't slip by. Once it is in, the
  // question before deleting has to mention the transfer that phone one scheduled.
  const known = two.waitForResponse(/savings-goals$/);
  await openAccount(two);
  await known;
  await choose(two, 'Delete your target');
  await shown(two, 'This will also delete your scheduled payment').waitFor();
  await tap(two, 'Yes, delete');
  await shown(two, 'Target deleted').waitFor();
  await tap(two, 'Go Back');
  await shown(two, 'scheduled payments').click();
  await heading(two, 'Scheduled payments').waitFor();
  assert.equal(await shown(two, 'Rainy day Save').count(), 0);
});

test('an account that one phone opens and pays into leaves the order that the other has chosen, and shows there with its money', async () => {
  const [one, two] = await openTwo();
  // Returns a promise for the next save of the preferences, so it has to be called before the
  // action that causes the save and awaited after it.
  const saved = (phone: Page) =>
    phone.waitForRequest(
      (request) => request.method() === 'PUT' && request.url().endsWith('/customer-preferences'),
    );
  for (const phone of [one, two]) {
    await openTab(phone, 'Accounts');
  }
  await tap(one, 'Custom order accounts');
  const reordered = saved(one);
  await button(one, 'Move Shared Bills up').press('Enter');
  await reordered;
  await tap(one, 'Go Back');

  await nameNewSavingsAccount(two);
  const added = saved(two);
  await tap(two, 'Open account');
  await tap(two, 'No thanks');
  await added;
  const names = await two.locator('.zt-account-group__account-title').allInnerTexts();
  // Skips the first account and checks the next three: Shared Bills stays ahead of Rainy day Save,
  // as phone one arranged it, and the new account follows them, although phone two logged in
  // before that order was chosen.
  assert.deepEqual(names.slice(1, 4), ['Shared Bills', 'Rainy day Save', 'New bike']);

  await transfer(two, 'Shared Bills', 'New bike');
  await two.getByRole('textbox', { name: 'Amount' }).fill('600');
  await tap(two, 'Next');
  await tap(two, 'Transfer money');
  await shown(two, 'Receipt no.').waitFor();
  // Phone one has not logged in again, yet opening the account must show both the payment made on
  // phone two and the balance after it.
  await one.getByRole('link', { name: 'Shared Bills' }).filter({ visible: true }).click();
  await shown(one, '-$600.00').waitFor();
  await shown(one, '$547.82').waitFor();
});

test('a payee that one phone has saved shows on the other, once it is refused there', async () => {
  app.expectErrors(/Failed to load resource/);
  // Set before the phones open, so that both log in with these two flows switched off and come to
  // the biller through Choose payment method.
  await app.tellBank('flags', {
    sendMoneyPayFlow: { enabled: false },
    sendMoneyTransferFlow: { enabled: false },
  });
  const [one, two] = await openTwo();
  for (const phone of [one, two]) {
    await tap(phone, 'Pay');
    await tap(phone, 'Choose payment method');
    await shown(phone, 'BPAY Biller').click();
    await phone.getByRole('textbox', { name: 'Biller code' }).fill('10110');
    await tap(phone, 'Next');
    await heading(phone, 'Confirm biller').waitFor();
  }
  await tap(one, 'Save contact');
  await one.locator('dialog input:focus').fill('123456');
  await tap(one, 'Validate');
  await shown(one, 'Contact saved').waitFor();

  // Phone two still offers to save the biller. The refusal must make it fetch the payee, which
  // then stands among its contacts after going back twice.
  await tap(two, 'Save contact');
  await shown(two, 'This payee already exists').waitFor();
  await tap(two, 'OK');
  await tap(two, 'Go Back');
  await heading(two, 'Confirm biller').waitFor({ state: 'detached' });
  await tap(two, 'Go Back');
  await button(two, 'Open contact options for Harbour Water').waitFor();
});

test('a payee whom one phone has deleted, or saved anew with another number, is not paid by the other as before', async () => {
  const [one, two] = await openTwo();
  // Serves both to open the menu and to tell whether the payee is listed: the button carries the
  // name, so a count of 0 means that they are gone.
  const options = (phone: Page) => button(phone, 'Open contact options for Electricity');
  await startToPay(one, 'Pay someone or BPAY');
  await options(one).click();
  await shown(one, 'Delete contact').click();
  await tap(one, 'Delete');
  await shown(one, 'Contact deleted').waitFor();

  // The other chooses them before it has heard of it.
  const answer = await holdAnswer(two, 'contacts');
  await startToPay(two, 'Pay someone or BPAY');
  await options(two).waitFor();
  await shown(two, 'Electricity').click();
  await heading(two, 'Paying from?').waitFor();
  // The listener comes before the release, so the answer can't arrive unseen. By then phone two
  // has already chosen the payee from its older list.
  const told = two.waitForResponse('**/api/contacts');
  answer();
  await told;
  await two.locator('zt-send-money-pay-from').getByText('Everyday Spend').click();
  await two.getByRole('textbox', { name: 'Amount' }).fill('10');
  await tap(two, 'Next');
  // Instead of going on with the payment, Next leads back to the choice of payee, where the
  // deleted contact is no longer offered.
  await heading(two, 'Who are you paying?').waitFor();
  assert.equal(await options(two).count(), 0);
});
