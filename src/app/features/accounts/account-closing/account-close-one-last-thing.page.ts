/*
 * Collects one of the listed reasons and, on confirmation, sends two analytics events before it
 * starts the closing. CloseAccountService makes the call and shows the dialogs that follow; this
 * page lends it a callback that remembers earlier failures. That memory belongs to the page
 * instance, so a newly created page starts without any.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { RadioTileGroupComponent } from '../../../design-system/display/radio-tile-group/radio-tile-group.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CloseAccountService } from './close-account.service';

/**
 * The order carries meaning: an option's value is its position plus one, and close() turns it back
 * into a label. Value 2 reads reasons[1], the switch to a different bank.
 */
const reasons = [
  "I don't need it anymore",
  "I'm switching to a different bank",
  "I didn't mean to open it",
  "I'm not happy with Moravel",
  'Other',
];

/** Asks for the reason, then closes the account. */
@Component({
  selector: 'page-account-close-one-last-thing',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, RadioTileGroupComponent],
  template: `
    <zt-action-page
      heading="Before you go..."
      actionText="Close account"
      [controlGroup]="form"
      (action)="close()"
    >
      <zt-radio-tile-group
        id="oneLastThingReason"
        label="Tell us why you're closing this account"
        [additionalErrorMessages]="{ required: 'Select why you want to close your account' }"
        [controlGroup]="form"
        [options]="options"
        [selectDefaultValue]="false"
      />
    </zt-action-page>
  `,
})
export class AccountCloseOneLastThingPage {
  private readonly closeAccount = inject(CloseAccountService);
  private readonly trackingService = inject(TrackingService);
  /** The one that was selected when the page opened. */
  private readonly account = inject(Store).selectSignal(selectSelectedInternalAccount)();
  /**
   * Set by the callback in close() and not cleared again while this page lives.
   */
  private hasFailed = false;

  protected readonly form = new FormGroup({});
  protected readonly options = reasons.map((label, i) => ({ label, value: i + 1 }));

  protected close(): void {
    const { oneLastThingReason: reason = 1 } = this.form.value as { oneLastThingReason?: number };
    this.track('Close Account Survey', reasons[reason - 1]);
    this.track('Confirm Close Account', AnalyticsDefaultLabel);
    if (this.account) {
      this.closeAccount.close(this.account, () => {
        // Returns the old value after setting the new one: the first unexplained failure answers
        // false, the next true, and then the service offers contact instead of another try.
        const before = this.hasFailed;
        this.hasFailed = true;
        return before;
      });
    }
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.closeAccount, action, label);
  }
}
