/*
 * Puts a merchant's name, as the page's main heading, next to its logo.
 */
import { Component, input } from '@angular/core';
import type { TransactionMerchant } from '../../../data/transactions/transaction';
import { MerchantLogoComponent } from '../../../design-system/display/merchant-logo/merchant-logo.component';

/** Whose payments a page shows. */
@Component({
  selector: 'mb-merchant-heading',
  imports: [MerchantLogoComponent],
  template: `
    <h1 class="h2" zt-automation-id="mb-merchant-details-page-merchant-name">
      {{ merchant().merchantName }}
    </h1>
    <zt-merchant-logo useIconFallback [merchantData]="merchant()" />
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--zt-space-4);
      align-items: center;
      justify-content: space-between;
      margin-bottom: var(--zt-space-5);
    }
  `,
})
export class MerchantHeadingComponent {
  /**
   * Serves both the heading and the logo, so the two can't show different merchants. It is
   * required, so the template needs no case for a missing merchant.
   */
  readonly merchant = input.required<TransactionMerchant>();
}
