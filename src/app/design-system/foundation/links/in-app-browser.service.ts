import { inject, Service } from '@angular/core';
import { AppLauncher } from '@capacitor/app-launcher';
import { Capacitor } from '@capacitor/core';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { AnalyticsCategory, AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';

/** The way out of the app: an address opens in the device's own browser, mail or phone app. */
@Service()
export class InAppBrowserService {
  private readonly trackingService = inject(TrackingService);

  createLink(url: string | null | undefined, { pageName }: { pageName?: string } = {}): void {
    // Addresses come with texts of the back end, too: none may run a script.
    if (!url || !/^(https?|mailto|tel|sms|market|itms-apps):/i.test(url)) {
      return;
    }
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.linkClicked, {
      [AnalyticsParameterKey.Name]: AnalyticsCategory.externalLink,
      [AnalyticsParameterKey.Value]: url,
      ...(pageName && { [AnalyticsParameterKey.Details]: pageName }),
    });
    if (Capacitor.isNativePlatform()) {
      void AppLauncher.openUrl({ url });
    } else {
      window.open(url, '_blank', 'noopener'); // else the page could replace the bank's own tab
    }
  }
}
