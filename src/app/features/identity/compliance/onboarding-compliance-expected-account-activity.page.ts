/*
 * Asks how much money is expected to come in and go out, and hands both answers to the
 * orchestrator, which also takes care of the next page. The offered answers have to be loaded
 * before the page opens, which its route's guard sees to.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { AccountActivity } from '../../../data/accounts/own-accounts';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AccountActivityQuestionComponent } from '../../../design-system/inputs/questions/account-activity-question.component';

@Component({
  selector: 'page-onboarding-compliance-expected-account-activity',
  imports: [AccountActivityQuestionComponent, ActionPageComponent],
  template: `
    <zt-action-page heading="The legal bit" [controlGroup]="form" (action)="next()">
      <mb-account-activity-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class OnboardingComplianceExpectedAccountActivityPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);

  protected readonly form = new FormGroup({});

  protected next(): void {
    // The form uses the names moneyIn and moneyOut, so they are mapped to the longer field names
    // here. Swapping them would still compile if both have the same type.
    const { moneyIn, moneyOut } = this.form.value as AccountActivity;
    void this.orchestrator.patchDataAndNavigate({
      incomingExpectedAccountActivityId: moneyIn,
      outgoingExpectedAccountActivityId: moneyOut,
    });
  }
}
