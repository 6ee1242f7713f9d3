/*
 * Maps the paths below customer-details, and the separate email confirmation path, to pages that
 * are loaded on first visit. The address routes are built elsewhere and spread in as siblings.
 */
import { Routes } from '@angular/router';
import { changeAddressRoutes } from '../address/address.routes';

/** Who the customer is, below the settings tab. */
export const customerDetailsRoutes: Routes = [
  {
    path: 'customer-details',
    children: [
      {
        path: '',
        // The empty path makes this the page at customer-details itself, while a sibling adds its
        // own part, as in customer-details/change-email.
        loadComponent: () => import('./customer-details.page').then((m) => m.CustomerDetailsPage),
      },
      ...changeAddressRoutes('change-address'),
      {
        path: 'change-email',
        loadComponent: () => import('./change-email.page').then((m) => m.ChangeEmailPage),
      },
      {
        path: 'change-email-confirmation',
        loadComponent: () =>
          import('./change-email-confirmation.page').then((m) => m.ChangeEmailConfirmationPage),
      },
      {
        path: 'change-nickname',
        loadComponent: () => import('./change-nickname.page').then((m) => m.ChangeNicknamePage),
      },
      {
        path: 'close-customer-account-impacts',
        loadComponent: () =>
          import('./close-customer-account-impacts.page').then(
            (m) => m.CloseCustomerAccountImpactsPage,
          ),
      },
      {
        path: 'close-customer-account-confirmation',
        loadComponent: () =>
          import('./close-customer-account-confirmation.page').then(
            (m) => m.CloseCustomerAccountConfirmationPage,
          ),
      },
    ],
  },
];

/**
 * Kept apart from the routes above: "confirmation" is relative, so its full path depends on where
 * this list is mounted.
 */
export const emailVerificationRoutes: Routes = [
  {
    path: 'confirmation',
    loadComponent: () =>
      import('./email-verification-confirmation.page').then(
        (m) => m.EmailVerificationConfirmationPage,
      ),
  },
];
