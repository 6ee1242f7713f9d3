/*
 * Draws the periods as a chart, with the totals of the chosen one below it and the pay cycle at
 * the end. The figures come from the cash flow data store; the account and frequency pickers in
 * the header write to the preferences store instead of passing anything to the chart. A tap on the
 * chart goes through show to the period selection, which feeds back both the highlighted index and
 * the totals. The template looks at the error first, then at loading, then at the chosen period,
 * so just one of these is on screen at a time.
 */
import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { CashFlowPageView } from '../../../data/cash-flow/cash-flow';
import { CashFlowDataStore } from '../../../data/cash-flow/cash-flow-data.store';
import { CashFlowPreferencesStore } from '../../../data/cash-flow/cash-flow-preferences.store';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import type { AmountTransactionType } from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { PayCycleTileComponent } from '../../pay-cycle/public-widgets';
import { AccountPickerTitleComponent } from '../periods/account-picker-title.component';
import { InAndOutTotalComponent } from '../periods/in-and-out-total.component';
import { type PeriodChoice, PeriodsChartComponent } from '../periods/periods-chart.component';
import { selectPeriod } from '../periods/selected-period';
import { CashFlowPeriodPickerComponent } from './cash-flow-period-picker.component';

/** Money in and out of the last twelve periods. */
@Component({
  selector: 'page-cash-flow-trend',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountPickerTitleComponent,
    AlertTileComponent,
    CashFlowPeriodPickerComponent,
    InAndOutTotalComponent,
    PageComponent,
    PayCycleTileComponent,
    PeriodsChartComponent,
    SkeletonComponent,
  ],
  template: `
    <zt-page bigHeading showAccountPicker showPeriodPicker heading="Cash Flow">
      <mb-account-picker-title
        zt-header-account-picker
        [chosen]="preferences.accountIds()"
        (accountPickerOpen)="trackingService.trackButton('Cash Flow Trend accounts picker')"
        (chosenChange)="preferences.updateCashFlowPreferences({ accounts: $event })"
      />
      <mb-cash-flow-period-picker
        zt-header-period-picker
        (periodPickerOpen)="trackingService.trackButton('Cash Flow Trend frequency picker')"
      />
      @if (figures.inOuts.error()) {
        <zt-alert-tile
          retryable
          retryLink
          description="Sorry, we're unable to show cash flow right now"
          (retry)="retryBoth()"
        />
      } @else {
        @if (isLoading()) {
          <zt-skeleton type="VerticalDoubleBarChart" />
          <zt-skeleton type="CashFlowTotal" />
        } @else if (period.value(); as shown) {
          <mb-periods-chart
            [inOuts]="figures.periods()"
            [selectedIndex]="period.index()"
            (selected)="show($event)"
          />
          <mb-in-and-out-total [inOut]="shown" (open)="openDetails($event)" />
        }
        <mb-pay-cycle-tile errorText="Sorry, we're unable to show pay cycle right now" />
      }
    </zt-page>
  `,
  styles: `
    mb-pay-cycle-tile {
      margin-top: var(--zt-space-6);
    }

    mb-in-and-out-total {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class CashFlowTrendPage implements ViewWillEnter {
  private readonly routingService = inject(RoutingService);
  protected readonly trackingService = inject(TrackingService);
  protected readonly figures = inject(CashFlowDataStore);
  protected readonly preferences = inject(CashFlowPreferencesStore);
  private readonly payCycleStore = inject(PayCycleStore);

  /**
   * Given the signal itself, not its current value, so the selection can follow the periods when
   * they change. Its index marks the bar in the chart, and its value fills the totals and the link
   * to the details.
   */
  protected readonly period = selectPeriod(this.figures.periods);
  /**
   * Missing data counts as loading, so the skeletons also stand before the first request has
   * begun. A failure with no data would keep this true, which is why the template asks for the
   * error before it asks for this.
   */
  protected readonly isLoading = computed(
    () => this.figures.inOuts.loading() || !this.figures.inOuts.data(),
  );

  constructor() {
    // Runs once for each instance of the page, while the hook below runs on each entry.
    this.figures.open(CashFlowPageView.Trend);
  }

  /**
   * Ionic keeps a page alive while others are stacked on top of it, so coming back from the
   * details doesn't run the constructor again. This hook does run then, and makes the trend the
   * store's active view once more.
   */
  ionViewWillEnter(): void {
    this.figures.setActivePageView(CashFlowPageView.Trend);
  }

  /** Below the figures stands the pay cycle. */
  protected retryBoth(): void {
    // The figures are always asked for again, the pay cycles just if loading them had failed, so a
    // pay cycle that is already there isn't fetched a second time.
    this.figures.getInOuts();
    if (this.payCycleStore.loadError()) {
      this.payCycleStore.getPayCycles();
    }
  }

  /**
   * How the period was picked matters to the tracking alone; the selection gets just the period.
   */
  protected show({ period, by }: PeriodChoice): void {
    this.trackingService.trackButton(`Cash Flow Trend ${by}`);
    this.period.choose(period);
  }

  protected openDetails(direction: AmountTransactionType): void {
    // The enum is imported as a type, so its value is compared as text. What isn't incoming is
    // reported as money out.
    const way = direction === 'incoming' ? 'in' : 'out';
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.TileClick,
      `Cash Flow Trend navigate to money ${way}`,
    );
    // The start of the chosen period goes along, so that the details can open on the same one. The
    // totals that lead here are drawn just while a period is chosen; otherwise fromDate would be
    // undefined.
    void this.routingService.navigateForward(PageKey.InsightsCashFlowDetailsPage, {
      routeOptions: {
        animation: 'search',
        state: { direction, fromDate: this.period.value()?.periodStart },
      },
    });
  }
}
