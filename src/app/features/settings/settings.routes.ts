import { Routes } from '@angular/router';
import { changeAddressRoutes } from './address/address.routes';
import { securityHubRoutes } from './security/security.routes';

/** The settings tab. */
export const settingsRoutes: Routes = [
  { path: '', loadComponent: () => import('./menu/settings.page').then((m) => m.SettingsPage) },
  {
    path: 'appearance',
    loadComponent: () =>
      import('./appearance/settings-appearance.page').then((m) => m.SettingsAppearancePage),
  },
  ...securityHubRoutes,
  ...changeAddressRoutes('customer-details/change-address'),
];
