/*
 * Lets the customer pick a new standing daily limit and leads on to the temporary one. The store
 * is asked for fresh limits whenever the page is about to be entered, and texts, picker items and
 * the preselected amount are derived from it through signals, so they follow when the answer
 * arrives. Saving passes through isMeant, which may ask the customer first, then through tracking,
 * and ends in PaymentLimitUpdateService, which does the request and the navigation. Until the
 * details are there the current limit counts as 0, and save does nothing with a selected 0.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PaymentLimitsAnalytics } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  getDailyLimit,
  getRemainingDailyLimit,
  getRemainingTimeText,
  isTemporaryLimitActive,
} from '../../../data/payment-limits/payment-limit-rules';
import { PaymentLimitType } from '../../../data/payment-limits/payment-limits';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';
import { PickerComponent } from '../../../design-system/display/date-picker/picker.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { CurrencyWithSuffixPipe } from '../../../design-system/display/pipes/currency-with-suffix.pipe';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { HigherLimitComponent } from './higher-limit.component';
import {
  limitWord,
  PaymentLimitChange,
  PaymentLimitSource,
  PaymentLimitUpdateService,
  toSource,
} from './payment-limit-update.service';

const { formatToCurrency } = currencyHelpers;

/** Where the customer chooses another daily limit. */
@Component({
  selector: 'page-edit-payment-limits',
  hostDirectives: [HideTabBarDirective],
  host: { '(ionViewWillEnter)': 'paymentLimitsStore.getPaymentLimits()' },
  imports: [
    ActionPageComponent,
    HigherLimitComponent,
    InfoBoxComponent,
    ListOptionsComponent,
    PickerComponent,
  ],
  templateUrl: './edit-payment-limits.page.html',
  styles: `
    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-1);
    }

    zt-picker {
      margin: var(--zt-space-4) 0;
    }
  `,
})
export class EditPaymentLimitsPage {
  /**
   * Protected rather than private, because the host listener above calls it when the page is about
   * to be entered.
   */
  protected readonly paymentLimitsStore = inject(PaymentLimitsStore);
  private readonly updateService = inject(PaymentLimitUpdateService);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Filled from the route parameter of the same name, so the two names have to change together.
   */
  readonly paymentLimitType = input.required<PaymentLimitType>();
  /**
   * Anything but 'send-money', a missing parameter included, becomes 'settings'.
   */
  readonly source = input<PaymentLimitSource, string | undefined>('settings', {
    transform: toSource,
  });

  private readonly details = computed(() =>
    this.paymentLimitsStore.paymentLimitDetails(this.paymentLimitType()),
  );
  private readonly steps = computed(() =>
    this.paymentLimitsStore.paymentLimitSteps(this.paymentLimitType()),
  );
  /**
   * Steps a customer can take as a lasting limit. Those with stepUpRequired are left to the page
   * for the temporary limit, which filters the other way round.
   */
  private readonly standingSteps = computed(() =>
    this.steps().filter(({ stepUpRequired }) => !stepUpRequired),
  );

  protected readonly word = computed(() => limitWord(this.paymentLimitType()));
  protected readonly currentLimit = computed(() => {
    const details = this.details();
    return details ? getDailyLimit(details) : 0;
  });
  /**
   * Starts at the current limit and returns to it when that number changes. A reload that yields
   * the same number leaves the customer's choice alone, since currentLimit then reports no change.
   */
  protected readonly selectedPaymentLimit = linkedSignal<number>(this.currentLimit);

  /**
   * Null unless a temporary limit is in force, so the members below need only test this one value.
   * The assertions here and on the expiry date in status rely on isTemporaryLimitActive being true
   * only when both are present.
   */
  private readonly temporaryLimit = computed(() => {
    const details = this.details();
    return details && isTemporaryLimitActive(details) ? details.temporaryLimit! : null;
  });

  /** What holds now. */
  protected readonly status = computed(() => {
    const details = this.details();
    const temporary = this.temporaryLimit();
    // What remains is reckoned on the limit in force, not on the amount chosen in the picker.
    const left = formatToCurrency(details ? getRemainingDailyLimit(details) : 0);
    return temporary
      ? {
          heading: `Your temporary limit is ${formatToCurrency(temporary.dailyAmount)}`,
          text: `You have ${left} remaining today. Your temporary limit expires in ${getRemainingTimeText(temporary.expiryDate!)}.`,
        }
      : {
          heading: `Your daily limit is ${formatToCurrency(this.currentLimit())}`,
          text: `You have ${left} remaining today`,
        };
  });

