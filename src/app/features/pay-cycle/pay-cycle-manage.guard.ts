import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { selectPayCyclePreferences } from '../../data/customer/customer-preferences.selectors';

/** The first visit, and one by a link, begins with the introduction. */
export const payCycleManageGuard: CanActivateFn = async () => {
  const routingService = inject(RoutingService);
  const preferences = inject(Store).selectSignal(selectPayCyclePreferences)();
  const isLink = routingService.getCurrentNavigationStateValue('deep_link') === 'pay-cycle';
  // What is stored may not have been saved.
  const isIntroduced =
    preferences?.payCycleFirstLanding === false ||
    routingService.getCurrentNavigationStateValue('introduced', false);
  if (!isLink && isIntroduced) {
    return true;
  }
  await routingService.navigateForward(PageKey.PayCycleFeatureIntroPage);
  return false;
};
