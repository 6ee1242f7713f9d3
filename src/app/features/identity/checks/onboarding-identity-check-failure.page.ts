/*
 * Tells a person that the sign-up has ended and offers one button, OK, as the back button is
 * hidden. That button reports an anonymous event and then starts the reset of the sign-up.
 */
import { Component, inject } from '@angular/core';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ResetSignUpService } from '../../../data/onboarding/reset-sign-up.service';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';

/** The end of a sign-up: the bank could not make sure who it is. */
@Component({
  selector: 'page-onboarding-identity-check-failure',
  imports: [ActionPageComponent, AlertTileComponent],
  template: `
    <zt-action-page hideBackButton contentVerticallyCentered actionText="OK" (action)="leave()">
      <zt-alert-tile
        isFullWidth
        title="We can't sign you up to the Moravel app"
        description="We couldn't confirm your identity with the info you provided, and can't open any accounts for you."
      />
    </zt-action-page>
  `,
})
export class OnboardingIdentityCheckFailurePage {
  private readonly resetSignUpService = inject(ResetSignUpService);
  private readonly trackingService = inject(TrackingService);

  protected leave(): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.onboarding, 'Unable to Join', 'OK');
    // Called without a target page, unlike on the page for a document already in use, so the
    // choice of the next page is left to the reset service. The result isn't awaited.
    void this.resetSignUpService.resetProgress();
  }
}
