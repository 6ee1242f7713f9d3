import { Routes } from '@angular/router';

/** Below the accounts tab. */
export const scheduledPaymentsRoutes: Routes = [
  {
    path: 'scheduled-payments',
    loadComponent: () =>
      import('./account-scheduled-payments.page').then((m) => m.AccountScheduledPaymentsPage),
  },
];

/** Below the home tab. */
export const scheduledPaymentDetailsRoutes: Routes = [
  {
    path: 'scheduled-payment-details',
    loadComponent: () =>
      import('./insights-scheduled-payment-details.page').then(
        (m) => m.InsightsScheduledPaymentDetailsPage,
      ),
  },
];
