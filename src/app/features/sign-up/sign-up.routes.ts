/*
 * Maps the paths of sign-up to their pages and decides whether the product offering may open.
 * Every page comes in through a dynamic import when its route is needed, so its code needn't be
 * loaded along with this table. The guard looks at the client storage in the store: with
 * onboardingBlocked set it redirects, otherwise the page opens.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Router, Routes } from '@angular/router';
import { Store } from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';

/** Whom the bank has refused sees that, until the app starts anew. */
const productOfferingGuard: CanActivateFn = () => {
  // selectSignal gives a signal and the extra call reads it at once, so the guard answers
  // synchronously with the value of that moment.
  const { onboardingBlocked } = inject(Store).selectSignal(
    clientStorageSelectors.selectClientStorage,
  )();
  // onboardingBlocked is itself the URL to go to, not a plain flag. parseUrl turns it into a
  // UrlTree, which the router takes as a redirect, where false would just cancel the navigation.
  // An unset or empty value lets the person through.
  return onboardingBlocked ? inject(Router).parseUrl(onboardingBlocked) : true;
};

/** The pages under /onboarding; the first of them is in welcome.routes.ts. */
export const signUpRoutes: Routes = [
  {
    path: 'welcome-back',
    loadComponent: () =>
      import('./welcome-back/onboarding-welcome-back.page').then(
        (m) => m.OnboardingWelcomeBackPage,
      ),
  },
  {
    path: 'product-offering',
    canActivate: [productOfferingGuard],
    loadComponent: () =>
      import('./join/onboarding-product-offering.page').then((m) => m.OnboardingProductOffering),
  },
  {
    path: 'join',
    // Paths are matched by whole segments, so join doesn't catch join-terms and the two can stand
    // in either order.
    loadComponent: () => import('./join/onboarding-join.page').then((m) => m.OnboardingJoin),
  },
  {
    path: 'join-terms',
    loadComponent: () =>
      import('./join/onboarding-join-terms.page').then((m) => m.OnboardingJoinTerms),
  },
  {
    path: 'terms-and-conditions',
    // The same page class that the conditions component opens as a modal, here with a route of its
    // own.
    loadComponent: () =>
      import('../../design-system/display/terms/terms-and-conditions.page').then(
        (m) => m.TermsAndConditionsPage,
      ),
  },
  {
    path: 'progress',
    loadComponent: () =>
      import('./progress/onboarding-progress.page').then((m) => m.OnboardingProgressPage),
  },
  {
    path: 'referral-code',
    loadComponent: () =>
      import('./referral/onboarding-referral-code.page').then((m) => m.OnboardingReferralCodePage),
  },
  {
    path: 'campaign',
    // Uses the same form component as referral-code; the two pages differ in where they keep the
    // code and how they go on.
    loadComponent: () =>
      import('./referral/onboarding-campaign-code.page').then((m) => m.OnboardingCampaignCodePage),
  },
  {
    path: 'blocked',
    loadComponent: () =>
      import('./refused/onboarding-blocked.page').then((m) => m.OnboardingBlockedPage),
  },
  {
    path: 'create-customer',
    loadComponent: () =>
      import('./create-account/onboarding-create-customer.page').then(
        (m) => m.OnboardingCreateCustomerPage,
      ),
  },
  {
    path: 'create-account-failure',
    loadComponent: () =>
      import('./create-account/onboarding-create-account-failure.page').then(
        (m) => m.OnboardingCreateAccountFailurePage,
      ),
  },
  {
    path: 'error',
    loadComponent: () =>
      import('./create-account/onboarding-error.page').then((m) => m.OnboardingErrorPage),
  },
  {
    path: 'confirmation',
    loadComponent: () =>
      import('./create-account/onboarding-confirmation.page').then(
        (m) => m.OnboardingConfirmationPage,
      ),
  },
];
