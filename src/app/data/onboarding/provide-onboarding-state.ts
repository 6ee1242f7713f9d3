/*
 * Bundles the store slices and effects of the sign-up into one set of environment providers. Four
 * slices are registered here directly, while fraud, saved progress, reference data and the
 * referral campaign come through provider functions of their own. The effects classes follow in
 * one call after all state, and NgRx registers in the order listed, so the slices are in the store
 * before these effects start to listen. A root store has to be provided first, as provideState
 * only adds features to it.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { provideFraudState } from '../fraud/provide-fraud-state';
import { IdentityManagementEffects } from '../identity-management/identity-management.effects';
import { identityManagementSlice } from '../identity-management/identity-management.slice';
import { IdentityVerificationEffects } from '../identity-verification/identity-verification.effects';
import { identityVerificationSlice } from '../identity-verification/identity-verification.slice';
import { OnboardingOrchestratorEffects } from '../onboarding-orchestrator/onboarding-orchestrator.effects';
import { onboardingOrchestratorSlice } from '../onboarding-orchestrator/onboarding-orchestrator.slice';
import { provideReferralCampaignState } from '../referral/provide-referral-campaign-state';
import { provideReferenceDataState } from '../reference-data/provide-reference-data-state';
import { provideSavedProgressState } from '../saved-progress/provide-saved-progress-state';
import { CreateCustomerEffects } from './create-customer.effects';
import { IdentityCheckEffects } from './identity-check.effects';
import { OnboardingEffects } from './onboarding.effects';
import { onboardingSlice } from './onboarding.slice';

/** Everything that the pages of a sign-up read, whichever way the person joins. */
export function provideOnboardingState(): EnvironmentProviders {
  // The wrapped type is accepted by environment injectors only, such as those of the application
  // or a route, so a component can't register the slices by mistake.
  return makeEnvironmentProviders([
    provideFraudState(),
    provideSavedProgressState(),
    provideReferenceDataState(),
    provideState(onboardingSlice),
    provideState(identityManagementSlice),
    provideState(identityVerificationSlice),
    provideState(onboardingOrchestratorSlice),
    provideReferralCampaignState(),
    provideEffects(
      OnboardingEffects,
      IdentityCheckEffects,
      CreateCustomerEffects,
      IdentityManagementEffects,
      OnboardingOrchestratorEffects,
      IdentityVerificationEffects,
    ),
  ]);
}
