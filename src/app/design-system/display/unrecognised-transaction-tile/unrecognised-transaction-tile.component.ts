/*
 * Shows the description, date and amount of one transaction in a small card that offers no
 * interaction. The template takes the first line of the title and falls back to the transaction's
 * type when that is empty. The texts and the amount are stacked on narrow screens and stand side
 * by side from a width of 412px.
 */
import { Component, computed, input, ViewEncapsulation } from '@angular/core';
import { TransactionMeta } from '../../../data/transactions/transaction-meta';
import { money } from '../money';
import { TextBeforeFirstLineBreakPipe } from '../../foundation/pipes/text-before-first-line-break.pipe';
import { TransactionDatePipe } from '../pipes/transaction-date.pipe';

/** Reminds the customer which transaction they report. */
@Component({
  selector: 'zt-unrecognised-transaction-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [TextBeforeFirstLineBreakPipe, TransactionDatePipe],
  template: `
    <div class="zt-unrecognised-transaction-tile">
      <div class="zt-unrecognised-transaction-tile__texts">
        <p class="zt-unrecognised-transaction-tile__description">
          {{ (transaction()?.title | textBeforeFirstLineBreak) || transaction()?.type }}
        </p>
        <p class="zt-unrecognised-transaction-tile__date font-secondary">
          {{ transaction()?.completed | transactionDate }}
        </p>
      </div>
      <span class="zt-unrecognised-transaction-tile__amount amount">{{ amount() }}</span>
    </div>
  `,
  styles: `
    .zt-unrecognised-transaction-tile {
      display: flex;
      flex-direction: column;
      gap: var(--zt-space-2);
      padding: var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
      @media (width >= 412px) {
        flex-direction: row;
        align-items: center;
        justify-content: space-between;
      }
    }
    .zt-unrecognised-transaction-tile__texts {
      min-width: 0;
      overflow-wrap: anywhere;
    }
    .zt-unrecognised-transaction-tile__description {
      font-weight: 500;
    }
    .zt-unrecognised-transaction-tile__amount {
      font-weight: 600;
    }
  `,
})
export class UnrecognisedTransactionTileComponent {
  /**
   * May be null or not yet set: each read uses optional chaining, so the card is still drawn, and
   * the pipes and money then receive undefined.
   */
  readonly transaction = input<TransactionMeta | null>();

  /**
   * Formatted again whenever the transaction changes, with the currency taken from the same
   * transaction so that the two can't drift apart.
   */
  protected readonly amount = computed(() =>
    money(this.transaction()?.amount, this.transaction()?.currency),
  );
}
