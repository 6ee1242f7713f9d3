/*
 * Renders a merchant as a full-width button with logo, name, number of transactions and total
 * amount. Everything shown is derived from the one footprint input, and a click emits that same
 * footprint. The component doesn't navigate itself: the parent decides what a click opens. The
 * button has the role of a link, so assistive technology announces it as one.
 */
import { Component, computed, input, output } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import type { MerchantFootprint } from '../../../data/merchants/spending-footprint';
import { MerchantLogoComponent } from '../../../design-system/display/merchant-logo/merchant-logo.component';
import { CurrencyWithSymbolPipe } from '../../../design-system/foundation/pipes/currency-with-symbol.pipe';

/** One merchant in a list, with what it got. */
@Component({
  selector: 'mb-merchant-item',
  imports: [CurrencyWithSymbolPipe, MerchantLogoComponent],
  template: `
    <button
      type="button"
      role="link"
      zt-automation-id="mb-merchant-item"
      [disabled]="disabled()"
      (click)="clickMerchantItem.emit(merchantFootprint())"
    >
      <zt-merchant-logo useIconFallback [merchantData]="merchantData()" />
      <span class="name">
        <span zt-automation-id="mb-merchant-item-name">{{ merchantFootprint().merchantName }}</span>
        <span class="font-secondary">{{ description() }}</span>
      </span>
      <span class="amount" zt-automation-id="mb-merchant-item-amount">
        {{ merchantFootprint().totalAmount | currencyWithSymbol }}
      </span>
    </button>
  `,
  styles: `
    @use '../../../../styles/hairline' as *;

    :host {
      display: block;
    }

    :host(:not(:first-child)) {
      @include hairline(68px);
    }

    button {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      width: 100%;
      min-height: 64px;
      padding: var(--zt-space-2) var(--zt-space-4);
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;

      &:active {
        opacity: 0.6;
      }
    }

    .name {
      flex: 1;
      min-width: 0;

      :first-child {
        display: -webkit-box;
        overflow: hidden;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: 2;
      }
    }

    .amount {
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class MerchantItemComponent {
  readonly merchantFootprint = input.required<MerchantFootprint>();
  /**
   * Sets the native `disabled` attribute, so the browser fires no click and nothing is emitted.
   */
  readonly disabled = input(false);

  /**
   * Carries the whole footprint, so the parent needn't look the merchant up again.
   */
  readonly clickMerchantItem = output<MerchantFootprint>();

  /**
   * The logo component takes a merchant's data, not a footprint, so the icon's address is passed
   * under the name `circularLogoLight`.
   */
  protected readonly merchantData = computed(() => {
    const { merchantName, iconUrl } = this.merchantFootprint();
    return { merchantName, circularLogoLight: iconUrl };
  });
  /**
   * The noun follows the count, so three payments read "3 transactions".
   */
  protected readonly description = computed(() => {
    const count = this.merchantFootprint().numberOfTransactions;
    return `${count} ${stringHelpers.makePlural('transaction', count)}`;
  });
}
