/*
 * Lists the categories of one group as buttons that act as checkboxes. It stores no selection: a
 * tick shows when the id of a category is in selectedCategories, and a tap only emits that id. The
 * parent has to update its list and pass it back in before the tick changes.
 */
import { Component, input, output } from '@angular/core';
import type { TransactionCategoryGroup } from '../../../data/transactions/transaction-categories';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { TransactionCategoryIconComponent } from '../../../design-system/foundation/icon/transaction-category-icon.component';

/** Categories that belong together, to tick. */
@Component({
  selector: 'zt-transaction-category-group',
  imports: [IconComponent, TransactionCategoryIconComponent],
  template: `
    <h2>{{ categoryGroup().name }}</h2>
    <div class="tile">
      @for (category of categoryGroup().categories; track category.id) {
        @let isSelected = selectedCategories().includes(category.id);
        <button
          type="button"
          role="checkbox"
          zt-tap-state
          [attr.aria-checked]="isSelected"
          (click)="selectItem.emit(category.id)"
        >
          <zt-transaction-category-icon [categoryId]="category.id" />
          <span>{{ category.name }}</span>
          @if (isSelected) {
            <zt-icon iconName="check" />
          }
        </button>
      }
    </div>
  `,
  styles: `
    @use '../../../../styles/hairline' as *;

    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-3);
      font: var(--zt-font-h3);
    }

    .tile {
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    button {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      width: 100%;
      min-height: 58px;
      padding: var(--zt-space-2) var(--zt-space-4);
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
    }

    button + button {
      @include hairline;
    }

    [aria-checked='true'] {
      color: var(--zt-link);
    }

    span {
      flex: 1;
    }
  `,
})
export class TransactionCategoryGroupComponent {
  readonly categoryGroup = input.required<TransactionCategoryGroup>();
  /**
   * Pass a new array for each change. Signal inputs compare by identity, so pushing into the old
   * one would leave the ticks as they were. Without a binding, nothing is ticked.
   */
  readonly selectedCategories = input<readonly number[]>([]);
  /**
   * Ticking and clearing look alike here: with 3 and 7 selected, a tap on 7 emits 7, and so does
   * the next one. The receiver must tell from its own list whether to add or remove.
   */
  readonly selectItem = output<number>();
}
