/*
 * Maps the paths of the onboarding questions to their pages and exports them under one parent
 * route. The pages load lazily, and the parent gives them a shared set of address providers. The
 * list holds no order of questions: the pages themselves choose where to go next.
 */
import { Routes } from '@angular/router';
import { provideAddressState } from '../../../data/addresses/provide-address-state';

// What the law asks, under /onboarding: the app sends all answers at the end.
const pages: Routes = [
  {
    path: 'your-address',
    // The dynamic import keeps the page out of the initial bundle. The class is picked by its
    // exported name, so renaming a page class means changing its entry here too.
    loadComponent: () =>
      import('./onboarding-your-address.page').then((m) => m.OnboardingYourAddressPage),
  },
  {
    path: 'citizenship',
    // The router compares whole path segments, so `citizenship` doesn't catch
    // `citizenship-countries` below.
    loadComponent: () =>
      import('./onboarding-citizenship.page').then((m) => m.OnboardingCitizenshipPage),
  },
  {
    path: 'citizenship-countries',
    loadComponent: () =>
      import('./onboarding-citizenship-countries.page').then(
        (m) => m.OnboardingCitizenshipCountriesPage,
      ),
  },
  {
    path: 'your-tax-residency',
    loadComponent: () =>
      import('./onboarding-your-tax-residency.page').then((m) => m.OnboardingYourTaxResidencyPage),
  },
  {
    path: 'employment-status',
    loadComponent: () =>
      import('./onboarding-employment-status.page').then((m) => m.OnboardingEmploymentStatusPage),
  },
  {
    path: 'not-working-reasons',
    loadComponent: () =>
      import('./onboarding-not-working-reason.page').then((m) => m.OnboardingNotWorkingReasonPage),
  },
  {
    path: 'occupation',
    loadComponent: () =>
      import('./onboarding-occupation.page').then((m) => m.OnboardingOccupationPage),
  },
  {
    path: 'legal-bit-intro',
    loadComponent: () =>
      import('./onboarding-legal-bit-intro.page').then((m) => m.OnboardingLegalBitIntroPage),
  },
  {
    path: 'primary-use-of-account',
    // The path differs from the file and class name here; look for this page under its nature and
    // purpose.
    loadComponent: () =>
      import('./onboarding-nature-and-purpose-of-relationship.page').then(
        (m) => m.OnboardingNatureAndPurposeOfRelationshipPage,
      ),
  },
  {
    path: 'source-of-wealth',
    loadComponent: () =>
      import('./onboarding-source-of-wealth.page').then((m) => m.OnboardingSourceOfWealthPage),
  },
  {
    path: 'spend-save-intro',
    loadComponent: () =>
      import('./onboarding-spend-save-intro.page').then((m) => m.OnboardingSpendSaveIntroPage),
  },
  {
    path: 'source-of-funds',
    loadComponent: () =>
      import('./onboarding-source-of-funds.page').then((m) => m.OnboardingSourceOfFundsPage),
  },
  {
    path: 'tax-details',
    loadComponent: () =>
      import('./onboarding-tax-details.page').then((m) => m.OnboardingTaxDetailsPage),
  },
  {
    path: 'account-activity',
    loadComponent: () =>
      import('./onboarding-expected-account-activity.page').then(
        (m) => m.OnboardingExpectedAccountActivityPage,
      ),
  },
];

/**
 * The empty path adds nothing to the URL. It is there to carry the providers: they belong to this
 * route's injector, so the child pages get the same instances instead of one set for each page.
 */
export const onboardingQuestionRoutes: Routes = [
  { path: '', providers: [provideAddressState()], children: pages },
];
