/*
 * Builds the tree under /home around one wrapper route with an empty path. The wrapper adds
 * nothing to the address; through it the tabs, the other pages and the log-ins share the providers
 * of the logged-in state. /home redirects to `tabs`, and `tabs` to the first tab that has pages.
 */
import { Routes } from '@angular/router';
import { loginRoutes } from '../../features/auth/auth.routes';
import { homePagesRoutes } from './home-pages.routes';
import { provideLoggedInState } from './logged-in-state';
import { tabs } from './tabs';
import { TabsRootPage } from './tabs-root.page';

/**
 * A tab without `loadChildren` has no routes to mount, and the redirect below must not lead to it.
 * If none were left, `slice(0, 1)` would give an empty list and so no redirect.
 */
const tabPages = tabs.filter(({ loadChildren }) => loadChildren);

/** The pages under /home: the log-ins and all that follows them. */
export const homeRoutes: Routes = [
  {
    path: '',
    providers: [provideLoggedInState()],
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'tabs' },
      {
        path: 'tabs',
        component: TabsRootPage,
        children: [
          ...tabPages.slice(0, 1).map(({ path }) => ({
            path: '',
            pathMatch: 'full' as const,
            redirectTo: path,
          })),
          ...tabPages.map(({ path, loadChildren }) => ({ path, loadChildren })),
          {
            path: 'no-internal-accounts-dashboard',
            loadComponent: () =>
              import('../../features/home/ferrow-home-loans/ferrow-only-home-loans-dashboard.page').then(
                (m) => m.FerrowOnlyHomeLoansDashboardPage,
              ),
          },
        ],
      },
      ...homePagesRoutes,
      ...loginRoutes,
      {
        path: 'authentication-loading/:path',
        loadComponent: () =>
          import('./authentication-loading.page').then((m) => m.AuthenticationLoadingPage),
      },
    ],
  },
];
