/*
 * Sets up the shared search field for picking an occupation: the preset gives its wording and
 * names the page to search on. That page closes with an id and a description, and controlValueProp
 * names the second of these keys, so renaming it there means changing it here too.
 */
import { Component } from '@angular/core';
import {
  searchFieldTemplate,
  SearchFieldViewComponent,
} from '../search-field/search-field-view.component';
import { SearchFieldComponent } from '../search-field/search-field.component';
import { OccupationListPage } from './occupation-list.page';

/** The customer's job, out of the bank's list: `{ id, description }`. */
@Component({
  selector: 'zt-occupation',
  imports: [SearchFieldViewComponent],
  template: searchFieldTemplate,
})
export class OccupationComponent extends SearchFieldComponent {
  constructor() {
    super();
    this.preset({
      label: 'Your job',
      labelForError: 'job',
      subLabel:
        "Select your current job from the list below, or find a position that's closest to it.",
      text: 'Job',
      promptText: 'Search',
      id: 'occupation',
      modalPage: OccupationListPage,
      controlValueProp: 'description',
    });
  }
}
