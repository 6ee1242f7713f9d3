/*
 * Asks whether the customer is a citizen of another country as well. A yes leaves the answer open
 * until the countries page has been filled in, while a no completes it here. The base page
 * supplies the form, the store and the way onwards.
 */
import { Component } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { FinancialCrimeProgressSection } from '../../../data/financial-crime/financial-crime.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CitizenshipQuestionComponent } from '../../../design-system/inputs/questions/citizenship-question.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'page-financial-crime-citizenship',
  imports: [ActionPageComponent, CitizenshipQuestionComponent],
  template: `
    <zt-action-page heading="All about you" [controlGroup]="form" (action)="submit()">
      <mb-citizenship-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class FinancialCrimeCitizenshipPage extends FinancialCrimeBasePage {
  protected submit(): void {
    const { otherCitizenship } = this.form.value as { otherCitizenship: boolean };
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeCitizenshipOtherCountry({ payload: otherCitizenship }),
    );
    // The countries and the progress step are left to the next page. Passing true keeps an edit
    // going forward and hands on its origin, so that page can return to the review.
    if (otherCitizenship) {
      void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeCitizenshipCountriesPage, true);
      return;
    }
    // A no means Australia alone, and replaces countries stored earlier.
    const citizenship = [{ code: 'AUS', name: 'Australia' }];
    const section = FinancialCrimeProgressSection.AboutYou;
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeCitizenship({ payload: citizenship }),
    );
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeProgressStep({ payload: section }));
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeProgressPage);
  }
}
