/*
 * Combines a country picker, a tax residency field and an occupation search. The search field
 * doesn't search by itself: its event opens a modal page, and the description of the chosen entry
 * comes back through a callback into a signal.
 */
import {
  Component,
  createEnvironmentInjector,
  EnvironmentInjector,
  inject,
  signal,
} from '@angular/core';
import { FormArray, FormGroup, Validators } from '@angular/forms';
import { ModalService } from '../../core/overlays/modal.service';
import { provideReferenceDataState } from '../../data/reference-data/provide-reference-data-state';
import { CountryMultiSelectComponent } from '../../design-system/inputs/countries/country-multi-select.component';
import { OccupationListPage } from '../../design-system/inputs/occupation/occupation-list.page';
import { SearchFieldComponent } from '../../design-system/inputs/search-field/search-field.component';
import { TaxCountriesInputComponent } from '../../design-system/inputs/tax-residency/tax-countries-input.component';

@Component({
  selector: 'story-countries',
  imports: [CountryMultiSelectComponent, SearchFieldComponent, TaxCountriesInputComponent],
  template: `
    <zt-country-multi-select
      label="Where are you going?"
      subLabel="Select multiple if it applies to you"
      [controlGroup]="form"
      [defaultValue]="[{ code: 'AUS', name: 'Australia' }]"
      [preFilledNotEditableCodes]="['AUS']"
    />
    <mb-tax-countries-input
      [taxForm]="taxForm"
      [taxCountries]="[{ country: 'USA', name: 'United States of America' }]"
      [mandatoryCountries]="['USA']"
    />
    <zt-search-field label="Occupation" [controlGroup]="form" (searchStarted)="findOccupation()" />
    <p role="status">{{ occupation() }}</p>
  `,
})
export class CountriesStory {
  private readonly modalService = inject(ModalService);

  protected readonly form = new FormGroup({});
  /**
   * An empty array fails Validators.required, so this form is invalid while it has no countries.
   */
  protected readonly taxForm = new FormGroup({
    taxCountries: new FormArray<FormGroup>([], Validators.required),
  });
  protected readonly occupation = signal('');

  constructor() {
    // Creating the injector runs any environment initialisers among its providers at once. The
    // inject call needs an injection context, so it works in the constructor but would throw in a
    // click handler.
    createEnvironmentInjector([provideReferenceDataState()], inject(EnvironmentInjector));
  }

  protected findOccupation(): void {
    void this.modalService.show<{ description?: string }>({
      modalComponent: OccupationListPage,
      // Closing the page without a choice yields an empty string, which also clears an earlier
      // occupation.
      didDismiss: (found) => this.occupation.set(found?.description ?? ''),
    });
  }
}
