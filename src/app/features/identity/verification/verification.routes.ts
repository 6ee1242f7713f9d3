/*
 * Maps four paths to the pages of the identity check and loads the code of each page only when it
 * is first visited. The order follows the way through: details, address, the check itself, and the
 * page for a check that failed.
 */
import { Routes } from '@angular/router';
import { provideAddressState } from '../../../data/addresses/provide-address-state';

/** The pages under /identity-verification, around the frame of the bank's identity service. */
export const identityVerificationRoutes: Routes = [
  {
    path: 'about-you',
    loadComponent: () =>
      import('./identity-verification-about-you.page').then(
        (m) => m.IdentityVerificationAboutYouPage,
      ),
  },
  {
    path: 'your-address',
    providers: [provideAddressState()],
    // The address state provided above belongs to this route alone; the other three pages do not
    // get it from here.
    loadComponent: () =>
      import('./identity-verification-your-address.page').then(
        (m) => m.IdentityVerificationYourAddressPage,
      ),
  },
  {
    path: 'check',
    loadComponent: () =>
      import('./identity-verification-loader.page').then((m) => m.IdentityVerificationLoaderPage),
  },
  {
    path: 'idv-check-failure',
    loadComponent: () =>
      import('./identity-verification-check-failure.page').then(
        (m) => m.IdentityVerificationCheckFailurePage,
      ),
  },
];
