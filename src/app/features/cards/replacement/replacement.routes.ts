import { Routes } from '@angular/router';

export const replacementRoutes: Routes = [
  {
    path: 'report-lost-or-stolen',
    loadComponent: () =>
      import('./cards-report-lost-or-stolen.page').then((m) => m.CardsReportLostOrStolenPage),
  },
  {
    path: 'card-replace',
    loadComponent: () =>
      import('./card-replacement-options.page').then((m) => m.CardReplacementOptionsPage),
  },
  {
    path: 'card-replace/fraud',
    loadComponent: () =>
      import('./card-replacement-fraud.page').then((m) => m.CardReplacementFraudPage),
  },
  {
    path: 'card-replace/confirm',
    loadComponent: () =>
      import('./card-replacement-confirm.page').then((m) => m.CardReplacementConfirmPage),
  },
  {
    path: 'card-replace/success',
    loadComponent: () =>
      import('./card-replacement-success.page').then((m) => m.CardReplacementSuccessPage),
  },
];
