/*
 * Maps the set-aside paths to pages that are loaded when their route is opened. The edit and
 * confirmation pages cannot work without a pay from the page before, so their guards name the
 * state key each one needs, along with the pay search as the place to choose one.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';

/** Pages under /home/transfer/set-aside. */
export const setAsideRoutes: Routes = [
  {
    path: 'find-your-pay',
    loadComponent: () => import('./salary-finder.page').then((m) => m.SalaryFinderPage),
  },
  {
    path: 'edit',
    canActivate: [needsChoice('transaction', PageKey.SetAsideFindYourPay)],
    loadComponent: () => import('./set-aside-edit.page').then((m) => m.SetAsideEditPage),
  },
  {
    path: 'confirmation',
    canActivate: [needsChoice('sourceTransaction', PageKey.SetAsideFindYourPay)],
    loadComponent: () =>
      import('./set-aside-confirmation.page').then((m) => m.SetAsideConfirmationPage),
  },
  {
    path: 'set-aside-feature-intro',
    loadComponent: () =>
      // eslint-disable-next-line routes/needs-choice -- without a payment it leads to where one is found
      import('./set-aside-feature-intro.page').then((m) => m.SetAsideFeatureIntroPage),
  },
];
