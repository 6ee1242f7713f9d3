/*
 * Maps each compliance question to a page whose code is fetched when its route is first opened.
 * Guards sit on the routes where data has to be in the store beforehand, and run before the page
 * is created. Some pages depend on a guard of the route that leads to them, so the order in which
 * pages forward to one another matters when a guard is moved.
 */
import { Routes } from '@angular/router';
import {
  citizenshipPrefillGuard,
  countriesOfCitizenshipGuard,
  expectedAccountActivitiesGuard,
  relationshipNatureAndPurposesGuard,
  sourcesOfWealthGuard,
} from './compliance.guards';

/** What the law asks, under /onboarding-compliance: each answer goes to the bank, which chooses the next. */
export const onboardingComplianceRoutes: Routes = [
  {
    path: 'citizenship',
    canActivate: [citizenshipPrefillGuard],
    // The guard may redirect to citizenship-countries, in which case this page is never shown.
    loadComponent: () =>
      import('./onboarding-compliance-citizenship.page').then(
        (m) => m.OnboardingComplianceCitizenshipPage,
      ),
  },
  {
    path: 'citizenship-countries',
    // Reached from the guard above or from a "Yes" on the citizenship page. It has no guard of its
    // own, and takes the known citizenships from whatever the store holds by then.
    loadComponent: () =>
      import('./onboarding-compliance-citizenship-countries.page').then(
        (m) => m.OnboardingComplianceCitizenshipCountriesPage,
      ),
  },
  {
    path: 'your-tax-residency',
    canActivate: [countriesOfCitizenshipGuard],
    loadComponent: () =>
      import('./onboarding-compliance-your-tax-residency.page').then(
        (m) => m.OnboardingComplianceYourTaxResidencyPage,
      ),
  },
  {
    path: 'employment-status',
    loadComponent: () =>
      import('./onboarding-compliance-employment-status.page').then(
        (m) => m.OnboardingComplianceEmploymentStatusPage,
      ),
  },
  {
    path: 'occupation',
    // Employment status forwards here for people who work, and to not-working-reasons for
    // everybody else.
    loadComponent: () =>
      import('./onboarding-compliance-occupation.page').then(
        (m) => m.OnboardingComplianceOccupationPage,
      ),
  },
  {
    path: 'not-working-reasons',
    loadComponent: () =>
      import('./onboarding-compliance-not-working-reason.page').then(
        (m) => m.OnboardingComplianceNotWorkingReasonPage,
      ),
  },
  {
    path: 'tax-details',
    loadComponent: () =>
      import('./onboarding-compliance-tax-details.page').then(
        (m) => m.OnboardingComplianceTaxDetailsPage,
      ),
  },
  {
    path: 'legal-bit-intro',
    canActivate: [relationshipNatureAndPurposesGuard],
    // The intro itself offers no answers. Its guard loads those for the question that follows, so
    // a failure shows up before the person has started.
    loadComponent: () =>
      import('./onboarding-compliance-legal-bit-intro.page').then(
        (m) => m.OnboardingComplianceLegalBitIntroPage,
      ),
  },
  {
    path: 'nature-and-purpose-of-relationship',
    // Loads nothing itself: the intro that forwards here has already had the purposes put in the
    // store.
    loadComponent: () =>
      import('./onboarding-compliance-nature-and-purpose-of-relationship.page').then(
        (m) => m.OnboardingComplianceNatureAndPurposeOfRelationshipPage,
      ),
  },
  {
    path: 'source-of-wealth',
    canActivate: [sourcesOfWealthGuard],
    loadComponent: () =>
      import('./onboarding-compliance-source-of-wealth.page').then(
        (m) => m.OnboardingComplianceSourceOfWealthPage,
      ),
  },
  {
    path: 'spend-save-intro',
    canActivate: [sourcesOfWealthGuard],
    // Shares its guard with source-of-wealth, so a list that is already loaded causes no second
    // request.
    loadComponent: () =>
      import('./onboarding-compliance-spend-save-intro.page').then(
        (m) => m.OnboardingComplianceSpendSaveIntroPage,
      ),
  },
  {
    path: 'source-of-funds',
    // Has no guard; the spend and save intro forwards here once its own guard has passed.
    loadComponent: () =>
      import('./onboarding-compliance-source-of-funds.page').then(
        (m) => m.OnboardingComplianceSourceOfFundsPage,
      ),
  },
  {
    path: 'account-activity',
    canActivate: [expectedAccountActivitiesGuard],
    // The answers loaded by this guard stay in the store, so coming back to the page does not ask
    // the bank again.
    loadComponent: () =>
      import('./onboarding-compliance-expected-account-activity.page').then(
        (m) => m.OnboardingComplianceExpectedAccountActivityPage,
      ),
  },
];
