import { Routes } from '@angular/router';
import { payIdRoutes } from '../../features/payees/pay-id/pay-id.routes';
import { settingsRoutes } from '../../features/settings/settings.routes';

/** The tab "Settings": pages of several features lie under its address. Each has one line here. */
export const settingsTabRoutes: Routes = [...settingsRoutes, ...payIdRoutes];
import { exportStatementsRoutes } from '../../features/statements/statements.routes';
import { settingsRoutes } from '../../features/settings/settings.routes';

/** The tab "Settings": pages of several features lie under its address. Each has one line here. */
export const settingsTabRoutes: Routes = [...exportStatementsRoutes, ...settingsRoutes];
