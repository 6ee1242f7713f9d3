/*
 * Lets the customer pick how a new payee will be paid: by BSB, PayID or BPAY. The links differ in
 * their analytics label and in the navigation function they pass on; `open` does the rest for all
 * of them. It closes the sheet, tracks the choice and calls that function.
 */
import { Component, inject } from '@angular/core';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { EntryActionSheetComponent } from './entry-action-sheet.component';
import type { EntryLink } from './entry-links.component';

/** By what the new payee is paid. */
@Component({
  selector: 'zt-send-money-new-contact-entry',
  imports: [EntryActionSheetComponent],
  template: '<zt-entry-action-sheet title="Send money to a..." [links]="links" />',
})
export class SendMoneyNewContactEntryPage {
  static readonly modalName = 'SendMoneyNewContactEntryPage';

  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly trackingService = inject(TrackingService);

  protected readonly links: EntryLink[] = [
    {
      label: 'BSB and account number',
      iconName: 'card',
      ztAutomationId: 'zt-send-money-new-bsb-account',
      // The navigation function is handed over uncalled, so it runs only after `open` has asked
      // the sheet to close.
      linkClick: () =>
        this.open(SendMoneyAnalyticsLabel.newBsbAccContact, this.navigation.addNewBsbContact),
    },
    {
      label: 'PayID (mobile, email, ABN)',
      iconName: 'device-mobile',
      ztAutomationId: 'zt-send-money-new-payid',
      linkClick: () =>
        this.open(SendMoneyAnalyticsLabel.newPayIdContact, this.navigation.addNewPayIdContact),
    },
    {
      label: 'BPAY Biller',
      iconName: 'receipt',
      ztAutomationId: 'zt-send-money-new-bpay',
      linkClick: () =>
        this.open(SendMoneyAnalyticsLabel.newBpayContact, this.navigation.addNewBpayContact),
    },
  ];

  /**
   * `show` is called without its service in front, so a function passed here must not rely on the
   * call to set `this`; one that does has to be wrapped in an arrow function. The boolean it
   * resolves to is ignored.
   */
  private open(label: SendMoneyAnalyticsLabel, show: () => Promise<boolean>): void {
    void this.actionSheetService.dismiss();
    this.trackingService.trackButton(label);
    void show();
  }
}
