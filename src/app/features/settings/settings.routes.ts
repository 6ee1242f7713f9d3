import { Routes } from '@angular/router';

/** The settings tab. */
export const settingsRoutes: Routes = [
  { path: '', loadComponent: () => import('./menu/settings.page').then((m) => m.SettingsPage) },
];
