/*
 * Maps the footprint and a merchant's details to their paths. The guard is given the key
 * "merchant", the same one under which the details page reads its merchant from the navigation
 * state.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { MerchantDetailsPage } from './merchant-details.page';
import { SpendingFootprintPage } from './spending-footprint.page';

export const footprintRoutes: Routes = [
  { path: '', pathMatch: 'full', component: SpendingFootprintPage },
  {
    path: 'merchant-details',
    component: MerchantDetailsPage,
    canActivate: [needsChoice('merchant', PageKey.InsightsSpendingFootprint)],
  },
];
