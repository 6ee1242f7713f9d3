/*
 * Brings a record of push choices to the bank and, once it is accepted, passes the result on to
 * storage, the to-do list, the achievements, the customer preferences and the tracking. Storage is
 * the memory between log-ins: a timestamp of 0 marks a record that the bank may not have, and the
 * push notification store sends such a record again. So the record is stored before the request
 * goes out; success stamps it with the time, and failure puts the earlier one back.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, map, Observable, switchMap, tap } from 'rxjs';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { MoEngageService, type PushPreferenceAttribute } from '../../device/mo-engage.service';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AchievementActionService } from '../achievements/achievement-action.service';
import { AchievementCategoryIds, ToDoTileId } from '../achievements/achievements';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAppNotificationPreferences } from '../customer/customer-preferences.selectors';
import { InsightsActions } from '../insights/insights.actions';
import { DeviceDataService } from './device-data.service';
import { type PushPreferences, toPushAttributes } from './push-preferences';
import { PushTokenService } from './push-token.service';

/** Tells the bank what to send to this phone, and everybody who wants to know that. */
@Service()
export class DeviceSubscriptionService {
  private readonly store = inject(Store);
  private readonly deviceDataService = inject(DeviceDataService);
  private readonly pushTokenService = inject(PushTokenService);
  private readonly moEngageService = inject(MoEngageService);
  private readonly trackingService = inject(TrackingService);
  private readonly achievementActionService = inject(AchievementActionService);
  private readonly deviceUuid = this.store.selectSignal(clientStorageSelectors.selectDeviceUuid);
  private readonly subscription = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('pushNotificationSubscription'),
  );
  private readonly preferences = this.store.selectSignal(selectAppNotificationPreferences);

  /** Gives back what the bank now has. */
  subscribe(
    record: PushPreferences,
    changes: Partial<PushPreferences>,
    isPermitted: boolean,
  ): Observable<PushPreferences> {
    // The token is looked up at subscription. If that fails, the stream ends here, before storage
    // is touched.
    return defer(() => this.pushTokenService.getPushToken(isPermitted, false)).pipe(
      switchMap((token) => {
        // Has to be read before the next line overwrites it, or the error branch would put back
        // the new record.
        const before = this.subscription();
        // A log-out unsubscribes, and then neither branch of the tap below runs. What is written
        // here is then what the next log-in finds.
        this.keepUnconfirmed(record);
        return this.deviceDataService.update(this.deviceUuid() ?? '', token, record).pipe(
          tap({
            next: () => {
              this.remember(record, token);
              this.report(changes);
            },
            error: () => this.keepUnconfirmed(before),
          }),
        );
      }),
      map(() => record),
    );
  }

  /** Nobody can ask what the bank knows. So the next log-in tells it, also after a log-out before the answer. */
  private keepUnconfirmed(pushNotificationSubscription: unknown): void {
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({
        payload: { pushNotificationSubscription, lastRemoteSubscriptionUpdateTimestamp: 0 },
      }),
    );
  }

  private remember(record: PushPreferences, token: string): void {
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({
        payload: {
          pushNotificationSubscription: record,
          pushNotificationToken: token,
          lastRemoteSubscriptionUpdateTimestamp: Date.now(),
          subscribedDeviceUuid: this.deviceUuid(),
        },
      }),
    );
    this.store.dispatch(InsightsActions.removeTodo({ payload: 'PushNotifications' }));
    this.achievementActionService.completeAchievement(
      ToDoTileId.turnOnNotifications,
      AchievementCategoryIds.security,
    );
    const { pushNotificationPreferences } = this.preferences();
    // Dispatches only for a difference: with pushOutages false in the preferences and true in the
    // record, the merged object is sent. Ids that the record lacks keep their value.
    if (Object.entries(record).some(([id, wanted]) => pushNotificationPreferences[id] !== wanted)) {
      const appNotificationPreferences = {
        pushNotificationPreferences: { ...pushNotificationPreferences, ...record },
      };
      this.store.dispatch(
        CustomerPreferencesActions.setPartialAppPreferences({
          payload: { appNotificationPreferences },
        }),
      );
    }
  }

  /**
   * Takes the changes and not the record, so an id outside this save makes no event. Turning
   * pushOutages on gives one event with that id and the text 'true'.
   */
  private report(changes: Partial<PushPreferences>): void {
    for (const [id, wanted] of Object.entries(changes)) {
      this.trackingService.trackNamedEvent(AnalyticsEventType.toggle, id, String(wanted));
    }
    for (const [name, wanted] of Object.entries(toPushAttributes(changes))) {
      void this.moEngageService.setCustomAttributes(name as PushPreferenceAttribute, wanted);
    }
  }
}
