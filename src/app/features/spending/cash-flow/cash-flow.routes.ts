/*
 * Maps the cash flow pages to their paths, under a parent route without a component of its own.
 * The parent holds the data store, so its children share one instance; provided on a child, the
 * store would be that page's alone.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { CashFlowDataStore } from '../../../data/cash-flow/cash-flow-data.store';
import { CashFlowDetailsPage } from './cash-flow-details.page';
import { cashFlowFeatureIntroGuard } from './cash-flow-feature-intro.guard';
import { CashFlowMerchantDetailsPage } from './cash-flow-merchant-details.page';
import { CashFlowTrendPage } from './cash-flow-trend.page';

export const cashFlowRoutes: Routes = [
  {
    path: '',
    // The details go on with the figures of the trend.
    providers: [CashFlowDataStore],
    children: [
      {
        path: '',
        pathMatch: 'full',
        component: CashFlowTrendPage,
        canActivate: [cashFlowFeatureIntroGuard],
      },
      { path: 'details', component: CashFlowDetailsPage },
      {
        path: 'merchant-details',
        component: CashFlowMerchantDetailsPage,
        canActivate: [needsChoice('merchant', PageKey.InsightsCashFlowTrendPage)],
      },
      {
        path: 'feature-intro',
        // Fetched when the route is first visited; the other pages are imported above and load
        // together with these routes.
        loadComponent: () =>
          import('./cash-flow-feature-intro.page').then((m) => m.CashFlowFeatureIntroPage),
      },
    ],
  },
];
