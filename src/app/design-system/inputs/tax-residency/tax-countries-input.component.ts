import { ChangeDetectorRef, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormArray, FormGroup } from '@angular/forms';
import { switchMap } from 'rxjs';
import type { Country } from '../../../core/content/country-table';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { AddButtonComponent } from '../countries/add-button.component';
import { CountryListPage, excludedCountryCodes } from '../countries/country-list.page';
import { ErrorMessageComponent } from '../error-message/error-message.component';
import { maxAllowedCountries, NamedTaxCountry } from './tax-country';
import { TaxCountryComponent } from './tax-country.component';

/**
 * Where else the customer is a tax resident. Each country adds a group to the array `taxCountries` of the
 * page's form; the rules of that array belong to the page.
 */
@Component({
  selector: 'mb-tax-countries-input',
  imports: [AddButtonComponent, ErrorMessageComponent, TaxCountryComponent],
  template: `
    <h2 id="tax-countries-label">Tell us where you are a tax resident</h2>
    @if (shouldShowAddTaxCountryButton()) {
      <zt-add-button
        text="Country"
        describedBy="tax-countries-label"
        nameInErrors="Tax countries"
        automationId="tax-residency-add-country-button"
        [invalid]="taxCountriesInvalid()"
        (add)="openTaxCountryListModal($event)"
      />
    }
    @for (taxCountry of countries(); track taxCountry.country; let i = $index) {
      <mb-tax-country
        [formArray]="formArray()"
        [taxCountry]="taxCountry"
        [isMandatory]="mandatoryCountries().includes(taxCountry.country)"
        (deleted)="showDeleteCountryDialog(i)"
      />
    }
    @if (taxCountriesInvalid()) {
      <zt-error-message
        [errors]="taxCountriesErrors()"
        [errorMessages]="{ required: 'Please add at least one tax country' }"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--zt-space-6);
    }
    h2 {
      margin: 0 0 var(--zt-space-2);
      font: var(--zt-font-h4);
    }
    mb-tax-country {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class TaxCountriesInputComponent {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);

  readonly taxCountries = input<readonly NamedTaxCountry[]>([]);
  readonly taxForm = input.required<FormGroup>();
  /** Codes of the countries whose number must be given. */
  readonly mandatoryCountries = input<readonly string[]>([]);

  protected readonly countries = linkedSignal<readonly NamedTaxCountry[]>(() =>
    this.taxCountries(),
  );
  protected readonly formArray = computed(() => this.taxForm().get('taxCountries') as FormArray);
  private readonly happening = toSignal(
    toObservable(this.formArray).pipe(switchMap((array) => array.events)),
  );

  protected readonly shouldShowAddTaxCountryButton = computed(
    () => this.countries().length < maxAllowedCountries,
  );
  protected readonly taxCountriesInvalid = computed(() => {
    this.happening();
    const { length, invalid, dirty, touched } = this.formArray();
    return !length && invalid && dirty && touched;
  });
  protected readonly taxCountriesErrors = computed(() => {
    this.happening();
    return Object.keys(this.formArray().errors ?? {});
  });

  protected openTaxCountryListModal(event: MouseEvent): void {
    void this.modalService.show<Partial<Country>>({
      modalComponent: CountryListPage,
      event,
      data: { excludedCountries: [...excludedCountryCodes, 'PRK'], removeAustralia: true },
      didDismiss: ({ code, name } = {}) => {
        if (code && name && !this.countryAlreadyAdded(code)) {
          this.addNewTaxCountry({ country: code, name });
        }
      },
    });
  }

  protected async showDeleteCountryDialog(index: number): Promise<void> {
    const answer = await this.dialogService.query({
      title: 'Delete Tax Country',
      message: 'Are you sure?',
      type: 'error',
      buttons: [{ text: 'No', secondary: true }, { text: 'Yes' }],
    });
    if (answer === 'Yes') {
      this.deleteCountry(index);
    }
  }

  private countryAlreadyAdded(code: string): boolean {
    return this.countries().some(({ country }) => country === code);
  }

  private addNewTaxCountry(taxCountry: NamedTaxCountry): void {
    this.countries.update((countries) => [...countries, taxCountry]);
    // The new row joins the array when it is drawn.
    this.changeDetector.detectChanges();
    this.formArray().markAsDirty();
    this.formArray().markAsTouched();
  }

  private deleteCountry(index: number): void {
    this.countries.update((countries) => countries.toSpliced(index, 1));
    this.formArray().removeAt(index);
  }
}
