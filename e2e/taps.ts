import type { Locator, Page } from 'playwright-core';

interface TapWindow {
  isTapMissed?: boolean;
}

/** In the page: notes whether a tap has reached what lies under it. */
export function noteTaps(): void {
  const taps = window as TapWindow;
  window.addEventListener(
    'click',
    (tap) => {
      if (tap.detail === 1) {
        taps.isTapMissed = true;
      }
      const reached = () => (taps.isTapMissed = false);
      tap.composedPath()[0]?.addEventListener('click', reached, { capture: true, once: true });
    },
    true,
  );
}

/**
 * Where a page or dialog has just changed, the app takes another tap on the same spot for a part of the last one, and
 * ignores it. People tap again then, and so does each `click()` and `dblclick()` of a journey.
 */
export function tapUntilHeard(page: Page): void {
  const anyPlace: Locator = Object.getPrototypeOf(page.locator('html'));
  for (const kind of ['click', 'dblclick'] as const) {
    const press = anyPlace[kind];
    if (press.name === 'pressUntilHeard') {
      continue;
    }
    anyPlace[kind] = async function pressUntilHeard(this: Locator, options) {
      const isMissed = () => this.page().evaluate(() => (window as TapWindow).isTapMissed);
      const patience = Date.now() + 5000;
      do {
        await press.call(this, options);
      } while (!options?.trial && Date.now() < patience && (await isMissed().catch(() => false)));
    };
  }
}
