/*
 * Chooses the next step for a customer whose login now exists. It asks the store for the onboard
 * type, waits for the first answer of either kind and then takes one of three ways: the home loan
 * applicant's, the orchestrated onboarding behind a feature flag, or the referral code page. The
 * passkey page returns this promise to its loading step.
 */
import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { OnboardingVersion } from '../../../data/onboarding/onboarding-codes';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { OnboardingService } from '../../../data/onboarding/onboarding.service';

/** The new customer can log in: from here the ways to join part. */
@Service()
export class LoginCreatedService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly onboardingService = inject(OnboardingService);
  private readonly onboardingOrchestratorService = inject(OnboardingOrchestratorService);

  async goOn(): Promise<void> {
    // The subscription has to exist before the dispatch below. Actions does not replay, so an
    // answer that came at once would be missed and the await would hang.
    const answer = firstValueFrom(
      this.actions$.pipe(
        ofType(OnboardingActions.getOnboardTypeSuccess, OnboardingActions.getOnboardTypeError),
      ),
    );
    this.store.dispatch(OnboardingActions.getOnboardType());
    const { payload } = await answer;
    // A string payload has no origin, so it goes on to the flag. The origin is tested before the
    // flag: { origin: Tarvoe, kycVerified: true } passes true to the handler, whether
    // enableOnboardingV2 is on or off.
    if (typeof payload !== 'string' && payload.origin === OnboardingVersion.Tarvoe) {
      this.onboardingService.handleHomeLoanApplicant(payload.kycVerified);
    } else if (this.featureFlagService.isFeatureEnabled('enableOnboardingV2')) {
      await this.onboardingOrchestratorService.startOrResume();
    } else {
      await this.routingService.navigateForward(PageKey.OnboardingReferralCodePage, {
        routeAsRoot: true,
      });
    }
  }
}
