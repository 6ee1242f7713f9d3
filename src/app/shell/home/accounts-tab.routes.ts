/*
 * Joins the route lists of several features into one flat table, whose paths are matched as
 * siblings in the order of the spreads. The list for `external-banks` is fetched when its path is
 * first matched; the other lists are imported together with this table.
 */
import { Routes } from '@angular/router';
import { accountsRoutes } from '../../features/accounts/accounts.routes';
import { accountStatementsRoutes } from '../../features/statements/statements.routes';
import { changeAddressRoutes } from '../../features/settings/address/address.routes';
import { transferAccountsRoutes } from '../../features/transfers/transfers.routes';
import { transactionsRoutes } from '../../features/transactions/transactions.routes';

/** The tab "Accounts": pages of several features lie under its address. */
export const accountsTabRoutes: Routes = [
  // a line for each
  ...transactionsRoutes,
  ...accountStatementsRoutes,
  ...accountsRoutes,
  ...changeAddressRoutes('change-address'),
  ...transferAccountsRoutes,
  {
    path: 'external-banks',
    loadChildren: () =>
      import('../../features/external-banks/external-banks.routes').then(
        (m) => m.externalBanksRoutes,
      ),
  },
];
