/*
 * Shows a centred hint in place of a breakdown, worded by the direction of the money.
 */
import { Component, input } from '@angular/core';
import type { AmountTransactionType } from '../../../data/transactions/transactions';

/** What will stand here once there is money to break down. */
@Component({
  selector: 'mb-breakdown-hint',
  host: { class: 'font-secondary' },
  template: `
    @if (direction() === 'incoming') {
      Start receiving money so we can automatically break it down by salary, investments, merchants
      and more.
    } @else {
      Start transacting so we can automatically break it down by groceries, subscriptions, shopping,
      merchants and more.
    }
  `,
  styles: `
    :host {
      display: block;
      margin: var(--zt-space-5) 0;
      text-align: center;
    }
  `,
})
export class BreakdownHintComponent {
  /**
   * Only 'incoming' selects the text about receiving money; any other value falls to the one about
   * transacting. Being required, it must be bound by each parent template.
   */
  readonly direction = input.required<AmountTransactionType>();
}
