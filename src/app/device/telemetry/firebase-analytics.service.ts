/*
 * Sends user ids, screen names and events to the native collector, or in a browser to
 * `FirebaseAnalyticsWeb`, which turns each request into an 'analytics' event on the window. The
 * three event methods shape names and parameters differently, then meet in `log`. The disabled
 * flag is read once, when the service is created; a disabled service resolves without a call.
 * Plugin errors go to the caller.
 */
import { Service } from '@angular/core';
import { registerPlugin, WebPlugin } from '@capacitor/core';
import { environment } from '../../core/config/environment';
import { collectorParameters, EventParameters, TrackingProvider } from './event-parameters';

interface FirebaseAnalyticsPlugin {
  setUserId(request: { userId: string }): Promise<void>;
  setCurrentScreen(request: { screenName: string }): Promise<void>;
  logEvent(request: { name: string; params: EventParameters }): Promise<void>;
}

/** A browser build has no collector: its window hears of each call, so that the journeys can read along. */
class FirebaseAnalyticsWeb extends WebPlugin implements FirebaseAnalyticsPlugin {
  async setUserId(request: object): Promise<void> {
    this.tell(request);
  }

  async setCurrentScreen(request: object): Promise<void> {
    this.tell(request);
  }

  async logEvent(request: object): Promise<void> {
    this.tell(request);
  }

  private tell(detail: object): void {
    window.dispatchEvent(new CustomEvent('analytics', { detail }));
  }
}

const FirebaseAnalytics = registerPlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics', {
  web: () => new FirebaseAnalyticsWeb(),
});

/** The analytics collector. Only `TrackingService` calls it. */
@Service()
export class FirebaseAnalyticsService {
  private readonly isDisabled = environment.firebaseAnalyticsDisabled;

  async setUserId(userId: string): Promise<void> {
    if (!this.isDisabled) {
      await FirebaseAnalytics.setUserId({ userId });
    }
  }

  async trackView(screenName: string): Promise<void> {
    if (!this.isDisabled) {
      await FirebaseAnalytics.setCurrentScreen({ screenName });
    }
  }

  /**
   * 'login' becomes 'gf_login'. Unlike the other two event methods, this one adds the currency and
   * revenue defaults.
   */
  trackEvent(name: string, params: EventParameters): Promise<void> {
    return this.log(`${TrackingProvider.FirebaseAnalytics}_${name}`, collectorParameters(params));
  }

  /**
   * 'Transactions search', 'Search by text' and 'Over $1000000' become the event
   * transactions_search with { search_by_text: 'Over $1000000' }. The value is not cleaned.
   */
  trackEventV2(category: string, action: string, label: string, extra = ''): Promise<void> {
    const value = extra ? `${label} ${extra}` : label;
    return this.log(cleanAndMakeSnakeCase(category), { [cleanAndMakeSnakeCase(action)]: value });
  }

  trackEventV3(name: string, params: EventParameters = {}): Promise<void> {
    return this.log(cleanAndMakeSnakeCase(name), params);
  }

  private async log(name: string, params: EventParameters): Promise<void> {
    if (!this.isDisabled) {
      await FirebaseAnalytics.logEvent({ name, params });
    }
  }
}

/** The collector takes letters, digits and "_" in a name. */
function cleanAndMakeSnakeCase(text: string): string {
  // Lower case comes first, or capitals would turn into '_'. '[Menu] open →' gives '_menu_open': a
  // run becomes one '_', and only those at the end are cut.
  return text
    .toLowerCase()
    .replace(/[^a-z0-9_]+/g, '_')
    .replace(/_+$/, '');
}
