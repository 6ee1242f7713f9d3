/*
 * Groups the routes for joining into four areas, each wrapped in a route with an empty path that
 * provides the auth and onboarding state. The empty path adds nothing to the address, so the
 * children keep theirs. Pages within an area share the wrapper's injector, while each area has a
 * wrapper of its own.
 */
import { Routes } from '@angular/router';
import { provideOnboardingState } from '../../data/onboarding/provide-onboarding-state';
import { provideAuthState } from '../../features/auth/state/provide-auth-state';
import { identityCheckRoutes } from '../../features/identity/checks/checks.routes';
import { identityDocumentRoutes } from '../../features/identity/documents/documents.routes';
import { onboardingComplianceRoutes } from '../../features/identity/compliance/compliance.routes';
import { onboardingQuestionRoutes } from '../../features/identity/questions/questions.routes';
import { identityVerificationRoutes } from '../../features/identity/verification/verification.routes';
import { createLoginRoutes } from '../../features/sign-up/create-login/create-login.routes';
import { signUpRoutes } from '../../features/sign-up/sign-up.routes';

/** They share the application to join, and a person who comes back logs in among them. */
const withSignUpState = (children: Routes): Routes => [
  { path: '', providers: [provideAuthState(), provideOnboardingState()], children },
];

/**
 * The order matters where paths overlap, as the router takes the first match: an entry of
 * signUpRoutes wins over a later one with the same path.
 */
export const onboardingArea = withSignUpState([
  ...signUpRoutes,
  ...createLoginRoutes, // they have an address here, too
  ...identityDocumentRoutes,
  ...identityCheckRoutes,
  ...onboardingQuestionRoutes,
]);
export const onboardingComplianceArea = withSignUpState(onboardingComplianceRoutes);
export const identityVerificationArea = withSignUpState(identityVerificationRoutes);
/**
 * The same route objects as in onboardingArea, here under a second wrapper: a change to
 * createLoginRoutes affects both areas.
 */
export const identityManagementArea = withSignUpState(createLoginRoutes);
