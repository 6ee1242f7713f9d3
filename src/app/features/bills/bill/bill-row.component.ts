/*
 * Lays out one bill as a row: its picture, its name above a line of secondary text, and then
 * whatever the parent projects. The icon and the name come from the bill, but the second line is
 * an input of its own, so each list can say something different there. The row keeps no state and
 * emits nothing.
 */
import { Component, input } from '@angular/core';
import type { Bill } from '../../../data/bills/bill';
import { BillPictureComponent } from '../bill-picture.component';

/** A bill in a list. What can be done with it stands at the end. */
@Component({
  selector: 'mb-bill-row',
  imports: [BillPictureComponent],
  template: `
    <mb-bill-picture [iconUrl]="bill().iconUrl" />
    <span class="texts">
      <span class="name">{{ bill().name }}</span>
      <span class="font-secondary">{{ description() }}</span>
    </span>
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap; // with large text what stands at the end moves below
      gap: 0 var(--zt-space-4);
      align-items: center;
      width: 100%;
      min-height: 64px;
      padding: var(--zt-space-3) var(--zt-space-4);
      text-align: start;
    }

    .texts {
      display: grid;
      flex: 1 1 6rem;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    :host ::ng-deep > :last-child {
      margin-inline-start: auto;
    }

    .name {
      font: 500 1rem/1.35 var(--zt-font-family);
    }
  `,
})
export class BillRowComponent {
  readonly bill = input.required<Bill>();
  /**
   * This is not the bill's own description: the parent has to work out the text and pass it.
   */
  readonly description = input.required<string>();
}
