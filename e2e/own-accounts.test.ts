/*
 * Takes customers through their own accounts: opening, closing, renaming, linking to a loan, and
 * saving towards a target with a scheduled transfer. Many tests lose a reply or refuse a request
 * halfway and then compare what the app lists with what the bank has done, so that nothing is
 * opened or scheduled twice and nothing is reported gone that is still there. Pages left behind
 * stay in the document, so the helpers look at visible elements only.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { assertAccessible, useApp } from './app.ts';
import { heading, logIn, openTab, tap } from './log-in.ts';
import { nameNewSavingsAccount } from './roads.ts';

const app = useApp();

/** Pages that were left stay in the document, hidden. */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();
/**
 * Unlike shown, this keeps every visible match, so that tests can count accounts; where several
 * may match, the caller adds first().
 */
const account = (page: Page, name: string | RegExp) =>
  page.getByRole('link', { name }).filter({ visible: true });
const back = (page: Page) => tap(page, 'Go Back');

async function openAccounts(page: Page, customer?: string): Promise<void> {
  await logIn(page, customer);
  await openTab(page, 'Accounts');
}

/**
 * Starts at the account list and ends two pages further on, which is why the rename test goes back
 * twice to see the list.
 */
async function openDetails(page: Page, name: string): Promise<void> {
  await account(page, name).first().click();
  await tap(page, 'View account details');
  await heading(page, 'Account').waitFor();
}

/** For the 15th of next month. */
async function enterTarget(page: Page, amount: string): Promise<void> {
  await page.getByLabel('Amount').fill(amount);
  await tap(page, 'Next');
  // The 15th of the next month lies ahead on whatever day the test runs.
  await tap(page, 'Next month');
  await page.getByRole('button', { name: /15/ }).last().click();
  await tap(page, 'OK');
}

test('a customer opens a savings account with a target: once, whatever happens on the way', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openAccounts(page);
  await nameNewSavingsAccount(page);
  // Neither the answer arrives nor the list that would tell.
  await app.tellBank('next', { path: 'accounts', method: 'POST', lost: 'reply' });
  // Both lists that the app might use to find out about the account fail, so it has to report that
  // nothing was created.
  await app.tellBank('next', { path: 'accounts', method: 'GET', status: 500, times: 2 });
  await tap(page, 'Open account');
  await shown(page, 'we were unable to create your account').waitFor();
  await tap(page, 'OK');
  // The bank has opened it by now, with the first name.
  await page.getByLabel('Account name').fill('Red bike');
  // The name has changed since the first try, but the app must carry on with the account that
  // exists instead of opening another.
  await tap(page, 'Open account');
  await tap(page, 'Yes, set up');
  await enterTarget(page, '900');
  await tap(page, 'No thanks');
  await shown(page, "Don't know yet").click();
  await tap(page, 'Set target');
  await shown(page, '$900.00 left to go').waitFor();
  await assertAccessible(page);

  await back(page);
  await account(page, 'Red bike').first().waitFor();
  // The pattern fits "New bike" as well as "Red bike", so an account left over under the first
  // name would be counted too.
  assert.equal(await account(page, /bike/).count(), 1);
  // The target that was there before must have stayed as it was.
  await account(page, 'Rainy day Save').click();
  await shown(page, '$30,000.00 by').waitFor();
});

test('whoever begins anew after an outage opens no second account', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openAccounts(page);
  await nameNewSavingsAccount(page);
  await app.tellBank('next', { path: 'accounts', method: 'POST', lost: 'reply' });
  await app.tellBank('next', { path: 'accounts', method: 'GET', status: 503, times: 2 });
  await tap(page, 'Open account');
  await tap(page, 'OK');
  // The loop goes by the address because the number of steps back is not fixed here. The pause
  // lets each page change finish before the address is read again.
  while (!page.url().endsWith('/accounts')) {
    await page.goBack();
    await page.waitForTimeout(500);
  }
  await nameNewSavingsAccount(page);
  await tap(page, 'Open account');
  await tap(page, 'No thanks');
  // Starting over with the same name must lead to the account that the bank opened the first time.
  assert.equal(await account(page, 'New bike').count(), 1);
});

test('an account is closed, and its money goes where the customer said; another phone learns of it', async () => {
  // The bank closes none around midnight.
  const midday = new Date();
  // Two o'clock UTC is noon in Sydney, or one o'clock in summer time, so the test does not depend
  // on the hour at which it runs.
  midday.setUTCHours(2, 0);
  const startToClose = async () => {
    const phone = await app.openWithClock();
    await phone.clock.setSystemTime(midday);
    // The app is loaded again so that it starts with the time just set.
    await phone.reload();
    await openAccounts(phone, '0400 000 008');
    await openDetails(phone, 'New car');
    await shown(phone, 'Close this account').click();
    await tap(phone, 'Next');
    await heading(phone, 'What happens when you close this account').waitFor();
    return phone;
  };
  // Both phones stop at the same page before either goes on, so the second one still believes that
  // the account is open.
  const [page, other] = [await startToClose(), await startToClose()];
  await tap(page, 'Next');
  await shown(page, "You still have $9,600.00 in your 'New car'").waitFor();
  await shown(page, 'Account').click();
  await shown(page, 'Acc 4081 0011').click();
  await tap(page, 'Next');
  await shown(page, "I don't need it anymore").click();
  await tap(page, 'Close account');
  await shown(page, 'Account closed').waitFor();
  await tap(page, 'OK');
  await account(page, 'Spend').first().waitFor();
  assert.equal(await account(page, 'New car').count(), 0);
  await shown(page, '$12,720.40').waitFor();

  // Instead of asking where the money should go, the app says that the account is closed, and its
  // list then shows the same balance as the first phone.
  await tap(other, 'Next');
  await shown(other, 'Account closed').waitFor();
  await tap(other, 'OK');
  await shown(other, '$12,720.40').waitFor();
});

