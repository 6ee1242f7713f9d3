/*
 * Takes the amount of a payment, checks it against the daily limit and hands it to the shared
 * store. The form holds what is typed, and a signal made from it feeds the limit check. Entering
 * the page copies the store's amount into the form; Next, or leaving for somewhere other than the
 * review, copies it back. Next first has a missing payer or payee chosen through the header lines.
 */
import { Component, computed, effect, inject, untracked, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { InfoType } from '../../../core/model/widgets';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  PaymentLimitsAnalytics,
  SendMoneyAnalyticsLabel,
} from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { getRemainingDailyLimit } from '../../../data/payment-limits/payment-limit-rules';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';
import { TransfersService } from '../../../data/transfers/transfers.service';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AmountInputComponent } from '../../../design-system/inputs/payment-inputs/amount-input.component';
import { CallUsService } from '../../settings/public-widgets';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { SendMoneyStage } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';
import { HeaderLinesComponent } from './header-lines.component';

/** How much. */
@Component({
  selector: 'zt-send-money-amount-page',
  imports: [
    ActionPageComponent,
    AmountInputComponent,
    HeaderLinesComponent,
    IconComponent,
    InfoBoxComponent,
    InputAutofocusDirective,
    LinkComponent,
  ],
  templateUrl: './send-money-amount.page.html',
  styleUrl: './send-money-amount.page.scss',
})
export class SendMoneyAmountPage implements ViewWillEnter, ViewWillLeave {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly paymentLimitsStore = inject(PaymentLimitsStore);
  private readonly transfersService = inject(TransfersService);
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly modalPages = inject(ModalPagesService);
  private readonly callUsService = inject(CallUsService);
  private readonly trackingService = inject(TrackingService);
  /**
   * Both required queries throw when read before the view exists, so they are read in handlers and
   * not in the constructor.
   */
  private readonly field = viewChild.required(AmountInputComponent);
  private readonly headerLines = viewChild.required(HeaderLinesComponent);

  protected readonly InfoType = InfoType;
  protected readonly sendMoneyForm = new FormGroup({
    amount: new FormControl<string | null>(null),
  });
  /**
   * Undefined until the control first changes, since valueChanges doesn't report the starting
   * value. Filling the form from the store counts as a change, so a restored amount is checked
   * too.
   */
  private readonly typed = toSignal(this.sendMoneyForm.controls.amount.valueChanges);

  /**
   * BPAY is left out, so its error message below keeps the sentence about calling, whatever the
   * flag says.
   */
  protected readonly isEditPaymentLimitsEnabled = computed(
    () =>
      this.sendMoneyStore.isExternalPayment() &&
      !this.sendMoneyStore.isBpay() &&
      this.featureFlagService.isFeatureEnabled('editPaymentLimits'),
  );
  /** Null for transfers, and until the limits are known. */
  protected readonly paymentLimitInfo = computed(() => {
    const limits = this.paymentLimitsStore.paymentLimits();
    const isShown =
      this.sendMoneyStore.isExternalPayment() &&
      this.featureFlagService.isFeatureEnabled('viewPaymentLimits', true);
    if (!isShown || !limits) {
      return null;
    }
    const isBpay = this.sendMoneyStore.isBpay();
    // BPAY and other external payments have limits of their own, and the messages name the one
    // that was used.
    const remainingLimit = getRemainingDailyLimit(isBpay ? limits.bpay : limits.externalTransfer);
    const remaining = currencyHelpers.formatToCurrency(remainingLimit);
    const callUs = this.isEditPaymentLimitsEnabled() ? '' : ' Call us to increase your limit.';
    return {
      remainingLimit,
      infoMessage: `You can pay up to ${remaining}${isBpay ? ' via BPAY' : ''} today`,
      errorMessage: `This amount exceeds your daily ${isBpay ? 'BPAY' : 'pay'} limit.${callUs}`,
    };
  });
  protected readonly hasError = computed(() => {
    const info = this.paymentLimitInfo();
    // Strictly greater: with 500 remaining, 500 passes and 500.01 doesn't. An untouched field
    // gives NaN, for which the comparison is false, and unknown limits count as no error.
    return !!info && Number(this.typed()) > info.remainingLimit;
  });

