import type { Locator, Page } from 'playwright-core';

interface TapWindow {
  isTapMissed?: boolean;
}

/** In the page: notes whether a tap has reached what lies under it. */
function noteTaps(): void {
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

const pages = new WeakSet<Page>();
let isTaught = false;

/**
 * Where a page or dialog has just changed, the app takes another tap on the same spot for a part of the last one, and
 * ignores it. People tap again then, and so does each `click()` and `dblclick()` from now on.
 */
export async function tapUntilHeard(page: Page): Promise<void> {
  if (!pages.has(page)) {
    pages.add(page);
    await page.addInitScript(noteTaps);
    await page.evaluate(noteTaps);
  }
  if (!isTaught) {
    isTaught = true;
    const anyPlace: Locator = Object.getPrototypeOf(page.locator('html'));
    teach(anyPlace, 'click');
    teach(anyPlace, 'dblclick');
  }
}

function teach(anyPlace: Locator, kind: 'click' | 'dblclick'): void {
  const press = anyPlace[kind];
  anyPlace[kind] = async function (this: Locator, options) {
    const isMissed = () => this.page().evaluate(() => (window as TapWindow).isTapMissed);
    const patience = Date.now() + 5000;
    do {
      await press.call(this, options);
    } while (!options?.trial && Date.now() < patience && (await isMissed().catch(() => false)));
  };
  // Whoever has changed it before knows it by its name.
  Object.defineProperty(anyPlace[kind], 'name', { value: press.name });
}
