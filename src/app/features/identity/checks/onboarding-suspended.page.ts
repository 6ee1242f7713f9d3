/*
 * Shows the waiting notice with a single button that starts the check again from this page. The
 * back button is hidden, and no answers are read or changed here.
 */
import { Component, inject } from '@angular/core';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingKycService } from '../../../data/onboarding/onboarding-kyc.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CheckingNoticeComponent } from './checking-notice.component';

/** The registers that know people's documents don't answer. */
@Component({
  selector: 'page-onboarding-suspended',
  imports: [ActionPageComponent, CheckingNoticeComponent],
  template: `
    <zt-action-page
      hideBackButton
      contentVerticallyCentered
      actionText="Try again"
      (action)="tryAgain()"
    >
      <mb-checking-notice />
    </zt-action-page>
  `,
})
export class OnboardingSuspendedPage {
  private readonly onboardingKycService = inject(OnboardingKycService);
  private readonly trackingService = inject(TrackingService);

  protected tryAgain(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      'Onboarding suspended',
      'Click try again',
    );
    // Passes true where the review page passes false, and no waiting text of its own. The event
    // above is reported first, on each click, so repeated tries show up as separate events.
    void this.onboardingKycService.checkKycAvailability(true);
  }
}
