import { Routes } from '@angular/router';

/** The earlier pay flow, a small page for each question. The address book leads here. */
export const paymentRoutes: Routes = [
  {
    path: 'amount-and-from-account',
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
    loadComponent: () =>
      import('./payment-bpay-biller-name.page').then((m) => m.PaymentBpayBillerNamePage),
  },
  {
    path: 'bpay-reference-number',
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
    loadComponent: () => import('./payment-description.page').then((m) => m.PaymentDescriptionPage),
  },
  {
    path: 'end-to-end',
    loadComponent: () =>
      import('./payment-end-to-end-id.page').then((m) => m.PaymentEndToEndIdPage),
  },
  {
    path: 'pay-id',
    loadComponent: () => import('./payment-pay-id.page').then((m) => m.PaymentPayIdPage),
  },
  {
    path: 'rename-payee',
    loadComponent: () =>
      import('./payment-rename-payee.page').then((m) => m.PaymentRenamePayeePage),
  },
  {
    path: 'review',
    loadComponent: () => import('./payment-review.page').then((m) => m.PaymentReviewPage),
  },
  {
    path: 'review-pay-id',
    loadComponent: () =>
      import('./payment-review-pay-id.page').then((m) => m.PaymentReviewPayIdPage),
  },
  {
    path: 'confirm-account-details',
    loadComponent: () =>
      import('./payment-confirm-account-details.page').then(
        (m) => m.PaymentConfirmAccountDetailsPage,
      ),
  },
];
