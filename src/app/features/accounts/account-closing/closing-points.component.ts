import { Component } from '@angular/core';

/** A list of what to know before an account is closed. */
@Component({
  selector: 'ul[mb-closing-points]',
  template: '<ng-content />',
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-3);
      margin: 0;
      padding: var(--zt-space-4);
      padding-inline-start: calc(var(--zt-space-4) + 1.2em);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }
  `,
})
export class ClosingPointsComponent {}
