/*
 * Sets up the three steps of a transfer between own accounts, each loaded when it is opened. The
 * amount page has a guard of its own, while the description and the review share one built on the
 * chosen receiving account.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { transfersSlice } from '../../../data/transfers/transfers.slice';
import { topUpGuard } from './top-up.guard';

/**
 * Kept as one array so that both later steps hold to the same condition.
 */
const needsAccount = [needsChoice(transfersSlice.selectToAccountId, PageKey.AddressBookPage)];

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
    canActivate: needsAccount,
    loadComponent: () =>
      import('./transfer-description.page').then((m) => m.TransferDescriptionPage),
  },
  {
    path: 'review',
    canActivate: needsAccount,
    loadComponent: () => import('./transfer-review.page').then((m) => m.TransferReviewPage),
  },
];
