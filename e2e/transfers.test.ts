/*
 * Checks that the app tells the truth about scheduled payments and other orders when the
 * connection, the bank or the session fails halfway. With a lost request the bank hears nothing;
 * with a lost reply it has acted and the app doesn't know. The app then fetches the list again to
 * find out, and some tests lose that look as well. Troubles wait at the bank for the next request
 * that fits, so their order has to match the order in which the app sends. At the end the list
 * itself shows what was really scheduled.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import type { InsightsDocument } from '../src/app/data/insights/insights.ts';
import { assertAccessible, useApp, withMotion } from './app.ts';
import { enterCode, enterPassword, heading, logIn, next, openTab, tap } from './log-in.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();
/**
 * Fields of pages that were left are still in the document, so just the visible one is filled.
 */
const typeAmount = (page: Page, amount: string) =>
  page.getByRole('textbox', { name: 'Amount' }).filter({ visible: true }).fill(amount);

/**
 * Finds a row by any part of its label, so an amount such as "$340.00" serves as well as a payee.
 * Callers use it with `count()` to see whether something is scheduled twice.
 */
const payment = (page: Page, name: string) =>
  page.locator('page-account-scheduled-payments').getByRole('button', { name });

async function openSchedules(page: Page): Promise<void> {
  await openTab(page, 'Accounts');
  await shown(page, 'scheduled payments').click();
  await heading(page, 'Scheduled payments').waitFor();
}

/**
 * Leaves the caller on the form or question that the option opens; nothing has been sent to the
 * bank by then.
 */
async function choose(page: Page, name: string, option: string): Promise<void> {
  await payment(page, name).click();
  await tap(page, 'Options');
  await shown(page, option).click();
}

/**
 * Changes the amount on the form. The bank hears of it only when the caller taps "Update".
 */
async function changeAmount(page: Page, amount: string): Promise<void> {
  await page.locator('[zt-automation-id="edit-amount"]').filter({ visible: true }).click();
  await typeAmount(page, amount);
  await tap(page, 'Done');
}

/**
 * One pattern for three steps, told apart by the method: POST schedules, PUT changes and DELETE
 * cancels.
 */
const scheduled = (method: string) => ({ path: 'accounts/*/scheduled/*', method });
/**
 * The request for a fresh list, with which the app checks what has become of a change.
 */
const list = { path: 'insights/refresh' };

