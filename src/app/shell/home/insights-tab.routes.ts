import { Routes } from '@angular/router';
import { homeTabRoutes } from '../../features/home/home.routes';
import { insightsSearchRoutes } from '../../features/transactions/transactions.routes';
import { payCycleRoutes } from '../../features/pay-cycle/pay-cycle.routes';
import { rewardsHomeRoutes } from '../../features/rewards/rewards.routes';
import { spendingRoutes } from '../../features/spending/spending.routes';
import { transferHomeRoutes } from '../../features/transfers/transfers.routes';

/** The tab "Home": pages of several features lie under its address. Each has one line here. */
export const insightsTabRoutes: Routes = [
  ...homeTabRoutes,
  ...transferHomeRoutes,
  ...insightsSearchRoutes,
  ...payCycleRoutes,
  ...rewardsHomeRoutes,
  ...spendingRoutes,
];
