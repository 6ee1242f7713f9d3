/*
 * Holds the state and the actions of the footprint page, whose markup is in a template of its own.
 * Categories and merchants are two separate loads in the NgRx store, each with its own error, so
 * one can fail while the other is shown. A new period goes to the facade and returns through the
 * preferences selector. From here a merchant leads to its details and a subcategory to the
 * transaction search, both with their input in the navigation state. The bars are scaled to the
 * subcategory with the most negative total, or to 0 if there is none.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { IonContent } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { UiActions } from '../../../core/store/ui.slice';
import { AnalyticsCategory, AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectInternalTransactionAndSavingAccountsIds } from '../../../data/accounts/accounts.selectors';
import type { PeriodPreferences } from '../../../data/customer/customer-preferences';
import { selectSpendingFootprintPreferences } from '../../../data/customer/customer-preferences.selectors';
import { InsightsHelper } from '../../../data/insights/insights-periods';
import {
  MerchantsActions,
  selectMerchantsFootprint,
  selectMerchantsFootprintError,
  selectMerchantsFootprintLoaded,
} from '../../../data/merchants/merchants.slice';
import type { MerchantFootprint } from '../../../data/merchants/spending-footprint';
import { SpendingFootprintFacade } from '../../../data/merchants/spending-footprint-facade.service';
import {
  selectSpendingFootprintCategories,
  selectSpendingFootprintError,
  SpendingFootprintActions,
} from '../../../data/merchants/spending-footprint.slice';
import {
  AmountTransactionType,
  ExcludeTransactionType,
} from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { BarGraphComponent } from '../../../design-system/display/bar-graph/bar-graph.component';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { CmsDataPipe } from '../../../design-system/display/pipes/cms-data.pipe';
import { ToggleButtonComponent } from '../../../design-system/display/toggle-button/toggle-button.component';
import { AccordionItemComponent } from '../../../design-system/foundation/accordion/accordion-item.component';
import { AccordionComponent } from '../../../design-system/foundation/accordion/accordion.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { validateIcon } from '../../../design-system/foundation/icon/validate-icon';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { CurrencyWithSymbolPipe } from '../../../design-system/foundation/pipes/currency-with-symbol.pipe';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { MerchantItemComponent } from '../merchants/merchant-item.component';
import { PeriodPickerTitleComponent } from '../periods/period-picker-title.component';

/**
 * The constant and the type share a name and together stand in for an enum. The type comes out as
 * the union of "Categories" and "Merchants", so plain literals can be used where it is asked for.
 */
const SpendingFootprintToggle = { Categories: 'Categories', Merchants: 'Merchants' } as const;
type SpendingFootprintToggle =
  (typeof SpendingFootprintToggle)[keyof typeof SpendingFootprintToggle];
/**
 * Object.values keeps the order of declaration, so Categories is the first tab. The value serves
 * as the label too.
 */
const tabs = Object.values(SpendingFootprintToggle).map((value) => ({ value, label: value }));

