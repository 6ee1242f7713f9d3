/*
 * Renders a row that says how many offset accounts belong to the other borrower, with a dividing
 * line above unless it comes first in its parent.
 */
import { Component, input } from '@angular/core';
import { PluralisePipe } from '../../../design-system/foundation/pipes/pluralise.pipe';

/** Offsets that the customer does not see: how many, and whose. */
@Component({
  selector: 'mb-other-borrowers-offsets',
  imports: [PluralisePipe],
  template: `
    <p class="name">{{ count() }} individual {{ 'account' | pluralise: count() }}</p>
    <p class="font-secondary">Owned by the other borrower</p>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--zt-space-3) var(--zt-space-4);
    }
    :host:not(:first-child) {
      background: linear-gradient(var(--zt-line), var(--zt-line)) 16px 0 / 100% 1px no-repeat;
    }
    .name {
      font-weight: 500;
    }
  `,
})
export class OtherBorrowersOffsetsComponent {
  /**
   * The review page renders the row only for numbers above zero; the row itself does not hide at
   * 0.
   */
  readonly count = input.required<number>();
}
