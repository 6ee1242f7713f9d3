import { Routes } from '@angular/router';

export const controlsRoutes: Routes = [
  {
    path: 'control-card-usage',
    loadComponent: () => import('./control-card-usage.page').then((m) => m.ControlCardUsagePage),
  },
  {
    path: 'control-card-usage/about',
    loadComponent: () =>
      import('./about-control-card-usage.page').then((m) => m.AboutControlCardUsagePage),
  },
];
