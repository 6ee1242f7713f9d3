/*
 * Lazily loads two account pages: renaming, which works on the account selected in the store and
 * so sits behind a guard, and details, which has its account's id in the address.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';

export const accountDetailsRoutes: Routes = [
  {
    path: 'rename',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () => import('./account-rename.page').then((m) => m.AccountRenamePage),
  },
  {
    path: ':accountId/details',
    loadComponent: () => import('./account-details.page').then((m) => m.AccountDetailsPage),
  },
];
