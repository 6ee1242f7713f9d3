/*
 * Spreads up to three labels over the height of the columns, all derived from `max`. When `max` is
 * 0 the upper two are left out, and an auto margin keeps the lone 0 at the bottom instead of the
 * top.
 */
import { Component, computed, input } from '@angular/core';
import { AbbreviateNumberPipe } from '../../foundation/pipes/abbreviate-number.pipe';

/** The amounts beside a chart: its maximum, the half of it and 0. */
@Component({
  selector: 'zt-vertical-bar-y-axis',
  imports: [AbbreviateNumberPipe],
  host: { class: 'zt-vertical-bar-y-axis', 'zt-automation-id': 'zt-vertical-bar-y-axis' },
  template: `
    <div class="labels">
      @if (max() > 0) {
        <span zt-automation-id="zt-vertical-bar-y-axis-max">
          {{ max() | abbreviateNumber: abbreviateConfig() }}
        </span>
      }
      @if (mid() > 0) {
        <span zt-automation-id="zt-vertical-bar-y-axis-mid">
          {{ mid() | abbreviateNumber: abbreviateConfig() }}
        </span>
      }
      <span zt-automation-id="zt-vertical-bar-y-axis-min">0</span>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
      padding-bottom: 55px; // the labels of the periods
      font: var(--zt-font-caption);
      color: var(--zt-text-secondary);
      font-variant-numeric: tabular-nums;
      text-align: end;
    }
    .labels {
      display: flex;
      flex-direction: column;
      justify-content: space-between;
      margin-block: -8px; // each stands at the height of its line
    }
    span:only-child {
      margin-top: auto;
    }
  `,
})
export class VerticalBarYAxisComponent {
  /**
   * Typed by the second parameter of the pipe, so the two cannot drift apart; it may stay
   * undefined.
   */
  readonly abbreviateConfig = input<Parameters<AbbreviateNumberPipe['transform']>[1]>();
  readonly max = input(0);

  /**
   * A maximum of 1500 gives 750. It is above 0 exactly when `max` is, so both labels come and go
   * together.
   */
  protected readonly mid = computed(() => this.max() / 2);
}
