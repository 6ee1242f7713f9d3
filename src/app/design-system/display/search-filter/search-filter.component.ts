/*
 * Filters a list by the typed keyword and passes the customer's choice on to the page. `search`
 * stores the keyword in a signal, from which `displayList` is worked out again through
 * `filterItems`. The page's list itself is never changed.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '../../foundation/button/button.component';
import { SearchBarComponent } from '../search-bar/search-bar.component';
import {
  SearchableItem,
  SearchableList,
  SearchResultComponent,
} from '../search-result/search-result.component';

/** A whole page that searches in a list. What begins with the text comes before what holds it further in. */
@Component({
  selector: 'zt-search-filter',
  encapsulation: ViewEncapsulation.None,
  imports: [ButtonComponent, IonContent, SearchBarComponent, SearchResultComponent],
  templateUrl: './search-filter.component.html',
  styleUrl: './search-filter.component.scss',
})
export class SearchFilterComponent<T extends SearchableItem> {
  readonly list = input<SearchableList<T> | null>(null);
  /** The page's own content stands in place of the list until something is typed. */
  readonly showInitialContent = input(false, { transform: booleanAttribute });
  readonly title = input<string>();
  readonly subTitle = input<string>();
  readonly searchLabel = input<string>();
  readonly hasCancel = input(true);
  readonly hasSeparator = input(false, { transform: booleanAttribute });
  readonly noResultsText = input<string>();
  readonly submitTitle = input<string>();
  readonly multiSelect = input(false, { transform: booleanAttribute });
  readonly removeSelected = input(false, { transform: booleanAttribute });

  readonly selected = output<T>();
  readonly cancelled = output<void>();
  readonly noResultsFound = output<string | null>();
  readonly apply = output<void>();

  protected readonly keyword = signal<string | null>(null);
  protected readonly displayList = computed(() => filterItems(this.keyword(), this.list()));

  protected search(keyword: string | null): void {
    this.keyword.set(keyword);
    // Reads the result for the keyword just set. A list that is null or empty counts as no results
    // too, whatever was typed.
    if (!this.displayList()?.items.length) {
      this.noResultsFound.emit(keyword);
    }
  }

  /**
   * Taking the focus from the active element closes the on-screen keyboard.
   */
  protected hideKeyboard(): void {
    (document.activeElement as HTMLElement | null)?.blur();
  }
}

/**
 * An empty list gives null, and a blank keyword gives back the very same list. Otherwise the
 * result is a new list holding the same item objects.
 */
export function filterItems<T extends SearchableItem>(
  keyword: string | null | undefined,
  list: SearchableList<T> | null | undefined,
): SearchableList<T> | null {
  if (!list?.items?.length) {
    return null;
  }
  const text = keyword?.trim().toLowerCase();
  if (!text) {
    return list;
  }
  // For "an", Andorra and Angola give 0, France and Iran give 2. Each group keeps its order from
  // the list, and items at -1 fall into neither.
  const positions = list.items.map((item) => item.label.toLowerCase().indexOf(text));
  return {
    ...list,
    items: [
      ...list.items.filter((_, i) => positions[i] === 0),
      ...list.items.filter((_, i) => positions[i] > 0),
    ],
  };
}
