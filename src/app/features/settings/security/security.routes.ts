/*
 * Maps the addresses under security-hub to pages whose code loads when they are first needed. The
 * empty path has to match in full, so only the bare address opens the security and login page.
 */
import { Routes } from '@angular/router';
import { accountAccessGuard } from './account-access.guard';
import { passkeyManagementGuard } from './passkey-management.guard';

/**
 * Exported as an object of its own and also listed among the children below, so a change here
 * affects security-hub/account-access too.
 */
export const accountAccessRoute = {
  path: 'account-access',
  canActivate: [accountAccessGuard],
  loadComponent: () => import('./account-access.page').then((m) => m.AccountAccessPage),
};

export const securityHubRoutes: Routes = [
  {
    path: 'security-hub',
    children: [
      {
        path: '',
        pathMatch: 'full',
        loadComponent: () =>
          import('./security-and-login.page').then((m) => m.SecurityAndLoginPage),
      },
      {
        path: 'passkey-management',
        canActivate: [passkeyManagementGuard],
        loadComponent: () =>
          import('./passkey-management.page').then((m) => m.PasskeyManagementPage),
      },
      {
        path: 'paired-device-management',
        loadComponent: () =>
          import('./paired-device-management.page').then((m) => m.PairedDeviceManagementPage),
      },
      accountAccessRoute,
    ],
  },
];
