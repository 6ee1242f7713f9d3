/*
 * Opens the trend at the section's root and the details below it; `pathMatch: 'full'` keeps the
 * empty path from matching every URL.
 */
import { Routes } from '@angular/router';
import { InAndOutDetailsPage } from './in-and-out-details.page';
import { InAndOutTrendPage } from './in-and-out-trend.page';

export const inAndOutRoutes: Routes = [
  { path: '', pathMatch: 'full', component: InAndOutTrendPage },
  { path: 'in-and-out-details', component: InAndOutDetailsPage },
];
