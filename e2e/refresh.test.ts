/*
 * Takes customers through the checkup that the bank asks of them: one who is overdue and must
 * answer it before reaching the accounts, and one who may put it off. The first test answers every
 * section, changes an answer from the review, and submits while the reply gets lost; the second
 * makes a page fail to load and tries again. Most steps wait for a text of the new page before
 * moving on, as many pages share the same Next button.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { assertAccessible, useApp } from './app.ts';
import { choose, shown } from './joining.ts';
import { button, enterCode, enterPassword, heading, logIn, sayWho, tap } from './log-in.ts';

const app = useApp();

const overdue = '0400 000 033';
/**
 * Lists the submissions that the bank has received, to tell one from several.
 */
const submits = async () =>
  (await app.requests()).filter((request) => request.startsWith('POST refresh-status/'));

test('an overdue customer answers what the bank asks and has the accounts back', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  // The log-in is done step by step here, because the checkup comes up before the home page does.
  await sayWho(page, overdue);
  await button(page, 'Online banking password').click();
  await enterPassword(page);
  await enterCode(page);
  await button(page, 'Use password and SMS OTP').click();
  await heading(page, 'Answer a checkup now for account access').waitFor();
  await shown(page, '$8,040.25').waitFor();
  await assertAccessible(page);
  await tap(page, 'Answer now');
  await tap(page, 'I agree, continue');

  // The pages of this section come with answers already, so they are only looked at and passed
  // with Next.
  await tap(page, 'Next');
  await shown(page, 'Aziz').waitFor();
  await tap(page, 'Next');
  await shown(page, 'PO Box 120, Newtown NSW 2042').waitFor();
  await tap(page, 'Next');
  await shown(page, 'Are you a citizen of a country other than Australia?').waitFor();
  await tap(page, 'Next');

  await heading(page, 'Nice! One section down').waitFor();
  await tap(page, 'Next');
  // Not working leads to a question about the reason. The review changes this answer later and
  // gets different pages after it.
  await shown(page, 'Not working').click();
  await tap(page, 'Next');
  await shown(page, "I'm retired").click();
  await tap(page, 'Next');

  await heading(page, 'Just one last section!').waitFor();
  await tap(page, 'Next');
  await shown(page, /Receiving my pay/).waitFor();
  await tap(page, 'Next');
  await shown(page, 'What is your source of wealth?').waitFor();
  await tap(page, 'Country Add');
  await page.getByRole('button', { name: 'Japan' }).first().click();
  await shown(page, 'Investments').click();
  await tap(page, 'Save');
  await tap(page, 'Next');
  await shown(page, 'Acc 3330 0011').waitFor();
  await tap(page, 'Next');
  await choose(page, 'Source of funds', 'Superannuation or pension');
  await tap(page, 'Save');
  await tap(page, 'Next');
  await choose(page, 'Money-in', '$1,000 to $5,000');
  await choose(page, 'Money-out', 'Less than $1,000');
  await tap(page, 'Next');

  // The review leads back to a question and its next page, and then to itself.
  await heading(page, 'Check your details').waitFor();
  await shown(page, 'Japan').waitFor();
  await assertAccessible(page);
  // The table is picked by its text, as Edit alone would not say which answer is meant.
  const status = page.locator('.zt-review-table__table', { hasText: 'Work status' });
  await status.getByRole('button', { name: 'Edit' }).click();
  await shown(page, 'Working').click();
  await tap(page, 'Next');
  // These pages were not part of the first round, because they belong to the answer Working. Once
  // the job is given, Next leads straight back to the review instead of through the later
  // sections.
  await shown(page, 'Your job').waitFor();
  await tap(page, 'Next');
  await shown(page, 'Search your job.').waitFor();
  await tap(page, 'Job Search');
  await page.getByLabel('Search for your occupation').fill('chef');
  await shown(page, 'Chef').click();
  await tap(page, 'Next');
  await heading(page, 'Check your details').waitFor();
  await shown(page, 'Chef').waitFor();

  // The answers arrive, the reply does not.
  await app.tellBank('next', { path: 'refresh-status/*', method: 'POST', lost: 'reply' });
  await tap(page, 'Submit');
  await shown(page, 'Your details are saved').waitFor();
  await tap(page, 'Ok, done');
  await page.waitForURL('**/home/tabs/insights');
  // The app had to find out that its answers were saved without sending them again, so the bank
  // must have seen exactly one submission.
  assert.equal((await submits()).length, 1);

  // On a newly opened page the ordinary log-in has to work for the same customer, which shows that
  // the bank has kept the answers.
  await logIn(await app.open(), overdue);
});

test('a customer with time left is reminded, and answers later', async () => {
  app.expectErrors(/Failed to load resource/);
  const page = await app.open();
  await logIn(page, '0400 000 031');
  await shown(page, /within 20 days/).waitFor();
  // Putting it off leads on into the app, where a reminder offers the same checkup again.
  await tap(page, "I'll do it later");
  await shown(page, /Answer a quick checkup\. For compliance/).waitFor();
  await shown(page, 'Answer now').click();
  await heading(page, 'Before you continue').waitFor();

  // What can't be loaded is asked for again.
  await app.tellBank('next', { path: 'accounts/missing-eaa-sof', status: 500 });
  await tap(page, 'I agree, continue');
  await tap(page, 'Next');
  await shown(page, 'Something seems to have gone wrong. Please try again.').waitFor();
  await tap(page, 'OK');
  // The failure was meant for one request only. Pressing Next again asks anew and gets through, so
  // the error must leave the customer on a page from which that is possible.
  await tap(page, 'Next');
  await heading(page, 'All about you').waitFor();
});
