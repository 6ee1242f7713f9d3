/*
 * Decides whether the travel flow may open, using the count held in the store and fetching it
 * first if no fetch has succeeded yet. A failed fetch or a reached limit refuses the route, leads
 * to the root and then tells the customer why.
 */
import { inject } from '@angular/core';
import { CanActivateFn } from '@angular/router';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { TravelNotificationService } from '../../../data/travel-notifications/travel-notification.service';
import { TravelNotificationStore } from '../../../data/travel-notifications/travel-notification.store';

/** A link can lead into the flow without the question whether the bank takes another trip today. */
export const travelNotificationDailyLimitGuard: CanActivateFn = async () => {
  // Everything is injected before the first await, since the injection context is gone after it.
  const store = inject(TravelNotificationStore);
  const routingService = inject(RoutingService);
  const dialogService = inject(DialogService);
  const travelNotificationService = inject(TravelNotificationService);

  // The message waits for the navigation, so it appears over the root page. Callers don't await
  // this, so the refusal isn't held up by a second navigation.
  const turnAway = async (tell: () => void) => {
    await routingService.navigateToRoot();
    tell();
  };
  if (!store.travelNotificationCountSuccess()) {
    try {
      await store.getTravelNotificationCount();
    } catch {
      void turnAway(
        () =>
          void dialogService.show({
            title: 'Error',
            message: 'Sorry, something went wrong. Please try again later.',
            type: 'error',
            buttons: [{ text: 'Got it', role: 'cancel' }],
          }),
      );
      return false;
    }
  }
  if (store.travelNotificationCountLimitExceeded()) {
    void turnAway(() => travelNotificationService.tellDailyLimit());
    return false;
  }
  return true;
};