test('a scheduled payment changes only as the customer is told', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open('/', withMotion);
  await logIn(page);
  await openSchedules(page);
  await assertAccessible(page);

  // Six are left, and stay so. The first change arrives, though its answer doesn't.
  await choose(page, 'Rainy day Save', 'Edit transfer');
  await changeAmount(page, '320');
  // The bank makes the change to $320 and the app gets no reply. It may say "Updated" because the
  // list shows the new amount.
  await app.tellBank('next', { ...scheduled('PUT'), lost: 'reply' });
  await tap(page, 'Update');
  await shown(page, 'Updated').waitFor();
  await shown(page, '6 payments left').waitFor();
  await shown(page, '-$320').waitFor();

  // So does the next, and its answer is empty.
  await tap(page, 'Options');
  await shown(page, 'Edit transfer').click();
  await changeAmount(page, '330');
  // The bank carries out the change, but the app gets a success without any content. So it can't
  // take the new amount from the reply.
  const answer = async (route: Route) => {
    await route.fetch();
    await route.fulfill({ status: 204 });
  };
  await page.route('**/scheduled/transfer/*', answer, { times: 1 });
  await tap(page, 'Update');
  await shown(page, '-$330').waitFor();

  await tap(page, 'Options');
  await shown(page, 'Edit transfer').click();
  await changeAmount(page, '340');
  // This time the change never reaches the bank, so a failure is the right message. The form stays
  // open with 340, and the same "Update" can be tapped again below.
  await app.tellBank('next', { ...scheduled('PUT'), lost: 'request' });
  await tap(page, 'Update');
  await shown(page, 'Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');
  // Now nobody can say.
  await app.tellBank('next', { ...list, delay: 1 }); // the look whether another phone has changed it
  await app.tellBank('next', { ...scheduled('PUT'), lost: 'reply' });
  // Troubles for the same path are used up in turn. The one with the delay takes the look before
  // the change, so this one hits the look after it. In the other order the loss would strike
  // before anything is sent.
  await app.tellBank('next', { ...list, lost: 'request' });
  await tap(page, 'Update');
  await shown(page, 'Check your scheduled payments before you try again').waitFor();
  await tap(page, 'OK');
  // The change to $340 had arrived after all, which is why the message asks the customer to look
  // before trying again.
  await payment(page, '$340.00').waitFor();

  // Paid from another account: there it begins before it ends here.
  const switchTo = async (account: string) => {
    await choose(page, 'Oakley Property', 'Switch where you pay from');
    await page.locator('ion-modal').getByText(account).click();
    await tap(page, 'Save');
  };
  // The new payment is refused before the earlier one is touched, so nothing has changed and the
  // app can simply say sorry.
  await app.tellBank('next', { ...scheduled('POST'), status: 500 });
  await switchTo('Shared Bills');
  await shown(page, "Sorry, we couldn't switch where you pay from").waitFor();
  await tap(page, 'OK');
  const code = 'create-scheduled-payment';
  // The bank asks for a security code instead of scheduling. The dialog for it has to put the
  // focus in its field, which is why the field is looked up by its focus.
  await app.tellBank('next', { ...scheduled('POST'), status: 466, code });
  await switchTo('Shared Bills');
  await page.locator('dialog input:focus').fill('654321');
  await tap(page, 'Validate');
  await shown(page, "That security code isn't right").waitFor();
  // The message takes the focus, and after "OK" it has to be back in the field for the second
  // code.
  await page.locator('dialog:focus').waitFor();
  await tap(page, 'OK');
  await page.locator('dialog input:focus').fill('123456');
  await app.tellBank('next', { ...scheduled('POST'), lost: 'reply' });
  await tap(page, 'Validate');
  await shown(page, 'Updated').waitFor();
  await payment(page, 'Oakley Property').filter({ hasText: 'Shared Bills' }).waitFor();
  // One row means that the lost reply led to no second payment and that the earlier one has been
  // cancelled.
  assert.equal(await payment(page, 'Oakley Property').count(), 1);
  // The earlier one is cancelled, but its answer is lost, and the next one, too.
  const loseTwo = async (route: Route) => {
    await route.fetch();
    await page.route(/insights\/refresh/, (next) => next.abort(), { times: 1 });
    await route.abort();
  };
  await page.route('**/scheduled/transfer/*', loseTwo, { times: 1 });
  await switchTo('Everyday Spend');
  await shown(page, 'Updated').waitFor();
  await payment(page, 'Oakley Property').filter({ hasText: 'Everyday Spend' }).waitFor();
  // The new payment is scheduled and the earlier one can't be cancelled. Both now run, and the
  // customer has to hear of it.
  await app.tellBank('next', { ...scheduled('DELETE'), status: 500 });
  await switchTo('Shared Bills');
  await shown(page, 'This payment is scheduled twice now').waitFor();
  await tap(page, 'OK');
  assert.equal(await payment(page, 'Oakley Property').count(), 2);

  // Cancels a payment twice over: first the bank refuses and the payment stays, then it agrees and
  // just the reply is lost. In the second case the list no longer has the payment, so "Cancelled"
  // is true.
  const cancel = async () => {
    await choose(page, 'Bright Electricity', 'Cancel payment');
    await tap(page, 'Yes');
  };
  await app.tellBank('next', { ...scheduled('DELETE'), status: 500 });
  await cancel();
  await shown(page, 'Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');
  await app.tellBank('next', { ...scheduled('DELETE'), lost: 'reply' });
  await cancel();
  await shown(page, 'Cancelled').waitFor();
  await payment(page, 'Bright Electricity').waitFor({ state: 'detached' });
});

