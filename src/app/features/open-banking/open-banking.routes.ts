/*
 * Maps the open banking URLs to pages that are loaded on demand. The dashboard has a guard that
 * makes sure of a list, while the pages about one arrangement or authorisation need a selection in
 * the store, which a URL alone doesn't provide. Their guards are given the key of the dashboard,
 * where that selection starts.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import {
  selectSelectedArrangement,
  selectSelectedAuthorisation,
} from '../../data/open-banking/open-banking.slice';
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
        canActivate: [needsChoice(selectSelectedArrangement, PageKey.OpenBankingDashboardPage)],
        loadComponent: () =>
          import('./arrangement/open-banking-arrangement.page').then(
            (m) => m.OpenBankingArrangementPage,
          ),
      },
      {
        path: 'authorisation',
        canActivate: [needsChoice(selectSelectedAuthorisation, PageKey.OpenBankingDashboardPage)],
        // This page depends on a selected authorisation, not merely on a selected arrangement as
        // its neighbours do.
        loadComponent: () =>
          import('./arrangement/open-banking-authorisation.page').then(
            (m) => m.OpenBankingAuthorisationPage,
          ),
      },
      {
        path: 'stop-sharing',
        canActivate: [needsChoice(selectSelectedArrangement, PageKey.OpenBankingDashboardPage)],
        // Guarded like the arrangement page, since the consent to withdraw is taken from the
        // selected arrangement.
        loadComponent: () =>
          import('./arrangement/open-banking-stop-sharing.page').then(
            (m) => m.OpenBankingStopSharingPage,
          ),
      },
      {
        path: 'joint-data',
        // Has no guard, so this page can be opened without any earlier selection.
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
