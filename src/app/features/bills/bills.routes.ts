/*
 * Ties the paths of the bills feature to their pages, each of which is brought in by a dynamic
 * import. Two paths have a guard that can turn the customer away; the others open directly and
 * take what they need from elsewhere, such as the store.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import { selectSelectedBill } from '../../data/bills/bills.selectors';
import { billPlannerGuard } from './intro/bill-planner.guard';

export const billsRoutes: Routes = [
  {
    path: 'bill-planner',
    canActivate: [billPlannerGuard],
    // When the guard answers false, it has already started a navigation to the introduction. That
    // page has no guard of its own, so the two can't send the customer round in a circle.
    loadComponent: () => import('./planner/bill-planner.page').then((m) => m.BillPlannerPage),
  },
  {
    path: 'bill-planner-feature-intro',
    loadComponent: () =>
      import('./intro/bill-planner-feature-intro.page').then((m) => m.BillPlannerFeatureIntroPage),
  },
  {
    path: 'bill-planner-intro',
    loadComponent: () =>
      import('./intro/bill-planner-intro.page').then((m) => m.BillPlannerIntroPage),
  },
  {
    path: 'bill-details',
    canActivate: [needsChoice(selectSelectedBill, PageKey.BillPlannerPage)],
    // Select a bill in the store before navigating here, since the guard is given that selection
    // to check.
    loadComponent: () => import('./bill/bill-details.page').then((m) => m.BillDetailsPage),
  },
  {
    path: 'bill-list',
    loadComponent: () => import('./bill/bill-list.page').then((m) => m.BillListPage),
  },
  {
    path: 'manage-bill',
    // Open without a selected bill, because the same form also tracks new ones.
    loadComponent: () => import('./form/manage-bill.page').then((m) => m.ManageBillPage),
  },
  {
    path: 'bill-transaction-search',
    loadComponent: () =>
      import('./search/bill-transaction-search.page').then((m) => m.BillTransactionSearchPage),
  },
  {
    path: 'spotted-bills',
    loadComponent: () => import('./spotted/spotted-bills.page').then((m) => m.SpottedBillsPage),
  },
  {
    path: 'bill-reminders',
    loadComponent: () => import('./reminders/bill-reminders.page').then((m) => m.BillRemindersPage),
  },
  {
    path: 'bill-settings',
    loadComponent: () => import('./reminders/bill-settings.page').then((m) => m.BillSettingsPage),
  },
];
