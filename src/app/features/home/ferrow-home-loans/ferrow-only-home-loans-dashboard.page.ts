/*
 * Draws a small home page from store signals: a greeting as the title, the offer to open a Spend
 * account and, when there are external accounts beyond the home loans, the first to-do and the
 * savings module. On each entry it asks for a greeting and repeats the loads that failed. A
 * refresh only dispatches actions; the results come back through the signals. If insights failed,
 * an alert takes the place of the to-do.
 */
import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { DashboardModules } from '../../../core/model/widgets';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ShowTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import {
  selectAllAccountsResponded,
  selectFerrowHomeLoanAccounts,
} from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { isDashboardModuleEnabled } from '../../../data/customer/customer-preferences-document';
import { selectDashboardPreferences } from '../../../data/customer/customer-preferences.selectors';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectInsightsError,
  selectInsightsRefreshing,
} from '../../../data/insights/insights.selectors';
import { SpendAccountOpener } from '../../../data/products/spend-account-opener.service';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { retryFailedLoads } from '../failed-loads';
import { GreetingStore } from '../greeting/greeting.store';
import { SavingsModuleComponent } from '../savings/savings-module.component';
import { DismissibleToDoTilesComponent } from '../to-dos/dismissible-to-do-tiles.component';
import { HomeToDosService } from '../to-dos/home-to-dos.service';

/** The home page of customers who have a home loan of the sister brand, and no account here. */
@Component({
  selector: 'page-ferrow-only-home-loans-dashboard',
  hostDirectives: [ShowTabBarDirective],
  imports: [
    AlertTileComponent,
    DismissibleToDoTilesComponent,
    ElasticPageComponent,
    ListOptionsComponent,
    SavingsModuleComponent,
  ],
  template: `
    <zt-elastic-page
      hideBackButton
      [pageTitle]="greetings.greeting()"
      [hasMoonHeaderContent]="false"
      [refreshing$]="refreshing$"
      (refresh)="refresh()"
      (pageTitleClick)="greetings.change()"
    >
      <div class="modules">
        @if (hasOtherBanks()) {
          @if (insightsError()) {
            <div class="zt-envelope--featured">
              <zt-alert-tile
                retryable
                retryLink
                description="Sorry, we're unable to show your dashboard right now."
                (retry)="refresh()"
              />
            </div>
          } @else if (toDos()?.[0]; as first) {
            <zt-dismissible-to-do-tiles
              [todoItem]="first"
              [todosCount]="toDos()!.length"
              [notificationLabel]="toDos()!.length"
              (seeAllAction)="seeAllToDos()"
              (removeToDo)="homeToDos.remove($event)"
            />
          }
        }
        <zt-list-options
          zt-automation-id="ferrow-home-loans-dashboard-option"
          [listOptions]="options"
          (optionSelected)="spendAccountOpener.open()"
        />
        @if (hasOtherBanks() && showsSavings()) {
          <mb-savings-module />
        }
      </div>
    </zt-elastic-page>
  `,
  styles: `
    .modules {
      display: grid;
      grid-template-columns: minmax(0, 1fr); // a long word must not widen the page
      gap: var(--zt-space-5);
      padding-top: 4px;
    }
  `,
})
export class FerrowOnlyHomeLoansDashboardPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  protected readonly greetings = inject(GreetingStore);
  protected readonly homeToDos = inject(HomeToDosService);
  protected readonly spendAccountOpener = inject(SpendAccountOpener);

  /**
   * While this is false, hasOtherBanks is false too, so to-dos and savings do not appear on the
   * strength of a list that is still incomplete.
   */
  private readonly accountsResponded = this.store.selectSignal(selectAllAccountsResponded);
  private readonly banks = this.store.selectSignal(accountsFeature.selectExternalAccounts);
  /**
   * hasOtherBanks takes these to be among the external accounts. One external account that is the
   * loan gives 1 > 1, so no other banks; three with one loan give 3 > 1.
   */
  private readonly loans = this.store.selectSignal(selectFerrowHomeLoanAccounts);
  private readonly preferences = this.store.selectSignal(selectDashboardPreferences);

  protected readonly refreshing$ = this.store.select(selectInsightsRefreshing);
  protected readonly insightsError = this.store.selectSignal(selectInsightsError);
  /**
   * May be missing or empty. The template therefore asks for the first tile with an optional
   * access, and reads the length only once there is one.
   */
  protected readonly toDos = this.homeToDos.tiles;
  /** Only their accounts give something to do or to count. */
  protected readonly hasOtherBanks = computed(
    () => this.accountsResponded() && this.banks().length > this.loans().length,
  );
  /**
   * This is half of the condition: the template asks for hasOtherBanks() as well, so the savings
   * module stays hidden without other accounts even if Graph is enabled.
   */
  protected readonly showsSavings = computed(() =>
    isDashboardModuleEnabled(this.preferences(), DashboardModules.Graph),
  );
  /**
   * The template opens a Spend account on optionSelected without looking at which option was
   * tapped, so a second entry here would need a handler that tells them apart.
   */
  protected readonly options = [
    {
      id: 'add-spend-account',
      prefixImage: AssetImage.accountsSpend,
      prefixImageAltText: 'Spend account logo',
      text: 'Open a Spend account',
    },
  ];

  /**
   * Ionic can keep a page alive while the customer is elsewhere, so work that belongs to every
   * visit sits in this hook and not in the constructor.
   */
  ionViewWillEnter(): void {
    // Without force, a recent greeting from the same day stays, so going back and forth does not
    // change the title.
    this.greetings.greet();
    retryFailedLoads(this.store);
  }

  /**
   * Serves both the pull to refresh and the retry link of the alert. dispatch does not wait for
   * the loads, so nothing here knows when they are done; the template learns that from
   * refreshing$.
   */
  protected refresh(): void {
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(AccountsActions.refreshAllAccounts());
    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
  }

  protected seeAllToDos(): void {
    void this.routingService.navigateForward(PageKey.InsightsToDoSeeAllPage);
  }
}
