import { Routes } from '@angular/router';
import { changeAddressRoutes } from './address/address.routes';

/** The settings tab. */
export const settingsRoutes: Routes = [
  { path: '', loadComponent: () => import('./menu/settings.page').then((m) => m.SettingsPage) },
  ...changeAddressRoutes('customer-details/change-address'),
];
