import '@testing-library/jest-dom/vitest';
import { configure } from '@testing-library/dom';
import { config, TimeoutError } from 'rxjs';
import { afterAll, afterEach, vi } from 'vitest';

// A busy machine takes more than the default second to load the lazy parts of a page.
const patience = 20_000;
vi.setConfig({ testTimeout: 2 * patience });
configure({ asyncUtilTimeout: patience });
const { waitFor } = vi;
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: patience, ...options });

// Nothing scrolls here.
Element.prototype.scrollIntoView = () => undefined;

// Ionic's elements are drawn frame by frame, one queue for all files. A frame that waits in stopped time
// would hold up every one that follows.
const { useRealTimers } = vi;
vi.useRealTimers = () => {
  for (let frames = 0; vi.isFakeTimers() && vi.getTimerCount() > 0 && frames < 5; frames++) {
    vi.advanceTimersToNextFrame();
  }
  return useRealTimers();
};

// Requests that a test has left open run out long after it, in the middle of another.
config.onUnhandledError = (error) => {
  if (!(error instanceof TimeoutError)) {
    throw error;
  }
};

const nothing = () => undefined;
class NoObserver {
  observe = nothing;
  unobserve = nothing;
  disconnect = nothing;
}
Object.assign(globalThis, { ResizeObserver: NoObserver, IntersectionObserver: NoObserver });

// jsdom has no media queries.
globalThis.matchMedia ??= ((media: string) => ({
  media,
  matches: false,
  addEventListener: nothing,
  removeEventListener: nothing,
})) as never;

// lottie-web looks every 100 ms whether the page is complete, perhaps after the last test, when there is none.
const { setInterval } = globalThis;
const ticking: ReturnType<typeof setInterval>[] = [];
globalThis.setInterval = ((...args: Parameters<typeof setInterval>) => {
  const id = setInterval(...args);
  ticking.push(id);
  return id;
}) as typeof setInterval;
afterAll(() => {
  ticking.forEach((id) => clearInterval(id));
  globalThis.setInterval = setInterval;
});

// lottie-web draws one pixel on a canvas while it loads.
HTMLCanvasElement.prototype.getContext = (() => ({ fillRect: nothing })) as never;

// Overlays live below <body>, outside the test's own container.
afterEach(() => {
  localStorage.clear();
  const overlays =
    'ion-modal, ion-popover, ion-alert, ion-toast, ion-action-sheet, .cdk-overlay-container';
  document.querySelectorAll(overlays).forEach((element) => element.remove());
});
