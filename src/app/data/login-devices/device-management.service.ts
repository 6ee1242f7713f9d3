/*
 * Loads the customer's login devices through the store and opens the security hub once they are
 * there. Opening shows a loading page, which runs the load and then goes forward or back. The load
 * itself dispatches nothing directly: it hands over the request with its success and error actions
 * and turns the outcome into a boolean.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import type { DialogData } from '../../core/overlays/dialog-data';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { injectOutcome } from '../../core/store/outcome';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { SecurityHubActions, securityHubSlice } from './security-hub.slice';

/**
 * Serves as the button's text and as the answer compared with it, so the two cannot drift apart.
 */
const tryAgain = 'Try again';

/** The way into the security pages, which show what logs the customer in. */
@Service()
export class DeviceManagementService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly outcomeOf = injectOutcome();

  private readonly state = this.store.selectSignal(securityHubSlice.selectSecurityHubState);

  openSecurityHub(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () => this.getDevicesList(),
      // Decides by the slice's state at that moment, not by the boolean that the load returned.
      loadedAction: () =>
        this.state().securityHubLoaded
          ? this.routingService.navigateForward(PageKey.SettingsSecurityHubPage)
          : this.routingService.navigateBackward(),
    });
  }

  /** Offers one more try when the devices cannot be loaded; false when that fails too. */
  async getDevicesList(failure: DialogData = DefaultErrorDialog): Promise<boolean> {
    if (await this.load()) {
      return true;
    }
    const answer = await this.dialogService.query({
      title: 'There was an issue retrieving your login info',
      message: 'Try again now or come back later.',
      type: 'error',
      buttonsStacked: true,
      buttons: [{ text: tryAgain }, { text: 'OK', secondary: true }],
    });
    // Every answer but "Try again" ends here, without the failure dialog: the customer has already
    // seen that something went wrong.
    if (answer !== tryAgain) {
      return false;
    }
    // Tracked only when the customer chooses to retry, not for the first failure.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.manageDevice,
      'Issue retriving info',
      'Manage login access try again',
    );
    // The second try is the last. If it fails, the caller's dialog is awaited before false is
    // returned, so navigation does not start beneath it.
    const loaded = await this.load();
    if (!loaded) {
      await this.dialogService.show(failure);
    }
    return loaded;
  }

  /** Never resolves after a log-out: nobody is left to be asked. */
  private async load(): Promise<boolean> {
    const { getDevicesV2, getDevicesV2Success, getDevicesV2Error } = SecurityHubActions;
    const { type } = await this.outcomeOf(getDevicesV2(), getDevicesV2Success, getDevicesV2Error);
    // The error action becomes false instead of a rejection, so callers branch on the result and
    // need no catch.
    return type === getDevicesV2Success.type;
  }
}
