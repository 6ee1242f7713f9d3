/*
 * Replaces answers of the bank with empty or unusable ones and checks that the customer can still
 * log in, move between the tabs and log out.
 */
import { test } from 'node:test';
import { useApp } from './app.ts';
import { heading, logIn, openTab, tap } from './log-in.ts';

const app = useApp();

/** None of them is what the customer came for. */
const besides = [
  'achievements',
  'campaigns',
  'cards',
  'challenge',
  'insights/announcements',
  'offers',
  'savings-goals',
];

test('answers with nothing in them keep nobody from logging in and going about', async () => {
  const page = await app.open();
  for (const path of besides) {
    // The pattern ends at the path or its query, so "challenge" leaves "challenge/password" alone,
    // which the log-in needs.
    await page.route(new RegExp(`/api/${path}(\\?|$)`), (route) => route.fulfill({ json: {} }));
  }
  await logIn(page);
  for (const tab of ['Accounts', 'Cards', 'Settings']) {
    await openTab(page, tab);
    await heading(page, tab).waitFor();
  }
});

test('a page that cannot show what the bank answers costs nothing but itself', async () => {
  app.expectErrors(/TypeError/);
  const page = await app.open();
  // A string stands where a card object belongs, so showing the page throws the TypeError
  // announced above. Settings and the log-out must work afterwards.
  await page.route('**/api/cards', (route) => route.fulfill({ json: { cards: ['?'] } }));
  await logIn(page);
  await openTab(page, 'Cards');
  await page.getByText('Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');
  await openTab(page, 'Settings');
  await heading(page, 'Settings').waitFor();
  await tap(page, 'Log out');
});
