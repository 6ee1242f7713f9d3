import { Routes } from '@angular/router';

export const activationRoutes: Routes = [
  {
    path: 'activate',
    loadComponent: () => import('./activate-card.page').then((m) => m.ActivateCardPage),
  },
  {
    path: 'set-pin',
    loadComponent: () => import('./card-set-pin.page').then((m) => m.CardSetPinPage),
  },
  {
    path: 'activation-success',
    loadComponent: () =>
      import('./card-activation-success.page').then((m) => m.CardActivationSuccessPage),
  },
  {
    path: 'choose-new-pin',
    loadComponent: () =>
      import('../pin/card-choose-new-pin.page').then((m) => m.CardChooseNewPinPage),
  },
];
