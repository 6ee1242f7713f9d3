import { Routes } from '@angular/router';
import { openBankingDashboardGuard } from './open-banking-dashboard.guard';

/** Pages under /home/tabs/settings. */
export const openBankingRoutes: Routes = [
  {
    path: 'open-banking',
    children: [
      {
        path: '',
        pathMatch: 'full',
        canActivate: [openBankingDashboardGuard],
        loadComponent: () =>
          import('./open-banking-dashboard.page').then((m) => m.OpenBankingDashboardPage),
      },
      {
        path: 'arrangement',
        loadComponent: () =>
          import('./arrangement/open-banking-arrangement.page').then(
            (m) => m.OpenBankingArrangementPage,
          ),
      },
      {
        path: 'authorisation',
        loadComponent: () =>
          import('./arrangement/open-banking-authorisation.page').then(
            (m) => m.OpenBankingAuthorisationPage,
          ),
      },
      {
        path: 'stop-sharing',
        loadComponent: () =>
          import('./arrangement/open-banking-stop-sharing.page').then(
            (m) => m.OpenBankingStopSharingPage,
          ),
      },
      {
        path: 'joint-data',
        loadComponent: () =>
          import('./shared-accounts/open-banking-joint-data.page').then(
            (m) => m.OpenBankingJointDataPage,
          ),
      },
      {
        path: 'data-sharing-definitions',
        loadComponent: () =>
          import('./shared-accounts/open-data-sharing-definitions.page').then(
            (m) => m.OpenDataSharingDefinitionsPage,
          ),
      },
    ],
  },
];
