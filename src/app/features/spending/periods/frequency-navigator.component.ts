/*
 * Shows the days of one period between two arrow buttons that step to its neighbours. The selected
 * index belongs to the parent: a press emits the new index, and the display moves when the parent
 * passes it back in. The buttons are disabled at the ends of the list, so a press can't lead
 * outside it.
 */
import { Component, computed, input, output } from '@angular/core';
import { format, parseISO } from 'date-fns';
import type { InOutPeriodTotals } from '../../../data/insights/insights';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** Steps from period to period, and names the days of the one that is shown. */
@Component({
  selector: 'mb-in-and-out-frequency-navigator',
  imports: [ButtonComponent, IconComponent],
  template: `
    @if (period()) {
      <zt-button
        isTransparent
        isCircle
        noPadding
        ariaLabel="previous period"
        zt-automation-id="mb-in-and-out-frequency-navigator-prev-button"
        [isBlock]="false"
        [class.end]="selectedIndex() <= 0"
        [disabled]="selectedIndex() <= 0"
        (buttonClick)="selectedIndexChange.emit(selectedIndex() - 1)"
      >
        <zt-icon iconName="arrow-left" />
      </zt-button>
      <h2 class="h4" aria-live="polite">{{ days() }}</h2>
      <zt-button
        isTransparent
        isCircle
        noPadding
        ariaLabel="next period"
        zt-automation-id="mb-in-and-out-frequency-navigator-next-button"
        [isBlock]="false"
        [class.end]="selectedIndex() >= inOuts().length - 1"
        [disabled]="selectedIndex() >= inOuts().length - 1"
        (buttonClick)="selectedIndexChange.emit(selectedIndex() + 1)"
      >
        <zt-icon iconName="arrow-right" />
      </zt-button>
    }
  `,
  styles: `
    :host {
      --zt-button-circle-size: 44px;

      display: flex;
      align-items: center;
      justify-content: space-between;
    }

    zt-button:not(.end) {
      border-radius: 50%;
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }
  `,
})
export class InAndOutFrequencyNavigatorComponent {
  /** The oldest comes first. */
  readonly inOuts = input.required<readonly InOutPeriodTotals[]>();
  /**
   * Counts from the oldest period. With twelve periods it runs from 0 to 11: at 0 the previous
   * button is disabled, at 11 the next one.
   */
  readonly selectedIndex = input.required<number>();

  readonly selectedIndexChange = output<number>();

  /**
   * Undefined for an empty list or an index outside it; the template then shows nothing at all.
   */
  protected readonly period = computed(() => this.inOuts()[this.selectedIndex()]);
  /**
   * Needs a period, since `daysOf` would throw on undefined. Computed signals are lazy, and the
   * template reads this one just inside its check of `period`.
   */
  protected readonly days = computed(() => daysOf(this.period(), ' - '));
}

/** "1 Mar - 31 Mar" */
export function daysOf({ periodStart, periodEnd }: InOutPeriodTotals, separator: string): string {
  // `parseISO` takes a date without a time as local midnight, so the day doesn't shift with the
  // time zone. The year is not shown, so periods a year apart read alike.
  return [periodStart, periodEnd].map((day) => format(parseISO(day), 'd MMM')).join(separator);
}
