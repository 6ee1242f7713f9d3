import { Routes } from '@angular/router';

/** The pages under /identity-management, on which a person who joins makes their login. */
export const createLoginRoutes: Routes = [
  {
    path: 'mobile',
    loadComponent: () =>
      import('./identity-management-mobile.page').then((m) => m.IdentityManagementMobilePage),
  },
  {
    path: 'enter-otp',
    loadComponent: () =>
      import('./identity-management-enter-otp.page').then((m) => m.IdentityManagementEnterOtpPage),
  },
  {
    path: 'passkey-intro',
    loadComponent: () =>
      import('./identity-management-passkey-intro.page').then(
        (m) => m.IdentityManagementPasskeyIntroPage,
      ),
  },
];
