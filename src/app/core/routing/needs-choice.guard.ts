import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { type Selector, Store } from '@ngrx/store';
import { RoutingService } from './routing.service';

/**
 * For a page about what the customer has chosen, which an announcement of the bank may open, too: without a choice,
 * the page where it is made opens in its place. The choice lies in the store, or under a name in the navigation state.
 */
export const needsChoice =
  (choice: Selector<object, unknown> | string, otherwise: string): CanActivateFn =>
  () => {
    const routingService = inject(RoutingService);
    const chosen =
      typeof choice === 'string'
        ? routingService.getCurrentNavigationStateValue(choice)
        : inject(Store).selectSignal(choice)();
    if (!chosen) {
      void routingService.navigateForward(otherwise);
    }
    return !!chosen;
  };
