/*
 * Breaks down the money in or out of one period, with a chart to change the period and a toggle
 * between categories and merchants. Direction and starting period come from the navigation state.
 * The figures come from a store that this page does not provide itself, and the chosen period's
 * index picks the matching entry from its category and merchant totals. Changes of view and tab
 * are reported back to that store.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { IonContent, ViewWillEnter } from '@ionic/angular';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  type CashFlowMerchant,
  CashFlowPageView,
  CashFlowToggle,
} from '../../../data/cash-flow/cash-flow';
import { CashFlowDataStore } from '../../../data/cash-flow/cash-flow-data.store';
import { getFrequencyNoun } from '../../../data/cash-flow/cash-flow-periods';
import { CashFlowPreferencesStore } from '../../../data/cash-flow/cash-flow-preferences.store';
import { AmountTransactionType } from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ToggleButtonComponent } from '../../../design-system/display/toggle-button/toggle-button.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { AccountPickerTitleComponent } from '../periods/account-picker-title.component';
import { InAndOutHeaderComponent } from '../periods/in-and-out-header.component';
import { type PeriodChoice, PeriodsChartComponent } from '../periods/periods-chart.component';
import { selectPeriod } from '../periods/selected-period';
import { CashFlowCategoriesComponent } from './cash-flow-categories.component';
import { CashFlowMerchantsComponent } from './cash-flow-merchants.component';
import { CashFlowPeriodPickerComponent } from './cash-flow-period-picker.component';

/**
 * The enum's values serve as labels too, so changing one changes the text on the toggle.
 */
const toggleOptions = Object.values(CashFlowToggle).map((value) => ({ value, label: value }));

/** What the money in or out of a period is made of, by category or by merchant. */
@Component({
  selector: 'page-cash-flow-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountPickerTitleComponent,
    AlertTileComponent,
    CashFlowCategoriesComponent,
    CashFlowMerchantsComponent,
    CashFlowPeriodPickerComponent,
    InAndOutHeaderComponent,
    PageComponent,
    PeriodsChartComponent,
    SkeletonComponent,
    ToggleButtonComponent,
  ],
  templateUrl: './cash-flow-details.page.html',
  styles: `
    zt-toggle-button {
      display: block;
      margin: var(--zt-space-4) 0 var(--zt-space-6);
    }
  `,
})
export class CashFlowDetailsPage implements ViewWillEnter {
  private readonly routingService = inject(RoutingService);
  protected readonly trackingService = inject(TrackingService);
  protected readonly figures = inject(CashFlowDataStore);
  protected readonly preferences = inject(CashFlowPreferencesStore);

  /**
   * Read once while the page is built, so the direction stays fixed for its lifetime. Without
   * navigation state the page shows money out.
   */
  protected readonly direction = this.routingService.getCurrentNavigationStateValue(
    'direction',
    AmountTransactionType.outgoing as AmountTransactionType,
  );
  /** Of the period that was shown on the page before. */
  private readonly fromDate = this.routingService.getCurrentNavigationStateValue('fromDate', '');
  /**
   * Names this page to the store, with a separate view for each direction.
   */
  private readonly view =
    this.direction === AmountTransactionType.incoming
      ? CashFlowPageView.DetailIn
      : CashFlowPageView.DetailOut;

  /**
   * Fields are set from top to bottom, so figures and fromDate have to stay above this line.
   */
  protected readonly period = selectPeriod(this.figures.periods, this.fromDate);
  protected readonly periodNoun = computed(() =>
    getFrequencyNoun(this.preferences.shownFrequency()),
  );
  /**
   * Missing data counts as loading too, which covers the moment before a first request has begun.
   */
  protected readonly inOutsLoading = computed(
    () => this.figures.inOuts.loading() || !this.figures.inOuts.data(),
  );

  protected readonly toggleOptions = toggleOptions;
  protected readonly tabControl = new FormControl<CashFlowToggle>(CashFlowToggle.Categories);
  protected readonly selectedTab = signal<CashFlowToggle>(CashFlowToggle.Categories);
  /**
   * Relies on the totals being in the same order as the periods: index 2 reads the third entry of
   * both. While that entry is missing the list is empty, never undefined, as the child's required
   * input expects.
   */
  protected readonly categoryGroups = computed(
    () => this.figures.categoryTotals.data()?.[this.period.index()]?.categoryGroups ?? [],
  );
  protected readonly merchants = computed(
    () => this.figures.merchantTotals.data()?.[this.period.index()]?.merchants ?? [],
  );
  protected readonly content = signal<IonContent | null>(null);

  constructor() {
    // The store holds an active tab of its own, so it is set to the one that selectedTab starts
    // with.
    this.figures.setActiveDetailTabView(CashFlowToggle.Categories);
    // A start date means that the page before was already showing figures, so only the active view
    // changes. Without one, the view has to be opened from here.
    if (this.fromDate) {
      this.figures.setActivePageView(this.view);
    } else {
      this.figures.open(this.view);
    }
  }

  ionViewWillEnter(): void {
    // Ionic keeps this page alive beneath a merchant's page, so the constructor does not run again
    // on return. Without this call the store could still be set to another view.
    this.figures.setActivePageView(this.view);
  }

  protected show({ period, by }: PeriodChoice): void {
    this.trackingService.trackButton(`Cash Flow Details ${by}`);
    this.period.choose(period);
  }

  protected changeTab(tab: string): void {
    // A tap on the current tab must neither be tracked as a switch nor scroll the page.
    if (tab === this.selectedTab()) {
      return;
    }
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.toggle, {
      moravel_name: 'Cash Flow Details tab switch',
      moravel_value: tab,
    });
    // Two places hold the tab, one for this page and one for the store, and they must change
    // together. The cast relies on the toggle offering only values of CashFlowToggle.
    this.selectedTab.set(tab as CashFlowToggle);
    this.figures.setActiveDetailTabView(tab as CashFlowToggle);
    // Does nothing while the content is still null.
    void this.content()?.scrollToTop();
  }

  protected openMerchant(merchant: CashFlowMerchant): void {
    // The merchant page reads its state by these exact keys: merchant, direction and period. The
    // period goes along as a value, so choosing another one here later does not change that page.
    void this.routingService.navigateForward(PageKey.InsightsCashFlowMerchantDetailsPage, {
      routeOptions: {
        state: { merchant, direction: this.direction, period: this.period.value() },
      },
    });
    this.trackingService.trackButton(
      'Cash Flow Details merchant item',
      this.direction === AmountTransactionType.incoming ? 'Money in' : 'Money out',
    );
  }
}
