/*
 * Defines two separate route lists, one for the page of an account's scheduled payments and one
 * for the details of a single payment. The details route is guarded by a selector for the chosen
 * payment, because its path carries no id to find one by.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedScheduled } from '../../../data/insights/insights.selectors';

/** Below the accounts tab. */
export const scheduledPaymentsRoutes: Routes = [
  {
    path: 'scheduled-payments',
    // The import runs when the route is first opened, which keeps the page's code out of the
    // bundle that loads this list.
    loadComponent: () =>
      import('./account-scheduled-payments.page').then((m) => m.AccountScheduledPaymentsPage),
  },
];

/** Below the home tab. */
export const scheduledPaymentDetailsRoutes: Routes = [
  {
    path: 'scheduled-payment-details',
    canActivate: [needsChoice(selectSelectedScheduled, PageKey.AccountScheduledPayments)],
    loadComponent: () =>
      import('./insights-scheduled-payment-details.page').then(
        (m) => m.InsightsScheduledPaymentDetailsPage,
      ),
  },
];
