/*
 * Maps the paths of the payment flow to pages that are fetched on first visit, through a dynamic
 * import that picks the page class out of its module. The paths are flat and literal, so none
 * shadows another and their order doesn't matter. Several paths share a page or a module, and only
 * the receipt has a guard. There is no redirect or wildcard, so an unknown path finds no match in
 * this list.
 */
import { Routes } from '@angular/router';
import { PaymentReceiptGuard } from './receipt/payment-receipt.guard';

/** The pages of send money, under /home/send-money. */
export const sendMoneyRoutes: Routes = [
  {
    path: 'transfer-from',
    // The four transfer and pay pages come from one module, so the first of them to open loads the
    // code of the others too.
    loadComponent: () => import('./payees/stage-pages').then((m) => m.SendMoneyTransferFromPage),
  },
  {
    path: 'transfer-to',
    loadComponent: () => import('./payees/stage-pages').then((m) => m.SendMoneyTransferToPage),
  },
  {
    path: 'pay-from',
    loadComponent: () => import('./payees/stage-pages').then((m) => m.SendMoneyPayFromPage),
  },
  {
    path: 'pay-to',
    loadComponent: () => import('./payees/stage-pages').then((m) => m.SendMoneyPayToPage),
  },
  {
    path: 'amount',
    loadComponent: () =>
      import('./amount/send-money-amount.page').then((m) => m.SendMoneyAmountPage),
  },
  {
    path: 'review',
    loadComponent: () =>
      import('./review/send-money-review.page').then((m) => m.SendMoneyReviewPage),
  },
  {
    path: 'add-variable-reference',
    // The same page as edit-reference, reached by a second path; a change to it shows on both.
    loadComponent: () =>
      import('./texts/send-money-edit-reference.page').then((m) => m.SendMoneyEditReferencePage),
  },
  {
    path: 'edit-description',
    loadComponent: () =>
      import('./texts/send-money-edit-description.page').then(
        (m) => m.SendMoneyEditDescriptionPage,
      ),
  },
  {
    path: 'edit-reference',
    loadComponent: () =>
      import('./texts/send-money-edit-reference.page').then((m) => m.SendMoneyEditReferencePage),
  },
  {
    path: 'new-bpay-contact',
    loadComponent: () =>
      import('./new-contact/send-money-new-bpay-contact.page').then(
        (m) => m.SendMoneyNewBPayContactPage,
      ),
  },
  {
    path: 'new-payid-contact',
    loadComponent: () =>
      import('./new-contact/send-money-new-payid-contact.page').then(
        (m) => m.SendMoneyNewPayIdContactPage,
      ),
  },
  {
    path: 'new-bsb-contact',
    loadComponent: () =>
      import('./new-contact/send-money-new-bsb-contact.page').then(
        (m) => m.SendMoneyNewBsbContactPage,
      ),
  },
  {
    path: 'new-contact-match-outcome',
    loadComponent: () =>
      import('./new-contact/send-money-new-contact-match-outcome.page').then(
        (m) => m.SendMoneyNewContactMatchOutcomePage,
      ),
  },
  ...['new-contact-confirmation', 'resolved-contact-confirmation'].map((path) => ({
    path,
    // Both paths from the list above open this one page.
    loadComponent: () =>
      import('./new-contact/send-money-new-contact-confirmation.page').then(
        (m) => m.SendMoneyNewContactConfirmationPage,
      ),
  })),
  {
    path: 'payment-receipt',
    canActivate: [PaymentReceiptGuard],
    // Opens only if the guard lets the navigation through. The guard is imported directly, so it
    // loads with the routes and not with the page.
    loadComponent: () =>
      import('./receipt/send-money-payment-receipt.page').then(
        (m) => m.SendMoneyPaymentReceiptPage,
      ),
  },
];
