import { Routes } from '@angular/router';
import { PageKey } from '../../../core/routing/page-key';
import { needsMerchant } from '../merchants/needs-merchant.guard';
import { MerchantDetailsPage } from './merchant-details.page';
import { SpendingFootprintPage } from './spending-footprint.page';

export const footprintRoutes: Routes = [
  { path: '', pathMatch: 'full', component: SpendingFootprintPage },
  {
    path: 'merchant-details',
    component: MerchantDetailsPage,
    canActivate: [needsMerchant(PageKey.InsightsSpendingFootprint)],
  },
];
