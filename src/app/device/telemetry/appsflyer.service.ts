/*
 * Starts the attribution SDK on the phone and hands it events and the customer id. `initialize`
 * has to succeed first: it sets `serviceAvailable`, and until then `trackEvent` and `setUserId`
 * return without a call and keep nothing for later. A failed start is logged here, while a failed
 * later call rejects towards the caller.
 */
import { inject, Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { AppLogger } from '../../core/config/app-logger.service';
import { environment } from '../../core/config/environment';
import { attributionParameters, EventParameters, TrackingProvider } from './event-parameters';

interface AppsFlyerPlugin {
  initSDK(options: {
    appID: string;
    devKey: string;
    isDebug: boolean;
    registerConversionListener: boolean;
    registerOnAppOpenAttribution: boolean;
    registerOnDeepLink: boolean;
    useReceiptValidationSandbox: boolean;
    useUninstallSandbox: boolean;
  }): Promise<unknown>;
  logEvent(event: { eventName: string; eventValue: EventParameters }): Promise<unknown>;
  setCustomerUserId(user: { cuid: string }): Promise<unknown>;
}

const AppsFlyer = registerPlugin<AppsFlyerPlugin>('AppsFlyerPlugin');

/** Tells which advertisement brought a customer. Phones only; only `TrackingService` calls it. */
@Service()
export class AppsflyerService {
  private readonly logger = inject(AppLogger);

  private readonly appId = environment.appsflyerAppId;
  private readonly devKey = environment.appsflyerDevKey;
  private readonly isDebug = environment.appsflyerDebugMode;
  /**
   * A missing key counts as switched off, even with the enabled flag set, so the SDK is not
   * started without one.
   */
  private readonly isDisabled = !environment.appsflyerEnabled || !environment.appsflyerDevKey;
  private serviceAvailable = false;

  async initialize(): Promise<void> {
    if (this.isDisabled) {
      return;
    }
    // Without this catch a failed start would reject `TrackingService.initialize`, which awaits
    // it, before the collector is in use.
    try {
      await AppsFlyer.initSDK({
        appID: this.appId,
        devKey: this.devKey,
        isDebug: this.isDebug,
        registerConversionListener: true,
        registerOnAppOpenAttribution: false,
        registerOnDeepLink: true,
        useReceiptValidationSandbox: true,
        useUninstallSandbox: true,
      });
      this.serviceAvailable = true;
    } catch (error) {
      this.logger.error('AppsflyerService.initialize() - Unable to init appsflyer sdk', error);
    }
  }

  async trackEvent(name: string, params: EventParameters): Promise<void> {
    if (this.serviceAvailable) {
      // 'first_login' goes out as 'af_first_login'. With empty params the event still carries
      // af_currency 'AUD' and af_revenue '0'.
      await AppsFlyer.logEvent({
        eventName: `${TrackingProvider.Appsflyer}_${name}`,
        eventValue: attributionParameters(params),
      });
    }
  }

  async setUserId(userId: string): Promise<void> {
    if (this.serviceAvailable) {
      await AppsFlyer.setCustomerUserId({ cuid: userId });
    }
  }
}
