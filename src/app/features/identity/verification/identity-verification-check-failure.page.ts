/*
 * Tells a person that the identity check failed and lets them leave the sign-up. The kind of
 * failure comes with the navigation state and is held in one signal, which picks the text and
 * later decides what the button does: wipe the sign-up progress or just log out.
 */
import { Component, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { RoutingService } from '../../../core/routing/routing.service';
import { SessionManagerService } from '../../../core/session/session-manager.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ResetSignUpService } from '../../../data/onboarding/reset-sign-up.service';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { IdvCheckErrorType, idvCheckErrorTexts } from './idv-check-error';

/** The identity was not confirmed, or the check did not run. */
@Component({
  selector: 'page-identity-verification-check-failure',
  imports: [ActionPageComponent, AlertTileComponent],
  template: `
    <zt-action-page hideBackButton contentVerticallyCentered actionText="OK" (action)="leave()">
      <zt-alert-tile
        isFullWidth
        [title]="texts[errorType()].title"
        [description]="texts[errorType()].description"
      />
    </zt-action-page>
  `,
})
export class IdentityVerificationCheckFailurePage implements ViewWillEnter {
  private readonly routingService = inject(RoutingService);
  private readonly resetSignUpService = inject(ResetSignUpService);
  private readonly sessionManagerService = inject(SessionManagerService);
  private readonly trackingService = inject(TrackingService);

  protected readonly texts = idvCheckErrorTexts;
  /**
   * Needs a valid start value, since the template looks up a text by it even before the entry hook
   * has run.
   */
  protected readonly errorType = signal<IdvCheckErrorType>(IdvCheckErrorType.apiCallError);

  ionViewWillEnter(): void {
    // Read on each entry, so a page that is shown again takes the new reason. A navigation without
    // an errorType counts as a check that did not run.
    this.errorType.set(
      this.routingService.getCurrentNavigationStateValue<IdvCheckErrorType>(
        'errorType',
        IdvCheckErrorType.apiCallError,
      ),
    );
  }

  /**
   * The event is sent first, while the session is still there, and carries the same labels for
   * each kind of failure.
   */
  protected leave(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboardingV2,
      'Unable to Join',
      'OK',
    );
    // Only an identity that was not confirmed starts the sign-up afresh. The other two kinds,
    // apiCallError and notReported, both end in the log-out.
    if (this.errorType() === IdvCheckErrorType.idCheckError) {
      void this.resetSignUpService.resetProgress();
    } else {
      // The sign-up stays: whoever logs in again goes on where they were.
      void this.sessionManagerService.logoutAndRedirect();
    }
  }
}
