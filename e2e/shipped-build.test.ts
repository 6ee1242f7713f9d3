import assert from 'node:assert/strict';
import { test } from 'node:test';
import { useApp } from './app.ts';
import { logIn } from './log-in.ts';

// The other journeys run on a build with settings and files of their own. This one needs `npm run build`.
const app = useApp('dist/app/browser');

test('the build that ships starts with few files, and a customer logs in', async () => {
  const page = await app.open('/');
  await page.locator('page-onboarding-welcome svg').waitFor(); // its picture moves: the last file is there
  const files = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(({ name }) => name),
  );
  assert.ok(files.length <= 11, files.join('\n')); // each costs an old phone time
  await logIn(page);
});
