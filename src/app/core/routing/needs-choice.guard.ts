import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { type Selector, Store } from '@ngrx/store';
import { RoutingService } from './routing.service';

/**
 * For a page about what the customer has chosen, which an announcement of the bank may open, too: without a choice,
 * the page where it is made opens in its place.
 */
export const needsChoice =
  (choice: Selector<object, unknown>, otherwise: string): CanActivateFn =>
  () => {
    if (inject(Store).selectSignal(choice)()) {
      return true;
    }
    void inject(RoutingService).navigateForward(otherwise);
    return false;
  };