test('a look at the linked loan does not change which account is renamed', async () => {
  const page = await app.open();
  await openAccounts(page, '0400 000 008');
  await openDetails(page, 'Our offset');
  await shown(page, 'Family home').click();
  await heading(page, 'Loan Details').waitFor();
  await assertAccessible(page);
  // The loan was opened from the offset account's page, so the rename after this must still apply
  // to "Our offset". The list at the end shows the new name beside an unchanged "Family home".
  await back(page);
  await shown(page, 'Rename account').click();
  await page.getByLabel('Account name').fill('Umbrella');
  await tap(page, 'Save');
  await shown(page, 'Umbrella').waitFor();
  await back(page);
  await back(page);
  await account(page, 'Umbrella').waitFor();
  await account(page, 'Family home').waitFor();
});

test('an account is linked to a home loan, also when the answer is lost', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openAccounts(page, '0400 000 008');
  await openDetails(page, 'Family home');
  await shown(page, '2 linked offset accounts').click();
  await tap(page, 'Link offsets');
  await tap(page, 'Next');
  // With force the click skips Playwright's check that the checkbox itself can be hit.
  await page.getByRole('checkbox', { name: 'Set Spend account' }).check({ force: true });
  await tap(page, 'Next');
  // The bank makes the link although its reply is lost, so the page must go from 2 linked accounts
  // to 3.
  await app.tellBank('next', { path: 'accounts/*', method: 'POST', lost: 'reply' });
  await tap(page, 'Save changes');
  await shown(page, '3 linked offsets').waitFor();
});

test('a target is deleted only when its transfer has stopped', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openAccounts(page);
  await account(page, 'Rainy day Save').click();
  const deleteTarget = async () => {
    await tap(page, 'Target options');
    await shown(page, 'Delete your target').click();
    await shown(page, 'This will also delete your scheduled payment').waitFor();
    await tap(page, 'Yes, delete');
  };
  const cancellation = { path: 'accounts/*', method: 'DELETE' };
  // The transfer cannot be cancelled on the first try, so the target has to stay, still showing
  // its $300.00 fortnightly.
  await app.tellBank('next', { ...cancellation, status: 500 });
  await deleteTarget();
  await tap(page, 'OK');
  await shown(page, '$300.00 fortnightly').waitFor();

  await deleteTarget();
  await shown(page, 'Target deleted').waitFor();
  await back(page);
  await shown(page, 'scheduled payments').click();
  // The heading comes first: without it the count of zero could come from a page that has not
  // opened yet.
  await heading(page, 'Scheduled payments').waitFor();
  assert.equal(await shown(page, 'Rainy day Save').count(), 0);
});

test('a target keeps its transfer, whatever id the bank gives it', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openAccounts(page);
  await shown(page, 'scheduled payments').click();
  await page.getByRole('button', { name: 'Rainy day Save' }).filter({ visible: true }).click();
  await tap(page, 'Options');
  await shown(page, 'Edit transfer').click();
  await page.locator('[zt-automation-id="edit-amount"]').filter({ visible: true }).click();
  await page.getByRole('textbox', { name: 'Amount' }).filter({ visible: true }).fill('320');
  await tap(page, 'Done');
  // The transfer is changed, but the update of the target afterwards is refused. The customer must
  // still read "Updated", and the target must show $320.00 and be able to cancel that transfer.
  await app.tellBank('next', { path: 'savings-goal/*', method: 'PATCH', status: 500 });
  await tap(page, 'Update');
  await shown(page, 'Updated').waitFor();
  await back(page);
  await back(page);
  await account(page, 'Rainy day Save').click();
  await shown(page, '$320.00 fortnightly').waitFor();
  await tap(page, 'Target options');
  await assertAccessible(page);
  await shown(page, 'Cancel scheduled transfer').click();
  await tap(page, 'Cancel transfer');
  await shown(page, 'Cancelled').waitFor();
  await back(page);
  await shown(page, 'scheduled payments').click();
  await heading(page, 'Scheduled payments').waitFor();
  assert.equal(await shown(page, 'Rainy day Save').count(), 0);
});

test('a target is set, also when nobody confirms its transfer', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await openAccounts(page, '0400 000 002');
  await account(page, 'Lisbon 2027').click();
  await tap(page, 'set savings target');
  await enterTarget(page, '5000');
  await tap(page, "Yes, let's do it!");
  await shown(page, 'Monthly').click();
  await tap(page, 'Next');
  await shown(page, 'Select account').click();
  await shown(page, '2041 0077').click();
  await tap(page, 'Next');
  // The transfer is booked without a reply, and the refresh then fails three times, so the app can
  // neither confirm it nor show a current list until "Try again".
  await app.tellBank('next', { path: 'accounts/*', method: 'POST', lost: 'reply' });
  await app.tellBank('next', { path: 'insights/refresh', status: 500, times: 3 });
  await tap(page, 'Schedule transfer');
  await shown(page, "We couldn't confirm this payment").waitFor();
  await tap(page, 'OK');
  // An old list would invite the customer to schedule it twice.
  await shown(page, "We couldn't update your scheduled payments").waitFor();
  await tap(page, 'Try again');
  const schedules = page.locator('page-account-scheduled-payments');
  await schedules.getByText('Lisbon 2027').nth(1).waitFor();
  await back(page);
  await openTab(page, 'Accounts');
  await account(page, 'Lisbon 2027').click();
  // The target itself was saved, even though the transfer for it was never confirmed.
  await shown(page, '$5,000.00 by').waitFor();
});
