import { Routes } from '@angular/router';

/** Pages under /home/transfer/set-aside. */
export const setAsideRoutes: Routes = [
  {
    path: 'find-your-pay',
    loadComponent: () => import('./salary-finder.page').then((m) => m.SalaryFinderPage),
  },
  {
    path: 'edit',
    loadComponent: () => import('./set-aside-edit.page').then((m) => m.SetAsideEditPage),
  },
  {
    path: 'confirmation',
    loadComponent: () =>
      import('./set-aside-confirmation.page').then((m) => m.SetAsideConfirmationPage),
  },
  {
    path: 'set-aside-feature-intro',
    loadComponent: () =>
      import('./set-aside-feature-intro.page').then((m) => m.SetAsideFeatureIntroPage),
  },
];
