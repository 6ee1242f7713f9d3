/*
 * Maps seven paths to the pages of the identity check. Each entry loads its page lazily, so a
 * page's code is fetched when its path is first opened and not with the route table.
 */
import { Routes } from '@angular/router';

/** The pages under /onboarding from which a check of a person's identity starts, and on which it can end. */
export const identityCheckRoutes: Routes = [
  {
    path: 'identity-review',
    // The import has to stay inside the function: a static import at the top would load the page
    // together with this module. The class is picked by name, so renaming it means changing this
    // line too.
    loadComponent: () =>
      import('./onboarding-identity-review.page').then((m) => m.OnboardingIdentityReviewPage),
  },
  {
    path: 'id-reuse',
    loadComponent: () => import('./onboarding-id-reuse.page').then((m) => m.OnboardingIdReusePage),
  },
  {
    path: 'identity-failure',
    loadComponent: () =>
      import('./onboarding-identity-check-failure.page').then(
        (m) => m.OnboardingIdentityCheckFailurePage,
      ),
  },
  {
    path: 'incorrect-id-details',
    loadComponent: () =>
      import('./onboarding-incorrect-id-details.page').then(
        (m) => m.OnboardingIncorrectIdDetailsPage,
      ),
  },
  {
    path: 'sanction',
    loadComponent: () => import('./onboarding-sanction.page').then((m) => m.OnboardingSanctionPage),
  },
  {
    path: 'suspended',
    loadComponent: () =>
      import('./onboarding-suspended.page').then((m) => m.OnboardingSuspendedPage),
  },
  {
    path: 'verify-id-failure',
    loadComponent: () =>
      import('./onboarding-verify-id-failure.page').then((m) => m.OnboardingVerifyIdFailurePage),
  },
];
