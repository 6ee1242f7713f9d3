/*
 * Declares the low-balance alert's information page and amount page, each loaded when first
 * visited.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';

export const lowBalanceAlertRoutes: Routes = [
  {
    path: 'minimum-balance-info',
    loadComponent: () =>
      import('./minimum-balance-info.page').then((m) => m.MinimumBalanceInfoPage),
  },
  {
    path: 'minimum-balance-set-amount',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    // The page reads the selected account once, on creation, so the guard has to run first.
    loadComponent: () =>
      import('./account-minimum-balance-amount.page').then(
        (m) => m.AccountMinimumBalanceAmountPage,
      ),
  },
];
