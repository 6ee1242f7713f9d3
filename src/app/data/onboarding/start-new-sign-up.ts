import type { Store } from '@ngrx/store';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { IdentityManagementActions } from '../identity-management/identity-management.slice';
import { IdentityVerificationActions } from '../identity-verification/identity-verification.slice';
import { OnboardingOrchestratorActions } from '../onboarding-orchestrator/onboarding-orchestrator.actions';
import { OnboardingActions } from './onboarding.actions';

/**
 * Nothing of an earlier sign-up on this device goes into the next, nor does the way in which a customer logged in
 * here: by it the start page knows customers.
 */
export function startNewSignUp(store: Store): void {
  store.dispatch(OnboardingActions.resetOnboardingState());
  store.dispatch(IdentityManagementActions.resetIdentityManagement());
  store.dispatch(IdentityVerificationActions.resetIdentityVerification());
  store.dispatch(OnboardingOrchestratorActions.resetOnboardingOrchestrator());
  store.dispatch(
    ClientStorageActions.deleteClientStorageItems({
      payload: ['userDetailId', 'onboardingFailed', 'loginMethod'],
    }),
  );
}
