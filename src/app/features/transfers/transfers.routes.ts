import { Routes } from '@angular/router';
import { paymentLimitsRoutes } from './limits/payment-limits.routes';
import { payToRoutes } from './pay-to/pay-to.routes';

/** The pages that lie under the address of the settings. */
export const transferSettingsRoutes: Routes = [...paymentLimitsRoutes, ...payToRoutes];
