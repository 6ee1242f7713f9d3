/*
 * Asks where the money for the new accounts comes from and passes the chosen ids to the
 * orchestrator, which saves them and navigates on.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SourceOfFundsQuestionComponent } from '../../../design-system/inputs/questions/source-of-funds-question.component';

@Component({
  selector: 'page-onboarding-compliance-source-of-funds',
  imports: [ActionPageComponent, SourceOfFundsQuestionComponent],
  template: `
    <zt-action-page heading="The legal bit" hideBackButton [controlGroup]="form" (action)="next()">
      <mb-source-of-funds-question
        label="What is the source of funds for your new Spend, Save and Bills accounts?"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class OnboardingComplianceSourceOfFundsPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);

  protected readonly form = new FormGroup({});

  protected next(): void {
    // Sent without any mapping, so the name of the question's control has to match the field
    // sourceOfFunds. Renaming it in the component would go unnoticed by the compiler because of
    // the cast.
    void this.orchestrator.patchDataAndNavigate(this.form.value as { sourceOfFunds: number[] });
  }
}
