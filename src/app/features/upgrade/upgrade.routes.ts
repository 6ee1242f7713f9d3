/*
 * Loads the page for an unavailable app at its mount path.
 */
import { Routes } from '@angular/router';

export const appUnavailableRoutes: Routes = [
  {
    path: '',
    loadComponent: () => import('./app-unavailable.page').then((m) => m.AppUnavailablePage),
  },
];
