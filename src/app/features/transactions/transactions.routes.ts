/*
 * Maps the paths of the transaction pages to components that are imported when their route is
 * opened, which keeps them out of the first download. Guards stand before the pages that depend on
 * an earlier choice; the two searches have none. Pages reachable by more than one path share their
 * definition.
 */
import { Route, Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import { selectSelectedExternalAccount } from '../../data/accounts/accounts.selectors';
import { transactionDetailsGuard } from './transaction-details/transaction-details.guard';
import { transactionsGuard } from './account-transactions/transactions.guard';

/**
 * Spread into two routes, with and without an id, so both have the same guard and page. For
 * transaction-details/42 the router passes over the shorter path, because a route without children
 * must use up the whole address, and takes the one with the parameter.
 */
const detailsPage: Route = {
  canActivate: [transactionDetailsGuard],
  loadComponent: () =>
    import('./transaction-details/account-transaction-details.page').then(
      (m) => m.AccountTransactionDetailsPage,
    ),
};
/**
 * Shared by both lists below, so 'search-transactions' and 'smart-search' open the same page.
 */
const loadSearchPage = () =>
  import('./smart-search/account-smart-search.page').then((m) => m.AccountSmartSearchPage);

/** The search across accounts also opens from the pages of the tab "Home". */
export const insightsSearchRoutes: Routes = [
  { path: 'search-transactions', loadComponent: loadSearchPage },
];

/** Pages under /home/tabs/accounts. */
export const transactionsRoutes: Routes = [
  {
    path: 'transactions',
    canActivate: [transactionsGuard],
    loadComponent: () =>
      import('./account-transactions/account-transactions.page').then(
        (m) => m.AccountTransactionsPage,
      ),
  },
  {
    path: 'external-banks/account-transactions',
    canActivate: [needsChoice(selectSelectedExternalAccount, PageKey.AccountListPage)],
    // The guard above gets a store selector; the last two routes give it a string key instead.
    loadComponent: () =>
      import('./account-transactions/external-bank-account-transactions.page').then(
        (m) => m.ExternalBankAccountTransactionsPage,
      ),
  },
  { path: 'transaction-details', ...detailsPage },
  { path: 'transaction-details/:transactionId', ...detailsPage },
  {
    path: 'transaction-search',
    // This page takes accountId and bankId from the navigation state, so whoever navigates here
    // has to pass them.
    loadComponent: () =>
      import('./transaction-search/account-transaction-search.page').then(
        (m) => m.AccountTransactionSearchPage,
      ),
  },
  { path: 'smart-search', loadComponent: loadSearchPage },
  {
    path: 'incorrect-merchant',
    canActivate: [needsChoice('lwcData', PageKey.AccountListPage)],
    loadComponent: () =>
      import('./transaction-details/account-incorrect-merchant.page').then(
        (m) => m.AccountIncorrectMerchantPage,
      ),
  },
  {
    path: 'unrecognised-transaction',
    canActivate: [needsChoice('transaction', PageKey.AccountListPage)],
    loadComponent: () =>
      import('./transaction-details/account-unrecognised-transaction.page').then(
        (m) => m.AccountUnrecognisedTransactionPage,
      ),
  },
];
