import { Component } from '@angular/core';

/** Above the button of a page: `<mb-confirmation-line zt-pre-action />`. */
@Component({
  selector: 'mb-confirmation-line',
  template: 'By continuing, you confirm that the above information is correct.',
  styles: `
    :host {
      display: block;
      margin-bottom: var(--zt-space-4);
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      text-align: center;
    }
  `,
})
export class ConfirmationLineComponent {}
