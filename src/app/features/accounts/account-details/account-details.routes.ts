import { Routes } from '@angular/router';

export const accountDetailsRoutes: Routes = [
  {
    path: 'rename',
    loadComponent: () => import('./account-rename.page').then((m) => m.AccountRenamePage),
  },
  {
    path: ':accountId/details',
    loadComponent: () => import('./account-details.page').then((m) => m.AccountDetailsPage),
  },
];
