import { Component, ViewEncapsulation } from '@angular/core';

/** Wraps one element of a form or list and keeps the usual distance to what follows. */
@Component({
  selector: 'zt-item',
  encapsulation: ViewEncapsulation.None,
  template: '<ng-content />',
  styles: `
    zt-item {
      display: block;
    }
    zt-item:has(+ zt-item, + p, + section) {
      margin-bottom: var(--zt-item-spacing, 20px);
    }
  `,
})
export class ItemComponent {}
