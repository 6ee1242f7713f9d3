/*
 * Maps the home loan paths to pages that are loaded on first visit. The interest and terms pages
 * sit behind a guard built on the selected account, while the offset pages carry the account id in
 * their path and have no such guard.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';

export const homeLoanRoutes: Routes = [
  {
    path: 'interest-charged',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./account-interest-charged.page').then((m) => m.AccountInterestChargedPage),
  },
  {
    path: 'loan-terms',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () => import('./account-loan-terms.page').then((m) => m.AccountLoanTermsPage),
  },
  {
    path: ':accountId/offsets',
    children: [
      {
        path: '',
        // The empty path makes ':accountId/offsets' itself show this page.
        // OffsetNavigationService.pathOf builds addresses with these same segments, so a renamed
        // one has to change in both places.
        loadComponent: () => import('./account-offsets.page').then((m) => m.AccountOffsetsPage),
      },
      {
        path: 'about',
        loadComponent: () =>
          import('./about-offset-accounts.page').then((m) => m.AboutOffsetAccountsPage),
      },
      {
        path: 'manage',
        loadComponent: () =>
          import('./manage-offset-accounts.page').then((m) => m.ManageOffsetAccountsPage),
      },
      {
        path: 'review',
        loadComponent: () =>
          import('./review-offset-accounts.page').then((m) => m.ReviewOffsetAccountsPage),
      },
    ],
  },
];
