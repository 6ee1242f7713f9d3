/*
 * Asks whether a newly added passkey or device belongs to the customer, and either opens the list
 * of its kind or removes it. The device comes from the store, matched by the id and type in the
 * navigation state, and relies on the guard having loaded the list. Removal is left to
 * DeviceRemovalService, which calls back into this page on success or failure; those callbacks
 * take the customer off the loading page before they show a dialog.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { format } from 'date-fns';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { deviceKinds, type ReviewableType } from '../../../data/login-devices/device-kinds';
import type { LoginDevice } from '../../../data/login-devices/login-device';
import { securityHubSlice } from '../../../data/login-devices/security-hub.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { CallUsService } from '../help/call-us.service';
import { DeviceRemovalService } from './device-removal.service';

/**
 * Both the label of the button and the answer that is compared with it, so the two must stay the
 * same string.
 */
const tryAgain = 'Try again';

/** "Was this you?" A new passkey or device can log in: whoever didn't add it removes it at once. */
@Component({
  selector: 'page-account-access',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ButtonComponent, IconComponent, LinkComponent],
  template: `
    <zt-action-page
      zt-automation-id="mb-account-access-page"
      actionText="Yes, it's me"
      actionButtonSecondary
      hideBackButton
      showCancelButton
      (action)="openList()"
      (cancelEvent)="routingService.navigateForward(homePage, { routeAsRoot: true })"
    >
      <zt-icon isLarge hasRoundedBox iconName="shield-check" />
      <h1 zt-automation-id="title">Was this you?</h1>
      <p class="name" zt-automation-id="device-identifier">
        {{ device.deviceName || device.deviceUuid }}
      </p>
      <p>Created {{ created }}</p>
      <zt-link (linkClick)="openList()">View all {{ kind.plural }}</zt-link>
      <zt-button
        zt-post-action
        isSecondary
        zt-automation-id="remove-access-button"
        (buttonClick)="remove()"
      >
        No, remove {{ kind.name }}
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    h1 {
      margin: var(--zt-space-4) 0;
    }

    .name {
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    zt-link {
      display: block;
      margin-top: var(--zt-space-4);
    }

    zt-button {
      margin-top: var(--zt-space-3);
    }
  `,
})
export class AccountAccessPage {
  private readonly dialogService = inject(DialogService);
  private readonly callUsService = inject(CallUsService);
  private readonly deviceRemovalService = inject(DeviceRemovalService);
  protected readonly routingService = inject(RoutingService);

  private readonly devices = inject(Store).selectSignal(securityHubSlice.selectDevices);
  /**
   * Initialisers run from top to bottom: findDevice needs routingService and devices, and the
   * fields below need the device. It is a plain value and not a signal, so its name and kind stay
   * at hand after the device has left the list.
   */
  protected readonly device = this.findDevice();
  protected readonly kind = deviceKinds[this.device.type as ReviewableType];
  /**
   * Shown in the local time zone on a twelve-hour clock, so 14:07 reads "02:07 PM". A device
   * without a timestamp gets no text instead of a formatting error.
   */
  protected readonly created = this.device.dateCreatedTimestamp
    ? format(new Date(this.device.dateCreatedTimestamp), "EEE d MMM 'at' hh:mm a")
    : '';
  protected readonly homePage = PageKey.NavigationRootPage;

  protected openList(): Promise<boolean> {
    // Hands back the promise so that the removal callbacks can wait until the list is open.
    return this.routingService.setNavigationStackAndNavigate(this.kind.managementStack);
  }

  protected remove(): void {
    // The failed callback passes this same object on again, so a second failure is treated like
    // the first and the customer can retry as often as needed.
    const outcome = {
      removed: () => this.sayRemoved(),
      failed: async () => {
        if (await this.wantsToTryAgain()) {
          // Calls remove and not askAndRemove, as the customer has already confirmed and should
          // not be asked twice.
          this.deviceRemovalService.remove(this.device, outcome);
        } else {
          await this.openList();
        }
      },
    };
    // No tracking callback is passed, so the choice made in this dialog is not counted, unlike one
    // made in the lists.
    this.deviceRemovalService.askAndRemove(
      this.device,
      { type: 'error', yes: `Yes, remove ${this.kind.name}`, no: 'No, go back' },
      outcome,
    );
  }

  /** The guard has just found it. */
  private findDevice(): LoginDevice {
    const deviceId = this.routingService.getCurrentNavigationStateValue('deviceId');
    const deviceType = this.routingService.getCurrentNavigationStateValue('deviceType');
    // The same comparison as in the guard. The non-null assertion depends on it: opened without
    // the guard, the page could find nothing and would fail while the fields below are set.
    return this.devices().find(
      ({ deviceUuid, type }) => deviceUuid === deviceId && type === deviceType,
    )!;
  }

  private async sayRemoved(): Promise<void> {
    // The list opens first, so the dialog lies over it and not over the loading page.
    await this.openList();
    await this.dialogService.show({
      title: `The ${this.kind.name} has been removed`,
      message:
        'If you believe this was somebody else call our team urgently so we can help keep your accounts safe.',
      buttonsStacked: true,
      buttons: [
        { text: 'Call us', role: 'cancel', handler: () => this.callUsService.openActionSheet() },
        { text: 'OK, done', role: 'cancel', secondary: true },
      ],
    });
  }

  private async wantsToTryAgain(): Promise<boolean> {
    // Leaves the loading page before asking; a retry then opens it afresh.
    await this.routingService.navigateBackward();
    const answer = await this.dialogService.query({
      type: 'error',
      title: 'Something went wrong',
      message: `Please try again or come back later. Manage your ${this.kind.plural} anytime from 'Security & login' in 'Settings'.`,
      buttonsStacked: true,
      buttons: [{ text: tryAgain }, { text: 'OK, got it', secondary: true }],
    });
    // Any answer but the retry button counts as no, and the caller then opens the list.
    return answer === tryAgain;
  }
}
