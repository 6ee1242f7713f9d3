const overlays = 'ion-modal, ion-popover';

/** A loading page has no title, but says what it does. */
const titles = ['h1:not(:empty), [aria-level="1"]', '[role="status"]:not(:empty)'];

const canBeSeen = (element: Element) =>
  element.checkVisibility({ visibilityProperty: true }) && !element.closest('[aria-hidden="true"]');

/**
 * Keyboard and screen reader go on where the customer looks: a new page begins at its title, and back on a
 * page they find what they had used there. Whoever has put the focus into the page, such as a field, keeps it.
 */
export function moveFocusWithPages(document: Document): void {
  const usedLast = new WeakMap<Element, Element>();
  let lastFocused: Element | undefined;
  let page: HTMLElement | undefined;

  const enterPage = () => {
    const back = page && usedLast.get(page);
    // A field would open the phone's keyboard.
    if (back instanceof HTMLElement && canBeSeen(back) && !back.matches('input, textarea')) {
      back.focus({ preventScroll: true });
    }
    if (!page || page.contains(document.activeElement)) {
      return;
    }
    const title =
      titles
        .flatMap((selector) => [...page!.querySelectorAll<HTMLElement>(selector)])
        .find(canBeSeen) ?? page;
    title.tabIndex = -1;
    title.focus({ preventScroll: true });
  };

  document.addEventListener('focusin', ({ target }) => {
    if (target instanceof Element && !target.closest(overlays)) {
      lastFocused = target;
    }
  });
  // Ionic's events don't bubble, but they can be caught on their way down.
  const onPage = (event: string, listener: (page: HTMLElement) => void) =>
    document.addEventListener(
      event,
      ({ target }) => {
        // The tabs tell of themselves and of the page that they show.
        if (target instanceof HTMLElement && !target.querySelector('ion-router-outlet')) {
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
  onPage('ionViewDidEnter', (entered) => {
    page = entered;
    const holder = document.activeElement?.closest(`.zt-screen-reader-header, ${overlays}`);
    if (!holder && !entered.contains(document.activeElement)) {
      enterPage();
    }
  });

  // What opened a sheet may be gone with its page when the sheet closes.
  for (const event of ['ionModalDidDismiss', 'ionPopoverDidDismiss']) {
    document.addEventListener(event, () =>
      setTimeout(() => {
        const active = document.activeElement;
        if (!active || active === document.body || !active.checkVisibility()) {
          enterPage();
        }
      }),
    );
  }
}
