import { Routes } from '@angular/router';

export const lowBalanceAlertRoutes: Routes = [
  {
    path: 'minimum-balance-info',
    loadComponent: () =>
      import('./minimum-balance-info.page').then((m) => m.MinimumBalanceInfoPage),
  },
  {
    path: 'minimum-balance-set-amount',
    loadComponent: () =>
      import('./account-minimum-balance-amount.page').then(
        (m) => m.AccountMinimumBalanceAmountPage,
      ),
  },
];
