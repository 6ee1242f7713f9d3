import { afterRenderEffect, Directive, ElementRef, inject, input } from '@angular/core';

/** Moves the focus to its element each time the condition becomes true. The element must be focusable. */
@Directive({ selector: '[zt-focus-element]' })
export class FocusElementDirective {
  readonly focus = input(false, { alias: 'zt-focus-element' });

  constructor() {
    const element: HTMLElement = inject(ElementRef).nativeElement;
    afterRenderEffect(() => {
      if (this.focus()) {
        // It may still be on its way into view.
        element.focus({ preventScroll: true });
      }
    });
  }
}
