import { Routes } from '@angular/router';
import { accountsRoutes } from '../../features/accounts/accounts.routes';

/** The tab "Accounts": pages of several features lie under its address. */
export const accountsTabRoutes: Routes = [...accountsRoutes];
