/*
 * Asks a person to check the typed document details and leads them back to a form to correct them.
 * The page to open is worked out from the onboarding state at the moment of the click, not when
 * this page opens.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { pageOfCorrection } from '../../../data/onboarding/identity-check-outcome';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';

/** Most likely a typing error: the document can be tried again. */
@Component({
  selector: 'page-onboarding-incorrect-id-details',
  imports: [ActionPageComponent, LinkExternalComponent],
  template: `
    <zt-action-page
      hideBackButton
      heading="Hmm... we couldn't verify your ID"
      actionText="Try again"
      (action)="tryAgain()"
    >
      <p zt-intro-text>Please double check the details you've entered before trying again.</p>
      <p>
        <strong>Still having trouble?</strong>
        <br />
        Try another ID or check out
        <zt-link-external
          zt-automation-id="zt-onboarding-incorrect-id-details__verification-issues-link"
          [hasIcon]="false"
          [linkHref]="helpLink"
        >
          common ID verification issues
        </zt-link-external>
      </p>
    </zt-action-page>
  `,
})
export class OnboardingIncorrectIdDetailsPage {
  private readonly routingService = inject(RoutingService);

  private readonly state = inject(Store).selectSignal(onboardingSelectors.selectOnboardingState);
  protected readonly helpLink = ExternalLink.commonIdVerificationIssues;

  protected tryAgain(): void {
    // The form is opened as root instead of on top of this page. customerIdValidationFailed tells
    // it that the last attempt failed. The origin names the review page, not this one, which is
    // the same origin that an edit from the review passes.
    void this.routingService.navigateForward(pageOfCorrection(this.state()), {
      routeAsRoot: true,
      routeOptions: {
        state: { customerIdValidationFailed: true, origin: PageKey.OnboardingIdentityReviewPage },
      },
    });
  }
}
