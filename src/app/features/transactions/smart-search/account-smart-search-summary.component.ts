/*
 * Renders the heading of a search result from its inputs alone. The count is taken straight from
 * the summary, while the sum passes through a computed that formats it in the given currency. No
 * state or service is involved, so the parent decides whether a sum makes sense for its search.
 */
import { Component, computed, input } from '@angular/core';
import { DefaultCurrency } from '../../../core/model/money';
import type { TransactionSearchSummary } from '../../../data/transactions/transaction';
import { money } from '../../../design-system/display/money';
import { PluralisePipe } from '../../../design-system/foundation/pipes/pluralise.pipe';

/** How many transactions were found, and what they come to. */
@Component({
  selector: 'zt-account-smart-search-summary',
  imports: [PluralisePipe],
  template: `
    <div>
      <h2>Search total</h2>
      <p class="font-secondary">
        {{ 'transaction' | pluralise: summary().totalCount : true }}
      </p>
    </div>
    @if (showAmount()) {
      <span class="amount">{{ total() }}</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      justify-content: space-between;
      align-items: baseline;
      gap: var(--zt-space-4);
      margin-block: var(--zt-space-6) var(--zt-space-3);
    }

    h2,
    .amount {
      font: var(--zt-font-h2);
    }

    p {
      margin: 0;
    }
  `,
})
export class AccountSmartSearchSummaryComponent {
  readonly summary = input.required<TransactionSearchSummary>();
  readonly currency = input<string>(DefaultCurrency);
  readonly showAmount = input(true);

  protected readonly total = computed(() => money(this.summary().totalAmount, this.currency()));
}
