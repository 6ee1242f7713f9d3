/*
 * Collects the routes of the accounts area, with the pages of each sub-area spread into one flat
 * list. Angular takes the first route that matches, so the order of the entries counts when paths
 * overlap.
 */
import { Routes } from '@angular/router';
import { accountDetailsRoutes } from './account-details/account-details.routes';
import { accountClosingRoutes } from './account-closing/account-closing.routes';
import { accountOpeningRoutes } from './account-opening/account-opening.routes';
import { homeLoanRoutes } from './home-loan/home-loan.routes';
import { lowBalanceAlertRoutes } from './low-balance-alert/low-balance-alert.routes';
import { savingsTargetRoutes } from './savings-target/savings-target.routes';

/** The pages under /home/tabs/accounts. */
export const accountsRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    // Imported on first visit, which keeps the page out of the initial bundle.
    loadComponent: () => import('./account-list/account-list.page').then((m) => m.AccountListPage),
  },
  {
    path: 'order-accounts',
    loadComponent: () =>
      import('./account-order/account-order.page').then((m) => m.AccountOrderPage),
  },
  ...accountDetailsRoutes,
  ...homeLoanRoutes,
  ...accountOpeningRoutes,
  ...accountClosingRoutes,
  ...savingsTargetRoutes,
  ...lowBalanceAlertRoutes,
];
