/*
 * Words one sentence about a period, such as "You received $50.00 last week", under a square and
 * label that show the direction. Nothing is stored: `text` looks up the selected period, takes the
 * total of the asked direction and has `when` name the time. That naming counts back from the end
 * of the list, so the periods must run from oldest to newest.
 */
import { Component, computed, input } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import type { InOutPeriodTotals } from '../../../data/insights/insights';
import { daysOf } from './frequency-navigator.component';

/** "You spent $1,234.50 this month" */
@Component({
  selector: 'mb-in-and-out-header',
  template: `
    <p class="direction font-secondary" zt-automation-id="mb-in-and-out-header-money-direction">
      <span class="square" [class.square--in]="isMoneyIn()"></span>
      {{ isMoneyIn() ? 'Money in' : 'Money out' }}
    </p>
    <h1 zt-automation-id="mb-in-and-out-header-title">{{ text() }}</h1>
  `,
  styles: `
    .direction {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
    }

    .square {
      width: 12px;
      height: 12px;
      border-radius: 3px;
      background: var(--zt-color-blue);
    }

    .square--in {
      background: var(--zt-color-aqua);
    }
  `,
})
export class InAndOutHeaderComponent {
  readonly inOuts = input.required<readonly InOutPeriodTotals[]>();
  readonly selectedIndex = input.required<number>();
  readonly isMoneyIn = input.required<boolean>();
  /** "month" */
  readonly periodNoun = input.required<string>();

  protected readonly text = computed(() => {
    // The index has to point into the list; for an empty list there is no period to read a total
    // from.
    const period = this.inOuts()[this.selectedIndex()];
    // The verb carries the direction, so a total of -1234.5 is shown without its sign.
    const amount = Math.abs(this.isMoneyIn() ? period.in : period.out);
    const verb = this.isMoneyIn() ? 'received' : 'spent';
    return `You ${verb} ${currencyHelpers.formatToCurrency(amount, true)} ${this.when(period)}`;
  });

  private when(period: InOutPeriodTotals): string {
    // Of 12 periods, index 11 gives 1 and "this month", index 10 gives 2 and "last month"; index 9
    // gives 3 and is named by its days.
    switch (this.inOuts().length - this.selectedIndex()) {
      case 1:
        return `this ${this.periodNoun()}`;
      case 2:
        return `last ${this.periodNoun()}`;
      default:
        return `from ${daysOf(period, ' to ')}`;
    }
  }
}
