import { Routes } from '@angular/router';
import { topUpGuard } from './top-up.guard';

/** Money between own accounts, a small page for each question. Opened with the receiving account chosen. */
export const ownTransferRoutes: Routes = [
  {
    path: 'amount-and-from-account',
    canActivate: [topUpGuard],
    loadComponent: () =>
      import('./transfer-amount-and-from-account.page').then(
        (m) => m.TransferAmountAndFromAccountPage,
      ),
  },
  {
    path: 'description',
    loadComponent: () =>
      import('./transfer-description.page').then((m) => m.TransferDescriptionPage),
  },
  {
    path: 'review',
    loadComponent: () => import('./transfer-review.page').then((m) => m.TransferReviewPage),
  },
];
