/*
 * Asks in which countries a customer pays tax and hands the answer to the onboarding orchestrator.
 * The form starts empty and is shared by the action page and the question component. On the
 * action, `next()` records the event, reads the answer out of that form and patches it into the
 * orchestrator's data, which also navigates on.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { CountryTable } from '../../../core/content/country-table';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { formatTaxResidency } from '../../../data/customer/tax-residency';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { onboardingOrchestratorSelectors } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import {
  taxResidencyAnswer,
  TaxResidencyQuestionComponent,
} from '../../../design-system/inputs/questions/tax-residency-question.component';

/** Their citizens pay taxes there wherever they live. */
const mandatoryTinCountries = ['USA'];

@Component({
  selector: 'page-onboarding-compliance-your-tax-residency',
  imports: [ActionPageComponent, TaxResidencyQuestionComponent],
  template: `
    <zt-action-page
      heading="Serious business stuff"
      hideBackButton
      [controlGroup]="form"
      (action)="next()"
    >
      <mb-tax-residency-question [mandatoryCountries]="mandatory" [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class OnboardingComplianceYourTaxResidencyPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);
  private readonly trackingService = inject(TrackingService);
  /**
   * The trailing call reads the signal once, at construction, so this is a plain list that does
   * not follow later changes in the store. It must stay above `mandatory`, whose initialiser uses
   * it.
   */
  private readonly citizenships = inject(Store).selectSignal(
    onboardingOrchestratorSelectors.selectCountriesOfCitizenship,
  )();

  protected readonly form = new FormGroup({});
  /**
   * A country has to be in both lists: with citizenships 'USA' and 'AUS' only the 'USA' row of the
   * table remains, and without 'USA' the list is empty.
   */
  protected readonly mandatory = CountryTable.filter(
    ({ code }) => mandatoryTinCountries.includes(code) && this.citizenships.includes(code),
  ).map(({ code, name }) => ({ country: code, name }));

  protected next(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboardingCompliance,
      'yourTaxResidency',
      'Next',
    );
    const { fatcaNotApplicable, taxCountries } = taxResidencyAnswer(this.form);
    void this.orchestrator.patchDataAndNavigate({
      nonResidentTaxDetails: formatTaxResidency(taxCountries, fatcaNotApplicable),
    });
  }
}
