/*
 * Joins a search bar to a result list and leaves the fetching to the parent. A term from the bar
 * goes out through `searchStarted`; the parent then sets `searching` and `searchResult`, which
 * come back in as inputs. `hasInput` decides between the results and the projected content, and it
 * changes with the bar's events, with `clearInput()` and with a new `defaultValue`.
 */
import { Component, input, linkedSignal, output, viewChild } from '@angular/core';
import { SearchBarComponent } from '../../display/search-bar/search-bar.component';
import {
  SearchableItem,
  SearchableList,
  SearchResultComponent,
} from '../../display/search-result/search-result.component';

/**
 * A search bar over a list that the page fetches. Content marked `zt-search-async-additional-content`
 * stands under the results, other content in their place until something is looked for.
 */
@Component({
  selector: 'zt-search-async',
  imports: [SearchBarComponent, SearchResultComponent],
  host: { '[class.zt-search-async--searching]': 'searching()' },
  template: `
    <zt-search-bar
      [hasCancel]="hasCancel()"
      [hasSearch]="hasSearch()"
      [isLoading]="searching()"
      [showSearchIcon]="showSearchIcon()"
      [placeholder]="placeholder()"
      [defaultValue]="defaultValue()"
      [searchLabel]="searchLabel()"
      [searchTermMinlength]="searchTermMinlength()"
      (changed)="search($event)"
      (submitted)="search($event)"
      (cleared)="search(null)"
      (cancelled)="cancelled.emit()"
    />
    @if (hasInput() || !showInitialContent()) {
      <zt-search-result [list]="searchResult()" (selected)="selected.emit($event)" />
    } @else {
      <ng-content />
    }
    @if (hasInput()) {
      <ng-content select="[zt-search-async-additional-content]" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class SearchAsyncComponent<T extends SearchableItem> {
  /**
   * While false, the result list stands there from the start, even before anything is typed.
   */
  readonly showInitialContent = input(false);
  readonly hasCancel = input(true);
  readonly hasSearch = input(false);
  readonly searching = input(false);
  readonly showSearchIcon = input(true);
  readonly placeholder = input<string>();
  readonly defaultValue = input<string | null>();
  readonly searchResult = input<SearchableList<T> | null>(null);
  readonly searchLabel = input<string>();
  /** Fewer characters start no search. */
  readonly searchTermMinlength = input(0);

  readonly searchStarted = output<string>();
  readonly selected = output<T>();
  readonly cancelled = output<void>();
  readonly cleared = output<true>();

  /**
   * Starts from `defaultValue` and is computed anew when that changes; in between, the methods
   * below overwrite it.
   */
  protected readonly hasInput = linkedSignal(() => !!this.defaultValue());
  private readonly searchBar = viewChild.required(SearchBarComponent);

  /**
   * For the parent to call once the view exists, since the required view child throws before that.
   * `cleared` is not emitted from here.
   */
  clearInput(): void {
    this.searchBar().onInputClear(true, false);
    this.hasInput.set(false);
  }

  /**
   * Null and an empty text both count as clearing. A term that is too short changes nothing: with
   * a minimum of 3, going from "smi" back to "sm" starts no search and leaves the earlier results
   * in place.
   */
  protected search(term: string | null): void {
    if (!term) {
      this.hasInput.set(false);
      this.cleared.emit(true);
    } else if (term.length >= this.searchTermMinlength()) {
      this.hasInput.set(true);
      this.searchStarted.emit(term);
    }
  }
}
