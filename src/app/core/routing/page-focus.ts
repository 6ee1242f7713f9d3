import { topOverlay } from '../overlays/top-overlay';

/** A loading page has no title, but says what it does. */
const titles = ['h1:not(:empty), [aria-level="1"]', '[role="status"]:not(:empty)'];

const overlays = 'ion-loading, ion-modal, ion-popover';

const canBeSeen = (element: Element) =>
  element.checkVisibility({ visibilityProperty: true }) && !element.closest('[aria-hidden="true"]');

const hasFocus = (page: Element) => page.contains(document.activeElement);

function focusTitle(page: HTMLElement): void {
  const title =
    titles
      .flatMap((selector) => [...page.querySelectorAll<HTMLElement>(selector)])
      .find(canBeSeen) ?? page;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}

/**
 * A tap leaves a caret in the text, and the browser looks for its place anew with each frame: on a hidden page that
 * takes as long as all else that scrolling costs.
 */
function dropCaret(): void {
  if (!document.activeElement?.matches('input, textarea')) {
    getSelection()?.removeAllRanges();
  }
}

/**
 * Keyboard and screen reader go on where the customer looks: a new page or sheet begins at its title, and back on
 * a page they find what they had used there. Whoever has put the focus into the page, such as a field, keeps it.
 */
export function moveFocusWithPages(): void {
  const usedLast = new WeakMap<Element, Element>();
  let lastFocused: Element | undefined;
  let page: HTMLElement | undefined;

  const enterPage = (page: HTMLElement, back: Element | undefined) => {
    // A field would open the phone's keyboard.
    if (back instanceof HTMLElement && canBeSeen(back) && !back.matches('input, textarea')) {
      back.focus({ preventScroll: true });
    }
    if (!hasFocus(page)) {
      focusTitle(page);
    }
  };

  document.addEventListener('focusin', ({ target }) => {
    // Titles are not used.
    if (target instanceof HTMLElement && target.tabIndex >= 0 && !target.closest(overlays)) {
      lastFocused = target;
    }
  });
  // Ionic's events don't bubble, but they can be caught on their way down.
  const onPage = (event: string, listener: (page: HTMLElement) => void) =>
    document.addEventListener(
      event,
      ({ target }) => {
        // The tabs tell of themselves and of the page that they show; dialogs take the focus themselves.
        const isPage = target instanceof HTMLElement && !target.querySelector('ion-router-outlet');
        if (isPage && !target.closest('ion-popover')) {
          listener(target);
        }
      },
      true,
    );
  onPage('ionViewWillLeave', (left) => {
    if (lastFocused && left.contains(lastFocused)) {
      usedLast.set(left, lastFocused);
    } else {
      usedLast.delete(left);
    }
  });
  const enter = (entered: HTMLElement) => {
    if (entered.closest('ion-modal')) {
      if (!hasFocus(entered)) {
        focusTitle(entered);
      }
      return;
    }
    page = entered;
    const isRead = document.activeElement?.matches('.zt-screen-reader-header');
    if (!isRead && !hasFocus(page) && !topOverlay()) {
      enterPage(page, usedLast.get(page));
    }
  };
  // Once the page is drawn: to look for the title before would have the browser lay it out twice.
  onPage('ionViewDidEnter', (entered) =>
    setTimeout(() => {
      enter(entered);
      dropCaret();
    }),
  );

  // What opened a sheet may be gone with its page when the sheet closes.
  for (const event of ['ionLoadingDidDismiss', 'ionModalDidDismiss', 'ionPopoverDidDismiss']) {
    document.addEventListener(event, () =>
      setTimeout(() => {
        const active = document.activeElement;
        const isLost = !active || active === document.body || !active.checkVisibility();
        if (page && isLost && !topOverlay()) {
          enterPage(page, page.contains(lastFocused ?? null) ? lastFocused : usedLast.get(page));
        }
      }),
    );
  }
}
