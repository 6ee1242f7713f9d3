/*
 * Registers the pages that edit one scheduled payment: a main page and three more for its amount
 * and source account, its description and its reference. The routes lie side by side rather than
 * nested, so a guard on one doesn't cover another. That is why each repeats the guard built on
 * selectSelectedScheduled, and a route added here has to carry it as well. A page's code is loaded
 * when its route is opened.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedScheduled } from '../../../data/insights/insights.selectors';

/** Below the home tab. */
export const editScheduledPaymentRoutes: Routes = [
  {
    path: 'edit-scheduled-payment',
    canActivate: [needsChoice(selectSelectedScheduled, PageKey.AccountScheduledPayments)],
    loadComponent: () =>
      import('./edit-scheduled-payment.page').then((m) => m.EditScheduledPaymentPage),
  },
  {
    path: 'edit-scheduled-payment/edit-amount-and-from',
    canActivate: [needsChoice(selectSelectedScheduled, PageKey.AccountScheduledPayments)],
    loadComponent: () =>
      import('./edit-scheduled-payment-amount.page').then((m) => m.EditScheduledPaymentAmountPage),
  },
  {
    path: 'edit-scheduled-payment/edit-scheduled-payment-description',
    canActivate: [needsChoice(selectSelectedScheduled, PageKey.AccountScheduledPayments)],
    loadComponent: () =>
      import('./edit-scheduled-payment-description.page').then(
        (m) => m.EditScheduledPaymentDescriptionPage,
      ),
  },
  {
    path: 'edit-scheduled-payment/reference',
    canActivate: [needsChoice(selectSelectedScheduled, PageKey.AccountScheduledPayments)],
    loadComponent: () =>
      import('./edit-scheduled-payment-reference.page').then(
        (m) => m.EditScheduledPaymentReferencePage,
      ),
  },
];
