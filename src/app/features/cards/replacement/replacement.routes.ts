/*
 * Maps the paths of the card replacement to pages that are loaded on demand. The four steps of the
 * order share one guard on the replacement state, while the page for reporting by phone has none,
 * as it reads no state.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { cardReplacementState } from '../../../data/cards/cards';

/**
 * Whoever navigates to a card-replace path has to pass the answers under the cardReplacementState
 * key, which the guard is given. The sequence of the steps is decided by the pages themselves.
 */
export const replacementRoutes: Routes = [
  {
    path: 'report-lost-or-stolen',
    loadComponent: () =>
      import('./cards-report-lost-or-stolen.page').then((m) => m.CardsReportLostOrStolenPage),
  },
  {
    path: 'card-replace',
    canActivate: [needsChoice(cardReplacementState, PageKey.CardsPage)],
    loadComponent: () =>
      import('./card-replacement-options.page').then((m) => m.CardReplacementOptionsPage),
  },
  {
    path: 'card-replace/fraud',
    canActivate: [needsChoice(cardReplacementState, PageKey.CardsPage)],
    loadComponent: () =>
      import('./card-replacement-fraud.page').then((m) => m.CardReplacementFraudPage),
  },
  {
    path: 'card-replace/confirm',
    canActivate: [needsChoice(cardReplacementState, PageKey.CardsPage)],
    loadComponent: () =>
      import('./card-replacement-confirm.page').then((m) => m.CardReplacementConfirmPage),
  },
  {
    path: 'card-replace/success',
    canActivate: [needsChoice(cardReplacementState, PageKey.CardsPage)],
    loadComponent: () =>
      import('./card-replacement-success.page').then((m) => m.CardReplacementSuccessPage),
  },
];