  protected readonly items = computed(() => {
    const amounts = this.standingSteps().map(({ amount }) => amount);
    const temporary = this.temporaryLimit();
    // An active temporary amount is added behind the standing steps, so that the picker has an
    // entry for it. With steps of 1,000 and 5,000 and a temporary limit of 20,000 there are three
    // items; without one there are two.
    return [...amounts, ...(temporary ? [temporary.dailyAmount] : [])].map((value) => ({
      value,
      label: formatToCurrency(value, true),
    }));
  });
  /**
   * The 0 matters while there are no steps: Math.max without arguments would give -Infinity, and
   * that would end up in the text.
   */
  protected readonly largestStep = computed(() =>
    new CurrencyWithSuffixPipe().transform(
      Math.max(0, ...this.standingSteps().map(({ amount }) => amount)),
    ),
  );

  /**
   * Read once when the page is created; temporaryAction doesn't react to a later change of the
   * flag.
   */
  private readonly canRaise = inject(FeatureFlagService).isFeatureEnabled(
    'temporaryPaymentLimits',
    false,
  );
  protected readonly temporaryAction = computed(() => {
    // With no steps at all, as before they are loaded, some() is false and the result is
    // 'disabled' too.
    if (!this.canRaise || !this.steps().some(({ stepUpRequired }) => stepUpRequired)) {
      return 'disabled';
    }
    return this.temporaryLimit() ? 'edit' : 'set';
  });
  protected readonly raise = computed<ListOption>(() => ({
    id: 'temporary-payment-limit',
    icon: 'clock',
    bigIcon: true,
    text: 'Set a temporary pay limit',
    subText: `For limits over ${this.largestStep()}`,
  }));
  protected readonly editTemporary = { text: 'Edit temporary limit', icon: 'edit' };

  protected openTemporaryLimit(): void {
    // The query names are those of the inputs on the temporary page. Source travels along so that
    // the customer still gets back to a payment that was begun.
    void this.routingService.navigateForward(PageKey.TemporaryPaymentLimitsPage, {
      routeOptions: { queryParams: { source: this.source(), type: this.paymentLimitType() } },
    });
  }

  protected async save(): Promise<void> {
    // Both amounts are read before the question is asked, so a reload while the dialog is open
    // can't change what was confirmed.
    const [limit, current] = [this.selectedPaymentLimit(), this.currentLimit()];
    // The cheap tests come first: with nothing chosen or nothing changed, no dialog opens.
    if (!limit || limit === current || !(await this.isMeant(limit))) {
      return;
    }
    // Equal amounts have been ruled out above, so two cases are enough: from 5,000 to 2,000 is
    // 'decreased', from 2,000 to 5,000 'increased'.
    const change = limit > current ? PaymentLimitChange.increased : PaymentLimitChange.decreased;
    const source = this.source();
    // Comes after the confirmation, so a change that the customer calls off isn't recorded here.
    this.trackingService.trackButton(
      PaymentLimitsAnalytics.UpdatePaymentLimit,
      JSON.stringify({
        action: change,
        newLimit: limit,
        previousLimit: current,
        source,
      }),
    );
    this.updateService.update(this.paymentLimitType(), change, limit, source);
  }

  /** Asks before the customer is left with less for today. */
  private async isMeant(limit: number): Promise<boolean> {
    const details = this.details();
    const isRaised = !!this.temporaryLimit();
    // A temporary limit always brings up the question, because saving removes it. Otherwise the
    // new limit is compared with what remains today: with 2,000 remaining, a new limit of 1,000
    // asks and one of 2,000 goes straight through.
    if (!details || (!isRaised && limit >= getRemainingDailyLimit(details))) {
      return true;
    }
    // Passing the new limit as second argument gives what would remain under it, unlike the call
    // above, which takes the limit in force.
    const left = formatToCurrency(getRemainingDailyLimit(details, limit));
    const message = `You'll have ${left} left to use today for BSB and account number, PayID, direct debit payments and scheduled payments.`;
    // Ends in a space because the general message is joined directly behind it.
    const removal = `This will remove your temporary limit and change your daily limit to ${formatToCurrency(limit)}. `;
    const answer = await this.dialogService.query({
      type: 'error',
      title: 'Are you sure you want to update your daily pay limit?',
      message: isRaised ? removal + message : message,
      buttonsStacked: true,
      buttons: [{ text: 'Continue' }, { text: 'Cancel', secondary: true }],
    });
    // Any answer but 'Continue' counts as a no. The string has to stay the same as the button's
    // text.
    return answer === 'Continue';
  }
}
