import { Component } from '@angular/core';

/** A part of a sentence that a tap changes. It breaks over lines like any other word, which a `<button>` can't. */
@Component({
  selector: 'zt-text-button',
  template: '<ng-content />',
  host: {
    role: 'button',
    tabindex: '0',
    '(keydown.enter)': 'press($event)',
    '(keydown.space)': 'press($event)',
  },
  styles: `
    :host {
      color: var(--zt-review-link-colour);
      cursor: pointer;
      text-decoration: underline;
      text-decoration-thickness: 2px;
      text-underline-offset: 5px;
      text-decoration-color: color-mix(in srgb, currentcolor 35%, transparent);

      &:active {
        opacity: 0.6;
      }
    }
  `,
})
export class TextButtonComponent {
  protected press(event: Event): void {
    event.preventDefault();
    (event.currentTarget as HTMLElement).click();
  }
}
