/*
 * Shows a list of items as buttons and emits the one that is tapped, without changing its
 * `selected` mark itself. The page has to update the items and pass them in again before a tick
 * appears. The number of items is announced through a live region, also when there are none.
 * Styles aren't encapsulated, so they apply by class name across the whole app.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { KebabCasePipe } from '../../foundation/pipes/kebab-case.pipe';

/** Items carry further fields of the page's own and come back as they are. */
export interface SearchableItem {
  /**
   * Shown as the button's text. Two items may share a label, since rows are tracked by their
   * position.
   */
  label: string;
  /**
   * Adds the tick, and tells screen readers "checked" with `multiSelect` on or "pressed" with it
   * off.
   */
  selected?: boolean;
}

export interface SearchableList<T extends SearchableItem = SearchableItem> {
  /**
   * Becomes the heading, and in kebab case its id, by which the list is labelled. Without it both
   * the heading and that reference are left out.
   */
  label?: string;
  /**
   * Read only here: the component neither sorts nor marks the items.
   */
  items: readonly T[];
}

/** The found items. The page marks them as selected and hands the list back. */
@Component({
  selector: 'zt-search-result',
  encapsulation: ViewEncapsulation.None,
  imports: [KebabCasePipe],
  template: `
    <section class="zt-search-result">
      @if (list()?.label; as label) {
        <h2 class="zt-search-result__list-heading" [id]="label | kebabCase">{{ label }}</h2>
      }
      <div class="sr-only" aria-live="polite">
        <p>{{ list()?.items?.length || 'No' }} matched items</p>
      </div>
      @if (list()?.items?.length) {
        <ul
          class="zt-search-result__list"
          [attr.aria-labelledby]="list()?.label ? (list()!.label | kebabCase) : null"
        >
          @for (item of list()!.items; track $index) {
            <li
              class="zt-search-result__list-item"
              [class.zt-search-result__list-item--removed]="removeSelected() && item.selected"
            >
              <button
                type="button"
                class="zt-search-result__label"
                [class.zt-search-result__label--selected]="item.selected"
                [attr.role]="multiSelect() ? 'checkbox' : null"
                [attr.aria-checked]="multiSelect() ? !!item.selected : null"
                [attr.aria-pressed]="!multiSelect() && item.selected ? true : null"
                (click)="selected.emit(item)"
              >
                {{ item.label }}
                @if (item.selected) {
                  <i class="zt-ico zt-ico-check" aria-hidden="true"></i>
                }
              </button>
            </li>
          }
        </ul>
      }
    </section>
  `,
  styles: `
    zt-search-result {
      display: block;
    }
    .zt-search-result__list-heading {
      padding: var(--zt-space-4) 0 var(--zt-space-2);
    }
    .zt-search-result__list {
      margin: 0;
      padding: 0;
      list-style: none;
    }
    .zt-search-result__list-item {
      border-bottom: 1px solid var(--zt-line);
    }
    .zt-search-result__list-item--removed {
      display: none;
    }
    .zt-search-result__label {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--zt-space-3);
      width: 100%;
      min-height: 58px;
      padding: var(--zt-space-3) 0;
      border: 0;
      background: none;
      color: inherit;
      font: var(--zt-font-body);
      text-align: start;
      overflow-wrap: anywhere;
      &:active {
        opacity: 0.6;
      }
    }
    .zt-search-result__label--selected {
      color: var(--zt-link);
      font-weight: 500;
    }
  `,
})
export class SearchResultComponent<T extends SearchableItem> {
  /**
   * Null is treated like an empty list: "No matched items" is announced and no list is rendered.
   */
  readonly list = input<SearchableList<T> | null>(null);
  /**
   * Changes only the role and the state that screen readers get. It sets no limit on how many
   * items are selected; that is up to the page.
   */
  readonly multiSelect = input(false, { transform: booleanAttribute });
  /** Hides what is selected already. */
  readonly removeSelected = input(false, { transform: booleanAttribute });

  /**
   * Emits on each tap, also for an item that is selected already, so the page can take that as
   * deselecting.
   */
  readonly selected = output<T>();
}
