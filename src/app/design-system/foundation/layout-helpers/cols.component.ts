import { Component } from '@angular/core';

/** A row of `zt-col`s of equal width. The attribute `zt-cols-space-between` spreads its children out. */
@Component({
  selector: 'zt-cols',
  template: '<ng-content />',
  styles: `
    :host {
      display: flex;
      gap: 20px;
    }

    :host(.zt-envelope-item) {
      align-items: flex-start;
      margin-bottom: var(--zt-space-1);
    }

    :host([zt-cols-space-between]) {
      justify-content: space-between;
    }
  `,
})
export class ColsComponent {}

@Component({
  selector: 'zt-col',
  template: '<ng-content />',
  styles: `
    :host {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class ColComponent {}
