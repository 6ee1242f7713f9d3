/*
 * Starts the engagement service for a logged-in customer whose phone has a stored push token. A
 * selector joins log-in, token and growthId into one value, and an effect runs the start-up for
 * it, one run after the other. The steps build on each other: initialise, check the permission,
 * pass on the push state and the token, then the growthId.
 */
import { inject, Service } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { concatMap, debounceTime, filter } from 'rxjs';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { clientStorageSlice } from '../../core/storage/client-storage.slice';
import { authSlice } from '../../core/store/auth.slice';
import { MoEngageService } from '../../device/mo-engage.service';
import { PushMessagingService } from '../../device/push-messaging.service';
import { customerDetailsSlice } from '../customer/customer-details.slice';
import { PushNotificationStore } from './push-notification.store';
import { toPushAttributes } from './push-preferences';

const storageEntry = clientStorageSelectors.selectGetUnsecureClientStorageByKey;

/**
 * Null until log-in and token are both there, and again after a log-out. A growthId that comes
 * later makes a new object, so the start-up runs again with it.
 */
const selectReachableCustomer = createSelector(
  authSlice.selectAuthenticated,
  storageEntry('pushNotificationToken'),
  customerDetailsSlice.selectGrowthId,
  (authenticated, token, growthId) => (authenticated && token ? { token, growthId } : null),
);

/** The engagement service hears who is logged in, as soon as this phone can be sent push messages. */
@Service()
export class EngagementEffects {
  private readonly store = inject(Store);
  private readonly moEngageService = inject(MoEngageService);
  private readonly pushMessagingService = inject(PushMessagingService);
  private readonly pushNotificationStore = inject(PushNotificationStore);
  private readonly isInstall = this.store.selectSignal(clientStorageSlice.selectIsInstall);

  /**
   * A token at 0 ms and a growthId at 200 ms lead to one run at 700 ms. A log-out within the half
   * second leaves null, which the filter drops.
   */
  readonly logIn$ = createEffect(
    () =>
      this.store.select(selectReachableCustomer).pipe(
        debounceTime(500),
        filter((customer) => !!customer),
        concatMap(({ token, growthId }) => this.start(token, growthId)),
      ),
    { dispatch: false },
  );

  private async start(token: string, growthId: string | null): Promise<void> {
    await this.moEngageService.initialize(this.isInstall());
    await this.pushNotificationStore.checkPermission(await this.pushMessagingService.canDisplay());
    // Must follow checkPermission, which writes the permission that hasPushGranted depends on.
    const isGranted = this.pushNotificationStore.hasPushGranted();
    await this.moEngageService.enableMoEPushNotification(
      isGranted,
      toPushAttributes(this.pushNotificationStore.pushNotificationPreferences()),
    );
    if (isGranted) {
      await this.moEngageService.passAndroidPushTokenIfNeeds(token);
    }
    if (growthId) {
      await this.moEngageService.setGrowthId(growthId);
    }
  }
}