test('what has gone out since the list came does not go out again with a change', async () => {
  const page = await app.open();
  const showAsDueToday = async (route: Route) => {
    const response = await route.fetch();
    const json = (await response.json()) as InsightsDocument;
    // Takes the second and the fourth entry of the list and gives the second the date of the
    // fourth. The bank keeps the real date, so the app's list is now out of step with it.
    const [, rainyDay, , tickets] = json.scheduledTransfers!.scheduledTransferDetails;
    rainyDay!.nextTransferDate = tickets!.nextTransferDate;
    await route.fulfill({ response, json });
  };
  // In place before the log-in, which loads the list. It works once, so the later look gets the
  // real date and the app notices the difference.
  await page.route(/insights\?/, showAsDueToday, { times: 1 });
  await logIn(page);
  await openSchedules(page);
  await choose(page, 'Rainy day Save', 'Edit transfer');
  await shown(page, 'When Today').waitFor();
  await changeAmount(page, '320');
  await tap(page, 'Update');
  await shown(page, 'This payment has changed').waitFor();
  // Still the amount from before: the change to 320 wasn't sent on.
  await payment(page, '$300.00').waitFor();
});

/**
 * Three moments at which the session can end during a switch, with `told` as the number of
 * messages expected after the next log-in. If the new payment itself is turned away, nothing is
 * scheduled twice and the number is 0. In the other two the new payment has reached the bank while
 * the earlier one still runs, so it is 1.
 */
const interruptions = [
  { when: 'before anything is sent', troubles: [{ ...scheduled('POST'), expired: true }], told: 0 },
  {
    when: 'before anybody knows whether it is scheduled anew',
    troubles: [
      { ...list, delay: 1 }, // the look whether another phone has changed it
      { ...scheduled('POST'), lost: 'reply' },
      { ...list, expired: true },
    ],
    told: 1,
  },
  {
    when: 'before the earlier payment is cancelled',
    troubles: [{ ...scheduled('DELETE'), expired: true }],
    told: 1,
  },
];
for (const { when, troubles, told } of interruptions) {
  test(`whoever is logged out in a switch ${when} hears of it if both are scheduled`, async () => {
    app.expectErrors(/Failed to load resource/);
    const page = await app.open();
    await logIn(page);
    await openSchedules(page);
    await choose(page, 'Oakley Property', 'Switch where you pay from');
    await page.locator('ion-modal').getByText('Shared Bills').click();
    // Handed over in the order in which the requests will come, and before "Save", which sets them
    // off.
    for (const trouble of troubles) {
      await app.tellBank('next', trouble);
    }
    await tap(page, 'Save');
    await tap(page, 'Sign in');
    await enterPassword(page);
    // Starts listening before the code is entered, as the fresh list may come right after it. From
    // that list the app can tell whether both payments are there.
    const checked = page.waitForResponse(/insights\/refresh/);
    await enterCode(page);
    await checked;
    // Counting doesn't wait. Without this second, a message that comes late would pass for none,
    // and the case that expects 0 would prove nothing.
    await page.waitForTimeout(1000);
    const message = page.getByText('We scheduled “Oakley Property” from the account you chose');
    assert.equal(await message.count(), told);
  });
}

// Begins to change the target's transfer without finishing, then changes the rent. If the app
// still had the first in mind, it would tie the rent to the target and cancel it along with it.
test('only its own transfer is tied to a savings target, and cancelled with it', async () => {
  const page = await app.open();
  await logIn(page);
  // Somebody begins to change the target's transfer, leaves, and changes the rent.
  await shown(page, 'Kickstart your savings').click();
  await shown(page, 'Set a savings target').click();
  await tap(page, 'Next');
  await tap(page, 'OK');
  await tap(page, 'Update transfer');
  await shown(page, 'Monthly').click();
  await tap(page, 'Next');
  await heading(page, 'Edit scheduled transfer').waitFor();
  // Leaves the half-finished change by going back, however many pages that takes.
  while (!page.url().endsWith('/insights')) {
    await page.goBack();
  }
  await openSchedules(page);
  await choose(page, 'Oakley Property', 'Edit payment');
  await changeAmount(page, '420');
  await tap(page, 'Update');
  await shown(page, 'Updated').waitFor();
  await tap(page, 'Go Back');
  await tap(page, 'Go Back');

  await page.getByRole('link', { name: 'Rainy day Save' }).click();
  await tap(page, 'Target options');
  await shown(page, 'Delete your target').click();
  await tap(page, 'Yes, delete');
  await shown(page, 'Target deleted').waitFor();
  await tap(page, 'Go Back');
  await shown(page, 'scheduled payments').click();
  // The rent is still there with its new amount, and below, the target's own transfer is gone.
  await payment(page, '$420.00').waitFor();
  assert.equal(await payment(page, 'Rainy day Save').count(), 0);
});

