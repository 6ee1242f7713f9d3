/*
 * Draws the periods as a bar chart with a navigator below it, both tied to the same list and
 * selected index. `bars` converts the totals to chart data for one direction or both, and
 * `largest` takes the scale from the bars that are drawn. Taps in either part meet in `select`,
 * which reports the period and where the tap came from. The selection itself belongs to the host,
 * which must pass the new index back.
 */
import { Component, computed, input, output } from '@angular/core';
import { format, parseISO } from 'date-fns';
import type { InOutPeriodTotals } from '../../../data/insights/insights';
import { AmountTransactionType } from '../../../data/transactions/transactions';
import { AxisRoundUpNumberPipe } from '../../../design-system/display/vertical-bar-chart/axis-round-up-number.pipe';
import { VerticalBarChartComponent } from '../../../design-system/display/vertical-bar-chart/vertical-bar-chart.component';
import {
  MoneyFlowLabel,
  type VerticalBarData,
  VerticalBarDensity,
} from '../../../design-system/display/vertical-bar-chart/vertical-bar-data';
import { InAndOutFrequencyNavigatorComponent } from './frequency-navigator.component';

/** A period, and what was tapped for it. */
export interface PeriodChoice {
  period: InOutPeriodTotals;
  by: 'graph' | 'navigator';
}

/** Periods side by side, with the way from one to the next: both directions, or the one that is asked for. */
@Component({
  selector: 'mb-periods-chart',
  imports: [AxisRoundUpNumberPipe, InAndOutFrequencyNavigatorComponent, VerticalBarChartComponent],
  template: `
    <zt-vertical-bar-chart
      [data]="bars()"
      [density]="direction() ? density.Tight : density.Loose"
      [maxValue]="largest() | axisRoundUpNumber"
      [yAxis]="!direction()"
      [dataLabelEnabled]="!!direction()"
      [selectedIndex]="selectedIndex()"
      (barClick)="select($event, 'graph')"
    />
    <mb-in-and-out-frequency-navigator
      [inOuts]="inOuts()"
      [selectedIndex]="selectedIndex()"
      (selectedIndexChange)="select($event, 'navigator')"
    />
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PeriodsChartComponent {
  /** The oldest comes first. */
  readonly inOuts = input.required<readonly InOutPeriodTotals[]>();
  readonly selectedIndex = input.required<number>();
  /**
   * Left out, both directions are drawn, loosely spaced and with a y axis; with a direction, the
   * bars stand tight and carry data labels instead.
   */
  readonly direction = input<AmountTransactionType>();

  readonly selected = output<PeriodChoice>();

  /**
   * A template sees only members of its class, so the enum is made one.
   */
  protected readonly density = VerticalBarDensity;
  /**
   * Keeps the order and number of the periods, which is why an index from the chart can be used on
   * `inOuts`.
   */
  protected readonly bars = computed(() =>
    this.inOuts().map((period): VerticalBarData => {
      const moneyIn = {
        label: MoneyFlowLabel.In,
        value: period.in,
        backgroundColor: 'color-aqua',
      };
      const moneyOut = {
        label: MoneyFlowLabel.Out,
        value: period.out,
        backgroundColor: 'color-blue',
      };
      // The object serves as a lookup table: the direction, or 'both' without one, picks the list
      // of bars. A period starting on 2024-03-04 is labelled "4 Mar".
      return {
        label: format(parseISO(period.periodStart), 'd MMM'),
        datasets: {
          [AmountTransactionType.incoming]: [moneyIn],
          [AmountTransactionType.outgoing]: [moneyOut],
          both: [moneyIn, moneyOut],
        }[this.direction() ?? 'both'],
      };
    }),
  );
  /**
   * With 500 in and -800 out the result is 800 for both directions, but 500 when only incoming
   * money is drawn. The leading 0 covers an empty list, for which `Math.max` would give -Infinity.
   */
  protected readonly largest = computed(() =>
    Math.max(
      0,
      ...this.bars().flatMap(({ datasets }) => datasets.map(({ value }) => Math.abs(value))),
    ),
  );

  protected select(index: number, by: PeriodChoice['by']): void {
    this.selected.emit({ period: this.inOuts()[index], by });
  }
}
