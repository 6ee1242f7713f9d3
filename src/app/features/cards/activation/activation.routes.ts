/*
 * Maps the steps of card activation, and the choice of a new PIN, to pages that are loaded on
 * first visit.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectCardActivated, selectSelectedCardId } from '../../../data/cards/cards.selectors';

/**
 * The first path is open; the others pass needsChoice, which is given a selector for the state
 * they depend on and CardsPage as the alternative.
 */
export const activationRoutes: Routes = [
  {
    path: 'activate',
    loadComponent: () => import('./activate-card.page').then((m) => m.ActivateCardPage),
  },
  {
    path: 'set-pin',
    canActivate: [needsChoice(selectSelectedCardId, PageKey.CardsPage)],
    loadComponent: () => import('./card-set-pin.page').then((m) => m.CardSetPinPage),
  },
  {
    path: 'activation-success',
    canActivate: [needsChoice(selectCardActivated, PageKey.CardsPage)],
    loadComponent: () =>
      import('./card-activation-success.page').then((m) => m.CardActivationSuccessPage),
  },
  {
    path: 'choose-new-pin',
    canActivate: [needsChoice(selectSelectedCardId, PageKey.CardsPage)],
    // Lives in the neighbouring pin folder, though its path belongs to this group.
    loadComponent: () =>
      import('../pin/card-choose-new-pin.page').then((m) => m.CardChooseNewPinPage),
  },
];
