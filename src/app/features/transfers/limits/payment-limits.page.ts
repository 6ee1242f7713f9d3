/*
 * Lists the daily limits for payments, BPAY and internal transfers, and leads to the page that
 * edits one. Each entry joins fixed texts with amounts that amountsOf derives from the store, so
 * the tiles fill themselves when the load ends. The page works as a route or as a sheet over send
 * money, and isModal decides how it closes and which source it passes on. If a load fails with
 * nothing known from earlier, an effect closes the page and an error dialog follows.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { DefaultErrorMessage } from '../../../core/errors/default-texts';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  getDailyLimit,
  getRemainingDailyLimit,
  getRemainingTimeText,
  isTemporaryLimitActive,
} from '../../../data/payment-limits/payment-limit-rules';
import { PaymentLimitDetails, PaymentLimitType } from '../../../data/payment-limits/payment-limits';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';
import { CmsDataPipe } from '../../../design-system/display/pipes/cms-data.pipe';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';
import { PaymentLimitsTileComponent, PaymentLimitTile } from './payment-limits-tile.component';

const { formatToCurrency } = currencyHelpers;

/**
 * Adds what the page needs beyond the tile itself. The type is missing for internal transfers,
 * which have no limit to edit, and info is filled only while a temporary limit runs.
 */
interface ShownLimit extends PaymentLimitTile {
  type?: PaymentLimitType;
  isEditable?: boolean;
  info?: string;
}

/**
 * Has no loading state or amounts of its own; amountsOf supplies them when the two are merged in
 * limits.
 */
const payLimit = {
  type: PaymentLimitType.ExternalTransfer,
  title: 'Pay',
  descriptions: [
    'Includes BSB and account number, PayID, direct debit and scheduled payments created today.',
    'This limit does not include card transactions or ATM withdrawals.',
  ],
};
const bpayLimit = {
  type: PaymentLimitType.Bpay,
  title: 'BPAY',
  descriptions: ['Includes any bills you pay for via BPAY.'],
};
/**
 * Complete without the store, so this tile is readable while the other two still load.
 */
const internalLimit: ShownLimit = {
  title: 'Internal transfers',
  descriptions: ['Transfers between any of your Moravel Spend, Bills and Save accounts.'],
  loading: false,
  amount: 'Unlimited',
};

/** How much may leave the accounts in a day: a page of the settings, or a sheet over send money. */
@Component({
  selector: 'page-payment-limits',
  hostDirectives: [HideTabBarDirective],
  host: { '(ionViewWillEnter)': 'load()' },
  imports: [
    ActionSheetComponent,
    CallUsButtonComponent,
    CmsDataPipe,
    ElasticPageComponent,
    NgTemplateOutlet,
    PaymentLimitsTileComponent,
  ],
  templateUrl: './payment-limits.page.html',
  styleUrl: './payment-limits.page.scss',
})
export class PaymentLimitsPage {
  static readonly modalName = PageKey.PaymentLimitsPage;

  private readonly paymentLimitsStore = inject(PaymentLimitsStore);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetV2Service);

  /**
   * Takes any truthy value as true, even the string 'false', so it should be given a real boolean.
   */
  readonly isModal = input(false, { transform: Boolean });

  protected readonly canEdit = inject(FeatureFlagService).isFeatureEnabled(
    'editPaymentLimits',
    false,
  );
  /**
   * Rebuilt whenever the store's limits change. Only the pay limit gets isEditable, and that
   * depends on the feature flag.
   */
  protected readonly limits = computed<ShownLimit[]>(() => {
    const limits = this.paymentLimitsStore.paymentLimits();
    return [
      { ...payLimit, ...amountsOf(limits?.externalTransfer, 'pay'), isEditable: this.canEdit },
      { ...bpayLimit, ...amountsOf(limits?.bpay, 'BPAY') },
      internalLimit,
    ];
  });

  /**
   * Keeps the effect from acting on an error in the store before this page has asked for the
   * limits itself.
   */
  private readonly asked = signal(false);

  constructor() {
    // What was known before a load that fails is still worth reading.
    effect(() => {
      const { paymentLimits, paymentLimitsError } = this.paymentLimitsStore;
      // All three have to hold: this page has asked, the load failed, and there are no limits to
      // show. With older limits in the store the page stays open despite the error.
      if (this.asked() && paymentLimitsError() && !paymentLimits()) {
        // Untracked, because leave reads isModal, which would otherwise become a trigger of this
        // effect.
        untracked(() => void this.leave());
      }
    });
  }

  /** A payment uses the limits up, and midnight renews them: they are read anew each time. */
  protected load(): void {
    this.paymentLimitsStore.getPaymentLimits();
    this.asked.set(true);
  }

  protected async edit(type: PaymentLimitType | undefined): Promise<void> {
    if (this.isModal()) {
      // The sheet is closed before the navigation, so that it doesn't lie over the page for
      // editing.
      await this.actionSheetService.dismiss();
    }
    await this.routingService.navigateForward(`${PageKey.EditPaymentLimitsPage}/${type}`, {
      routeOptions: { queryParams: { source: this.isModal() ? 'send-money' : 'settings' } },
    });
  }

  private async leave(): Promise<void> {
    // Happens before the first await, so when the effect runs again it finds false and doesn't
    // leave twice. The next load sets it to true again.
    this.asked.set(false);
    if (this.isModal()) {
      await this.actionSheetService.dismiss();
    } else {
      await this.routingService.navigateBackward();
    }
    // Shown after the page has closed, so the dialog stands over the place the customer returns
    // to.
    await this.dialogService.show({
      type: 'error',
      title: 'Something went wrong!',
      message: DefaultErrorMessage,
      buttons: [{ text: 'OK' }],
    });
  }
}

/**
 * Turns the details of one limit into the texts of its tile. Without details it returns just the
 * loading state, and the amounts stay undefined.
 */
function amountsOf(details: PaymentLimitDetails | undefined, word: string) {
  if (!details) {
    return { loading: true };
  }
  const isRaised = isTemporaryLimitActive(details);
  // The default amount, not the one in force: it is what the limit falls back to when the
  // temporary one ends, and it is used only in that message.
  const standing = formatToCurrency(details.defaultLimit.dailyAmount);
  const timeLeft = isRaised ? getRemainingTimeText(details.temporaryLimit!.expiryDate!) : '';
  return {
    loading: false,
    amount: formatToCurrency(getDailyLimit(details)),
    amountLeft: formatToCurrency(getRemainingDailyLimit(details)),
    info: isRaised
      ? `Your daily ${word} limit will change back to ${standing} in ${timeLeft}.`
      : undefined,
  };
}
