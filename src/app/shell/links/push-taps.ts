/*
 * Merges two streams of push messages, turns each message into deeplink data and dispatches that
 * to the store. Each stream has its own helper for the conversion, and both end in one subscriber.
 * Call it in an injection context, since it uses inject().
 */
import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, merge } from 'rxjs';
import { DeeplinkActions } from '../../core/store/deeplink.slice';
import { MoEngageService } from '../../device/mo-engage.service';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { PushNotificationService } from '../../data/notifications/push-notification.service';
import { pushNotificationHelper } from '../../data/notifications/push-messages';

/** A tapped push message opens the page that it names, once the customer has logged in. */
export async function followPushTaps(): Promise<void> {
  const store = inject(Store);
  const trackingService = inject(TrackingService);
  const pushNotificationService = inject(PushNotificationService);
  // Subscribed before the listeners start below, so that a message arriving during that start
  // already has a receiver.
  merge(
    pushNotificationService.messageReceived$.pipe(
      map(pushNotificationHelper.generatePushNotificationDeepLinks),
    ),
    inject(MoEngageService).messageReceived$.pipe(
      map(pushNotificationHelper.generatePushNotificationDeepLinksMoe),
    ),
  ).subscribe((payload) => {
    // A falsy payload is neither tracked nor dispatched, so a link that already waits stays as it
    // is.
    if (payload) {
      trackingService.trackNamedEvent(
        AnalyticsEventType.deeplinkClick,
        payload.feature,
        'Push notification',
      );
      store.dispatch(DeeplinkActions.setDeeplinkData({ payload }));
    }
  });
  await pushNotificationService.initNotificationListeners();
}
