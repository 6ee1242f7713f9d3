/*
 * Lists the passkeys from the store, this device's first, and lets the customer add or remove one.
 * Removal is handed to DeviceRemovalService. Adding goes through PasskeyCreationService, which
 * calls showCreated on success; that dispatches the new device to the store, leaves the loading
 * page and says which login method is now primary. The lists are signals on the store, so they
 * follow its changes without a reload. With no passkeys, a tile explains what one is.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { CallOutImage, CallOutTheme } from '../../../core/model/widgets';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { authSlice } from '../../../core/store/auth.slice';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  PasskeyAnalyticsDetails,
  PasskeyAnalyticsName,
} from '../../../device/telemetry/login-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { DeviceType, type LoginDevice } from '../../../data/login-devices/login-device';
import {
  SecurityHubActions,
  selectOtherPasskeyDevices,
  selectThisPasskeyDevice,
} from '../../../data/login-devices/security-hub.slice';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { CallUsService } from '../help/call-us.service';
import { ChatWithUsComponent } from '../help/chat-with-us.component';
import { BiometricsPreferenceService } from './biometrics-preference.service';
import { DeviceRemovalService } from './device-removal.service';
import { DeviceComponent } from './device.component';
import { passkeyInfoOpener } from './passkey-info-opener';
import { PasskeyCreationService } from './passkey-creation.service';

/** The customer's passkeys: each logs in. Here they remove what they don't recognise, and add one. */
@Component({
  selector: 'page-passkey-management',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ButtonComponent,
    CallOutTileComponent,
    ChatWithUsComponent,
    DeviceComponent,
    LinkComponent,
    PageComponent,
  ],
  template: `
    <zt-page bigHeading heading="Passkeys" showInfoButton (pageInfoButtonClick)="openInfo()">
      <p zt-intro-text>
        If you don't recognise a passkey, remove it and
        <zt-link [hasIcon]="false" (linkClick)="callUsService.openActionSheet()">call us</zt-link>
        urgently.
      </p>
      <zt-button isSecondary isSmall class="add" [isBlock]="false" (buttonClick)="createPasskey()">
        Add a passkey
      </zt-button>
      <h2>Your passkeys</h2>
      @let thisPasskey = thisDevice();
      @if (thisPasskey || otherDevices().length) {
        <ul class="devices">
          @if (thisPasskey) {
            <li zt-automation-id="passkey-this-session">
              <mb-device deviceIcon="key" thisSession [device]="thisPasskey" />
            </li>
          }
          @for (device of otherDevices(); track device.deviceUuid) {
            <li [attr.zt-automation-id]="'passkey-' + device.deviceUuid">
              <mb-device
                deviceIcon="key"
                removeText="Remove passkey"
                [device]="device"
                (removeClick)="remove($event)"
              />
            </li>
          }
        </ul>
      } @else {
        <zt-call-out-tile
          zt-automation-id="passkey__info-box"
          title="What is a passkey?"
          description="Passkeys are a simple and secure way of logging into apps and websites without using or needing to remember a password. Passkeys can use your device screen lock, biometrics, or credential manager."
          [theme]="callOutTheme"
          [image]="callOutImage"
        />
      }
      <zt-chat-with-us [chatEvent]="chatSource" />
    </zt-page>
  `,
  styleUrl: './devices.scss',
})
export class PasskeyManagementPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly deviceRemovalService = inject(DeviceRemovalService);
  private readonly passkeyCreationService = inject(PasskeyCreationService);
  private readonly biometricsPreferenceService = inject(BiometricsPreferenceService);
  private readonly appMetadataService = inject(AppMetadataService);
  protected readonly callUsService = inject(CallUsService);

  /**
   * Its row gets no remove handler, so only the entries in otherDevices can be removed from here.
   */
  protected readonly thisDevice = this.store.selectSignal(selectThisPasskeyDevice);
  protected readonly otherDevices = this.store.selectSignal(selectOtherPasskeyDevices);
  /**
   * Read in showCreated, after registration, so it gives the id that the auth state holds then and
   * not the one from when the page opened.
   */
  private readonly createdId = this.store.selectSignal(authSlice.selectDeviceId);

  /**
   * A field initialiser runs in an injection context, which passkeyInfoOpener needs for its inject
   * call.
   */
  protected readonly openInfo = passkeyInfoOpener();
  /**
   * This and the two call-out values are fields so that the template can bind them.
   */
  protected readonly chatSource = ChatSourcePage.PasskeyManagement;
  protected readonly callOutTheme = CallOutTheme.BLUE;
  protected readonly callOutImage = CallOutImage.LIGHTBULB;

  /**
   * A passkey with isEditable false stops at the dialog. That includes one just added by
   * showCreated, for as long as the store keeps the entry as it was dispatched there.
   */
  protected remove(device: LoginDevice): void {
    if (!device.isEditable) {
      void this.dialogService.show({
        type: 'error',
        title: 'Passkeys cannot be removed',
        message: 'You cannot remove a passkey right now. Try again later.',
        buttons: [{ text: 'OK, got it', role: 'cancel' }],
      });
      return;
    }
    this.deviceRemovalService.removeFromList(
      device,
      { type: 'none', yes: 'Yes, remove passkey', no: 'Cancel' },
      { message: 'Passkey removed', withButtons: false },
    );
  }

  /**
   * The second argument replaces the default loading text 'Just a sec...'. Tracking follows at
   * once, so it counts attempts and not finished passkeys.
   */
  protected createPasskey(): void {
    this.passkeyCreationService.create(() => this.showCreated(), 'Creating a passkey');
    this.trackingService.trackButton(
      PasskeyAnalyticsName.CreatePasskey,
      PasskeyAnalyticsDetails.CreatePasskey,
    );
  }

  /**
   * Runs only after success. The service leaves the loading page to this callback, so
   * navigateBackward has to stay in it.
   */
  private async showCreated(): Promise<void> {
    const deviceUuid = this.createdId();
    const { deviceName } = this.appMetadataService.metadata;
    // Without an id there is nothing to identify the list entry by, so no device is added, but the
    // customer still gets back and sees the dialog.
    if (deviceUuid) {
      // The entry is built from what the app already knows, so no new request for the devices is
      // made here. The date is an ISO string in UTC, whatever the device's time zone.
      this.store.dispatch(
        SecurityHubActions.addDevice({
          device: {
            deviceUuid,
            deviceName,
            deviceCreatedOn: deviceName,
            dateCreatedTimestamp: new Date().toISOString(),
            isEditable: false,
            type: DeviceType.FIDO2,
          },
        }),
      );
    }
    // Comes after the dispatch, so that the new device is on its way to the list before the page
    // is back in view, and before the dialog, which would otherwise open over the loading page.
    await this.routingService.navigateBackward();
    // With 'My phone' as deviceName and biometrics preferred, the title is 'My phone added to your
    // registered passkeys'. Otherwise it is 'My phone is now your primary login method'.
    await this.dialogService.show({
      ...(this.biometricsPreferenceService.isPreferred()
        ? {
            title: `${deviceName} added to your registered passkeys`,
            message:
              'Biometrics is still your primary login method. Change the primary login anytime in Settings.',
          }
        : {
            title: `${deviceName} is now your primary login method`,
            message: 'Change the primary login anytime in Settings.',
          }),
      buttons: [{ text: 'OK, got it', role: 'cancel' }],
    });
  }
}