test('a savings target stays while nobody knows whether its transfer runs on', async () => {
  const page = await app.open();
  // Fits the insights and their refresh, but not longer paths below them. As `undefined` is left
  // out of JSON, the app gets a list without any word on scheduled transfers, at the log-in and at
  // each later look.
  await page.route(/\/api\/insights(\/refresh)?(\?|$)/, async (route) => {
    const reply = await route.fetch();
    await route.fulfill({ json: { ...(await reply.json()), scheduledTransfers: undefined } });
  });
  await logIn(page);
  await openTab(page, 'Accounts');
  await page.getByRole('link', { name: 'Rainy day Save' }).click();
  await tap(page, 'Target options');
  await shown(page, 'Delete your target').click();
  await tap(page, 'Yes, delete');
  await shown(page, 'Oops!').waitFor();
  // Neither the target nor a transfer was deleted. Without the target, a transfer that still ran
  // would have nothing to belong to.
  assert.equal((await app.requests()).filter((request) => request.startsWith('DELETE')).length, 0);
});

test('a payment on a date that nobody confirmed is looked for on the list', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  await openSchedules(page);
  // Picks the 15th of next month, which lies ahead on whatever day the test runs, and no
  // repetition.
  const onThe15th = async () => {
    await typeAmount(page, '10');
    await tap(page, 'Next');
    await tap(page, 'When Now');
    await tap(page, 'Next month');
    await page.getByRole('button', { name: /^15/ }).click();
    await tap(page, 'OK');
    await page.locator('ion-modal').getByText('Never').click();
  };
  // Fills in the same payment each time, so that the second one can be recognised as a repeat.
  const scheduleRent = async () => {
    await tap(page, 'Schedule payment');
    await page.locator('zt-send-money-pay-to').getByText('Rent').click();
    await page.locator('zt-send-money-pay-from').getByText('Everyday Spend').click();
    await onThe15th();
  };
  await scheduleRent();
  await app.tellBank('next', { ...scheduled('POST'), lost: 'reply' });
  // The payment arrives without a reply, and the look at the list is lost too, so the app can
  // neither confirm nor deny it.
  await app.tellBank('next', { path: 'insights/refresh', lost: 'request' });
  await tap(page, 'Schedule payment');
  await shown(page, 'Check your scheduled payments before you try again').waitFor();
  await tap(page, 'OK');
  await payment(page, '$10.00').waitFor();
  // Whoever doesn't look is asked.
  await scheduleRent();
  // The same payment again. The app finds the first one on the list and asks before it sends
  // another.
  await tap(page, 'Schedule payment');
  await heading(page, "It's been scheduled once").waitFor();
  await tap(page, 'No, once is enough');
  await tap(page, 'Close');

  await tap(page, 'Schedule transfer');
  await page.locator('zt-send-money-transfer-from').getByText('Everyday Spend').click();
  await page.locator('zt-send-money-transfer-to').getByText('Shared Bills').click();
  await onThe15th();
  // The transfer never gets to the bank. The message is the same as for the lost reply, and the
  // list makes the difference: the count below stays at 1, which is the rent.
  await app.tellBank('next', { ...scheduled('POST'), lost: 'request' });
  await tap(page, 'Schedule transfer');
  await shown(page, 'Check your scheduled payments before you try again').waitFor();
  await tap(page, 'OK');
  assert.equal(await payment(page, '$10.00').count(), 1);
});

