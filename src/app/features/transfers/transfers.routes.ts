import { Routes } from '@angular/router';
import { paymentLimitsRoutes } from './limits/payment-limits.routes';

/** The pages that lie under the address of the settings. */
export const transferSettingsRoutes: Routes = [...paymentLimitsRoutes];
