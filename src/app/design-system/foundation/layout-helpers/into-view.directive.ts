import { afterNextRender, Directive, ElementRef, inject } from '@angular/core';

/** For what opens at the end of a page, where its button would cover it. */
@Directive({ selector: '[zt-into-view]' })
export class IntoViewDirective {
  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => host.scrollIntoView({ block: 'nearest' }));
  }
}
