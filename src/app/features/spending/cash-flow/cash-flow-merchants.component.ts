/*
 * Lists a period's merchants, after turning them into the footprints that the shared item
 * component takes. A tap travels the other way: the footprint's id is used to find the merchant it
 * was made from, and that one is emitted. Without merchants, the same list shows three disabled
 * examples and a hint.
 */
import { Component, computed, input, output } from '@angular/core';
import type { CashFlowMerchant } from '../../../data/cash-flow/cash-flow';
import {
  type MerchantFootprint,
  merchantFootprintHelpers,
} from '../../../data/merchants/spending-footprint';
import type { AmountTransactionType } from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { BreakdownHintComponent } from './breakdown-hint.component';
import { MerchantItemComponent } from '../merchants/merchant-item.component';

/** Drawn while there are none. */
const examples = [0, 1, 2].map((merchantId) => ({
  merchantId,
  merchantName: 'Merchant',
  amount: 0,
  transactionCount: 0,
}));

/** A period's money by merchant. */
@Component({
  selector: 'zt-cash-flow-merchants',
  imports: [AlertTileComponent, BreakdownHintComponent, MerchantItemComponent, SkeletonComponent],
  template: `
    @if (isLoading()) {
      <zt-skeleton type="TransactionItem" [repeat]="6" />
    } @else if (error()) {
      <zt-alert-tile
        retryable
        retryLink
        description="Sorry, we're unable to show merchants right now"
        (retry)="retry.emit()"
      />
    } @else {
      <div class="zt-envelope--featured" [class.examples]="isEmpty()">
        @for (merchant of footprints(); track merchant.merchantGuid) {
          <mb-merchant-item
            [merchantFootprint]="merchant"
            [disabled]="isEmpty()"
            (clickMerchantItem)="open($event)"
          />
        }
      </div>
      @if (isEmpty()) {
        <mb-breakdown-hint [direction]="direction()" />
      }
    }
  `,
  styles: `
    .examples {
      opacity: 0.6;
    }
  `,
})
export class CashFlowMerchantsComponent {
  readonly merchants = input.required<readonly CashFlowMerchant[]>();
  /**
   * Loading is tested first, then the error, and only then whether the list is empty, so examples
   * never show during a load or after a failure.
   */
  readonly isLoading = input.required<boolean>();
  readonly error = input<string | null>(null);
  readonly direction = input.required<AmountTransactionType>();

  readonly retry = output<void>();
  readonly merchantClicked = output<CashFlowMerchant>();

  /**
   * Decides three things together: which rows are drawn, whether they can be tapped, and whether
   * the hint appears.
   */
  protected readonly isEmpty = computed(() => this.merchants().length === 0);
  /** Where most money went comes first. */
  protected readonly footprints = computed(() =>
    merchantFootprintHelpers.sortMerchants(
      (this.isEmpty() ? examples : this.merchants()).map(toFootprint),
    ),
  );

  protected open({ merchantGuid }: MerchantFootprint): void {
    // Ids were turned into text for the footprint, so the number 7 must be compared as '7'. The
    // original is needed because a footprint has other field names than the parent expects.
    const merchant = this.merchants().find(({ merchantId }) => String(merchantId) === merchantGuid);
    // Nothing is found for an example row, so a made-up merchant can never be emitted.
    if (merchant) {
      this.merchantClicked.emit(merchant);
    }
  }
}

/**
 * May stand below the class because it is first used when the list is computed, after the module
 * has been evaluated. The id also becomes the template's track key, so it should be unique within
 * the list.
 */
const toFootprint = (merchant: CashFlowMerchant): MerchantFootprint => ({
  merchantGuid: String(merchant.merchantId),
  merchantName: merchant.merchantName,
  iconUrl: merchant.imageUrl,
  numberOfTransactions: merchant.transactionCount,
  totalAmount: merchant.amount,
});
