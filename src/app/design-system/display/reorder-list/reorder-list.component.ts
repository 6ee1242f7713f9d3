/*
 * Draws items as rows that can be dragged by a handle or moved one place with buttons. Both ways
 * end in `move`, which puts a reordered copy into the `items` model, and that tells the parent.
 * Ionic supplies the positions of a drag, while the rows on screen follow from Angular rendering
 * the new order.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChild, model, TemplateRef, ViewEncapsulation } from '@angular/core';
import type { ReorderEndCustomEvent } from '@ionic/angular';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';
import { IconComponent } from '../../foundation/icon/icon.component';

interface ReorderItem {
  /**
   * Must be unique: the rows are tracked by it, and `step` looks the item up with it.
   */
  id: string;
  /** What screen readers call it. */
  label: string;
}

/**
 * Rows that customers drag into another order. `#row` is a row's template; `#lead` goes before it and, unlike
 * the row, can hold buttons.
 *
 *     <zt-reorder-list [items]="plants()" (itemsChange)="save($event)">
 *       <ng-template #row let-plant>{{ plant.label }}</ng-template>
 *     </zt-reorder-list>
 */
@Component({
  selector: 'zt-reorder-list',
  imports: [IconComponent, IonReorder, IonReorderGroup, NgTemplateOutlet],
  encapsulation: ViewEncapsulation.None,
  template: `
    <ion-reorder-group [disabled]="false" (ionReorderEnd)="drop($event)">
      @for (item of items(); track item.id) {
        <div class="zt-reorder-list__row" zt-automation-id="reorder-list-row">
          @if (lead(); as lead) {
            <ng-container
              [ngTemplateOutlet]="lead"
              [ngTemplateOutletContext]="{ $implicit: item }"
            />
          }
          <ion-reorder class="zt-reorder-list__handle">
            <span class="zt-reorder-list__text">
              <ng-container
                [ngTemplateOutlet]="row()"
                [ngTemplateOutletContext]="{ $implicit: item }"
              />
            </span>
            <zt-icon class="zt-reorder-list__icon" iconName="menu" iconLabel="Menu" />
          </ion-reorder>
          <!-- For those who cannot drag; they show with the focus. -->
          <span class="zt-reorder-list__moves">
            @if (!$first) {
              <button
                type="button"
                [attr.aria-label]="'Move ' + item.label + ' up'"
                (click)="step(item.id, -1)"
              >
                <zt-icon iconName="chevron-up" />
              </button>
            }
            @if (!$last) {
              <button
                type="button"
                [attr.aria-label]="'Move ' + item.label + ' down'"
                (click)="step(item.id, 1)"
              >
                <zt-icon iconName="chevron-down" />
              </button>
            }
          </span>
        </div>
      }
    </ion-reorder-group>
  `,
  styleUrl: './reorder-list.component.scss',
})
export class ReorderListComponent<Item extends ReorderItem> {
  /**
   * Setting this model emits `itemsChange`. The parent's array is not changed in place.
   */
  readonly items = model.required<readonly Item[]>();

  /**
   * `read` makes the query return the template that the outlet needs. The item is its implicit
   * context, hence `let-plant` without a value.
   */
  protected readonly row = contentChild.required('row', { read: TemplateRef });
  protected readonly lead = contentChild('lead', { read: TemplateRef });

  /** From where the item is by now: the second of two quick taps comes before the rows have moved. */
  protected step(id: string, by: number): void {
    // With A, B, C, two quick taps on A's "down" find it at 0 and then at 1, so it ends last. An
    // index kept from rendering would be 0 twice, and the second tap would undo the first.
    const from = this.items().findIndex((item) => item.id === id);
    this.move(from, from + by);
  }

  /**
   * Ionic waits for `complete` before it ends the drag. With false it leaves the order of the
   * elements alone; otherwise both it and Angular would move the row.
   */
  protected drop({ detail: { from, to, complete } }: ReorderEndCustomEvent): void {
    this.move(from, to);
    complete(false); // Angular moves the rows
  }

  private move(from: number, to: number): void {
    const items = [...this.items()];
    // The inner `splice` runs first, as an argument, so `to` counts in the list without the item:
    // A, B, C, D from 0 to 2 becomes B, C, A, D. `Math.max` is for a second quick "up" on a row
    // that is already first: -1 would count from the end.
    items.splice(Math.max(to, 0), 0, ...items.splice(from, 1));
    // A new array each time, so `itemsChange` fires even if the order came out the same.
    this.items.set(items);
  }
}
