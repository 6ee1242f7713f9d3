/*
 * Shows two address fields and a search field once for every form that submittedForms returns,
 * with the form's own theme and control group. The three fields of a form share that one group,
 * and the second address sets its own id beside the first. Search requests from all the forms add
 * up in a single counter shown at the bottom.
 */
import { Component, signal } from '@angular/core';
import { AddressComponent } from '../../design-system/inputs/address/address.component';
import { SearchFieldComponent } from '../../design-system/inputs/search-field/search-field.component';
import { submittedForms } from './submitted-forms';

@Component({
  selector: 'story-address',
  imports: [AddressComponent, SearchFieldComponent],
  template: `
    @for (form of forms; track form) {
      <h2>Theme {{ form.theme }}</h2>
      <zt-address
        label="Residential address"
        text="Residential address"
        [config]="{ addressType: 'Residential', placeholder: 'residential' }"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-address
        id="mailing"
        label="Mailing address"
        text="Mailing address"
        subLabel="We'll send your card here"
        [config]="{ addressType: 'Primary', placeholder: 'mailing', showMessage: true }"
        [required]="false"
        [displayOptional]="true"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-search-field
        label="Occupation"
        [controlGroup]="form.group"
        [theme]="form.theme"
        (searchStarted)="searches.set(searches() + 1)"
      />
    }
    <p role="status">The page was asked to search {{ searches() }} times</p>
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6);
    }
  `,
})
export class AddressStory {
  protected readonly forms = submittedForms();
  /**
   * Goes up by one per searchStarted event. The story only counts the request and opens no search
   * page.
   */
  protected readonly searches = signal(0);
}
