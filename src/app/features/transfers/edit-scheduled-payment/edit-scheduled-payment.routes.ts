import { Routes } from '@angular/router';

/** Below the home tab. */
export const editScheduledPaymentRoutes: Routes = [
  {
    path: 'edit-scheduled-payment',
    loadComponent: () =>
      import('./edit-scheduled-payment.page').then((m) => m.EditScheduledPaymentPage),
  },
  {
    path: 'edit-scheduled-payment/edit-amount-and-from',
    loadComponent: () =>
      import('./edit-scheduled-payment-amount.page').then((m) => m.EditScheduledPaymentAmountPage),
  },
  {
    path: 'edit-scheduled-payment/edit-scheduled-payment-description',
    loadComponent: () =>
      import('./edit-scheduled-payment-description.page').then(
        (m) => m.EditScheduledPaymentDescriptionPage,
      ),
  },
  {
    path: 'edit-scheduled-payment/reference',
    loadComponent: () =>
      import('./edit-scheduled-payment-reference.page').then(
        (m) => m.EditScheduledPaymentReferencePage,
      ),
  },
];
