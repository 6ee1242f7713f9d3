import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { EmploymentStatus } from '../../../core/model/question-options';
import { PageKey } from '../../../core/routing/page-key';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { WorkStatusQuestionComponent } from '../../../design-system/inputs/questions/work-status-question.component';

@Component({
  selector: 'mb-page-onboarding-employment-status',
  imports: [ActionPageComponent, WorkStatusQuestionComponent],
  template: `
    <zt-action-page
      heading="Serious business stuff"
      [controlGroup]="controlGroup"
      (action)="next()"
    >
      <mb-work-status-question
        zt-automation-id="onboarding-employment-status-radio-group"
        [controlGroup]="controlGroup"
      />
    </zt-action-page>
  `,
})
export class OnboardingEmploymentStatusPage extends OnboardingBasePage {
  private readonly trackingService = inject(TrackingService);

  protected override readonly controlGroup = new FormGroup({});

  protected next(): void {
    const { employmentStatus: payload } = this.controlGroup.value as {
      employmentStatus: EmploymentStatus;
    };
    this.store.dispatch(OnboardingActions.setemploymentStatus({ payload }));
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      'Set employment status',
      payload,
    );
    void this.goToNextPartOfAnswer(
      payload === EmploymentStatus.Working
        ? PageKey.OnboardingOccupationPage
        : PageKey.OnboardingNotWorkingReasonPage,
    );
  }
}
