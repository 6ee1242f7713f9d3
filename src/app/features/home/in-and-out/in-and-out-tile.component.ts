/*
 * Compares money in and money out as two bars under a heading that names the current period. The
 * parent passes the amounts as inputs, while the period and the accounts come from the In & Out
 * preferences in the store. What the template shows is computed from these, and content from the
 * parent lands below the bars.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectInOutPreferences } from '../../../data/customer/customer-preferences.selectors';
import { InsightsHelper } from '../../../data/insights/insights-periods';
import { BarGraphComponent } from '../../../design-system/display/bar-graph/bar-graph.component';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { countOfAccounts } from '../dashboard/count-of-accounts';

/** What came in and went out since the period began. */
@Component({
  selector: 'zt-in-and-out-tile',
  imports: [BarGraphComponent, InsightModuleHeaderComponent],
  template: `
    <zt-insight-module-header
      heading="In & Out"
      zt-automation-id="zt-in-and-out-tile-header"
      [showAction]="false"
      [badgeLabels]="badges()"
    />
    <div class="zt-envelope--featured tile">
      <div class="period">
        <h3 class="h4">{{ period().heading }}</h3>
        <p class="font-secondary">{{ period().dates }}</p>
      </div>
      @for (bar of bars(); track bar.label) {
        <zt-bar-graph
          showZeroBar
          decimals="1.2-2"
          [attr.zt-automation-id]="'zt-in-and-out-tile-bar-' + bar.hook"
          [label]="bar.label"
          [value]="bar.value"
          [maxValue]="largest()"
          [sign]="bar.sign"
          [color]="bar.color"
          [isRound]="false"
          [showMaxValueText]="false"
        />
      }
      <ng-content />
    </div>
  `,
  styles: `
    .tile {
      display: grid;
      gap: 10px;
      padding: var(--zt-space-4);
    }

    .period {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--zt-space-3);
      align-items: baseline;
      justify-content: space-between;
      margin-bottom: 2px;
    }
  `,
})
export class InAndOutTileComponent {
  readonly in = input(0);
  readonly out = input(0);

  private readonly preferences = inject(Store).selectSignal(selectInOutPreferences);

  protected readonly badges = computed(() => countOfAccounts(this.preferences().accounts));
  protected readonly period = computed(() => {
    // The pay cycle wins over the frequency in the heading only: the dates are worked out from
    // frequency and value in either case.
    const { frequency, value, frequencyPreferenceIsPayCycle } = this.preferences();
    const period = frequencyPreferenceIsPayCycle
      ? 'pay cycle'
      : InsightsHelper.getFrequencyForMainHeading(frequency);
    return {
      heading: `This ${period}`,
      dates: InsightsHelper.getTileDateHeading({ frequency, value }),
    };
  });

  /**
   * Both bars share this scale, so their lengths can be compared. Absolute values let an amount
   * come in with either sign: 1200 in and -800 out give 1200. With nothing in or out it is 0.
   */
  protected readonly largest = computed(() => Math.max(Math.abs(this.in()), Math.abs(this.out())));
  /**
   * The label is also the tracking key of the loop in the template, so it has to be unique. The
   * const assertion keeps sign and color as literal types instead of plain strings.
   */
  protected readonly bars = computed(
    () =>
      [
        { label: 'In', value: this.in(), sign: '+', color: 'color-aqua', hook: 'in' },
        { label: 'Out', value: this.out(), sign: '-', color: 'color-blue', hook: 'out' },
      ] as const,
  );
}
