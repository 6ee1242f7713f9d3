import { Routes } from '@angular/router';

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
    loadComponent: () =>
      import('./post-signup-your-signup-is-done.page').then(
        (m) => m.PostSignupYourSignupIsDonePage,
      ),
  },
];
