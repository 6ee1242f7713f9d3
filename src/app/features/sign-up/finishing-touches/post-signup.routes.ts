/*
 * Maps the five closing steps of the sign-up to pages that are each loaded on demand. Only the
 * PayID offer has a guard, because it is built around an alias chosen beforehand.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';

/** The pages under /post-signup. */
export const postSignupRoutes: Routes = [
  {
    path: 'add-your-digital-card',
    loadComponent: () =>
      import('./post-signup-add-your-digital-card.page').then(
        (m) => m.PostSignupAddYourDigitalCardPage,
      ),
  },
  {
    path: 'add-your-payid-email-mobile',
    canActivate: [needsChoice(payIdSlice.selectSelectedAlias, PageKey.NavigationRootPage)],
    // This page reads the selected alias once, while it is built, so the choice has to be in the
    // store before the route opens; one made later would not show.
    loadComponent: () =>
      import('./post-signup-add-pay-id-email-mobile.page').then(
        (m) => m.PostSignupAddPayIdEmailMobilePage,
      ),
  },
  {
    path: 'enter-payid-security-code',
    loadComponent: () =>
      import('./post-signup-pay-id-enter-security-code.page').then(
        (m) => m.PostSignupPayIdEnterSecurityCodePage,
      ),
  },
  {
    path: 'your-card-is-ready',
    loadComponent: () =>
      import('./post-signup-your-card-is-ready.page').then((m) => m.PostSignupYourCardIsReadyPage),
  },
  {
    path: 'your-signup-is-done',
    // Here the PayID is optional: the page asks the navigation state for payIdCreated and takes
    // false if it is not set.
    loadComponent: () =>
      // eslint-disable-next-line routes/needs-choice -- customers may go without a PayID
      import('./post-signup-your-signup-is-done.page').then(
        (m) => m.PostSignupYourSignupIsDonePage,
      ),
  },
];
