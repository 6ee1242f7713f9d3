/*
 * Maps the paths of this feature to pages that are loaded on demand by dynamic import, so a page's
 * code is fetched when its route is first opened. Three of the routes depend on something chosen
 * earlier: each hands needsChoice the selector for that choice and a page key to go with it. The
 * onboarding and select routes have no such condition, as the choice is still to be made there.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import {
  externalBanksSlice,
  selectConnectedExternalBankAccounts,
  selectSelectedExternalBank,
} from '../../data/external-banks/external-banks.slice';

/** Accounts at other banks, beside the customer's own: connected, looked after and taken away again. */
export const externalBanksRoutes: Routes = [
  {
    path: 'confirmation',
    canActivate: [needsChoice(selectConnectedExternalBankAccounts, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./confirmation/external-bank-confirmation.page').then(
        (m) => m.ExternalBankConfirmationPage,
      ),
  },
  {
    path: 'manage',
    canActivate: [needsChoice(selectSelectedExternalBank, PageKey.AccountListPage)],
    // The page watches this same selector after it has opened, because the guard is consulted on
    // activation and not when the bank vanishes later.
    loadComponent: () =>
      import('./external-bank-manage.page').then((m) => m.ExternalBankManagePage),
  },
  {
    path: 'onboarding',
    loadComponent: () =>
      import('./onboarding/external-bank-onboarding.page').then(
        (m) => m.ExternalBankOnboardingPage,
      ),
  },
  {
    path: 'select',
    loadComponent: () =>
      import('./select/select-external-banks.page').then((m) => m.SelectExternalBanksPage),
  },
  {
    path: 'fastlink',
    canActivate: [
      needsChoice(
        externalBanksSlice.selectSelectedExternalProviderId,
        PageKey.SelectExternalBanksPage,
      ),
    ],
    loadComponent: () =>
      import('./fastlink/connect-external-bank-fastlink.page').then(
        (m) => m.ConnectExternalBankFastlinkPage,
      ),
  },
];
