import { inject, Service } from '@angular/core';
import { Subject } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { MoEngageEventName, MoEngageService } from '../../device/mo-engage.service';
import { type PushMessageData, PushMessagingService } from '../../device/push-messaging.service';
import { clickAttributes } from './push-messages';
import { PushPermissionError } from './push-preferences';

const tries = 5;
/** Milliseconds for which the phone may think about each. */
const patience = 1000;

/** The push messages of this phone: may they come, under which token, and which one was tapped. */
@Service()
export class PushNotificationService {
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly pushMessagingService = inject(PushMessagingService);
  private readonly moEngageService = inject(MoEngageService);

  /** The message of the bank's that the customer tapped. */
  readonly messageReceived$ = new Subject<PushMessageData>();

  hasPermission(): Promise<boolean> {
    return this.pushMessagingService.hasPermission();
  }

  /** Asks the customer if need be. Nothing, when the question stays open. */
  async getPermission(): Promise<boolean | undefined> {
    return (await this.hasPermission()) || (await this.pushMessagingService.requestPermission());
  }

  /** A phone that was just started may need a moment. */
  async getToken(): Promise<string> {
    const { environment, isAndroidNative, isIosNative } = this.appMetadataService.metadata;
    if (!isAndroidNative && !(isIosNative && environment !== 'staff')) {
      throw new Error(PushPermissionError.platformNotSupported);
    }
    for (let attempt = 0; attempt < tries; attempt++) {
      const token = await this.pushMessagingService.getToken(patience);
      if (token) {
        return token;
      }
    }
    throw new Error(PushPermissionError.tokenNotGeneratedYet);
  }

  /** Campaigns of the engagement service go their own way. */
  async initNotificationListeners(): Promise<void> {
    await this.pushMessagingService.listen((data) => {
      if (data && ('app_extra' in data || 'moengage' in data)) {
        this.moEngageService.messageReceived$.next(data);
        void this.moEngageService.trackEvent(
          MoEngageEventName.NOTIFICATION_CLICKED_IOS,
          clickAttributes(data),
          false,
        );
      } else if (data) {
        this.messageReceived$.next(data);
      }
    });
  }
}
