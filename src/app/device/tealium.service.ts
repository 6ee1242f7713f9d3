/*
 * Starts the native tag manager when the flag, the platform and the configuration allow it, and
 * passes events on to it. `initialize` has to succeed first: until then `track`, `joinTrace` and
 * `leaveTrace` do nothing. Two flags hold the state, one for the started service and one for a
 * joined trace. The plug-in calls run through `attempt`, which turns a failure into a report and
 * the answer false.
 */
import { inject, Service } from '@angular/core';
import { Capacitor, registerPlugin } from '@capacitor/core';
import { AppMetadataService } from '../core/config/app-metadata.service';
import { environment } from '../core/config/environment';
import { ClientLogErrorsService } from '../core/errors/client-log-errors.service';
import { AppErrorCode } from '../core/errors/error-codes';
import { FeatureFlagService } from '../core/flags/feature-flag.service';

/** An event for the tag manager's data layer. */
export interface DataLayerEvent {
  eventName: string;
  type: 'event';
  dataLayer: Record<string, unknown>;
}

interface TealiumPlugin {
  initialize(config: {
    account: string;
    collectors: ('AppData' | 'Lifecycle')[];
    consentLoggingEnabled: boolean;
    dataSource: string;
    dispatchers: 'TagManagement'[];
    environment: string;
    lifecycleAutotrackingEnabled: boolean;
    loglevel: string;
    profile: string;
    useRemoteLibrarySettings: boolean;
  }): Promise<void>;
  track(event: DataLayerEvent): Promise<void>;
  joinTrace(trace: { id: string }): Promise<void>;
  leaveTrace(): Promise<void>;
}

/**
 * No web implementation is given, so a call in a browser would be rejected; the platform check in
 * `initialize` comes before any call.
 */
const Tealium = registerPlugin<TealiumPlugin>('Tealium');

/** The tag manager, which hears of the steps of the sign-up. Phones only. It fails towards nobody. */
@Service()
export class TealiumService {
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  /**
   * Stays false when the start was skipped or failed.
   */
  private serviceAvailable = false;
  private joinedTrace = false;

  /** Called once, when the feature flags are known. */
  async initialize(): Promise<void> {
    const isWanted = this.featureFlagService.isFeatureEnabled('tealiumService');
    if (!isWanted || !Capacitor.isNativePlatform() || !environment.tealiumAccount) {
      return;
    }
    // Events tracked while this call is still running are dropped, not queued, because the flag is
    // set after the answer.
    this.serviceAvailable = await this.attempt('initialize tealium service', () =>
      Tealium.initialize({
        account: environment.tealiumAccount,
        collectors: ['AppData', 'Lifecycle'],
        consentLoggingEnabled: true,
        dataSource: this.appMetadataService.metadata.isIosNative
          ? environment.tealiumIosDataSource
          : environment.tealiumAndroidDataSource,
        dispatchers: ['TagManagement'],
        environment: environment.tealiumEnvironment,
        lifecycleAutotrackingEnabled: true,
        loglevel: environment.tealiumLogLevel,
        profile: environment.tealiumProfile,
        useRemoteLibrarySettings: false,
      }),
    );
  }

  track(event: DataLayerEvent): void {
    if (this.serviceAvailable) {
      void this.attempt('track tealium event', () => Tealium.track(event));
    }
  }

  /** Shows this phone's events in the tag manager's console. Never in production. */
  async joinTrace(id: string): Promise<void> {
    // A second id is ignored while a trace is joined, so `leaveTrace` has to come first. A failed
    // join leaves the flag false and can be tried again.
    if (this.canTrace() && !this.joinedTrace && id) {
      this.joinedTrace = await this.attempt('join tealium trace', () => Tealium.joinTrace({ id }));
    }
  }

  async leaveTrace(): Promise<void> {
    if (this.canTrace() && this.joinedTrace) {
      // The answer is turned round: success (true) clears the flag, while a failure keeps it set,
      // so that leaving can be repeated.
      this.joinedTrace = !(await this.attempt('leave tealium trace', () => Tealium.leaveTrace()));
    }
  }

  private canTrace(): boolean {
    return this.serviceAvailable && environment.environment !== 'production';
  }

  /** Whether it succeeded. The error itself may quote the event, so it stays here. */
  private async attempt(what: string, call: () => Promise<void>): Promise<boolean> {
    // `call` is started inside the `try`, so an error thrown before there is a promise is caught
    // too.
    try {
      await call();
      return true;
    } catch {
      // The text is built from `what` and the environment's name: a failed event reads 'Failed to
      // track tealium event in', then that name.
      this.clientLogErrorsService.reportError({
        code: AppErrorCode.TealiumServiceError,
        message: `Failed to ${what} in ${environment.environment} environment`,
      });
      return false;
    }
  }
}
