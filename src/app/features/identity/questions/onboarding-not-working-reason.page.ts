import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { NotWorkingReason } from '../../../core/model/question-options';
import { PageKey } from '../../../core/routing/page-key';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingProgressSection } from '../../../data/onboarding/onboarding-codes';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { NotWorkingReasonQuestionComponent } from '../../../design-system/inputs/questions/not-working-reason-question.component';

@Component({
  selector: 'mb-page-onboarding-not-working-reason',
  imports: [ActionPageComponent, NotWorkingReasonQuestionComponent],
  template: `
    <zt-action-page
      heading="Serious business stuff"
      [actionText]="actionText('Next section')"
      [controlGroup]="controlGroup"
      (action)="next()"
    >
      <mb-not-working-reason-question
        zt-automation-id="onboarding-not-working-reason-radio-group"
        [controlGroup]="controlGroup"
      />
    </zt-action-page>
  `,
})
export class OnboardingNotWorkingReasonPage extends OnboardingBasePage {
  private readonly trackingService = inject(TrackingService);

  protected override readonly controlGroup = new FormGroup({});

  protected next(): void {
    const { occupationId } = this.controlGroup.value as { occupationId: NotWorkingReason };
    const section = OnboardingProgressSection.BusinessStuff;
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      'Set not working reason',
      String(occupationId),
    );
    this.store.dispatch(OnboardingActions.setProgressStep({ payload: section }));
    this.store.dispatch(
      OnboardingActions.setOccupation({ payload: { occupationDescription: null, occupationId } }),
    );
    void this.goToNextPageOrBackToReview(PageKey.OnboardingProgressPage);
    this.saveProgress(PageKey.OnboardingEmploymentStatusPage);
  }
}
