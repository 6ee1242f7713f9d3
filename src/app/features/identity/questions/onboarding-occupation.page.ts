import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingProgressSection } from '../../../data/onboarding/onboarding-codes';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import type { Occupation } from '../../../data/reference-data/reference-data';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { OccupationComponent } from '../../../design-system/inputs/occupation/occupation.component';

@Component({
  selector: 'mb-page-onboarding-occupation',
  imports: [ActionPageComponent, OccupationComponent],
  template: `
    <zt-action-page
      heading="Serious business stuff"
      [actionText]="actionText('Next section')"
      [controlGroup]="controlGroup"
      (action)="next()"
    >
      <zt-occupation [controlGroup]="controlGroup" />
    </zt-action-page>
  `,
})
export class OnboardingOccupationPage extends OnboardingBasePage {
  private readonly trackingService = inject(TrackingService);

  protected override readonly controlGroup = new FormGroup({});

  /** Of people who don't work the reason is kept, without a description. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    const { occupationDescription: description, occupationId: id } = this.answers();
    this.controlGroup.patchValue({ occupation: description ? { description, id } : null });
  }

  protected next(): void {
    const { occupation } = this.controlGroup.value as { occupation: Occupation };
    const { description: occupationDescription, id: occupationId } = occupation;
    const section = OnboardingProgressSection.BusinessStuff;
    this.store.dispatch(
      OnboardingActions.setOccupation({ payload: { occupationDescription, occupationId } }),
    );
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      'Set employment occupation',
      occupationDescription,
    );
    this.store.dispatch(OnboardingActions.setProgressStep({ payload: section }));
    void this.goToNextPageOrBackToReview(PageKey.OnboardingProgressPage);
    this.saveProgress(PageKey.OnboardingEmploymentStatusPage);
  }
}
