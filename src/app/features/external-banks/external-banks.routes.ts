import { Routes } from '@angular/router';

/** Accounts at other banks, beside the customer's own: connected, looked after and taken away again. */
export const externalBanksRoutes: Routes = [
  {
    path: 'confirmation',
    loadComponent: () =>
      import('./confirmation/external-bank-confirmation.page').then(
        (m) => m.ExternalBankConfirmationPage,
      ),
  },
  {
    path: 'manage',
    loadComponent: () =>
      import('./external-bank-manage.page').then((m) => m.ExternalBankManagePage),
  },
  {
    path: 'onboarding',
    loadComponent: () =>
      import('./onboarding/external-bank-onboarding.page').then(
        (m) => m.ExternalBankOnboardingPage,
      ),
  },
  {
    path: 'select',
    loadComponent: () =>
      import('./select/select-external-banks.page').then((m) => m.SelectExternalBanksPage),
  },
  {
    path: 'fastlink',
    loadComponent: () =>
      import('./fastlink/connect-external-bank-fastlink.page').then(
        (m) => m.ConnectExternalBankFastlinkPage,
      ),
  },
];
