/*
 * Shows a sheet that offers to add the digital card to the phone's wallet and records how it went.
 * The card component inside does the adding and reports back through its outputs. Success and
 * postponing are tracked and close the sheet, while a failure is only tracked, so the sheet stays
 * for another try.
 */
import { Component, inject } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { AnalyticsCategory, AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  ActionSheetHeaderType,
  ActionSheetTheme,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { AddSpendCardComponent } from './add-spend-card.component';

/** The Spend card can pay from the phone before the plastic one has come. */
@Component({
  selector: 'page-add-to-wallet',
  imports: [ActionSheetComponent, AddSpendCardComponent],
  template: `
    <zt-action-sheet-v2
      title="Add your digital card"
      secondaryButtonText="I'll do it later"
      [headerType]="headerType"
      [gradientType]="gradient"
      image="cardPhone"
      imageAltText="A card and a phone"
      [subTitles]="[subTitle]"
      (secondaryAction)="skip()"
    >
      <mb-add-spend-card (added)="finish()" (failed)="trackFailure()" (postponed)="skip()" />
    </zt-action-sheet-v2>
  `,
})
export class AddToWalletPage {
  static readonly modalName = PageKey.AddToWallet;

  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);

  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;
  protected readonly gradient = ActionSheetTheme.PURPLE_LIGHT;
  /**
   * Has to stand above the subtitle, which reads it while the fields are being set.
   */
  private readonly isIos = inject(AppMetadataService).metadata.isIosNative;
  protected readonly subTitle = this.isIos
    ? 'Start spending with your digital wallet before your physical card arrives.'
    : 'Start spending before your physical card arrives. For more digital wallet options, view and add from the Cards page.';

  /**
   * Runs when the sheet is created, so one event is sent for each opening, whatever the customer
   * does next.
   */
  constructor() {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.pushNotification,
      'Add digital card to wallet clicked',
      '',
    );
  }

  protected finish(): void {
    this.track(AnalyticsEventType.actionSuccess, 'successful');
    void this.modalService.dismiss();
  }

  /**
   * Doesn't dismiss, because on iOS the retry dialog is about to open. A customer who fails once
   * and then picks "Remind me later" is tracked as 'failed' and then as 'skipped'.
   */
  protected trackFailure(): void {
    this.track(AnalyticsEventType.actionFailure, 'failed');
  }

  protected skip(): void {
    this.track(AnalyticsEventType.buttonClick, 'skipped');
    void this.modalService.dismiss();
  }

  /**
   * The outcome completes the name: 'skipped' gives "Add digital card skipped". Whatever isn't iOS
   * is reported as Google wallet.
   */
  private track(event: AnalyticsEventType, outcome: string): void {
    this.trackingService.trackAnonymousEventV2(event, {
      moravel_name: `Add digital card ${outcome}`,
      moravel_details: 'Push notification',
      moravel_value: this.isIos ? 'Apple wallet' : 'Google wallet',
    });
  }
}
