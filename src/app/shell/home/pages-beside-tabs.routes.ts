/*
 * Lists lazily loaded routes, each of which fetches its code when the router first needs it. A
 * path with a single page uses `loadComponent`, one with pages of its own below it uses
 * `loadChildren` and picks a named route list from the feature.
 */
import { Routes } from '@angular/router';

/** Pages with an address outside /home that no start of the app needs. */
const pagesBesideTabs: Routes = [
  {
    path: 'debug',
    loadComponent: () => import('../debug/debug-info.page').then((m) => m.DebugInfoPage),
  },
  {
    path: 'bills',
    loadChildren: () => import('../../features/bills/bills.routes').then((m) => m.billsRoutes),
  },
  {
    path: 'feedback',
    loadComponent: () =>
      import('../../features/settings/help/feedback.page').then((m) => m.FeedbackPage),
  },
  {
    path: 'email-verification',
    // The profile module exports this list under its own name, so these pages get an address
    // outside the settings tab.
    loadChildren: () =>
      import('../../features/settings/profile/profile.routes').then(
        (m) => m.emailVerificationRoutes,
      ),
  },
  {
    path: 'financial-claims-scheme',
    loadChildren: () =>
      import('../../features/financial-claims-scheme/financial-claims-scheme.routes').then(
        (m) => m.financialClaimsSchemeRoutes,
      ),
  },
  {
    path: 'financial-crime',
    loadChildren: () =>
      import('../../features/identity/refresh/financial-crime.routes').then(
        (m) => m.financialCrimeRoutes,
      ),
  },
  {
    path: 'post-signup',
    loadChildren: () =>
      import('../../features/sign-up/finishing-touches/post-signup.routes').then(
        (m) => m.postSignupRoutes,
      ),
  },
  {
    path: 'push-notification',
    loadChildren: () =>
      import('../../features/settings/notifications/push-notification.routes').then(
        (m) => m.pushNotificationRoutes,
      ),
  },
];

/**
 * Angular's `loadChildren` unwraps a default export, so a parent route can import this module
 * without a `then`.
 */
export default pagesBesideTabs;
