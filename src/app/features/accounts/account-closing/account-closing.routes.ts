/*
 * Declares the pages of the closing steps beneath one guarded parent path. The order of the steps
 * isn't set here: the pages and CloseAccountService navigate by page key.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';

/**
 * The guard sits on the parent and so covers all five pages. Each of them reads the selected
 * account from the store, which is why the guard gets that same selector, along with the account
 * list page.
 */
export const accountClosingRoutes: Routes = [
  {
    path: 'close',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    children: [
      {
        path: 'before-you-close',
        // The dynamic import loads the page's code only when its route is needed.
        loadComponent: () =>
          import('./account-close-before-you-close.page').then(
            (m) => m.AccountCloseBeforeYouClosePage,
          ),
      },
      {
        path: 'what-happens-after',
        loadComponent: () =>
          import('./account-close-what-happens-after.page').then(
            (m) => m.AccountCloseWhatHappensAfterPage,
          ),
      },
      {
        path: 'outstanding-balance',
        loadComponent: () =>
          import('./account-close-outstanding-balance.page').then(
            (m) => m.AccountCloseOutstandingBalancePage,
          ),
      },
      {
        path: 'one-last-thing',
        loadComponent: () =>
          import('./account-close-one-last-thing.page').then((m) => m.AccountCloseOneLastThingPage),
      },
      {
        path: 'not-allowed',
        loadComponent: () =>
          import('./account-close-not-allowed.page').then((m) => m.AccountCloseNotAllowedPage),
      },
    ],
  },
];
