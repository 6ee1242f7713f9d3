/*
 * Asks why a person does not work and sends the reason as their occupationId, the same field that
 * the occupation page fills for people who work. The patch comes first and the analytics event
 * follows once it has completed.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { NotWorkingReason } from '../../../core/model/question-options';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { NotWorkingReasonQuestionComponent } from '../../../design-system/inputs/questions/not-working-reason-question.component';

@Component({
  selector: 'mb-page-onboarding-compliance-not-working-reason',
  imports: [ActionPageComponent, NotWorkingReasonQuestionComponent],
  template: `
    <zt-action-page heading="Serious business stuff" [controlGroup]="form" (action)="next()">
      <mb-not-working-reason-question
        zt-automation-id="onboarding-compliance-not-working-reason-radio-group"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class OnboardingComplianceNotWorkingReasonPage {
  private readonly orchestrator = inject(OnboardingOrchestratorService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The question component adds the occupationId control to this group.
   */
  protected readonly form = new FormGroup({});

  protected async next(): Promise<void> {
    // The patch takes the id as text, so the chosen reason is converted; the event below reuses
    // the same text.
    const occupationId = String(
      (this.form.value as { occupationId: NotWorkingReason }).occupationId,
    );
    // Awaited so that the event is sent only after the patch has resolved; if it rejects, nothing
    // is tracked.
    await this.orchestrator.patchDataAndNavigate({ occupationId });
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboardingCompliance,
      'Set not working reason',
      occupationId,
    );
  }
}
