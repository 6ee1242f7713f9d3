/*
 * Asks whether the person is a citizen of another country and splits the way accordingly. A "Yes"
 * saves nothing yet and moves on to the list of countries, which sends the answer; a "No" is sent
 * from here as Australian citizenship alone.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CitizenshipQuestionComponent } from '../../../design-system/inputs/questions/citizenship-question.component';

@Component({
  selector: 'page-onboarding-compliance-citizenship',
  imports: [ActionPageComponent, CitizenshipQuestionComponent],
  template: `
    <zt-action-page heading="All about you" hideBackButton [controlGroup]="form" (action)="next()">
      <mb-citizenship-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class OnboardingComplianceCitizenshipPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);
  private readonly routingService = inject(RoutingService);

  /**
   * Filled by the question component, which has to name its control otherCitizenship for next() to
   * find it.
   */
  protected readonly form = new FormGroup({});

  protected next(): void {
    const { otherCitizenship } = this.form.value as { otherCitizenship: boolean };
    if (otherCitizenship) {
      // The countries page reads this key and hides its back button without it, as happens when
      // the guard leads there directly.
      const state = { showBackButton: true };
      void this.routingService.navigateForward(
        PageKey.OnboardingComplianceCitizenshipCountriesPage,
        { routeOptions: { state } },
      );
    } else {
      // prefilledCountries is empty because this page is shown to people for whom no citizenship
      // was prefilled.
      void this.orchestrator.patchDataAndNavigate({
        countriesOfCitizenship: { countries: ['AUS'], prefilledCountries: [] },
      });
    }
  }
}
