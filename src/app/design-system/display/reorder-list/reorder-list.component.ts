import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  contentChild,
  input,
  output,
  TemplateRef,
  ViewEncapsulation,
} from '@angular/core';
import type { ReorderEndCustomEvent } from '@ionic/angular';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';
import { IconComponent } from '../../foundation/icon/icon.component';

interface ReorderItem {
  id: string;
  /** What screen readers call it. */
  label: string;
}

/**
 * Rows that customers drag into another order. `#row` is a row's template; `#lead` goes before it and, unlike
 * the row, can hold buttons. The order changes when the host hands the items back in the new one.
 *
 *     <zt-reorder-list [items]="plants()" (moved)="move($event.from, $event.to)">
 *       <ng-template #row let-plant>{{ plant.label }}</ng-template>
 *     </zt-reorder-list>
 */
@Component({
  selector: 'zt-reorder-list',
  imports: [IconComponent, IonReorder, IonReorderGroup, NgTemplateOutlet],
  encapsulation: ViewEncapsulation.None,
  template: `
    <ion-reorder-group [disabled]="false" (ionReorderEnd)="drop($event)">
      @for (item of items(); track item.id; let i = $index) {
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
                (click)="moved.emit({ from: i, to: i - 1 })"
              >
                <zt-icon iconName="chevron-up" />
              </button>
            }
            @if (!$last) {
              <button
                type="button"
                [attr.aria-label]="'Move ' + item.label + ' down'"
                (click)="moved.emit({ from: i, to: i + 1 })"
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
export class ReorderListComponent {
  readonly items = input.required<readonly ReorderItem[]>();

  readonly moved = output<{ from: number; to: number }>();

  protected readonly row = contentChild.required('row', { read: TemplateRef });
  protected readonly lead = contentChild('lead', { read: TemplateRef });

  protected drop({ detail: { from, to, complete } }: ReorderEndCustomEvent): void {
    this.moved.emit({ from, to });
    complete(false); // the rows follow the host's order
  }
}

/** The list with one item in another place. */
export function moveItem<T>(list: readonly T[], from: number, to: number): T[] {
  const moved = [...list];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}
