/*
 * Offers the higher steps as a limit that ends with the limit day. The choice starts from a
 * preset, the remaining amount follows it at once, and the button stays disabled while the amount
 * is 0. Confirming sends nothing yet: it opens the warning sheet, which takes over the values and
 * starts the update. Limits and steps are read from the store, and the page doesn't call for a
 * reload itself.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  getEndOfLimitDay,
  getRemainingDailyLimit,
  getRemainingTimeText,
  isTemporaryLimitActive,
} from '../../../data/payment-limits/payment-limit-rules';
import { PaymentLimitType } from '../../../data/payment-limits/payment-limits';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';
import { PickerComponent } from '../../../design-system/display/date-picker/picker.component';
import { CurrencyWithSuffixPipe } from '../../../design-system/display/pipes/currency-with-suffix.pipe';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { HigherLimitComponent } from './higher-limit.component';
import { PaymentLimitSource, toSource } from './payment-limit-update.service';
import { TemporaryPaymentLimitsConfirmPage } from './temporary-payment-limits-confirm.page';

const { formatToCurrency } = currencyHelpers;

/** A higher limit until midnight. */
@Component({
  selector: 'page-temporary-payment-limits',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, HigherLimitComponent, PickerComponent],
  template: `
    <zt-action-page
      heading="Temporary pay limit"
      actionText="Set temporary limit"
      [actionButtonDisabled]="!amount()"
      (action)="confirm()"
    >
      <p>This limit will expire in {{ remainingTime() }}, you can reduce your limit anytime.</p>
      <h2>Select limit</h2>
      <p>You'll have {{ remainingAmount() }} remaining today</p>
      <zt-picker
        label="Temporary limit"
        [items]="items()"
        [value]="amount()"
        (valueChange)="amount.set(+($event.detail.value ?? 0))"
      />
      <mb-higher-limit [limit]="largestStep()" />
    </zt-action-page>
  `,
  styles: `
    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-1);
    }

    zt-picker {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class TemporaryPaymentLimitsPage {
  private readonly paymentLimitsStore = inject(PaymentLimitsStore);
  private readonly actionSheetService = inject(ActionSheetV2Service);

  /**
   * Passed on unchanged to the sheet, and from there to the confirmation, which uses it to find
   * the way back.
   */
  readonly source = input<PaymentLimitSource, string | undefined>('settings', {
    transform: toSource,
  });
  readonly type = input.required<PaymentLimitType>();

  private readonly details = computed(() =>
    this.paymentLimitsStore.paymentLimitDetails(this.type()),
  );
  /**
   * The counterpart of the standing steps on the page for the daily limit: here only steps with
   * stepUpRequired remain, reduced to their amounts.
   */
  private readonly steps = computed(() =>
    this.paymentLimitsStore
      .paymentLimitSteps(this.type())
      .filter(({ stepUpRequired }) => stepUpRequired)
      .map(({ amount }) => amount),
  );

  protected readonly items = computed(() =>
    this.steps().map((value) => ({ value, label: formatToCurrency(value) })),
  );
  /**
   * An active temporary limit comes first, then the lowest position in the list, then 0. With
   * steps of 10,000 and 20,000 the preset is 10,000, or 20,000 if that is already active; with no
   * steps it is 0, which disables the button. Because the result is a plain number, a reload that
   * gives the same one doesn't reset the amount below.
   */
  private readonly preset = computed(() => {
    const details = this.details();
    return details && isTemporaryLimitActive(details)
      ? details.temporaryLimit!.dailyAmount
      : (this.steps()[0] ?? 0);
  });
  /** Limits that are loaded anew leave what the customer has chosen. */
  protected readonly amount = linkedSignal(this.preset);
  /**
   * Reckoned on the amount in the picker, so it shows what the customer would have after the
   * change. Until the details are there, the whole chosen amount is shown.
   */
  protected readonly remainingAmount = computed(() => {
    const [details, amount] = [this.details(), this.amount()];
    return formatToCurrency(details ? getRemainingDailyLimit(details, amount) : amount);
  });
  /**
   * The 0 stands in for an empty list, for which Math.max would give -Infinity.
   */
  protected readonly largestStep = computed(() =>
    new CurrencyWithSuffixPipe().transform(Math.max(0, ...this.steps())),
  );

  /**
   * A method and not a computed, since the time left depends on the clock. No signal reports that,
   * and a computed would keep its first text.
   */
  protected remainingTime(): string {
    return getRemainingTimeText(getEndOfLimitDay());
  }

  /** Money is lost to scams by limits raised in a hurry: the sheet has the customer stop first. */
  protected confirm(): void {
    // Amount, source and type are copied at this moment under the names of the sheet's inputs, so
    // the sheet works with what was chosen when the button was tapped.
    void this.actionSheetService.create(
      {
        actionSheetId: 'temporary-payment-limits-confirm',
        page: TemporaryPaymentLimitsConfirmPage,
        title: 'Pause and check',
        amount: this.amount(),
        source: this.source(),
        type: this.type(),
      },
      { card: true },
    );
  }
}
