import type { ElementRef } from '@angular/core';

/** The keyboard has opened by then. */
const keyboardDelay = 300;

/** The global styles stop momentum scrolling on iOS while the body carries it. */
const disableScroll = 'disable-momentum-scroll';

export const keyboardScrollHelpers = {
  moveInputIntoViewport(input: ElementRef<HTMLElement> | null | undefined): void {
    setTimeout(() => {
      const element = input?.nativeElement;
      if (element && element.getBoundingClientRect().bottom > window.innerHeight) {
        element.scrollIntoView(false);
      }
    }, keyboardDelay);
  },

  /** While a sheet is open. */
  addCssAttributeToDisableScroll(): void {
    document.body.setAttribute(disableScroll, 'true');
  },

  removeCssAttributeToEnableScroll(): void {
    document.body.removeAttribute(disableScroll);
  },
};
