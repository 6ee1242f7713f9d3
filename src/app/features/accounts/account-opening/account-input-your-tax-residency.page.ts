/*
 * Collects the countries where the customer is a tax resident, together with the details for each.
 * The input component fills the form, and `next` turns its rows into the stored format, dispatches
 * them and lets the service choose the page that follows.
 */
import { Component, inject } from '@angular/core';
import { FormArray, FormGroup, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import { formatTaxResidency, TaxCountry } from '../../../data/customer/tax-residency';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { TaxCountriesInputComponent } from '../../../design-system/inputs/tax-residency/tax-countries-input.component';
import { AccountOpeningService } from './account-opening.service';

@Component({
  selector: 'page-account-input-your-tax-residency',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, TaxCountriesInputComponent],
  template: `
    <zt-action-page heading="Quick tax check" [controlGroup]="form" (action)="next()">
      <mb-tax-countries-input [taxForm]="form" />
      <p zt-pre-action>By continuing, you confirm that the above information is correct.</p>
    </zt-action-page>
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-4);
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      text-align: center;
    }
  `,
})
export class AccountInputYourTaxResidencyPage {
  private readonly store = inject(Store);
  private readonly accountOpening = inject(AccountOpeningService);

  /**
   * `Validators.required` on the array treats an empty list as missing, so the form is invalid
   * until there is at least one country.
   */
  protected readonly form = new FormGroup({
    taxCountries: new FormArray<FormGroup>([], Validators.required),
  });

  protected next(): void {
    // `getRawValue` also includes disabled controls, which `value` would leave out. The cast goes
    // through `unknown` because the rows are untyped groups, so the compiler won't notice if their
    // control names drift from `TaxCountry`.
    const countries = this.form.getRawValue().taxCountries as unknown as TaxCountry[];
    const payload = formatTaxResidency(countries, 'yes');
    this.store.dispatch(CustomerDetailsActions.setForeignTaxDetails({ payload }));
    this.accountOpening.nextAfterTaxes();
  }
}
