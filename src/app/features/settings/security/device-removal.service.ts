/*
 * Confirms the removal of a passkey or device and carries it out behind the loading page. The
 * lists use removeFromList, which supplies the success step and the tracking; other callers use
 * askAndRemove with their own outcome. Both end in remove, which dispatches the delete action and
 * lets its result choose the callback.
 */
import { inject, Service } from '@angular/core';
import type { DialogData, DialogType } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { deviceKinds, type ReviewableType } from '../../../data/login-devices/device-kinds';
import type { LoginDevice } from '../../../data/login-devices/login-device';
import { SecurityHubActions } from '../../../data/login-devices/security-hub.slice';

/**
 * How the confirming dialog looks and what its two buttons say; the title and message come from
 * the device itself.
 */
interface Question {
  type: DialogType;
  yes: string;
  no: string;
}

/** Both have to leave the loading page. */
interface Outcome {
  removed: () => Promise<unknown>;
  /** Without it the page before returns, with the usual dialog. */
  failed?: () => Promise<unknown>;
}

/** Takes the log-in away from a passkey or a registered device, behind the loading page. */
@Service()
export class DeviceRemovalService {
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  /** For the lists: they return, with the dialog, and count what customers choose. */
  removeFromList(device: LoginDevice, question: Question, removedDialog: DialogData): void {
    // Goes back first, so the dialog appears over the list. No failed callback is given, which
    // leaves failures to the loading page's usual handling.
    const removed = async () => {
      await this.routingService.navigateBackward();
      await this.dialogService.show(removedDialog);
    };
    this.askAndRemove(device, question, { removed }, (action, label) =>
      this.trackingService.trackAnonymousEvent(AnalyticsCategory.manageDevice, action, label),
    );
  }

  /**
   * Returns at once. The answer arrives through the button handlers, and nothing is deleted unless
   * the yes handler runs.
   */
  askAndRemove(
    device: LoginDevice,
    { type, yes, no }: Question,
    outcome: Outcome,
    track?: (action: string, label: string) => void,
  ): void {
    void this.dialogService.show({
      type,
      title: `Are you sure you want to remove ${device.deviceName || device.deviceUuid}?`,
      message: deviceKinds[device.type as ReviewableType].consequence,
      buttonsStacked: true,
      buttons: [
        {
          text: yes,
          role: 'cancel',
          handler: () => {
            // The label is fixed and does not follow the text of the button, so the figures stay
            // comparable between kinds of device.
            track?.('Remove access: Yes', 'Click: Yes, remove');
            this.remove(device, outcome);
          },
        },
        {
          text: no,
          role: 'cancel',
          secondary: true,
          handler: () => track?.('Remove access: Go back', 'Click: Go back'),
        },
      ],
    });
  }

  /**
   * Asks nothing, so it is for a removal already confirmed, such as a retry after a failure.
   */
  remove({ deviceUuid, type }: LoginDevice, { removed, failed }: Outcome): void {
    void this.routingService.navigateToLoading({
      loadingText: `Removing ${deviceKinds[type as ReviewableType].name}`,
      // Handed over as a function, not as a running request, so the loading page decides when the
      // deletion starts.
      load: () =>
        this.successOf(
          SecurityHubActions.deleteDevice({ deviceUuid }),
          SecurityHubActions.deleteDeviceSuccess,
          SecurityHubActions.deleteDeviceError,
        ),
      loadedAction: removed,
      errorAction: failed,
    });
  }
}
