/*
 * Shows the selected merchant's transactions, or in their place a skeleton, an error tile or a
 * note that there are none. It reads the merchant and the error from the store but doesn't start
 * the load; that is up to the parent, which also has to act on `retry`. When the component goes
 * away, it clears the selection.
 */
import { Component, computed, DestroyRef, inject, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  MerchantsActions,
  selectSelectedMerchant,
  selectSelectedMerchantError,
} from '../../../data/merchants/merchants.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { GrowingTransactionListComponent } from '../../transactions/public-widgets';

/** The payments to the merchant that is selected in the store. */
@Component({
  selector: 'mb-merchant-payments',
  imports: [AlertTileComponent, GrowingTransactionListComponent, SkeletonComponent],
  template: `
    @if (loading()) {
      <zt-skeleton type="TransactionItem" [repeat]="6" />
    } @else if (error()) {
      <zt-alert-tile
        retryable
        retryLink
        description="Sorry, we’re not able to show your merchant details right now"
        (retry)="retry.emit()"
      />
    } @else if (transactions().length) {
      <mb-growing-transaction-list [transactions]="transactions()" (opened)="trackTransaction()" />
    } @else {
      <p role="status" zt-automation-id="mb-merchant-details-page-no-result">
        No transactions this time period
      </p>
    }
  `,
  styles: `
    p {
      margin: var(--zt-space-10) 0;
      color: var(--zt-text-secondary);
      text-align: center;
    }
  `,
})
export class MerchantPaymentsComponent {
  private readonly store = inject(Store);
  private readonly trackingService = inject(TrackingService);

  readonly retry = output<void>();

  /**
   * The template checks this before the transactions, so an error hides a list that is already
   * there.
   */
  protected readonly error = this.store.selectSignal(selectSelectedMerchantError);
  private readonly merchant = this.store.selectSignal(selectSelectedMerchant);
  /** Also before the load has begun. */
  protected readonly loading = computed(() => !this.merchant() && !this.error());
  /**
   * Empty while no merchant is loaded, too. The note about no transactions still doesn't show too
   * early, because the template checks `loading` and `error` first.
   */
  protected readonly transactions = computed(() => this.merchant()?.transactions ?? []);

  constructor() {
    // `loading` is false as soon as the store holds a merchant. If the old one stayed, the next
    // merchant's page would begin with the wrong payments instead of the skeleton.
    inject(DestroyRef).onDestroy(() =>
      this.store.dispatch(MerchantsActions.clearSelectedMerchant()),
    );
  }

  protected trackTransaction(): void {
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.SelectOption,
      'Merchants footprint merchant details page transaction item',
    );
  }
}
