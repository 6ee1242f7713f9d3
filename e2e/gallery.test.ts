/*
 * Checks the accessibility of each widget that the gallery links to, first in the theme it opens
 * with and then in the dark one. Six pages share one list of stories, and what they find is
 * gathered and reported together at the end.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { assertAccessible, useApp } from './app.ts';

const app = useApp();
const pagesAtOnce = 6;

test('every widget in the gallery is accessible in both themes', async () => {
  const index = await app.open('/gallery');
  const links = index.locator('a[href^="/gallery/"]');
  await links.first().waitFor();
  const stories = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href')!));
  assert.ok(stories.length > 0, 'the gallery is empty');

  const problems: string[] = [];
  const visitStories = async () => {
    const page = await app.open('/gallery');
    // Taking a story off the list is one uninterrupted step, so no two pages get the same one. A
    // failure is noted and the page goes on to the next story.
    for (let story = stories.pop(); story; story = stories.pop()) {
      try {
        await page.goto(new URL(story, page.url()).href);
        await page.locator('[data-story-ready]').waitFor();
        await assertAccessible(page);
        // As the app does when the device turns dark. To load each story again would take most of the time.
        await page.evaluate(() => document.documentElement.setAttribute('app-theme', 'dark'));
        await assertAccessible(page);
      } catch (error) {
        problems.push(`${story}: ${(error as Error).message}`);
      }
    }
  };
  await Promise.all(Array.from({ length: pagesAtOnce }, visitStories));
  assert.deepEqual(problems, []);
});
