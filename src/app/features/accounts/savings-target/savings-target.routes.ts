import { Routes } from '@angular/router';

export const savingsTargetRoutes: Routes = [
  {
    path: 'savings-goal-set-amount-and-date',
    loadComponent: () =>
      import('./account-savings-goal-amount-date.page').then(
        (m) => m.AccountSavingsGoalAmountDatePage,
      ),
  },
  {
    path: 'savings-goal-setup-transfer',
    loadComponent: () =>
      import('./account-savings-goal-setup-transfer.page').then(
        (m) => m.AccountSavingsGoalSetupTransferPage,
      ),
  },
  {
    path: 'savings-goal-edit-transfer',
    loadComponent: () =>
      import('./account-savings-goal-edit-transfer.page').then(
        (m) => m.AccountSavingsGoalEditTransferPage,
      ),
  },
  {
    path: 'savings-goal-create',
    loadComponent: () =>
      import('./account-set-savings-goal.page').then((m) => m.AccountSetSavingsGoalPage),
  },
];
