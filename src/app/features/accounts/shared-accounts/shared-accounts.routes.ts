/*
 * Lists the pages for sharing an account, from product information through the steps of inviter
 * and invitee to accepting. Every route pairs a path with a needsChoice guard and fetches its page
 * by dynamic import, so the code of a page loads only when its route is opened. The guards differ
 * in what they look for and in the page key they are given.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { sharedAccountsSlice } from '../../../data/shared-accounts/shared-accounts.slice';
import { selectSelectedProduct } from '../../../data/products/products.slice';

/**
 * One list serves the six routes that depend on the selected product and name the products list
 * page. accept-invite checks the same selector but names the account list page, so it builds its
 * own.
 */
const ofProduct = [needsChoice(selectSelectedProduct, PageKey.AccountProductsListPage)];
/**
 * Both refusal pages sit in one module. As a function it fetches nothing at start-up, and a second
 * call gets the module already loaded.
 */
const refusals = () => import('./shared-accounts-inviter-refusals.pages');

/** Pages under /home/shared-accounts. */
export const sharedAccountsRoutes: Routes = [
  {
    path: 'product-info',
    canActivate: ofProduct,
    loadComponent: () =>
      import('./shared-accounts-product-info.page').then((m) => m.SharedAccountsProductInfoPage),
  },
  {
    path: 'invitee-mobile',
    canActivate: ofProduct,
    loadComponent: () =>
      import('./shared-accounts-invitee-mobile.page').then(
        (m) => m.SharedAccountsInviteeMobilePage,
      ),
  },
  {
    path: 'invitee-name',
    canActivate: ofProduct,
    loadComponent: () =>
      import('./shared-accounts-invitee-name.page').then((m) => m.SharedAccountsInviteeNamePage),
  },
  {
    path: 'otp',
    canActivate: [needsChoice('path', PageKey.AccountListPage)],
    // The guard above gets the key 'path' in place of a store selector, unlike the other routes
    // here.
    loadComponent: () => import('./shared-accounts-otp.page').then((m) => m.SharedAccountsOTPPage),
  },
  {
    path: 'inviter-review',
    canActivate: ofProduct,
    loadComponent: () =>
      import('./shared-accounts-inviter-review.page').then(
        (m) => m.SharedAccountsInviterReviewPage,
      ),
  },
  {
    path: 'inviter-blocked',
    canActivate: ofProduct,
    loadComponent: () => refusals().then((m) => m.SharedAccountsInviterBlockedPage),
  },
  {
    path: 'inviter-missing-invitee',
    canActivate: ofProduct,
    loadComponent: () => refusals().then((m) => m.SharedAccountsInviterMissingInviteePage),
  },
  {
    path: 'invitee-review',
    canActivate: [
      needsChoice(sharedAccountsSlice.selectSelectedInvitation, PageKey.AccountListPage),
    ],
    loadComponent: () =>
      import('./shared-accounts-invitee-review.page').then(
        (m) => m.SharedAccountsInviteeReviewPage,
      ),
  },
  {
    path: 'accept-invite',
    canActivate: [needsChoice(selectSelectedProduct, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./shared-accounts-accept-invitation.page').then(
        (m) => m.SharedAccountsAcceptInvitationPage,
      ),
  },
];
