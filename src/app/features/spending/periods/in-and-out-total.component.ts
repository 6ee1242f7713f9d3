/*
 * Shows the two totals of one period as tappable rows, money in above money out. `rows` turns the
 * period into a small table of labels, signs and directions, and the template draws a button for
 * each entry. A tap sends that entry's direction out through `open`; where it leads is up to the
 * host, as nothing navigates here.
 */
import { Component, computed, input, output } from '@angular/core';
import { AmountTransactionType } from '../../../data/transactions/transactions';
import type { InOutPeriodTotals } from '../../../data/insights/insights';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { CurrencyWithSymbolPipe } from '../../../design-system/foundation/pipes/currency-with-symbol.pipe';

/** Money in and money out of a period; each leads to what it is made of. */
@Component({
  selector: 'mb-in-and-out-total',
  imports: [CurrencyWithSymbolPipe, IconComponent],
  template: `
    @for (row of rows(); track row.label) {
      <button
        type="button"
        role="link"
        [attr.zt-automation-id]="'mb-in-and-out-total-' + row.hook + '-button'"
        (click)="open.emit(row.direction)"
      >
        <span class="tag" [class.tag--in]="row.direction === 'incoming'"></span>
        <span class="label">{{ row.label }}</span>
        <span class="end">
          <span class="amount">{{ row.amount | currencyWithSymbol: row.sign }}</span>
          <zt-icon iconName="chevron-right" />
        </span>
      </button>
    }
  `,
  styles: `
    @use '../../../../styles/hairline' as *;

    :host {
      display: block;
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    button {
      display: flex;
      flex-wrap: wrap; // with large text the amount moves below its label
      gap: 0 var(--zt-space-3);
      align-items: center;
      width: 100%;
      min-height: 58px;
      padding: var(--zt-space-2) var(--zt-space-4);
      border: 0;
      border-radius: inherit;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;

      & + & {
        @include hairline;

        border-top-left-radius: 0;
        border-top-right-radius: 0;
      }

      &:active {
        opacity: 0.6;
      }
    }

    .tag {
      width: 4px;
      height: 24px;
      border-radius: 2px;
      background: var(--zt-color-blue);
    }

    .tag--in {
      background: var(--zt-color-aqua);
    }

    .label {
      flex: 1 1 6.5rem;
    }

    .end {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      margin-inline-start: auto;
    }

    .amount {
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }

    zt-icon {
      color: var(--zt-text-secondary);
      font-size: 0.875rem;
    }
  `,
})
export class InAndOutTotalComponent {
  /**
   * A new period rebuilds `rows`, and with it both amounts.
   */
  readonly inOut = input.required<InOutPeriodTotals>();

  /**
   * Carries the direction of the tapped row, not its amount or period; a host that needs the
   * period takes it from what it passed in.
   */
  readonly open = output<AmountTransactionType>();

  /**
   * The order here is the order on screen. Labels double as the tracking key of the loop, so they
   * must differ from each other. Each `hook` becomes part of an automation id: 'money-in' gives
   * "mb-in-and-out-total-money-in-button". `as const` keeps the signs as the literals '+' and '-'
   * instead of widening them to any string. Amounts go to the pipe as they come, with the sign
   * passed beside them.
   */
  protected readonly rows = computed(
    () =>
      [
        {
          direction: AmountTransactionType.incoming,
          label: 'Money in',
          amount: this.inOut().in,
          sign: '+',
          hook: 'money-in',
        },
        {
          direction: AmountTransactionType.outgoing,
          label: 'Money out',
          amount: this.inOut().out,
          sign: '-',
          hook: 'money-out',
        },
      ] as const,
  );
}
