/*
 * Maps the paths for personal details and identity documents to their pages. Each entry loads its
 * page with a dynamic import when the router first needs it, which keeps the pages out of the
 * initial bundle. The `then` step picks the class by its exported name, so renaming a page class
 * means changing it here too. Each path is relative to the parent route that mounts this list.
 */
import { Routes } from '@angular/router';

/** The pages under /onboarding on which people say and prove who they are. */
export const identityDocumentRoutes: Routes = [
  {
    path: 'about-you',
    loadComponent: () =>
      import('../about-you/onboarding-about-you.page').then((m) => m.OnboardingAboutYouPage),
  },
  {
    path: 'your-id',
    loadComponent: () => import('./onboarding-your-id.page').then((m) => m.OnboardingYourIdPage),
  },
  {
    path: 'your-second-id',
    loadComponent: () =>
      import('./onboarding-your-second-id.page').then((m) => m.OnboardingYourSecondIdPage),
  },
  {
    path: 'your-id-driver-licence',
    loadComponent: () =>
      import('./onboarding-your-id-driver-licence.page').then(
        (m) => m.OnboardingYourIdDriverLicencePage,
      ),
  },
  {
    path: 'your-id-passport',
    loadComponent: () =>
      import('./onboarding-your-id-passport.page').then((m) => m.OnboardingYourIdPassportPage),
  },
  {
    path: 'your-id-medicare',
    loadComponent: () =>
      import('./onboarding-your-id-medicare.page').then((m) => m.OnboardingYourIdMedicarePage),
  },
  {
    path: 'your-id-birth-certificate',
    loadComponent: () =>
      import('./onboarding-your-id-birth-certificate.page').then(
        (m) => m.OnboardingYourIdBirthCertificatePage,
      ),
  },
];
