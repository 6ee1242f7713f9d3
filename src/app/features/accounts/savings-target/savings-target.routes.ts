/*
 * Maps the four steps of setting up a savings target to paths and loads the code of each page only
 * when its route is needed. All four carry the same guard, built from the selected account and the
 * account list page, because the flow works on that account.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';

/**
 * The order here doesn't set the order of the steps: the pages choose the next one themselves, so
 * a step can be skipped.
 */
export const savingsTargetRoutes: Routes = [
  {
    path: 'savings-goal-set-amount-and-date',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./account-savings-goal-amount-date.page').then(
        (m) => m.AccountSavingsGoalAmountDatePage,
      ),
  },
  {
    path: 'savings-goal-setup-transfer',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./account-savings-goal-setup-transfer.page').then(
        (m) => m.AccountSavingsGoalSetupTransferPage,
      ),
  },
  {
    path: 'savings-goal-edit-transfer',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./account-savings-goal-edit-transfer.page').then(
        (m) => m.AccountSavingsGoalEditTransferPage,
      ),
  },
  {
    path: 'savings-goal-create',
    canActivate: [needsChoice(selectSelectedInternalAccount, PageKey.AccountListPage)],
    loadComponent: () =>
      import('./account-set-savings-goal.page').then((m) => m.AccountSetSavingsGoalPage),
  },
];
