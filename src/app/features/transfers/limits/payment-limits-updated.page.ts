/*
 * Confirms a changed limit and offers the ways onward. PaymentLimitUpdateService leads here after
 * the update, with the type, the kind of change and the amount in the path and the source in the
 * query; the title is built from these, while the expiry comes from the store. The source decides
 * where Done leads: back into the payment that was begun, or to the limits in the settings. After
 * a lasting change made from send money there are no tiles, which leaves Done as the way on.
 */
import { Component, computed, inject, input, numberAttribute } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { getRemainingTimeText } from '../../../data/payment-limits/payment-limit-rules';
import { PaymentLimitType } from '../../../data/payment-limits/payment-limits';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';
import { InternalOrExternal } from '../../../data/payments/payments';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { ActionTileComponent } from '../../../design-system/display/action-tile/action-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import {
  limitWord,
  PaymentLimitChange,
  PaymentLimitSource,
  toSource,
} from './payment-limit-update.service';

/** The new limit holds; from here the customer goes on paying or back to the settings. */
@Component({
  selector: 'page-payment-limits-updated',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ActionTileComponent, AnimationComponent],
  template: `
    <zt-action-page hideBackButton actionText="Done" (action)="finish()">
      <zt-animation file="tick" startOn="didEnter" />
      <h1>{{ title() }}</h1>
      @if (expiry()) {
        <p>This limit will expire in {{ expiry() }}</p>
      }
      @if (isTemporary() || source() !== 'send-money') {
        <h2>Next I want to</h2>
        <div class="tiles">
          <zt-action-tile title="Pay someone" iconName="dollar" (tileClick)="paySomeone()" />
          @if (!isTemporary()) {
            <zt-action-tile
              title="Change another payment limit"
              iconName="trending-up"
              (tileClick)="openLimits()"
            />
          }
        </div>
      }
    </zt-action-page>
  `,
  styles: `
    zt-animation {
      display: block;
      width: 96px;
      height: 96px;
      margin: 0 auto var(--zt-space-6);
    }

    h1,
    p {
      text-align: center;
    }

    p {
      margin-top: var(--zt-space-2);
    }

    h2 {
      margin: var(--zt-space-10) 0 var(--zt-space-3);
    }

    .tiles {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(9rem, 1fr));
      gap: var(--zt-space-3);
    }
  `,
})
export class PaymentLimitsUpdatedPage {
  private readonly routingService = inject(RoutingService);
  private readonly sendMoney = inject(SEND_MONEY);
  private readonly paymentLimitsStore = inject(PaymentLimitsStore);

  /**
   * Route parameters arrive as strings, so "5000" becomes 5000 here; text that is no number
   * becomes NaN.
   */
  readonly newLimit = input.required({ transform: numberAttribute });
  readonly paymentLimitType = input.required<PaymentLimitType>();
  readonly updateActionType = input.required<PaymentLimitChange>();
  /**
   * The same rule as on the page before: without 'send-money' in the address the customer counts
   * as coming from the settings.
   */
  readonly source = input<PaymentLimitSource, string | undefined>('settings', {
    transform: toSource,
  });

  /**
   * Decides the title, whether an expiry is shown and which tiles appear.
   */
  protected readonly isTemporary = computed(
    () => this.updateActionType() === PaymentLimitChange.temporary,
  );
  /**
   * The kind of change is put into the sentence as it stands, which works because its values are
   * the words 'increased' and 'decreased'. Renaming those values would alter this text as well as
   * the address. A temporary limit has its own sentence and leaves the type out.
   */
  protected readonly title = computed(() => {
    const limit = currencyHelpers.formatToCurrency(this.newLimit());
    return this.isTemporary()
      ? `You've set a temporary pay limit of ${limit}`
      : `Your daily ${limitWord(this.paymentLimitType())} limit has ${this.updateActionType()} to ${limit}`;
  });
  /**
   * An empty string hides the line in the template. That is the case after a lasting change, and
   * also while the store has no expiry date yet; the line appears once the date is there.
   */
  protected readonly expiry = computed(() => {
    const details = this.paymentLimitsStore.paymentLimitDetails(this.paymentLimitType());
    const date = details?.temporaryLimit?.expiryDate;
    return this.isTemporary() && date ? getRemainingTimeText(date) : '';
  });

  /**
   * Begins a new payment to someone else, whereas Done returns to the one in progress.
   */
  protected paySomeone(): void {
    void this.sendMoney.startSendMoney({ internalOrExternal: InternalOrExternal.EXTERNAL });
  }

  protected finish(): void {
    // Covers lasting and temporary changes alike, since only the source counts here.
    if (this.source() !== 'send-money') {
      this.openLimits();
      return;
    }
    // The payment that was begun stands where the customer left it.
    void this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.NavigationRootPage, isRoot: true },
      { url: PageKey.SendMoneyPayToPage, isRoot: false },
      { url: PageKey.SendMoneyPayFromPage, isRoot: false },
      { url: PageKey.SendMoneyAmountPage, isRoot: false },
    ]);
  }

  protected openLimits(): void {
    // The new stack doesn't contain this page, so going back from the limits leads to the settings
    // and not to a confirmation that is over.
    void this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.SettingsPage, isRoot: true },
      { url: PageKey.PaymentLimitsPage, isRoot: false },
    ]);
  }
}
