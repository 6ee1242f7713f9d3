/*
 * Disconnects this device after a confirmation. The dialog leads to a loading page, which is
 * handed two steps: forget, which tells the bank and then clears the local state, and startAnew,
 * which goes to the welcome page and reloads. The order within forget matters, since the request
 * needs the device's id from the store before the store is reset and the client storage emptied.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageResetKeys } from '../../../core/storage/client-storage-key';
import { ClientStorageService } from '../../../core/storage/client-storage.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AppActions } from '../../../core/store/app.actions';
import { AuthActions } from '../../../core/store/auth.actions';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { injectOutcome } from '../../../core/store/outcome';
import { MoEngageService } from '../../../device/mo-engage.service';

/** Milliseconds for which the bank may take its time. */
const patience = 5000;

/** For testers: this device forgets its customer, and the bank the device. */
@Service()
export class DeviceDeregistrationService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly clientStorageService = inject(ClientStorageService);
  private readonly moEngageService = inject(MoEngageService);
  private readonly document = inject(DOCUMENT);
  private readonly outcomeOf = injectOutcome();
  private readonly deviceUuid = this.store.selectSignal(clientStorageSelectors.selectDeviceUuid);

  /**
   * Opening the dialog changes nothing yet. Of the two buttons only "Yes" carries a handler, and
   * that handler starts the whole run.
   */
  showDeregisterDialog(): void {
    void this.dialogService.show({
      type: 'error',
      title: 'Disconnect device?',
      message:
        "You'll no longer be able to log in with this device, but you can connect it again at any time.",
      buttons: [
        { text: 'Cancel', role: 'cancel', secondary: true },
        { text: 'Yes', role: 'cancel', handler: () => this.deregisterDevice() },
      ],
    });
  }

  private deregisterDevice(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () => this.forget(),
      loadedAction: () => this.startAnew(),
    });
  }

  /**
   * The bank's answer and a timer race, and the winner's value is dropped. An answer after 800 ms
   * lets the rest go on at once; with no answer, it goes on after 5000 ms. So a silent bank can't
   * keep the device from forgetting its customer.
   */
  private async forget(): Promise<void> {
    const { deregisterDevice, deregisterDeviceSuccess, deregisterDeviceError } = MfaLoginActions;
    await Promise.race([
      this.outcomeOf(
        deregisterDevice({ payload: this.deviceUuid() ?? '' }),
        deregisterDeviceSuccess,
        deregisterDeviceError,
      ),
      new Promise((resolve) => setTimeout(resolve, patience)),
    ]);
    // Not awaited, so the steps below don't depend on how this logout ends.
    void this.moEngageService.logout();
    this.store.dispatch(AuthActions.logout());
    this.store.dispatch(AppActions.resetState());
    // Last, so that nothing is written after it.
    await this.clientStorageService.deleteItems(clientStorageResetKeys);
  }

  /** From its start on, the app knows nobody. */
  private async startAnew(): Promise<void> {
    // Awaited before the reload, so that the app starts up again on the welcome page and not on
    // the loading page.
    await this.routingService.navigateForward(PageKey.OnboardingWelcomePage, { routeAsRoot: true });
    // The reload drops whatever services still hold in memory, which a reset of the store doesn't
    // reach. A document without a window has a null defaultView, hence the optional chaining.
    this.document.defaultView?.location.reload();
  }
}
