import { Routes } from '@angular/router';
import { accountsRoutes } from '../../features/accounts/accounts.routes';
import { accountStatementsRoutes } from '../../features/statements/statements.routes';
import { transactionsRoutes } from '../../features/transactions/transactions.routes';

/** The tab "Accounts": pages of several features lie under its address. Each has one line here. */
export const accountsTabRoutes: Routes = [
  ...transactionsRoutes,
  ...accountStatementsRoutes,
  ...accountsRoutes,
];