test('an account that is held and dropped on another sends money there', async () => {
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Accounts');
  // Touches are sent through the browser's own protocol, because a finger has to stay down here
  // while it waits and moves.
  const finger = await page.context().newCDPSession(page);
  const placeOf = async (account: string) => {
    const row = page.locator('page-account-list').getByRole('link', { name: account });
    const { x, y } = (await row.boundingBox())!;
    // A point inside the row, a little away from its top left corner.
    return { x: x + 100, y: y + 20 };
  };
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: object[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: touchPoints as never });
  // The finger rests until the hint appears. Moving earlier would be a scroll and not a drag.
  await touch('touchStart', await placeOf('Everyday Spend'));
  await shown(page, 'Drag between accounts to transfer').waitFor();
  await touch('touchMove', await placeOf('Shared Bills'));
  // No points are given: the last finger has left the screen, and the account is dropped where it
  // was.
  await touch('touchEnd');
  await typeAmount(page, '20');
  await tap(page, 'Next');
  await tap(page, 'Transfer money');
  await shown(page, 'Receipt no.').waitFor();
  await tap(page, 'Close');
  await page.locator('page-account-list').getByText('+$1,167.82').waitFor();
});

test('whoever raises the limit while paying is warned of scams, and goes on paying', async () => {
  const page = await app.open();
  await logIn(page);
  await tap(page, 'Pay');
  await shown(page, 'Pay someone or BPAY').click();
  await shown(page, 'Rent').click();
  await heading(page, 'Paying from?').waitFor();
  await page.locator('zt-send-money-pay-from').getByText('Everyday Spend').click();
  // More than the daily limit, and also more than the account holds. The first shows here, the
  // second at the very end.
  await typeAmount(page, '12000');
  await shown(page, 'This amount exceeds your daily pay limit.').waitFor();
  await shown(page, 'Manage daily limit').click();
  await shown(page, 'Set a temporary pay limit').click();
  await tap(page, 'Set temporary limit');
  await shown(page, 'Pause and check').waitFor();
  await assertAccessible(page);
  // The warning stands before the change: the bank hasn't been asked for the higher limit yet.
  assert.ok(!(await app.requests()).includes('PATCH payment-limits'));
  await next(page); // the second tap would press what lies below the sheet
  await shown(page, "You've set a temporary pay limit of $15,000.00").waitFor();
  await tap(page, 'Done');
  await shown(page, 'You can pay up to $15,000.00 today').waitFor();
  await tap(page, 'Next');
  // The amount typed before the detour is still there, so the customer doesn't start again.
  await shown(page, '$12,000.00').waitFor();
  await tap(page, 'Send money');
  // The limit no longer stands in the way; now it is the balance that stops the payment.
  await shown(page, 'Insufficient funds').waitFor();
});

test('a merchant may charge an account only once the bank has agreed', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page);
  await openTab(page, 'Settings');
  await shown(page, 'PayTo agreements').click();
  await shown(page, 'Telescope TV').click();
  // The star stands for whichever agreement and action, so the same pattern serves three attempts
  // with different troubles.
  const answer = { path: 'pay-to/agreements/*/action/*' };
  const authorise = async () => {
    await tap(page, 'Authorise');
    await tap(page, 'OK');
  };
  await app.tellBank('next', { ...answer, status: 400 });
  await authorise();
  await shown(page, "This agreement's been cancelled").waitFor();
  await tap(page, 'OK');
  // The bank never hears of the consent, so the app mustn't show the agreement as authorised, and
  // the customer can try again.
  await app.tellBank('next', { ...answer, lost: 'request' });
  await authorise();
  await shown(page, 'Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');
  await assertAccessible(page);
  // Now the bank has agreed and only its reply is missing. The app has to find that out before it
  // says "Done".
  await app.tellBank('next', { ...answer, lost: 'reply' });
  await authorise();
  await shown(page, 'Done').waitFor();
  await heading(page, 'PayTo agreements').waitFor();
  // The anchors demand a button with just this name, so a row with any further note in its label
  // wouldn't do.
  await page.getByRole('button', { name: /^Telescope TV$/ }).waitFor();
});
