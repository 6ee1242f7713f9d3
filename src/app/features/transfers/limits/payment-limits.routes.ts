/*
 * Maps the pages for payment limits below one path and loads each when it is opened. Parameter
 * names are those of the inputs on the pages.
 */
import { Routes } from '@angular/router';

export const paymentLimitsRoutes: Routes = [
  {
    path: 'payment-limits',
    children: [
      {
        path: '',
        loadComponent: () => import('./payment-limits.page').then((m) => m.PaymentLimitsPage),
      },
      {
        path: 'edit/:paymentLimitType',
        loadComponent: () =>
          import('./edit-payment-limits.page').then((m) => m.EditPaymentLimitsPage),
      },
      {
        path: 'temporary',
        loadComponent: () =>
          import('./temporary-payment-limits.page').then((m) => m.TemporaryPaymentLimitsPage),
      },
      {
        path: 'updated/:paymentLimitType/:updateActionType/:newLimit',
        // The order of type, change and amount is the one in which PaymentLimitUpdateService
        // builds the address; both have to change together.
        loadComponent: () =>
          import('./payment-limits-updated.page').then((m) => m.PaymentLimitsUpdatedPage),
      },
    ],
  },
];
