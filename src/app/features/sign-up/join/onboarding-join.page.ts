/*
 * Wraps the same conditions component as OnboardingJoinTerms, but patches nothing through the
 * orchestrator service. goOn writes the answer to the store with two actions, goes to the progress
 * page and, if that succeeds, sends two tracking events. The store comes first, so the answer is
 * in place before the next page opens.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  AnalyticsCategory,
  TrackingContentId,
  TrackingEventName,
} from '../../../device/telemetry/analytics-names';
import { OnboardingAnalyticsAction } from '../../../device/telemetry/onboarding-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { OnboardingOrchestratorActions } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.actions';
import { JoinConditionsComponent } from './join-conditions.component';

/** The conditions, for somebody who has no login yet. */
@Component({
  selector: 'page-onboarding-join',
  imports: [JoinConditionsComponent],
  template: `
    <mb-join-conditions (accepted)="goOn($event)" />
  `,
})
export class OnboardingJoin {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  protected async goOn(consentGiven: boolean): Promise<void> {
    // The two actions name their value differently, payload here and consentGiven in the next one.
    // Both must carry the same answer, or the two records of it disagree.
    this.store.dispatch(OnboardingActions.setCreditBureauConsent({ payload: consentGiven }));
    this.store.dispatch(
      OnboardingOrchestratorActions.setUserCreditBureauConsentGiven({ consentGiven }),
    );
    // Awaited for its result: if the navigation fails, neither event is sent, so a person who
    // stays on this page isn't counted as started.
    if (await this.routingService.navigateForward(PageKey.OnboardingProgressPage)) {
      void this.trackingService.trackEvent(TrackingEventName.VibeCheck, {
        contentId: TrackingContentId.Onboarding,
      });
      // The same value serves as both the action and the label of the event.
      const { getStarted } = OnboardingAnalyticsAction;
      this.trackingService.trackAnonymousEvent(
        AnalyticsCategory.onboarding,
        getStarted,
        getStarted,
      );
    }
  }
}
