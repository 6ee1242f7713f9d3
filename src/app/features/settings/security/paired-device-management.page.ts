/*
 * Lists the paired devices from the store, this session's device first, and lets the others be
 * removed. Both selections are signals, so the page redraws when the store changes. A tap on a
 * row's remove button brings its device to the remove method, which either explains that it can't
 * go now or hands it to DeviceRemovalService. This session's row has no remove handler bound. With
 * no devices at all, the heading and the list are both left out.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { LoginDevice } from '../../../data/login-devices/login-device';
import {
  selectOtherPairedDevices,
  selectThisPairedDevice,
} from '../../../data/login-devices/security-hub.slice';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { CallUsService } from '../help/call-us.service';
import { DeviceRemovalService } from './device-removal.service';
import { DeviceComponent } from './device.component';

/** The phones that log in without a security code. Here customers remove what they don't recognise. */
@Component({
  selector: 'page-paired-device-management',
  hostDirectives: [HideTabBarDirective],
  imports: [DeviceComponent, LinkComponent, PageComponent],
  template: `
    <zt-page bigHeading heading="Registered devices">
      <p zt-intro-text>
        If you don't recognise a device, remove it and
        <zt-link [hasIcon]="false" (linkClick)="callUsService.openActionSheet()">call us</zt-link>
        urgently.
      </p>
      @if (thisDevice() || otherDevices().length) {
        <h2>Your devices</h2>
        <ul class="devices">
          @if (thisDevice(); as device) {
            <li zt-automation-id="this-device"><mb-device thisSession [device]="device" /></li>
          }
          @for (device of otherDevices(); track device.deviceUuid) {
            <li [attr.zt-automation-id]="'device-' + device.deviceUuid">
              <mb-device [device]="device" (removeClick)="remove($event)" />
            </li>
          }
        </ul>
      }
    </zt-page>
  `,
  styleUrl: './devices.scss',
})
export class PairedDeviceManagementPage {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly deviceRemovalService = inject(DeviceRemovalService);
  protected readonly callUsService = inject(CallUsService);

  protected readonly thisDevice = this.store.selectSignal(selectThisPairedDevice);
  protected readonly otherDevices = this.store.selectSignal(selectOtherPairedDevices);

  /**
   * Only a device with isEditable set goes on to removal. For the rest the dialog offers a call
   * instead.
   */
  protected remove(device: LoginDevice): void {
    if (!device.isEditable) {
      void this.dialogService.show({
        type: 'error',
        title: "We can't remove this device right now",
        message: 'Please come back later and try again or give us a call if it is urgent.',
        buttonsStacked: true,
        buttons: [
          { text: 'OK, got it', role: 'cancel' },
          {
            text: 'Call us',
            role: 'cancel',
            secondary: true,
            // An arrow function, so that this is still the page when the dialog runs it later.
            handler: () => this.callUsService.openActionSheet(),
          },
        ],
      });
      return;
    }
    // Passes on this page's button texts and closing message. The page neither waits for the
    // removal nor edits its list, which changes when the store does.
    this.deviceRemovalService.removeFromList(
      device,
      { type: 'none', yes: 'Yes, remove', no: 'No, go back' },
      { title: 'Device removed', withButtons: false },
    );
  }
}
