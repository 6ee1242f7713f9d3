/*
 * Guards the two steps of choosing a password and sends a customer who may not open one to the
 * navigation root page. Both guards come from one factory and differ only in their condition: a
 * feature flag for the first step, a password in the navigation state for the second. The steps
 * share the auth state provided by their parent route.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Routes } from '@angular/router';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { provideAuthState } from '../state/provide-auth-state';

/**
 * The condition is called synchronously inside the guard, so it may use inject() itself.
 * Evaluating it while the routes are defined would fail for lack of an injection context.
 */
const openHomeUnless = (allowed: () => boolean): CanActivateFn => {
  return () => {
    const routingService = inject(RoutingService);
    if (allowed()) {
      return true;
    }
    // Starts the new navigation and then refuses the current one. Opening password-confirm
    // directly, for example, finds no password in the state and ends here.
    void routingService.navigateForward(PageKey.NavigationRootPage, { routeAsRoot: true });
    return false;
  };
};

/** Where a customer who has no password chooses one, under /home/security. */
export const newPasswordRoutes: Routes = [
  {
    path: '',
    providers: [provideAuthState()],
    children: [
      {
        path: 'password-create',
        canActivate: [
          openHomeUnless(() =>
            inject(FeatureFlagService).isFeatureEnabled('pingPasswordLogin', true),
          ),
        ],
        loadComponent: () =>
          import('./security-password-create.page').then((m) => m.SecurityPasswordCreatePage),
      },
      {
        path: 'password-confirm',
        canActivate: [
          openHomeUnless(
            () => !!inject(RoutingService).getCurrentNavigationStateValue<string>('password'),
          ),
        ],
        loadComponent: () =>
          import('./security-password-confirm.page').then((m) => m.SecurityPasswordConfirmPage),
      },
    ],
  },
];
