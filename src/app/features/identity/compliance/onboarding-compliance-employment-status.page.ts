/*
 * Asks whether the person works and chooses the next page from the answer. The status goes to
 * analytics and to the routing decision, but not to the orchestrator: the occupation page or the
 * reason page that follows sends an occupationId in its place. The choice is therefore made in the
 * app here, while those two pages leave the next step to the orchestrator.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { EmploymentStatus } from '../../../core/model/question-options';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { WorkStatusQuestionComponent } from '../../../design-system/inputs/questions/work-status-question.component';

/** The bank only hears of the job, or of the reason for having none. */
@Component({
  selector: 'mb-page-onboarding-compliance-employment-status',
  imports: [ActionPageComponent, WorkStatusQuestionComponent],
  template: `
    <zt-action-page
      heading="Serious business stuff"
      hideBackButton
      [controlGroup]="form"
      (action)="next()"
    >
      <mb-work-status-question
        zt-automation-id="onboarding-compliance-employment-status-radio-group"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class OnboardingComplianceEmploymentStatusPage {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The question component puts its control in this group, under the name employmentStatus.
   */
  protected readonly form = new FormGroup({});

  protected next(): void {
    const { employmentStatus } = this.form.value as { employmentStatus: EmploymentStatus };
    // Sent before leaving and without waiting for the navigation, so the event is recorded even if
    // the next page does not open.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboardingCompliance,
      'Set employment status',
      employmentStatus,
    );
    // Working is the one status that leads to the occupation; any other value, including one added
    // later, leads to the reasons for not working.
    void this.routingService.navigateForward(
      employmentStatus === EmploymentStatus.Working
        ? PageKey.OnboardingComplianceOccupationPage
        : PageKey.OnboardingComplianceNotWorkingReasonPage,
    );
  }
}
