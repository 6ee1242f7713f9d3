/*
 * Asks what the accounts will be used for and passes the chosen ids to the orchestrator, which
 * saves them and navigates on.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AccountUseQuestionComponent } from '../../../design-system/inputs/questions/account-use-question.component';

@Component({
  selector: 'page-onboarding-compliance-nature-and-purpose-of-relationship',
  imports: [AccountUseQuestionComponent, ActionPageComponent],
  template: `
    <zt-action-page heading="The legal bit" hideBackButton [controlGroup]="form" (action)="next()">
      <mb-account-use-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class OnboardingComplianceNatureAndPurposeOfRelationshipPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);

  protected readonly form = new FormGroup({});

  protected next(): void {
    // The form value is the patch itself, so the question's control must be called
    // natureAndPurposeOfRelationship, and another control added to the group would be sent along.
    // The cast checks neither at run time.
    void this.orchestrator.patchDataAndNavigate(
      this.form.value as { natureAndPurposeOfRelationship: number[] },
    );
  }
}
