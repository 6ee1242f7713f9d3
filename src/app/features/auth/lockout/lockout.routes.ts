import { Routes } from '@angular/router';

/** After too many wrong entries; at the root. */
export const lockoutRoutes: Routes = [
  {
    path: 'lockout-temporary',
    loadComponent: () => import('./lockout-temporary.page').then((m) => m.LockoutTemporaryPage),
  },
  {
    path: 'lockout-too-many-attempts',
    loadComponent: () =>
      import('./lockout-too-many-attempts.page').then((m) => m.LockoutTooManyAttemptsPage),
  },
];
