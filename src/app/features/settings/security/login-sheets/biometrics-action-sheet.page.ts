/*
 * Offers to make biometrics the first log-in method, and reports whether the customer accepts or
 * declines. Accepting goes through BiometricsPreferenceService, which prompts the phone and calls
 * back once the customer is recognised; declining closes the sheet and leaves the preference as it
 * is.
 */
import { Component, inject } from '@angular/core';
import { AnalyticsEventType } from '../../../../device/telemetry/analytics-names';
import { BiometricsLoginAnalyticsDetails } from '../../../../device/telemetry/login-analytics';
import { TrackingService } from '../../../../device/telemetry/tracking.service';
import { ActionSheetHeaderType } from '../../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../../../design-system/foundation/action-sheet/action-sheet.service';
import { BiometricsPreferenceService } from '../biometrics-preference.service';

/** Offers the log-in with a face or a finger. */
@Component({
  selector: 'page-biometrics-action-sheet',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet
      title="Log in faster with biometrics"
      image="biometrics"
      gradientType="purple-light"
      secondaryButtonText="Maybe later"
      [headerType]="headerType"
      [submitTitle]="turnOnText"
      [contentTodos]="reasons"
      (apply)="turnOn()"
      (secondaryAction)="dismiss(events.buttonClick, 'Maybe later')"
      (cancelEvent)="dismiss(events.backdropTap)"
    />
  `,
})
export class BiometricsActionSheetPage {
  static readonly modalName = 'BiometricsActionSheetPage';

  private readonly actionSheetService = inject(ActionSheetService);
  private readonly trackingService = inject(TrackingService);
  private readonly biometricsPreferenceService = inject(BiometricsPreferenceService);

  protected readonly events = AnalyticsEventType;
  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;
  protected readonly turnOnText = 'Turn on biometrics';
  /**
   * Built once, when the sheet is created, and needs the service field above to be set already.
   * For a password user the second line speaks of "your password", otherwise of "your passkey".
   */
  protected readonly reasons = [
    { icon: 'bolt', message: 'Use just your face or fingerprint to log in on this device.' },
    {
      icon: 'shield-check',
      message: `You'll still use your ${this.biometricsPreferenceService.otherMethod().toLowerCase()} as a back-up and to log in on other devices.`,
    },
  ];

  protected turnOn(): void {
    // The sheet closes and the event is sent inside the callback, so after a failed prompt the
    // sheet is still there and no acceptance is counted.
    void this.biometricsPreferenceService.turnOn(() => {
      this.actionSheetService.dismiss();
      this.trackingService.trackButton(
        this.turnOnText,
        BiometricsLoginAnalyticsDetails.UseBiometricsLogin,
      );
    });
  }

  /**
   * Serves both ways of declining; the event type tells a tap on the button from one on the
   * backdrop.
   */
  protected dismiss(event: AnalyticsEventType, button?: string): void {
    this.actionSheetService.dismiss();
    // Spreading undefined adds nothing, so a backdrop tap sends no moravel_name, while the button
    // sends "Maybe later".
    this.trackingService.trackAnonymousEventV2(event, {
      ...(button && { moravel_name: button }),
      moravel_details: BiometricsLoginAnalyticsDetails.DismissUseBiometricsLogin,
    });
  }
}
