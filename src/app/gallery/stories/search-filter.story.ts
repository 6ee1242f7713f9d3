/*
 * Gives the search filter a fixed list of countries and its texts, and projects a help line into
 * it.
 */
import { Component } from '@angular/core';
import { SearchFilterComponent } from '../../design-system/display/search-filter/search-filter.component';

@Component({
  selector: 'story-search-filter',
  imports: [SearchFilterComponent],
  template: `
    <zt-search-filter
      title="Country of birth"
      searchLabel="Search for a country"
      noResultsText="No country has that name"
      submitTitle="Save"
      [list]="{ items: countries }"
    >
      <p supplementaryContent>Can't find it? Call us.</p>
    </zt-search-filter>
  `,
})
export class SearchFilterStory {
  /**
   * Each name is wrapped in an object with a label. Some names begin alike, such as Iran and
   * Ireland, so a short search can match several.
   */
  protected readonly countries = [
    'Andorra',
    'Angola',
    'Australia',
    'Brazil',
    'Canada',
    'Denmark',
    'France',
    'Iran',
    'Ireland',
    'Japan',
    'New Zealand',
    'Portugal',
  ].map((label) => ({ label }));
}
