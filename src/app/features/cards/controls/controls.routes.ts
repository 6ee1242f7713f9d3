/*
 * Maps two paths to pages that are imported on demand; the switches sit behind a guard that names
 * `selectedCardId` and the cards page, the explanations behind none.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';

export const controlsRoutes: Routes = [
  {
    path: 'control-card-usage',
    canActivate: [needsChoice('selectedCardId', PageKey.CardsPage)],
    loadComponent: () => import('./control-card-usage.page').then((m) => m.ControlCardUsagePage),
  },
  {
    path: 'control-card-usage/about',
    loadComponent: () =>
      import('./about-control-card-usage.page').then((m) => m.AboutControlCardUsagePage),
  },
];
