/*
 * Defines the routes below 'pay-to' and what must be settled before a page opens. The list page
 * waits behind a guard that starts loading the agreements if needed, then decides on the first
 * result, loaded or failed. The other four pages stand behind needsChoice, which is given either a
 * selector or the name 'id', together with PayToPage. Page code is imported only when its route is
 * opened.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Routes } from '@angular/router';
import { Store } from '@ngrx/store';
import { combineLatest, filter, map, take } from 'rxjs';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PayToActions } from '../../../data/pay-to/pay-to.actions';
import { payToSelectors } from '../../../data/pay-to/pay-to.selectors';

/** Waits for the list; without one the customer stays in the settings. */
const payToAgreementsGuard: CanActivateFn = () => {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  const isLoaded = store.selectSignal(payToSelectors.selectPayToAgreementsLoaded);
  const isLoading = store.selectSignal(payToSelectors.selectPayToAgreementsLoading);
  // Both flags are read once, at the moment of navigation. A request that is already running isn't
  // sent again; the guard then just waits for its result below.
  if (!isLoaded() && !isLoading()) {
    store.dispatch(PayToActions.getPayToAgreements());
  }
  // The store hands out its current values on subscription, so a list that is already there lets
  // the customer through without delay. While neither flag is set the filter holds the navigation
  // back, and take(1) ends the wait, so later changes can't decide again.
  return combineLatest([
    store.select(payToSelectors.selectPayToAgreementsLoaded),
    store.select(payToSelectors.selectPayToAgreementsHasError),
  ]).pipe(
    filter(([loaded, hasError]) => loaded || hasError),
    take(1),
    map(([loaded]) => {
      // Loaded counts more than failed: with both flags set the page still opens. Only a failure
      // without a list leads to the settings, and the false returned below ends this navigation.
      if (!loaded) {
        void routingService.navigateForward(PageKey.SettingsPage, { routeAsRoot: true });
      }
      return loaded;
    }),
  );
};

/** Below the settings tab. */
export const payToRoutes: Routes = [
  {
    path: 'pay-to',
    children: [
      {
        path: '',
        canActivate: [payToAgreementsGuard],
        loadComponent: () => import('./pay-to-agreements.page').then((m) => m.PayToAgreementsPage),
      },
      {
        path: 'agreement-details',
        canActivate: [needsChoice(payToSelectors.selectPayToAgreementDetails, PageKey.PayToPage)],
        loadComponent: () =>
          import('./pay-to-agreement-details.page').then((m) => m.PayToAgreementDetailsPage),
      },
      {
        path: 'decline-confirmation',
        canActivate: [needsChoice('id', PageKey.PayToPage)],
        loadComponent: () =>
          import('./pay-to-decline-agreement-confirmation.page').then(
            (m) => m.PayToDeclineAgreementConfirmationPage,
          ),
      },
      {
        path: 'limitless-authorisation',
        canActivate: [needsChoice('id', PageKey.PayToPage)],
        loadComponent: () =>
          import('./pay-to-limitless-authorisation.page').then(
            (m) => m.PayToLimitlessAuthorisationPage,
          ),
      },
      {
        path: 'pause-confirmation',
        canActivate: [needsChoice('id', PageKey.PayToPage)],
        loadComponent: () =>
          import('./pay-to-pause-agreement-confirmation.page').then(
            (m) => m.PayToPauseAgreementConfirmationPage,
          ),
      },
    ],
  },
];
