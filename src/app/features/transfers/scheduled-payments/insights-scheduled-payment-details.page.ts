/*
 * Shows the payment selected in the store and opens the options for it. Payment and paying account
 * come from two selectors, and everything on the page is computed from them, so it follows each
 * change of the selection. Either may be missing: the heading then falls back to a general word,
 * the tiles stay empty and the options button disappears. Changing and cancelling are left to the
 * actions service, whose progress comes back through the scheduled payments state and drives the
 * loader.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { InAppLoaderDirective } from '../../../core/overlays/in-app-loader.directive';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  selectInsightsRefreshing,
  selectSelectedScheduled,
  selectSelectedScheduledAccount,
} from '../../../data/insights/insights.selectors';
import { getScheduledKindWord } from '../../../data/scheduled-payments/scheduled-payment-helpers';
import { scheduledPaymentsSelectors } from '../../../data/scheduled-payments/scheduled-payments.selectors';
import { TransactionDetailHeaderTileComponent } from '../../../design-system/display/transaction-detail-header-tile/transaction-detail-header-tile.component';
import { TransactionTilesComponent } from '../../../design-system/display/transaction-tiles/transaction-tiles.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { buildScheduledPaymentTiles, scheduledPaymentHead } from './scheduled-payment-view';
import { ScheduledPaymentsActionsService } from './scheduled-payments-actions.service';

/** One scheduled payment, with the menu that moves, changes and cancels it. */
@Component({
  selector: 'page-insights-scheduled-payment-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ButtonComponent,
    IconComponent,
    InAppLoaderDirective,
    PageComponent,
    TransactionDetailHeaderTileComponent,
    TransactionTilesComponent,
  ],
  template: `
    <zt-page [heading]="'Scheduled ' + kind()">
      @if (canChange()) {
        <zt-button
          zt-page-header-end
          isTransparent
          buttonClass="zt-header__button"
          ariaLabel="Options"
          zt-automation-id="scheduled-payment-details-options-link"
          [isBlock]="false"
          (buttonClick)="openOptions()"
        >
          <zt-icon iconName="dots" />
        </zt-button>
      }
      <zt-transaction-detail-header-tile [transaction]="head()" />
      <zt-transaction-tiles zt-automation-id="zt-scheduled-transaction-tiles" [options]="tiles()" />
      <p class="font-secondary">
        <zt-icon iconName="info" />
        The exact time a scheduled {{ kind() }} goes through on the day may vary.
      </p>
      @if (cancelling()) {
        <div
          zt-in-app-loader
          loadingText="Just a sec..."
          textColor="color-neutral-0"
          backgroundColor="color-neutral-10"
          [loading]="true"
          [isTransparent]="true"
        ></div>
      }
    </zt-page>
  `,
  styles: `
    zt-transaction-tiles {
      display: block;
      margin: var(--zt-space-6) 0 var(--zt-space-4);
      padding: 0 var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }
  `,
})
export class InsightsScheduledPaymentDetailsPage {
  private readonly store = inject(Store);
  private readonly scheduledPaymentsActionsService = inject(ScheduledPaymentsActionsService);

  /**
   * Set by whoever opened this page, before navigating here. Nothing on this page sets it, so each
   * value computed from it has to cope with there being none.
   */
  private readonly payment = this.store.selectSignal(selectSelectedScheduled);
  private readonly account = this.store.selectSignal(selectSelectedScheduledAccount);
  private readonly schedules = this.store.selectSignal(
    scheduledPaymentsSelectors.selectScheduledPaymentsState,
  );
  /**
   * Matters here only after a failed cancellation, when it tells that the list is being fetched
   * again.
   */
  private readonly refreshing = this.store.selectSignal(selectInsightsRefreshing);
  /** After a refusal the bank is asked whether the payment is still there. */
  protected readonly cancelling = computed(() => {
    // The loader covers two phases: the cancellation itself, and after an error the refresh that
    // follows. Cancelling true shows it; cancelling false with an error shows it as long as
    // refreshing is true; once that turns false it goes away. An ordinary refresh without such an
    // error doesn't show it.
    const { scheduledPaymentCancelling, scheduledPaymentCancellingError } = this.schedules();
    return scheduledPaymentCancelling || (!!scheduledPaymentCancellingError && this.refreshing());
  });
  /**
   * Guards the options button, and with it the non-null assertions in openOptions. Whoever shows
   * that button under another condition has to check both values there.
   */
  protected readonly canChange = computed(() => !!this.payment() && !!this.account());
  protected readonly kind = computed(() => {
    const payment = this.payment();
    // The word goes into the heading and into the note about the time, so without a payment the
    // heading reads "Scheduled payment" rather than ending in a gap.
    return payment ? getScheduledKindWord(payment) : 'payment';
  });
  protected readonly head = computed(() => {
    const payment = this.payment();
    // Without a payment the missing value itself is passed to the header tile, as
    // scheduledPaymentHead reads its fields without checking.
    return payment && scheduledPaymentHead(payment);
  });
  protected readonly tiles = computed(() => {
    // The account is needed as well, because the "From" tile takes its numbers from it. If one of
    // the two is missing there are no tiles at all, rather than a part of them.
    const [payment, account] = [this.payment(), this.account()];
    return payment && account ? buildScheduledPaymentTiles(payment, account) : [];
  });

  protected openOptions(): void {
    // The assertions hold because the only caller is the button that canChange shows when both are
    // present.
    this.scheduledPaymentsActionsService.optionsButtonClick(this.account()!, this.payment()!);
  }
}
