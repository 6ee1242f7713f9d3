import { afterNextRender, Directive, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/** Lets the keyboard scroll a page on which there may be nothing else to tab to. */
@Directive({ selector: 'ion-content[ztKeyboardScroll]' })
export class KeyboardScrollDirective {
  constructor() {
    const content = inject(IonContent);
    afterNextRender(async () => {
      const scroller = await content.getScrollElement();
      scroller.tabIndex = 0;
    });
  }
}
