/*
 * Maps the paths of the financial crime questions to their pages. One parent route with an empty
 * path adds nothing to the URL but holds the address state, so its providers are shared by the
 * child pages. Each child loads its component on demand through a dynamic import. The child paths
 * are distinct fixed strings, so their order serves the reader and does not affect matching.
 */
import { Routes } from '@angular/router';
import { provideAddressState } from '../../../data/addresses/provide-address-state';

/** The pages under /financial-crime, in the order of the road. */
export const financialCrimeRoutes: Routes = [
  {
    path: '',
    providers: [provideAddressState()],
    children: [
      {
        path: 'blocked',
        // The import runs when the route is first needed, which keeps the page out of the initial
        // bundle. The class is a named export, so it has to be picked from the loaded module.
        loadComponent: () =>
          import('./financial-crime-blocked.page').then((m) => m.FinancialCrimeBlockedPage),
      },
      {
        path: 'express-consent',
        // Both reminder modals send the customer here when they choose to answer.
        loadComponent: () =>
          import('./financial-crime-express-consent.page').then(
            (m) => m.FinancialCrimeExpressConsentPage,
          ),
      },
      {
        path: 'progress',
        // Visited more than once: the pages that close a section lead back here, and the stored
        // step decides what is shown.
        loadComponent: () =>
          import('./financial-crime-progress.page').then((m) => m.FinancialCrimeProgressPage),
      },
      {
        path: 'about-you',
        loadComponent: () =>
          import('./financial-crime-about-you.page').then((m) => m.FinancialCrimeAboutYouPage),
      },
      {
        path: 'your-address',
        // This page hands its addresses to the store on submit and names citizenship as the page
        // after it.
        loadComponent: () =>
          import('./financial-crime-your-address.page').then(
            (m) => m.FinancialCrimeYourAddressPage,
          ),
      },
      {
        path: 'citizenship',
        loadComponent: () =>
          import('./financial-crime-citizenship.page').then((m) => m.FinancialCrimeCitizenshipPage),
      },
      {
        path: 'citizenship-countries',
        loadComponent: () =>
          import('./financial-crime-citizenship-countries.page').then(
            (m) => m.FinancialCrimeCitizenshipCountriesPage,
          ),
      },
      {
        path: 'employment-status',
        // The road forks after this page: a working customer goes on to the occupation, others to
        // the reason for not working. Both branches meet again at the progress page.
        loadComponent: () =>
          import('./financial-crime-occupation-employment-status.page').then(
            (m) => m.FinancialCrimeOccupationEmploymentStatusPage,
          ),
      },
      {
        path: 'occupation',
        loadComponent: () =>
          import('./financial-crime-occupation.page').then((m) => m.FinancialCrimeOccupationPage),
      },
      {
        path: 'not-working-reason',
        loadComponent: () =>
          import('./financial-crime-occupation-not-working-reason.page').then(
            (m) => m.FinancialCrimeOccupationNotWorkingReasonPage,
          ),
      },
      {
        path: 'nature-and-purpose-of-relationship',
        // The first page of the last section, opened from the progress page.
        loadComponent: () =>
          import('./financial-crime-nature-and-purpose-of-relationship.page').then(
            (m) => m.FinancialCrimeNatureAndPurposeOfRelationshipPage,
          ),
      },
      {
        path: 'source-of-wealth',
        // From here the accounts introduction is left out when no account in the store needs an
        // explanation.
        loadComponent: () =>
          import('./financial-crime-source-of-wealth.page').then(
            (m) => m.FinancialCrimeSourceOfWealthPage,
          ),
      },
      {
        path: 'accounts-intro',
        loadComponent: () =>
          import('./financial-crime-accounts-intro.page').then(
            (m) => m.FinancialCrimeAccountsIntroPage,
          ),
      },
      {
        path: 'source-of-funds',
        // Followed by the account activity page, unless the base page returns the customer to the
        // review.
        loadComponent: () =>
          import('./financial-crime-source-of-funds.page').then(
            (m) => m.FinancialCrimeSourceOfFundsPage,
          ),
      },
      {
        path: 'account-activity',
        loadComponent: () =>
          import('./financial-crime-expected-account-activity.page').then(
            (m) => m.FinancialCrimeExpectedAccountActivityPage,
          ),
      },
      {
        path: 'identity-review',
        // The customer also comes here straight from the source of wealth page when there are no
        // accounts to ask about.
        loadComponent: () =>
          import('./financial-crime-identity-review.page').then(
            (m) => m.FinancialCrimeIdentityReviewPage,
          ),
      },
    ],
  },
];
