/*
 * Declares the lazily loaded routes under `pay-id` and the guard that holds back the dashboard
 * until the alias availability has loaded or failed. The pages for choosing an account and
 * entering the security code use `needsChoice` instead, given the selected alias and the
 * dashboard's page key. The onboarding entry has no guard, so it opens without waiting for the
 * slice.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Routes } from '@angular/router';
import { Store } from '@ngrx/store';
import { filter, map, take } from 'rxjs';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { PayIdActions, payIdSlice } from '../../../data/pay-id/pay-id.slice';

/** Waits for the customer's PayIDs; without them the page would say nothing. */
const payIdsLoaded: CanActivateFn = () => {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  // A single reading of the state, taken on entry just to decide whether a request is needed; the
  // waiting below uses the live stream.
  const { aliasAvailabilityLoaded, aliasAvailabilityLoading } = store.selectSignal(
    payIdSlice.selectPayIdState,
  )();
  // A running request is left to finish and loaded data is reused, so entering the route twice
  // does not send a second request.
  if (!aliasAvailabilityLoaded && !aliasAvailabilityLoading) {
    store.dispatch(PayIdActions.getPayIdAliasAvailability());
  }
  // Without `take(1)` the store stream would stay open; the guard needs just the first state that
  // has an outcome.
  return store.select(payIdSlice.selectPayIdState).pipe(
    filter((state) => state.aliasAvailabilityLoaded || !!state.aliasAvailabilityError),
    take(1),
    map((state) => {
      // After a failure the guard answers false, which cancels this navigation, so the customer is
      // sent to the root page instead.
      if (!state.aliasAvailabilityLoaded) {
        void routingService.navigateForward(PageKey.NavigationRootPage, { routeAsRoot: true });
      }
      return state.aliasAvailabilityLoaded;
    }),
  );
};

/** Below the settings tab. */
export const payIdRoutes: Routes = [
  {
    path: 'pay-id',
    children: [
      {
        path: '',
        loadComponent: () => import('./pay-id-onboarding.page').then((m) => m.PayIdOnboardingPage),
      },
      {
        path: 'dashboard',
        canActivate: [payIdsLoaded],
        loadComponent: () => import('./pay-id-dashboard.page').then((m) => m.PayIdDashboardPage),
      },
      {
        path: 'select-account',
        canActivate: [needsChoice(payIdSlice.selectSelectedAlias, PageKey.PayIdDashboardPage)],
        loadComponent: () =>
          import('./pay-id-select-account.page').then((m) => m.PayIdSelectAccountPage),
      },
      {
        path: 'enter-security-code',
        canActivate: [needsChoice(payIdSlice.selectSelectedAlias, PageKey.PayIdDashboardPage)],
        loadComponent: () =>
          import('./pay-id-enter-security-code.page').then((m) => m.PayIdEnterSecurityCodePage),
      },
    ],
  },
];