  /** What the customer last transferred into that account, as far as the money goes. */
  protected readonly suggestedAmounts = computed(() => {
    // Both signals are called inside the computed, so a new account on either side refreshes the
    // list. With 100 available, past amounts of 50, 100 and 250 leave 50 and 100.
    const { fromInternalAccount, toInternalAccount } = this.sendMoneyStore;
    const accountId = toInternalAccount()?.id;
    // An unknown balance counts as 0, so no positive amount is suggested.
    const available = fromInternalAccount()?.balance?.available ?? 0;
    const amounts = accountId ? this.transfersService.getInternalSuggestedAmounts(accountId) : [];
    return amounts
      .filter((amount) => amount <= available)
      .map((value) => ({
        forControl: 'amount',
        label: currencyHelpers.formatToCurrency(value, true),
        value,
      }));
  });

  constructor() {
    // Midnight or another device may have changed the limit that stands in the way.
    effect(() => {
      // Reading typed() makes the effect run for each new value, so 600 and then 6000 against a
      // limit of 500 ask twice. New limits under which hasError stays true don't run it again, and
      // untracked keeps signals read during the request from becoming triggers.
      if (this.typed() && this.hasError()) {
        untracked(() => this.paymentLimitsStore.getPaymentLimits());
      }
    });
  }

  ionViewWillEnter(): void {
    const amount = this.sendMoneyStore.amount();
    // An absent amount, or 0, leaves the field as it is.
    if (amount) {
      this.sendMoneyForm.setValue({ amount: String(amount) });
    }
  }

  /**
   * For a new payee, or another limit, the customer comes back to a new page. Whoever goes back to the review
   * has thought better of it: only "Next" changes what stands there.
   */
  ionViewWillLeave(): void {
    // Without a current navigation the left side is undefined, so the amount is kept. Next saves
    // before it moves on, so the exception loses nothing on that way.
    if (this.routingService.getCurrentNavigation()?.url !== PageKey.SendMoneyReviewPage) {
      this.keepAmount();
    }
  }

  protected next(): void {
    const missing = this.sendMoneyStore.missingSide();
    // A missing side comes first: its selector opens and nothing is saved or submitted. With both
    // sides there, an empty field makes keepAmount return false and the page stays.
    if (missing) {
      void this.headerLines().openSelector(missing);
    } else if (this.keepAmount()) {
      this.trackingService.trackButton(SendMoneyAnalyticsLabel.amountSubmit);
      void this.navigation.nextStage(SendMoneyStage.Amount);
    }
  }

  protected focusAmount(): void {
    this.field().focusInput();
  }

  protected async openPaymentLimits(): Promise<void> {
    this.trackingService.trackButton(
      PaymentLimitsAnalytics.ViewPaymentLimitsButton,
      PaymentLimitsAnalytics.viewPaymentLimitsInSendMoney,
    );
    await this.actionSheetService.create(
      { page: await this.modalPages.load('PaymentLimitsPage'), isModal: true },
      { card: true },
    );
  }

  protected async manageDailyLimit(): Promise<void> {
    await this.routingService.navigateForward(
      `${PageKey.EditPaymentLimitsPage}/external-transfer`,
      { routeOptions: { queryParams: { source: 'send-money' } } },
    );
  }

  protected callUs(): void {
    void this.callUsService.openActionSheet();
  }

  /** An empty field leaves the amount that there was. */
  private keepAmount(): boolean {
    const { amount } = this.sendMoneyForm.value;
    if (amount) {
      // Rounds to two decimals on the way in: '10.239' becomes 10.239, then '10.24', then 10.24.
      this.sendMoneyStore.patchSendMoneyDetails({ amount: Number(Number(amount).toFixed(2)) });
    }
    // Tells next whether there was an amount to go on with; ionViewWillLeave ignores it.
    return !!amount;
  }
}
