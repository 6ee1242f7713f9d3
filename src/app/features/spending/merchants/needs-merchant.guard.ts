import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { RoutingService } from '../../../core/routing/routing.service';

/** For the pages of a merchant, which lists hand over: without one, the page with the list opens. */
export const needsMerchant =
  (list: string): CanActivateFn =>
  () => {
    const routingService = inject(RoutingService);
    if (routingService.getCurrentNavigationStateValue('merchant')) {
      return true;
    }
    void routingService.navigateForward(list);
    return false;
  };
