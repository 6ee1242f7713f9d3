/*
 * Takes the countries of which a customer is a citizen and completes the citizenship answer begun
 * on the page before. The base page fills the form from the saved answers on entry. `submit()`
 * stores the countries, the flag derived from them and the progress, then leaves for the progress
 * page or the review.
 */
import { Component } from '@angular/core';
import type { Country } from '../../../core/content/country-table';
import { PageKey } from '../../../core/routing/page-key';
import { hasForeignCitizenship } from '../../../data/financial-crime/compliance-answers';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { FinancialCrimeProgressSection } from '../../../data/financial-crime/financial-crime.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CountryMultiSelectComponent } from '../../../design-system/inputs/countries/country-multi-select.component';
import { ConfirmationLineComponent } from './confirmation-line.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'page-financial-crime-citizenship-countries',
  imports: [ActionPageComponent, ConfirmationLineComponent, CountryMultiSelectComponent],
  template: `
    <zt-action-page heading="All about you" [controlGroup]="form" (action)="submit()">
      <zt-country-multi-select
        id="citizenship"
        label="I am a citizen of..."
        [minLength]="1"
        [controlGroup]="form"
      />
      <mb-confirmation-line
        zt-pre-action
        zt-automation-id="page-financial-crime-citizenship-countries__disclaimer"
      />
    </zt-action-page>
  `,
})
export class FinancialCrimeCitizenshipCountriesPage extends FinancialCrimeBasePage {
  protected submit(): void {
    // The name has to match the id of the select. The cast takes a list for granted: `map` below
    // would throw on null.
    const { citizenship } = this.form.value as { citizenship: Country[] };
    // Worked out from the chosen codes, so it replaces the yes or no given on the page before.
    const hasForeign = hasForeignCitizenship(citizenship.map(({ code }) => code));
    const section = FinancialCrimeProgressSection.AboutYou;
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeCitizenship({ payload: citizenship }),
    );
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeCitizenshipOtherCountry({ payload: hasForeign }),
    );
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeProgressStep({ payload: section }));
    // The answer is complete here, so an edit returns to the review.
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeProgressPage);
  }
}
