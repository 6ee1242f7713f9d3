import { test } from 'node:test';
import { assertAccessible, useApp } from './app.ts';

const app = useApp();

test('every widget in the gallery is accessible in both themes', async (t) => {
  const index = await app.open('/gallery');
  const stories = await index
    .locator('a[href^="/gallery/"]')
    .evaluateAll((links) => links.map((link) => link.getAttribute('href')!));

  for (const theme of ['light', 'dark']) {
    for (const story of stories) {
      await t.test(`${story} ${theme}`, async () => {
        const page = await app.open(`${story}?theme=${theme}`);
        await page.locator('[data-story-ready]').waitFor();
        await assertAccessible(page);
      });
    }
  }
});
