/*
 * Asks whether to create a passkey and reports the answer. Accepting starts PasskeyCreationService
 * and closes the sheet straight away, so success is announced later by showCreated, once the
 * loading page is left. Declining by button or backdrop only closes the sheet. All three ways out
 * go through close, which dismisses and tracks.
 */
import { Component, inject } from '@angular/core';
import { AppMetadataService } from '../../../../core/config/app-metadata.service';
import { DialogService } from '../../../../core/overlays/dialog.service';
import { RoutingService } from '../../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../../device/telemetry/analytics-names';
import { PasskeyAnalyticsDetails } from '../../../../device/telemetry/login-analytics';
import { TrackingService } from '../../../../device/telemetry/tracking.service';
import { ActionSheetHeaderType } from '../../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../../../design-system/foundation/action-sheet/action-sheet.service';
import { PasskeyCreationService } from '../passkey-creation.service';

/** Offers a passkey to whoever types a password each time. */
@Component({
  selector: 'page-password-to-passkey',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet
      title="Log in faster next time"
      image="passkey"
      gradientType="purple-light"
      secondaryButtonText="Maybe later"
      [subTitles]="['No need to remember a password']"
      [headerType]="headerType"
      [submitTitle]="createText"
      [contentTodos]="reasons"
      (apply)="create()"
      (secondaryAction)="dismiss(events.buttonClick, 'Maybe later')"
      (cancelEvent)="dismiss(events.backdropTap)"
    />
  `,
})
export class PasswordToPasskeyPage {
  static readonly modalName = 'PasswordToPasskeyPage';

  private readonly actionSheetService = inject(ActionSheetService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly passkeyCreationService = inject(PasskeyCreationService);
  private readonly appMetadataService = inject(AppMetadataService);

  /**
   * A template sees only members of its class, so the enum is exposed here for the arguments of
   * dismiss.
   */
  protected readonly events = AnalyticsEventType;
  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;
  /**
   * Serves as the button's label and as the tracked button name, so the two can't drift apart.
   */
  protected readonly createText = 'Create a passkey';
  protected readonly reasons = [
    {
      icon: 'bolt',
      message:
        'Seamlessly log in using your fingerprint, face, passcode or pattern that you use to unlock your device.',
    },
    {
      icon: 'shield-check',
      message:
        "Safer than passwords, passkeys are encrypted on your device. Don't set up passkey on shared devices.",
    },
  ];

  /**
   * The service's create returns before there is a passkey, and the callback runs only after
   * loading succeeds. The click is therefore tracked even if creation then fails.
   */
  protected create(): void {
    this.passkeyCreationService.create(() => this.showCreated());
    this.close(
      AnalyticsEventType.buttonClick,
      PasskeyAnalyticsDetails.CreatePasskey,
      this.createText,
    );
  }

  protected dismiss(event: AnalyticsEventType, button?: string): void {
    this.close(event, PasskeyAnalyticsDetails.DismissPasswordToPasskeyConversion, button);
  }

  /**
   * Spreading undefined adds nothing, so moravel_name is sent only when there is a button:
   * declining by button sends 'Maybe later' with the details, a backdrop tap sends the details
   * alone.
   */
  private close(event: AnalyticsEventType, details: string, button?: string): void {
    this.actionSheetService.dismiss();
    this.trackingService.trackAnonymousEventV2(event, {
      ...(button && { moravel_name: button }),
      moravel_details: details,
    });
  }

  /**
   * On success the service leaves it to this callback to quit the loading page. The step back is
   * awaited so that the dialog opens over the page before it.
   */
  private async showCreated(): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show({
      title: 'You can now use your passkey to log in',
      message: `${this.appMetadataService.metadata.deviceName} is now your primary login method. You can change your login anytime in Security.`,
      buttons: [{ text: 'OK, got it', role: 'cancel' }],
    });
  }
}
