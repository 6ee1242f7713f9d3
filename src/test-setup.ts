import '@testing-library/jest-dom/vitest';
import { afterEach } from 'vitest';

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

// lottie-web draws one pixel on a canvas while it loads.
HTMLCanvasElement.prototype.getContext = (() => ({ fillRect: nothing })) as never;

// Overlays live below <body>, outside the test's own container.
afterEach(() => {
  localStorage.clear();
  const overlays =
    'ion-modal, ion-popover, ion-alert, ion-toast, ion-action-sheet, .cdk-overlay-container';
  document.querySelectorAll(overlays).forEach((element) => element.remove());
});
