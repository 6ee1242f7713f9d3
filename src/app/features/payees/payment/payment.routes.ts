/*
 * Maps each path of the flow to a page whose code is loaded only when the route is opened. Most
 * paths share one guard that asks for a selected payee. The paths for a biller code, for a BSB and
 * account number and for a PayID go without it, so they can be opened before there is a payee.
 */
import { Routes } from '@angular/router';
import { PageKey } from '../../../core/routing/page-key';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { paymentSlice } from '../../../data/earlier-payment/payment.slice';

/**
 * One array for all guarded routes. It names what must have been chosen, the selected payee, and
 * the page where that choice is made.
 */
const needsPayee = [needsChoice(paymentSlice.selectSelectedPayee, PageKey.AddressBookPage)];

/** The earlier pay flow, a small page for each question. The address book leads here. */
export const paymentRoutes: Routes = [
  {
    path: 'amount-and-from-account',
    canActivate: needsPayee,
    // The page is a named export, so then() has to pick the class out of the loaded module.
    loadComponent: () =>
      import('./payment-amount-and-from-account.page').then(
        (m) => m.PaymentAmountAndFromAccountPage,
      ),
  },
  {
    path: 'bpay-biller-code',
    loadComponent: () =>
      import('./payment-bpay-biller-code.page').then((m) => m.PaymentBpayBillerCodePage),
  },
  {
    path: 'bpay-biller-name',
    canActivate: needsPayee,
    loadComponent: () =>
      import('./payment-bpay-biller-name.page').then((m) => m.PaymentBpayBillerNamePage),
  },
  {
    path: 'bpay-reference-number',
    canActivate: needsPayee,
    loadComponent: () =>
      import('./payment-bpay-reference-number.page').then((m) => m.PaymentBpayReferenceNumberPage),
  },
  {
    path: 'bsb-account-number',
    loadComponent: () =>
      import('./payment-bsb-account-number.page').then((m) => m.PaymentBsbAccountNumberPage),
  },
  {
    path: 'description',
    canActivate: needsPayee,
    loadComponent: () => import('./payment-description.page').then((m) => m.PaymentDescriptionPage),
  },
  {
    path: 'end-to-end',
    canActivate: needsPayee,
    loadComponent: () =>
      import('./payment-end-to-end-id.page').then((m) => m.PaymentEndToEndIdPage),
  },
  {
    path: 'pay-id',
    // Not guarded, because this page is what selects the payee: with the guard, a PayID couldn't
    // be entered while none is selected.
    loadComponent: () => import('./payment-pay-id.page').then((m) => m.PaymentPayIdPage),
  },
  {
    path: 'rename-payee',
    canActivate: needsPayee,
    loadComponent: () =>
      import('./payment-rename-payee.page').then((m) => m.PaymentRenamePayeePage),
  },
  {
    path: 'review',
    canActivate: needsPayee,
    loadComponent: () => import('./payment-review.page').then((m) => m.PaymentReviewPage),
  },
  {
    path: 'review-pay-id',
    canActivate: needsPayee,
    // The PayID page dispatches selectPayee before it navigates here, so the guard finds a payee.
    loadComponent: () =>
      import('./payment-review-pay-id.page').then((m) => m.PaymentReviewPayIdPage),
  },
  {
    path: 'confirm-account-details',
    canActivate: needsPayee,
    loadComponent: () =>
      import('./payment-confirm-account-details.page').then(
        (m) => m.PaymentConfirmAccountDetailsPage,
      ),
  },
];
