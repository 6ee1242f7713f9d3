import { Component, signal, TemplateRef, viewChild } from '@angular/core';

/** One slide of `zt-slide-show`, which draws its content. */
@Component({
  selector: 'zt-slide-show-item',
  template: `
    <ng-template><ng-content /></ng-template>
  `,
})
export class SlideShowItemComponent {
  readonly content = viewChild.required(TemplateRef);
  /** Set by the slide show. Content that moves starts when this turns true. */
  readonly inFront = signal(false);
}
