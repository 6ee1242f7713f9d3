/*
 * Gathers the route lists of the transfer features into three lists, one for each place in the app
 * where they are mounted. It adds no paths of its own.
 */
import { Routes } from '@angular/router';
import { editScheduledPaymentRoutes } from './edit-scheduled-payment/edit-scheduled-payment.routes';
import { paymentLimitsRoutes } from './limits/payment-limits.routes';
import { payToRoutes } from './pay-to/pay-to.routes';
import {
  scheduledPaymentDetailsRoutes,
  scheduledPaymentsRoutes,
} from './scheduled-payments/scheduled-payments.routes';

// Each list lies under the address of another tab.

export const transferSettingsRoutes: Routes = [...paymentLimitsRoutes, ...payToRoutes];

export const transferAccountsRoutes: Routes = scheduledPaymentsRoutes;

/**
 * The router takes the first match, so a path in the earlier list would win over an equal one in
 * the later list.
 */
export const transferHomeRoutes: Routes = [
  ...scheduledPaymentDetailsRoutes,
  ...editScheduledPaymentRoutes,
];
