import { Routes } from '@angular/router';
import { MerchantDetailsPage } from './merchant-details.page';
import { SpendingFootprintPage } from './spending-footprint.page';

export const footprintRoutes: Routes = [
  { path: '', pathMatch: 'full', component: SpendingFootprintPage },
  { path: 'merchant-details', component: MerchantDetailsPage },
];
