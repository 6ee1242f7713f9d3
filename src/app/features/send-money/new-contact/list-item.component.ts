/*
 * Draws a row as a link, a button or a plain block, depending on its inputs, with the same content
 * in each. The accessories are projected once, into the `ends` template, which the chosen branch
 * then renders, because projected content can't fill the same slot repeated in several branches.
 */
import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, input, output } from '@angular/core';

/** A row with something at either end: a button, a link, or only a row. */
@Component({
  selector: 'w-list-item',
  imports: [NgTemplateOutlet],
  template: `
    @if (href()) {
      <a class="row" [href]="href()"><ng-container [ngTemplateOutlet]="ends" /></a>
    } @else if (isClickable()) {
      <button type="button" class="row" (click)="itemClick.emit($event)">
        <ng-container [ngTemplateOutlet]="ends" />
      </button>
    } @else {
      <div class="row"><ng-container [ngTemplateOutlet]="ends" /></div>
    }

    <ng-template #ends>
      <ng-content select="[list-item-left-accessory]" />
      <ng-content select="[list-item-right-accessory]" />
    </ng-template>
  `,
  styles: `
    .row {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      justify-content: space-between;
      width: 100%;
      min-height: 64px;
      padding: var(--zt-space-3) var(--zt-space-4);
      border: 0;
      background: none;
      color: inherit;
      font: var(--zt-font-body);
      text-align: start;
      text-decoration: none;
    }
  `,
})
export class ListItemComponent {
  /**
   * Written as a bare attribute, without a value, it counts as true.
   */
  readonly isClickable = input(false, { transform: booleanAttribute });
  /**
   * Takes precedence: a row with an `href` is a link even if it is clickable too, and then it
   * emits no `itemClick`.
   */
  readonly href = input<string>();
  readonly itemClick = output<Event>();
}
