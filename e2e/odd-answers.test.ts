import { test } from 'node:test';
import { useApp } from './app.ts';
import { heading, logIn, openTab, tap } from './log-in.ts';

const app = useApp();

test('a page that cannot show what the bank answers costs nothing but itself', async () => {
  app.expectErrors(/TypeError/);
  const page = await app.open();
  await page.route('**/api/cards', (route) => route.fulfill({ json: { cards: ['?'] } }));
  await logIn(page);
  await openTab(page, 'Cards');
  await page.getByText('Something seems to have gone wrong').waitFor();
  await tap(page, 'OK');
  await openTab(page, 'Settings');
  await heading(page, 'Settings').waitFor();
  await tap(page, 'Log out');
});
