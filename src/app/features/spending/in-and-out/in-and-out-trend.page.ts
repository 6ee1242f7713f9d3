/*
 * Requests the totals of twelve periods when it is created and lets the customer step through
 * them. The request goes out as an action, and the answer comes back through the store's selectors
 * for loading, error and data. `periods` feeds `selectPeriod`, and `show` moves the selection.
 * `openDetails` hands the selected period and a direction to the details page, which reads the
 * same totals from the store.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectInOut,
  selectInOutError,
  selectInOutGetting,
} from '../../../data/insights/insights.selectors';
import type { AmountTransactionType } from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import { CmsDataPipe } from '../../../design-system/display/pipes/cms-data.pipe';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { PayCycleTileComponent } from '../../pay-cycle/public-widgets';
import { AccountPickerTitleComponent } from '../periods/account-picker-title.component';
import { InAndOutTotalComponent } from '../periods/in-and-out-total.component';
import { PeriodPickerTitleComponent } from '../periods/period-picker-title.component';
import { type PeriodChoice, PeriodsChartComponent } from '../periods/periods-chart.component';
import { selectPeriod } from '../periods/selected-period';
import { InAndOutChoiceService } from './in-and-out-choice.service';

/** Compares the money in and out of the last twelve periods. */
@Component({
  selector: 'page-in-and-out-trend',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountPickerTitleComponent,
    AlertTileComponent,
    CmsDataPipe,
    EmptyTileComponent,
    InAndOutTotalComponent,
    PageComponent,
    PayCycleTileComponent,
    PeriodPickerTitleComponent,
    PeriodsChartComponent,
    SkeletonComponent,
  ],
  templateUrl: './in-and-out-trend.page.html',
  styles: `
    mb-pay-cycle-tile {
      margin-top: var(--zt-space-6);
    }

    mb-in-and-out-total {
      margin-top: var(--zt-space-4);
    }

    .disclaimer {
      margin: var(--zt-space-6) 0;
    }
  `,
})
export class InAndOutTrendPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  protected readonly trackingService = inject(TrackingService);
  protected readonly choice = inject(InAndOutChoiceService);

  protected readonly loading = this.store.selectSignal(selectInOutGetting);
  protected readonly error = this.store.selectSignal(selectInOutError);
  private readonly inOut = this.store.selectSignal(selectInOut);
  /**
   * A reversed copy, as on the details page, so that both pages list the periods in the same
   * order. It is empty until the store has totals.
   */
  protected readonly periods = computed(() => (this.inOut() ?? []).toReversed());
  /**
   * No start date is passed here, unlike on the details page, which continues from a period picked
   * earlier.
   */
  protected readonly period = selectPeriod(this.periods);

  constructor() {
    // Each new instance of the page asks for the totals again, even if the store already holds
    // some.
    this.getInAndOutTrend();
  }

  /**
   * Returns nothing: whoever calls it follows the outcome through `loading`, `error` and
   * `periods`. The details page dispatches the same action with the same number when it retries,
   * so both work on the same span.
   */
  protected getInAndOutTrend(): void {
    this.store.dispatch(InsightsActions.getInOut(12));
  }

  /**
   * A choice by anything other than the graph is tracked as "In & Out Trend Navigator".
   */
  protected show({ period, by }: PeriodChoice): void {
    this.trackingService.trackButton(`In & Out Trend ${by === 'graph' ? 'Graph' : 'Navigator'}`);
    this.period.choose(period);
  }

  protected openDetails(direction: AmountTransactionType): void {
    // The enum is imported as a type only and doesn't exist here at run time, hence the comparison
    // with a plain string. Any other value counts as "out".
    const way = direction === 'incoming' ? 'in' : 'out';
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.TileClick,
      `In & Out Trend Money ${way}`,
    );
    // The details page looks up `direction` and `fromDate` by exactly these names, so a rename
    // must be made on both sides. Without a selected period, `fromDate` is undefined.
    void this.routingService.navigateForward(PageKey.InsightsInAndOutDetailsPage, {
      routeOptions: {
        animation: 'search',
        state: { direction, fromDate: this.period.value()?.periodStart },
      },
    });
  }
}
