import { inject, Service } from '@angular/core';
import { Capacitor, type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import { Subject } from 'rxjs';
import { AppMetadataService } from '../core/config/app-metadata.service';
import { AppLogger } from '../core/config/app-logger.service';
import { environment } from '../core/config/environment';
import { announcedPlugin } from './announced-plugin';

interface AppId {
  appId: string;
}
type Attributes = { name: string; value: unknown }[];

/** What the app asks of the engagement service's SDK. */
interface MoEngagePlugin {
  start(
    options: AppId & { analyticsConfig: { shouldTrackUserAttributeBooleanAsNumber: boolean } },
  ): Promise<void>;
  setAppStatus(options: AppId & { status: 'install' | 'update' }): Promise<void>;
  enableDataTracking(options: AppId): Promise<void>;
  enableDeviceIdTracking(options: AppId): Promise<void>;
  /** Android. */
  reportPushPermission(options: { isGranted: boolean }): Promise<void>;
  /** Android. */
  setUpNotificationChannels(): Promise<void>;
  /** iOS. */
  registerForPush(): Promise<void>;
  /** Android. */
  passPushToken(options: AppId & { token: string }): Promise<void>;
  setUniqueId(options: AppId & { uniqueId: string }): Promise<void>;
  logout(options: AppId): Promise<void>;
  setUserAttribute(options: AppId & { name: string; value: unknown }): Promise<void>;
  trackEvent(
    options: AppId & {
      eventName: string;
      eventAttributes: {
        dateTimeAttributes: Attributes;
        generalAttributes: Attributes;
        isNonInteractive: boolean;
        locationAttributes: Attributes;
      };
    },
  ): Promise<void>;
  selfHandledShown(campaign: unknown): Promise<void>;
  selfHandledClicked(campaign: unknown): Promise<void>;
  selfHandledDismissed(campaign: unknown): Promise<void>;
  addListener(
    event: 'pushClicked',
    listener: (click: { platform: string; pushCampaign: { payload: EngagementMessage } }) => void,
  ): Promise<PluginListenerHandle>;
  addListener(
    event: 'inAppSelfHandled',
    listener: (campaign: unknown) => void,
  ): Promise<PluginListenerHandle>;
}

/** The data of a campaign's push message. */
export type EngagementMessage = Record<string, unknown>;

/** The names under which the service knows what customers want to be told by push message. */
export const PushPreferenceAttribute = {
  DATA_SHARING: 'push_notification_data_sharing_enabled',
  DEVICE_SECURITY: 'push_notification_device_security_enabled',
  FEATURES_AND_TIPS: 'push_notification_features_and_tips_enabled',
  LOW_BALANCE_ALERT: 'push_notification_low_balance_alert_enabled',
  NEWS_AND_PROMOS: 'push_notification_news_and_promos_enabled',
  OPT_IN: 'push_notification_opt_in',
  PAYMENTS: 'push_notification_payments_enabled',
} as const;
export type PushPreferenceAttribute =
  (typeof PushPreferenceAttribute)[keyof typeof PushPreferenceAttribute];
export type PushAttributes = Partial<Record<PushPreferenceAttribute, boolean>>;

export const MoEngageEventName = {
  ADDED_TO_WALLET: 'digital_wallet_setup_finished',
  NOTIFICATION_CLICKED_IOS: 'notification_clicked_ios',
  CARD_ACTIVATED: 'achievement_card_activated',
  SETUP_PAY_ID: 'achievement_setup_pay_id',
  SETUP_PAYCYCLE: 'achievement_setup_pay_cycle',
} as const;
export type MoEngageEventName = (typeof MoEngageEventName)[keyof typeof MoEngageEventName];

const MoEngage = registerPlugin<MoEngagePlugin>('MoEngageService', {
  web: () => announcedPlugin<MoEngagePlugin>('engagement'),
});

const appId = environment.moEngageAppId;
const everythingOff = Object.fromEntries(
  Object.values(PushPreferenceAttribute).map((name) => [name, false]),
);
const listOf = (record: Record<string, unknown>): Attributes =>
  Object.entries(record).map(([name, value]) => ({ name, value }));

/**
 * The engagement service, which sends campaigns to customers. Phones only, and only once `initialize` has
 * begun: calls before it are dropped. It fails towards nobody, and nobody needs to wait.
 */
@Service()
export class MoEngageService {
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly logger = inject(AppLogger);
  private serviceAvailable = false;

  /** The campaign message that the customer tapped. */
  readonly messageReceived$ = new Subject<EngagementMessage>();

  async initialize(isInstall = true): Promise<void> {
    if (this.serviceAvailable || !Capacitor.isNativePlatform() || !appId) {
      return;
    }
    this.serviceAvailable = true;
    await this.attempt(async () => {
      await this.listen();
      const analyticsConfig = { shouldTrackUserAttributeBooleanAsNumber: false };
      await MoEngage.start({ appId, analyticsConfig });
      await MoEngage.setAppStatus({ appId, status: isInstall ? 'install' : 'update' });
      await MoEngage.enableDataTracking({ appId });
      await MoEngage.enableDeviceIdTracking({ appId });
    });
  }

  /** Whether the customer wants push messages, and about what. */
  enableMoEPushNotification(isGranted: boolean, attributes: PushAttributes = {}): Promise<void> {
    const { isAndroidNative } = this.appMetadataService.metadata;
    return this.attempt(async () => {
      if (isAndroidNative) {
        await MoEngage.reportPushPermission({ isGranted });
      }
      if (isGranted) {
        await (isAndroidNative ? MoEngage.setUpNotificationChannels() : MoEngage.registerForPush());
      }
      for (const [name, value] of Object.entries(isGranted ? attributes : everythingOff)) {
        await MoEngage.setUserAttribute({ appId, name, value });
      }
    });
  }

  /** On iOS the SDK has its own. */
  passAndroidPushTokenIfNeeds(token: string): Promise<void> {
    return this.attempt(async () => {
      if (this.appMetadataService.metadata.isAndroidNative) {
        await MoEngage.passPushToken({ appId, token });
      }
    });
  }

  setGrowthId(uniqueId: string): Promise<void> {
    return this.attempt(() => MoEngage.setUniqueId({ appId, uniqueId }));
  }

  setCustomAttributes(name: PushPreferenceAttribute, value: boolean): Promise<void> {
    return this.attempt(() => MoEngage.setUserAttribute({ appId, name, value }));
  }

  trackEvent(
    eventName: MoEngageEventName,
    attributes: Record<string, unknown> = {},
    isNonInteractive = true,
  ): Promise<void> {
    const eventAttributes = {
      dateTimeAttributes: [],
      generalAttributes: listOf(attributes),
      isNonInteractive,
      locationAttributes: [],
    };
    return this.attempt(() => MoEngage.trackEvent({ appId, eventName, eventAttributes }));
  }

  logout(): Promise<void> {
    return this.attempt(() => MoEngage.logout({ appId }));
  }

  /** Taps on iOS arrive with the other push messages. The app shows no campaigns of its own drawing. */
  private async listen(): Promise<void> {
    await MoEngage.addListener('pushClicked', ({ platform, pushCampaign }) => {
      if (platform === 'android') {
        this.messageReceived$.next(pushCampaign.payload);
      }
    });
    await MoEngage.addListener('inAppSelfHandled', (campaign) => {
      void this.attempt(async () => {
        await MoEngage.selfHandledShown(campaign);
        await MoEngage.selfHandledClicked(campaign);
        await MoEngage.selfHandledDismissed(campaign);
      });
    });
  }

  private async attempt(call: () => Promise<void>): Promise<void> {
    if (!this.serviceAvailable) {
      return;
    }
    try {
      await call();
    } catch (error) {
      this.logger.error('The engagement service failed', error);
    }
  }
}
