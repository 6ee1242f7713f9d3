/*
 * Draws two bars, in and out, on one common scale so that their lengths can be compared. `bars`
 * holds what differs between the two, `largest` the scale they share, and the template joins them
 * in a button for each bar. A tap emits the bar's direction, but only when the host has made the
 * bars links.
 */
import { Component, computed, input, output } from '@angular/core';
import { AmountTransactionType } from '../../../data/transactions/transactions';
import { BarGraphComponent } from '../../../design-system/display/bar-graph/bar-graph.component';

/** Money in and money out of a period, one bar each. */
@Component({
  selector: 'mb-money-bars',
  imports: [BarGraphComponent],
  template: `
    @for (bar of bars(); track bar.label) {
      <button type="button" role="link" [disabled]="!areLinks()" (click)="open.emit(bar.direction)">
        <zt-bar-graph
          showZeroBar
          decimals="1.2-2"
          [attr.zt-automation-id]="hook() + '-bar-' + bar.label.toLowerCase()"
          [label]="bar.label"
          [value]="bar.value"
          [maxValue]="largest()"
          [sign]="bar.sign"
          [color]="bar.color"
          [isRound]="false"
          [showMaxValueText]="false"
        />
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
    }

    button {
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;

      &:active {
        opacity: 0.6;
      }
    }
  `,
})
export class MoneyBarsComponent {
  readonly in = input.required<number>();
  readonly out = input.required<number>();
  /** Begins the names by which tests find the bars. */
  readonly hook = input.required<string>();
  /**
   * False leaves both buttons disabled, so the bars are only a picture and `open` does not fire.
   */
  readonly areLinks = input(false);

  readonly open = output<AmountTransactionType>();

  /**
   * Signs are ignored for the scale: 200 in and -800 out give 800, so the first bar is measured as
   * a quarter of the second.
   */
  protected readonly largest = computed(() => Math.max(Math.abs(this.in()), Math.abs(this.out())));
  /**
   * The label also ends the automation id in lower case, so changing 'In' changes the id "-bar-in"
   * too.
   */
  protected readonly bars = computed(
    () =>
      [
        {
          direction: AmountTransactionType.incoming,
          label: 'In',
          value: this.in(),
          sign: '+',
          color: 'color-aqua',
        },
        {
          direction: AmountTransactionType.outgoing,
          label: 'Out',
          value: this.out(),
          sign: '-',
          color: 'color-blue',
        },
      ] as const,
  );
}
