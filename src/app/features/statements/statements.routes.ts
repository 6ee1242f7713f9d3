/*
 * Defines the statement routes for two tabs, with each page's code imported when its route is
 * first needed. The account's page depends on a selected account, so its route carries a guard
 * that is given the selection and the account list page. The two settings pages start from no
 * selection and have no guard.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import { selectSelectedInternalAccount } from '../../data/accounts/accounts.selectors';

/** Under the tab "Accounts". */
export const accountStatementsRoutes: Routes = [
  {
    path: 'statements',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./account-statements/account-statements.page').then((m) => m.AccountStatementsPage),
  },
];

/** Under the tab "Settings". */
export const settingsStatementsRoutes: Routes = [
  {
    path: 'accounts-list',
    loadComponent: () =>
      import('./statements-list/settings-accounts-list.page').then(
        (m) => m.SettingsAccountsListPage,
      ),
  },
  {
    path: 'export-statements',
    loadComponent: () =>
      import('./export-statements/settings-export-statements.page').then(
        (m) => m.SettingsExportStatementsPage,
      ),
  },
];