/** What the customer has spent in the current period, by category and by merchant. */
@Component({
  selector: 'page-spending-footprint',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccordionComponent,
    AccordionItemComponent,
    AlertTileComponent,
    BarGraphComponent,
    ButtonComponent,
    CmsDataPipe,
    CurrencyWithSymbolPipe,
    EmptyTileComponent,
    IconComponent,
    InfoBoxComponent,
    MerchantItemComponent,
    PageComponent,
    PeriodPickerTitleComponent,
    SkeletonComponent,
    ToggleButtonComponent,
  ],
  templateUrl: './spending-footprint.page.html',
  styleUrl: './spending-footprint.page.scss',
})
export class SpendingFootprintPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly facade = inject(SpendingFootprintFacade);
  private readonly flags = inject(FeatureFlagService);

  protected readonly preferences = this.store.selectSignal(selectSpendingFootprintPreferences);
  /**
   * Empty until the first load; the constructor and the bars' maximum both allow for that.
   */
  protected readonly categories = this.store.selectSignal(selectSpendingFootprintCategories);
  protected readonly categoriesError = this.store.selectSignal(selectSpendingFootprintError);
  protected readonly merchants = this.store.selectSignal(selectMerchantsFootprint);
  protected readonly merchantsError = this.store.selectSignal(selectMerchantsFootprintError);
  protected readonly merchantsLoaded = this.store.selectSignal(selectMerchantsFootprintLoaded);
  /**
   * Used just for the search opened from a subcategory, which is limited to these accounts.
   */
  private readonly ownAccounts = this.store.selectSignal(
    selectInternalTransactionAndSavingAccountsIds,
  );

  protected readonly smartSearchEnabled = computed(() =>
    this.flags.isFeatureEnabled('smartSearch', true),
  );
  /**
   * The key has to match the stored entry letter for letter, or the banner's dismissal would go
   * unnoticed.
   */
  private readonly newsDismissed = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey(
      'hideSendingFootprintCashflowComingSoon',
    ),
  );
  /**
   * Two conditions have to hold: the feature flag is on, and the customer hasn't put the banner
   * away.
   */
  protected readonly cashFlowComingSoon = computed(
    () => this.flags.isFeatureEnabled('cashFlowComingSoon') && !this.newsDismissed(),
  );

  protected readonly tabs = tabs;
  /**
   * The control and the signal below start on the same tab and have to stay in step: changeTab
   * compares with the signal and sets the signal alone.
   */
  protected readonly tabControl = new FormControl<SpendingFootprintToggle>('Categories');
  protected readonly selectedTab = signal<SpendingFootprintToggle>('Categories');
  /**
   * Stays null until the page's scroll area is handed over, so a change of tab before then skips
   * the scrolling.
   */
  protected readonly content = signal<IonContent | null>(null);
  /** Spending is below zero: the largest one fills its bar. */
  protected readonly graphMaxValue = computed(() =>
    Math.min(
      0,
      ...(this.categories() ?? []).flatMap(({ subCategories }) =>
        (subCategories ?? []).map(({ total }) => total),
      ),
    ),
  );

  constructor() {
    // Categories already in the store are kept, and an empty list counts as loaded because an
    // array is truthy. Opening the page again therefore costs no second request for them.
    if (!this.categories()) {
      this.getSpendingFootprint();
    }
    // Unlike the categories, the merchants are requested on each construction, even when the store
    // has some.
    this.getMerchantsFootprint();
  }

  protected getSpendingFootprint(): void {
    this.store.dispatch(SpendingFootprintActions.getSpendingFootprint());
  }

  protected getMerchantsFootprint(): void {
    this.store.dispatch(MerchantsActions.getMerchantsFootprint());
  }

  /**
   * Neither list is requested again here; the page hands the choice to the facade and goes on
   * without waiting.
   */
  protected setNewPreferences(preferences: PeriodPreferences): void {
    void this.facade.setSpendingFootprintNewPreferences(preferences);
  }

  protected changeTab(tab: string): void {
    // Choosing the open tab again does nothing: it is neither tracked, nor does the page jump to
    // the top.
    if (tab === this.selectedTab()) {
      return;
    }
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.toggle,
      'Spending footprint tab button',
      `${tab} tab`,
    );
    this.selectedTab.set(tab as SpendingFootprintToggle);
    // The lists differ in length, so the position reached in one means nothing in the other.
    void this.content()?.scrollToTop();
  }

  /**
   * The whole merchant goes along, under the key that the route's guard and the details page both
   * use. Renaming it here alone would leave the details page without its merchant.
   */
  protected onSelectMerchant(merchant: MerchantFootprint): void {
    void this.routingService.navigateForward(PageKey.MerchantFootprintMerchantDetails, {
      routeOptions: { state: { merchant } },
    });
    this.trackingService.trackButton('Spending footprint merchant item');
  }

  /**
   * Opens the search for the outgoing transactions behind one subcategory, over the same period as
   * the page. The preferences are turned into two dates at the moment of the tap, so a relative
   * period is taken from that day.
   */
  protected goToSmartSearch(subCategory: string): void {
    const { from, to } = InsightsHelper.getDatesFromCustomerPreferences(this.preferences());
    void this.routingService.navigateForward(PageKey.InsightsSearchTransactionsPage, {
      routeOptions: {
        animation: 'search',
        state: {
          accountIds: this.ownAccounts(),
          direction: AmountTransactionType.outgoing,
          excludeTransactionTypes: Object.values(ExcludeTransactionType),
          fromDate: from.toISOString(),
          toDate: to.toISOString(),
          initSearch: true,
          spendingFootprintSubCategories: [subCategory],
        },
      },
    });
    this.track('Click on sub category', subCategory);
  }

  protected trackAccordionClick(category: string): void {
    this.track('Click on primary category', category);
  }

  /**
   * Nothing is hidden directly. The banner goes once the stored entry read by newsDismissed is
   * set, so it depends on the dispatched action reaching that storage.
   */
  protected dismissCashFlowComingSoon(): void {
    this.trackingService.trackButton('Cash Flow coming soon spending footprint banner');
    this.store.dispatch(UiActions.hideSpendingFootprintCashFlowComingSoon());
  }

  /**
   * Makes the imported function reachable from the template, as in the footprint tile.
   */
  protected readonly getCategoryIcon = (icon: string) => validateIcon(icon, 'shapes');

  /**
   * Gives the accordion and the subcategories one analytics category; the action tells the two
   * levels apart, and the label names the item.
   */
  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.spendingFootprint, action, label);
  }
}
