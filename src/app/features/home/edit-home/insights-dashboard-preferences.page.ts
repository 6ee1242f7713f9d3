/*
 * Shows the home modules and the surprise greetings setting as the store holds them, and turns
 * each change into an action. The page keeps no copy: its list is computed from the stored
 * preferences, a change goes out as a partial update, and the template follows once the selectors
 * give the new state. Opening the page dispatches a reset of the sync state and loads the
 * preferences if they are not known yet.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { DashboardPreferences } from '../../../data/customer/customer-preferences';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import {
  selectCustomerPreferences,
  selectCustomerPreferencesGettingError,
  selectCustomerPreferencesKnown,
  selectCustomerPreferencesSyncingError,
  selectDashboardPreferences,
} from '../../../data/customer/customer-preferences.selectors';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ReorderListComponent } from '../../../design-system/display/reorder-list/reorder-list.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { ToggleTileComponent } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';
import { AvailableModulesService } from '../dashboard/available-modules.service';
import { GreetingStore } from '../greeting/greeting.store';
import { withListed } from './listed-modules';

/** Where customers arrange their home page. Each change is saved, and shows there at once. */
@Component({
  selector: 'page-insights-dashboard-preferences',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AlertTileComponent,
    ButtonComponent,
    IconComponent,
    InfoBoxComponent,
    PageComponent,
    ReorderListComponent,
    SkeletonComponent,
    ToggleTileComponent,
  ],
  templateUrl: './insights-dashboard-preferences.page.html',
  styleUrl: './insights-dashboard-preferences.page.scss',
})
export class InsightsDashboardPreferencesPage {
  private readonly store = inject(Store);
  private readonly greetings = inject(GreetingStore);

  private readonly preferences = this.store.selectSignal(selectDashboardPreferences);
  /** A list that is built on the defaults would replace the customer's own. */
  protected readonly isKnown = this.store.selectSignal(selectCustomerPreferencesKnown);
  protected readonly loadError = this.store.selectSignal(selectCustomerPreferencesGettingError);
  protected readonly saveError = this.store.selectSignal(selectCustomerPreferencesSyncingError);
  private readonly document = this.store.selectSignal(selectCustomerPreferences);

  private readonly available = inject(AvailableModulesService).modules;
  protected readonly modules = computed(() =>
    this.preferences().modules.flatMap(({ enabled, type }) => {
      // A stored module that the service does not offer, or that has no label, yields an empty
      // array, so flatMap drops it from the page. It is not lost: withListed keeps it in the saved
      // list.
      const label = this.available().find((module) => module.type === type)?.label;
      return label ? [{ id: type, type, enabled, label }] : [];
    }),
  );

  /**
   * The same flag and default as in GreetingStore, which ignores a stored false while the flag is
   * off.
   */
  protected readonly offersSurprises = inject(FeatureFlagService).isFeatureEnabled(
    'surpriseGreetings',
    true,
  );
  /**
   * Only an explicit false turns them off, so a customer without a stored choice gets surprises.
   */
  protected readonly surprises = computed(() => this.preferences().surpriseGreetings !== false);

  constructor() {
    this.store.dispatch(CustomerPreferencesActions.resetSyncCustomerPreferences());
    if (!this.isKnown()) {
      this.load();
    }
  }

  protected load(): void {
    this.store.dispatch(CustomerPreferencesActions.getCustomerPreferences({ forceGet: true }));
  }

  /**
   * Passes on the complete list of the page in its present order, because saveModules needs all
   * listed modules and not just the changed one.
   */
  protected toggle(type: string): void {
    this.saveModules(
      this.modules().map((module) =>
        module.type === type ? { ...module, enabled: !module.enabled } : module,
      ),
    );
  }

  protected toggleSurprises(surpriseGreetings: boolean): void {
    this.save({ surpriseGreetings });
    // greet() reads the setting from the store, so it has to follow the save. The other way round
    // it would pick from the list of the old setting.
    this.greetings.greet(true);
  }

  protected saveAgain(): void {
    // Sends the whole document, as the page does not remember which change failed to sync.
    this.store.dispatch(
      CustomerPreferencesActions.syncCustomerPreferences({ payload: this.document() }),
    );
  }

  protected saveModules(listed: readonly DashboardPreferences['modules'][number][]): void {
    // Cuts off id and label, which modules() adds for the page, so that they do not get into the
    // stored preferences.
    const modules = listed.map(({ enabled, type }) => ({ enabled, type }));
    this.save({ modules: withListed(this.preferences().modules, modules) });
  }

  private save(dashboard: Partial<DashboardPreferences>): void {
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { dashboard } }),
    );
  }
}
