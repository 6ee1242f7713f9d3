/*
 * Draws groups of balance ranges as a table and as a bar with marks beneath. The table has a row
 * for each group, while the bar and the marks share one grid with a column for each single range;
 * a group's segment spans as many columns as it has ranges, which keeps the bar and the marks
 * aligned.
 */
import { Component, computed, input } from '@angular/core';
import { rateBreakdownHelper, RateRangeGroup } from '../../../data/accounts/rate-breakdown';

const { formatAmount, formatInterest, getTierRange } = rateBreakdownHelper;

/** Which balances earn which rate: as a list, and as a bar with its marks. */
@Component({
  selector: 'mb-rate-tiers',
  template: `
    <table>
      <thead>
        <tr>
          <th scope="col">Tiers</th>
          <th scope="col">Bonus rate</th>
        </tr>
      </thead>
      <tbody>
        @for (tier of tiers(); track tier.rate; let i = $index) {
          <tr>
            <td class="amount">
              <i [style.background]="colours()[i]"></i>
              {{ tier.range }}
            </td>
            <td class="amount">{{ tier.rate }}% p.a.</td>
          </tr>
        }
      </tbody>
    </table>
    <div class="bar amount" aria-hidden="true" [style.grid-template-columns]="columns()">
      @for (tier of tiers(); track tier.rate; let i = $index) {
        <span [style.grid-column]="'span ' + tier.steps" [style.background]="colours()[i]">
          {{ tier.rate }}%
        </span>
      }
    </div>
    <div class="marks amount" aria-hidden="true" [style.grid-template-columns]="columns()">
      @for (mark of marks(); track $index) {
        <span>
          @if ($first) {
            <span>{{ start() }}</span>
          }
          {{ mark }}
        </span>
      }
    </div>
  `,
  styleUrl: './rate-tiers.component.scss',
})
export class RateTiersComponent {
  readonly groups = input.required<readonly RateRangeGroup[]>();
  /** The segments as wide as their balances, not all alike. */
  readonly toScale = input(false);
  /**
   * Colours are matched to tiers by position, so more than two tiers need a longer list.
   */
  readonly colours = input(['var(--zt-color-orange)', 'var(--zt-color-orange-light)']);

  /**
   * Flattened in group order; columns and marks both build on it and so agree in number.
   */
  private readonly ranges = computed(() => this.groups().flatMap(({ ranges }) => ranges));
  /**
   * The formatted rate is also the track key in the template, so no two groups should share one.
   */
  protected readonly tiers = computed(() =>
    this.groups().map(({ rate, ranges }) => {
      const { min, max } = getTierRange(ranges);
      return {
        rate: formatInterest(rate),
        range: `${formatAmount(min)} up to ${formatAmount(max)}`,
        steps: ranges.length,
      };
    }),
  );
  /**
   * For ranges 0 to 50000 and 50000 to 250000 this gives "50000fr 200000fr" to scale, and "1fr
   * 1fr" otherwise.
   */
  protected readonly columns = computed(() =>
    this.ranges()
      .map(({ min, max }) => `${this.toScale() ? max - min : 1}fr`)
      .join(' '),
  );
  /**
   * The marks name upper ends only, so the lowest balance needs a label of its own. Without ranges
   * it is 0.
   */
  protected readonly start = computed(() => formatAmount(this.ranges()[0]?.min ?? 0));
  protected readonly marks = computed(() => this.ranges().map(({ max }) => formatAmount(max)));
}
