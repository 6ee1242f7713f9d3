/*
 * Shows the shared conditions component and, once that emits, records the answer and passes on the
 * full set of consents. goOn puts the credit bureau answer in the store, patches the onboarding
 * data and then sends an anonymous event. It names no page to go to; that is left to the
 * orchestrator service.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { OnboardingAnalyticsAction } from '../../../device/telemetry/onboarding-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { OnboardingOrchestratorActions } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.actions';
import { JoinConditionsComponent } from './join-conditions.component';

/** The conditions, when the bank still misses a person's consent to them. */
@Component({
  selector: 'page-onboarding-join-terms',
  imports: [JoinConditionsComponent],
  template: `
    <mb-join-conditions (accepted)="goOn($event)" />
  `,
})
export class OnboardingJoinTerms {
  private readonly store = inject(Store);
  private readonly onboardingOrchestratorService = inject(OnboardingOrchestratorService);
  private readonly trackingService = inject(TrackingService);

  protected goOn(consentGiven: boolean): void {
    this.store.dispatch(
      OnboardingOrchestratorActions.setUserCreditBureauConsentGiven({ consentGiven }),
    );
    // Only creditBureau follows the answer. The other four are true whatever was chosen, since
    // going on counts as agreeing to them: 'No, thanks' sends creditBureau false and the rest
    // true.
    const consents = {
      creditBureau: consentGiven,
      eKYC: true,
      feesAndLimits: true,
      generalTerms: true,
      privacyPolicy: true,
    };
    // Not awaited, so the event below goes out without waiting for the patch or the navigation to
    // finish.
    void this.onboardingOrchestratorService.patchDataAndNavigate({ consents });
    const { getStarted } = OnboardingAnalyticsAction;
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.onboarding, getStarted, getStarted);
  }
}
