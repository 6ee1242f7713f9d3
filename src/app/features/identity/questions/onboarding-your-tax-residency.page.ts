/*
 * Asks in which countries an onboarding customer pays tax and stores the answer. The question
 * component starts from the countries saved earlier and shares `controlGroup` with the page, from
 * which `next()` builds the payload. A feature flag then decides whether the questions about work
 * come next or the identity review.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import {
  taxResidencyAnswer,
  TaxResidencyQuestionComponent,
} from '../../../design-system/inputs/questions/tax-residency-question.component';

@Component({
  selector: 'page-onboarding-your-tax-residency',
  imports: [ActionPageComponent, TaxResidencyQuestionComponent],
  template: `
    <zt-action-page
      heading="Serious business stuff"
      [controlGroup]="controlGroup"
      (action)="next()"
    >
      <mb-tax-residency-question [savedCountries]="savedCountries" [controlGroup]="controlGroup" />
    </zt-action-page>
  `,
})
export class OnboardingYourTaxResidencyPage extends OnboardingBasePage {
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);

  protected override readonly controlGroup = new FormGroup({});
  /**
   * A snapshot from when the page is created: a later change in the store doesn't reach the
   * question through this field.
   */
  protected readonly savedCountries = this.answers().taxCountries;

  protected next(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      'Your tax residency',
      'Next',
    );
    // Dispatched before the navigation starts, so the following page can find the answer in the
    // store.
    this.store.dispatch(
      OnboardingActions.setTaxResidency({ payload: taxResidencyAnswer(this.controlGroup) }),
    );
    // With `captureOccupation` on, the customer goes to the employment status; with it off,
    // straight to the identity review.
    void this.goToNextPageOrBackToReview(
      this.featureFlagService.isFeatureEnabled('captureOccupation', true)
        ? PageKey.OnboardingEmploymentStatusPage
        : PageKey.OnboardingIdentityReviewPage,
    );
    this.saveProgress(PageKey.OnboardingYourTaxResidencyPage);
  }
}
