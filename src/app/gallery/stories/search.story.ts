/*
 * Shows the search bar in four setups and the result list in two, without handling their events.
 * Autofocus is off on each bar, since only one element of a page can hold the focus.
 */
import { Component } from '@angular/core';
import { SearchBarComponent } from '../../design-system/display/search-bar/search-bar.component';
import { SearchResultComponent } from '../../design-system/display/search-result/search-result.component';

@Component({
  selector: 'story-search',
  imports: [SearchBarComponent, SearchResultComponent],
  template: `
    <zt-search-bar id="plain" [autofocus]="false" [hasCancel]="false" />
    <zt-search-bar id="typed" defaultValue="coffee" [autofocus]="false" />
    <zt-search-bar id="busy" defaultValue="coffee" isLoading [autofocus]="false" />
    <zt-search-bar id="button" hasSearch [hasCancel]="false" [autofocus]="false" />
    <zt-search-result [list]="list" />
    <zt-search-result multiSelect [list]="{ items: list.items }" />
  `,
  styles: `
    zt-search-bar {
      position: static;
    }
  `,
})
export class SearchStory {
  /**
   * The first result list gets this object whole; the second gets the same items without the
   * label, so an edit here shows in both.
   */
  protected readonly list = {
    label: 'Popular countries',
    items: [
      { label: 'Australia', selected: true },
      { label: 'United Kingdom of Great Britain and Northern Ireland' },
    ],
  };
}
