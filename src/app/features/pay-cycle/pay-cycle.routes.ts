/*
 * Maps two pay cycle paths to pages that are loaded on first visit through dynamic imports;
 * entering the manage page also depends on its guard.
 */
import { Routes } from '@angular/router';
import { payCycleManageGuard } from './pay-cycle-manage.guard';

/** Pages under /home/tabs/insights. */
export const payCycleRoutes: Routes = [
  {
    path: 'pay-cycle/feature-intro',
    loadComponent: () =>
      import('./pay-cycle-feature-intro.page').then((m) => m.PayCycleFeatureIntroPage),
  },
  {
    path: 'pay-cycle/manage',
    canActivate: [payCycleManageGuard],
    loadComponent: () => import('./pay-cycle-manage.page').then((m) => m.PayCycleManagePage),
  },
];
