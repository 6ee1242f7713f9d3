import { Routes } from '@angular/router';
import { travelNotificationRoutes } from '../../features/cards/travel/travel-notification.routes';
import { openBankingRoutes } from '../../features/open-banking/open-banking.routes';
import { payIdRoutes } from '../../features/payees/pay-id/pay-id.routes';
import { rewardsSettingsRoutes } from '../../features/rewards/rewards.routes';
import { settingsStatementsRoutes } from '../../features/statements/statements.routes';
import { transferSettingsRoutes } from '../../features/transfers/transfers.routes';
import { settingsRoutes } from '../../features/settings/settings.routes';

/** The tab "Settings": pages of several features lie under its address. */
export const settingsTabRoutes: Routes = [
  // a line for each
  ...settingsRoutes,
  ...travelNotificationRoutes,
  ...transferSettingsRoutes,
  ...payIdRoutes,
  ...rewardsSettingsRoutes,
  ...settingsStatementsRoutes,
  ...openBankingRoutes,
];
