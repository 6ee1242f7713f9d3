/*
 * Defines two route lists for logging in. mfaLoginRoutes puts its eight pages under one parent,
 * whose providers they share; loginRoutes is a flat list that sets no providers. Both use dynamic
 * imports, so a page's code loads when its route is first opened. Neither list sets a guard or a
 * redirect, so nothing here enforces an order between the pages.
 */
import { Routes } from '@angular/router';
import { provideAuthState } from './state/provide-auth-state';

/** The log-in that works on any device, under /mfa-login. */
export const mfaLoginRoutes: Routes = [
  {
    path: '',
    providers: [provideAuthState()],
    children: [
      {
        path: 'identity',
        // The empty path of the parent adds nothing to the url, so this page is at
        // /mfa-login/identity. The parent's providers live in one injector for all its children,
        // so what one page keeps in a service from there, the next page finds again.
        loadComponent: () =>
          import('./identity/mfa-login-enter-identity.page').then(
            (m) => m.MfaLoginEnterIdentityPage,
          ),
      },
      {
        path: 'method',
        loadComponent: () =>
          import('./identity/mfa-login-method.page').then((m) => m.MfaLoginMethodPage),
      },
      {
        path: 'password-input',
        loadComponent: () =>
          import('./password/mfa-login-password-input.page').then(
            (m) => m.MfaLoginPasswordInputPage,
          ),
      },
      {
        path: 'card-details',
        loadComponent: () =>
          import('./card/mfa-login-enter-card-details.page').then(
            (m) => m.MfaLoginEnterCardDetailsPage,
          ),
      },
      {
        path: 'card-pin',
        loadComponent: () =>
          import('./card/mfa-login-enter-card-pin.page').then((m) => m.MfaLoginEnterCardPinPage),
      },
      {
        path: 'call-us',
        loadComponent: () =>
          import('./call-us/mfa-login-call-us.page').then((m) => m.MfaLoginCallUsPage),
      },
      {
        path: 'security-code',
        loadComponent: () =>
          import('./security-code/mfa-login-security-code.page').then(
            (m) => m.MfaLoginSecurityCodePage,
          ),
      },
      {
        path: 'passkey-intro',
        loadComponent: () =>
          import('./passkey/mfa-login-passkey-intro.page').then((m) => m.MfaLoginPasskeyIntroPage),
      },
    ],
  },
];

/** Where a returning customer logs in, under /home. */
export const loginRoutes: Routes = [
  {
    path: 'passkey-login',
    // Pages in this list do not see the providers of mfaLoginRoutes; what they inject must come
    // from the page itself, a parent route or the root.
    loadComponent: () => import('./passkey/passkey-login.page').then((m) => m.PasskeyLoginPage),
  },
  {
    path: 'password-login-intro',
    loadComponent: () =>
      import('./password/password-login-intro.page').then((m) => m.PasswordLoginIntroPage),
  },
  {
    path: 'password-login',
    loadComponent: () => import('./password/password-login.page').then((m) => m.PasswordLoginPage),
  },
  {
    path: 'otp-login',
    loadComponent: () => import('./security-code/login-otp.page').then((m) => m.LoginOtpPage),
  },
  {
    path: 'paired-device-login',
    loadComponent: () =>
      import('./paired-device/paired-device-login.page').then((m) => m.PairedDeviceLoginPage),
  },
  {
    path: 'haventec-migration',
    loadComponent: () =>
      import('./migration/haventec-migration.page').then((m) => m.HaventecMigrationPage),
  },
  {
    path: 'security',
    // Loads a list of routes, not a page: their paths continue after 'security'.
    loadChildren: () => import('./password/new-password.routes').then((m) => m.newPasswordRoutes),
  },
];
