/*
 * Puts the cards page at the empty path and the renewal information beside the activation,
 * replacement and controls routes. Both pages named here are imported on demand, so their code
 * loads on the first visit.
 */
import { Routes } from '@angular/router';
import { activationRoutes } from './activation/activation.routes';
import { controlsRoutes } from './controls/controls.routes';
import { replacementRoutes } from './replacement/replacement.routes';

/** The pages under /home/tabs/cards. */
export const cardsRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () => import('./cards-page/cards.page').then((m) => m.CardsPage),
  },
  ...activationRoutes,
  ...replacementRoutes,
  ...controlsRoutes,
  {
    path: 'card-renewal-info',
    loadComponent: () =>
      import('./renewal/card-renewal-info.page').then((m) => m.CardRenewalInfoPage),
  },
];
