/*
 * Drives the accounts tab, which groups the accounts by bank or by type and leads on to
 * transactions, search, payments and the management of connected banks. State is read from the
 * store as signals, and computed values derive from it what to show. Handlers dispatch actions or
 * navigate and wait for no result, since changes come back through the same signals. Those that
 * open an account or a bank select it in the store before they navigate. On every entry the page
 * also reports a pending connection failure and may start a payment.
 */
import { Component, computed, inject } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { NavigationActionSheet } from '../../../core/routing/navigation-entry';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ShowTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { ExternalAccountProvider } from '../../../data/accounts/account';
import { ExternalBanksActions } from '../../../data/external-banks/external-banks.actions';
import { externalBanksSlice } from '../../../data/external-banks/external-banks.slice';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { BankProviderId, ExternalAccountErrorCode } from '../../../data/accounts/accounts';
import { AccountListGroupBy } from '../../../data/customer/preference-values';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { selectAccountListPreferences } from '../../../data/customer/customer-preferences.selectors';
import { selectOrderedInternalAccounts } from '../../../data/accounts/ordered-accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import {
  selectAccountsLoadError,
  selectTotalCash,
} from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { selectScheduledTransfers } from '../../../data/insights/insights.selectors';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import { showFeatureUnavailable } from '../../../design-system/foundation/dialog/show-feature-unavailable';
import { AccountGroupComponent } from '../../../design-system/display/account-group/account-group.component';
import { ActionTileComponent } from '../../../design-system/display/action-tile/action-tile.component';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { TooltipInfoPage } from '../../../design-system/display/tooltip-info/tooltip-info.page';
import { ActionSheetId } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { AccountsListAnalyticsAction, AccountsListAnalyticsLabel } from './accounts-analytics';
import { setupDragToTransfer } from '../../transfers/public-widgets';
import { AccountByTypeGroupComponent } from './account-by-type-group.component';
import { AccountListSkeletonComponent } from './account-list-skeleton.component';
import { InvitationsComponent } from './invitations.component';
import { TotalCashComponent } from './total-cash.component';

const ferrow = BankProviderId.Moravel1Ferrow;

/** The tab "Accounts": all that the customer has, here and at connected banks. */
@Component({
  selector: 'page-account-list',
  hostDirectives: [ShowTabBarDirective],
  imports: [
    AccountByTypeGroupComponent,
    AccountGroupComponent,
    AccountListSkeletonComponent,
    ActionTileComponent,
    AlertTileComponent,
    ButtonComponent,
    ElasticPageComponent,
    EmptyTileComponent,
    IconComponent,
    InfoBoxComponent,
    InvitationsComponent,
    LinkComponent,
    ListOptionsComponent,
    TotalCashComponent,
  ],
  templateUrl: './account-list.page.html',
  styleUrl: './account-list.page.scss',
})
export class AccountListPage implements ViewDidEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly modalService = inject(ModalService);
  private readonly dialogService = inject(DialogService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);
  private readonly sendMoney = inject(SEND_MONEY);

  protected readonly drag = setupDragToTransfer();
  /**
   * A template reaches only members of its class, so the constant is repeated here.
   */
  protected readonly ferrow = ferrow;
  protected readonly withoutUpdateLine = [ferrow];
  protected readonly errorMessageStatusCodeOverrides = new Map([
    [ferrow, ExternalAccountErrorCode.ACCOUNT_LIST_GENERIC_ERROR],
  ]);

  protected readonly orderedAccounts = this.store.selectSignal(selectOrderedInternalAccounts);
  protected readonly externalBanks = this.store.selectSignal(
    accountsFeature.selectExternalAccounts,
  );
  /**
   * Looked at only when the page is entered: a failure that arrives while the page is open waits
   * for the next entry.
   */
  private readonly connectError = this.store.selectSignal(
    externalBanksSlice.selectConnectExternalAccountsError,
  );
  protected readonly totalCash = this.store.selectSignal(selectTotalCash);
  private readonly scheduled = this.store.selectSignal(selectScheduledTransfers);
  /**
   * A count of 10 reads 'View 10 scheduled payments' and 11 reads 'View 10+ scheduled payments'.
   * With 0, or while the transfers are unknown, the number is left out together with its trailing
   * space.
   */
  protected readonly scheduledPayments = computed<ListOption>(() => {
    const count = this.scheduled()?.scheduledTransferDetails.length ?? 0;
    const shownCount = count > 10 ? '10+ ' : count ? `${count} ` : '';
    return {
      id: 'scheduled-payments',
      icon: 'calendar-time',
      text: `View ${shownCount}scheduled payments`,
    };
  });
  protected readonly loadError = this.store.selectSignal(selectAccountsLoadError);
  /**
   * The same state is read twice: as an observable for the template and as a signal for
   * isOutdated.
   */
  protected readonly refreshing$ = this.store.select(accountsFeature.selectAllAccountsRefreshing);
  private readonly refreshing = this.store.selectSignal(
    accountsFeature.selectAllAccountsRefreshing,
  );

  private readonly summaryLoading = this.store.selectSignal(
    accountsFeature.selectAccountsSummaryLoading,
  );
  private readonly allLoading = this.store.selectSignal(accountsFeature.selectAllAccountsLoading);
  private readonly allLoaded = this.store.selectSignal(accountsFeature.selectAllAccountsLoaded);
  private readonly preferences = this.store.selectSignal(selectAccountListPreferences);

  /** What is known stays on the screen, however its next load goes. */
  protected readonly content = computed(() => {
    // Has to come first: with any account or bank known, neither a reload nor a failure replaces
    // the list.
    if (this.orderedAccounts().length || this.externalBanks().length) {
      return 'accounts';
    }
    // Loading outranks an error, so a new attempt shows progress even if the previous failure is
    // still in the store.
    if (this.summaryLoading() || this.allLoading()) {
      return 'loading';
    }
    if (this.loadError()) {
      return 'error';
    }
    // Only a finished full load proves that there are no accounts. Before the first load has
    // begun, this still counts as loading, so the empty state doesn't flash up.
    return this.allLoaded() ? 'none' : 'loading';
  });
  /**
   * Tells that the accounts on the screen come with a failed load. It is held back while a full
   * load or a refresh runs, since that may still put things right.
   */
  protected readonly isOutdated = computed(
    () =>
      this.content() === 'accounts' &&
      !!this.loadError() &&
      !this.allLoading() &&
      !this.refreshing(),
  );
  /** The summary was quicker than the full list. */
  protected readonly availableBalanceLoading = computed(
    () => this.allLoading() && !this.summaryLoading(),
  );

  /**
   * One account of the bank itself is enough, as is one connected bank of another provider. It is
   * false with no accounts at all, which also turns off search and the choice of grouping.
   */
  private readonly hasMoreThanFerrowLoans = computed(
    () =>
      this.orderedAccounts().length > 0 ||
      this.externalBanks().some(({ providerId }) => providerId !== ferrow),
  );
  /**
   * Search needs both feature flags as well as such an account; turning off either one hides it.
   */
  protected readonly searchEnabled = computed(
    () =>
      this.hasMoreThanFerrowLoans() &&
      this.featureFlagService.isFeatureEnabled('smartSearch', true) &&
      this.featureFlagService.isFeatureEnabled('searchTransactions', true),
  );

  /**
   * With nothing beyond Ferrow the grouping is by type, whatever the customer has saved. The
   * preference itself isn't touched and applies again once another account appears. Without a
   * preference the grouping is by bank.
   */
  protected readonly groupBy = computed(() =>
    this.hasMoreThanFerrowLoans()
      ? (this.preferences().groupBy ?? AccountListGroupBy.BANK)
      : AccountListGroupBy.ACCOUNT,
  );
  protected readonly isGroupedByType = computed(
    () => this.groupBy() === AccountListGroupBy.ACCOUNT,
  );
  /**
   * Own and connected accounts are mixed before they are grouped, so each total covers a type
   * across all banks.
   */
  protected readonly accountsByType = computed(() =>
    accountHelpers
      .groupAndSortAccountsByType(this.orderedAccounts(), this.externalBanks())
      .map((group) => ({ ...group, total: accountHelpers.getAccountsTotal(group.accounts) })),
  );

  /** A message of the bank can lead here to pay somebody. */
  ionViewDidEnter(): void {
    this.tellConnectionFailure();
    // Separates the request for an action sheet from the rest of the navigation state, so that the
    // rest can be written back without it. Missing options or state give an empty object, and
    // nothing is started.
    const { action_sheet: sheet, ...state } =
      this.routingService.getCurrentNavigationOptions()?.state ?? {};
    if (sheet === NavigationActionSheet.SendMoney) {
      // The request is used up before the payment starts. If it stayed in the state, the next
      // entry to this page would find it and start a payment again.
      this.routingService.updateCurrentNavigationState(state);
      void this.sendMoney.startSendMoney();
    }
  }

  protected getAccounts(): void {
    this.store.dispatch(AccountsActions.getAllAccounts());
  }

  /**
   * Sends six requests without waiting for any of them, so none may rely on the result of an
   * earlier one. Their progress reaches the screen through the store.
   */
  protected refreshAccounts(): void {
    this.store.dispatch(AccountsActions.getAccountsSummary());
    this.store.dispatch(
      AccountsActions.refreshAllAccounts({ externalRefresh: true, forceRefresh: false }),
    );
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(InsightsActions.getInsightsInterest());
    this.store.dispatch(SharedAccountsActions.getInvitations());
    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
  }

  protected openScheduledPayments(): void {
    void this.routingService.navigateForward(PageKey.AccountScheduledPayments);
  }

  protected openSearch(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.transactionsSearch,
      'Open search',
      'from account list',
    );
    void this.routingService.navigateForward(PageKey.AccountSmartSearch, {
      routeOptions: { animation: 'search', state: { initSearch: true } },
    });
  }

  /**
   * Offers the two groupings with the current one preselected. The choice arrives in group() when
   * the sheet is dismissed; without a chosen item the value is undefined, which group() ignores.
   */
  protected async onGroupBy(): Promise<void> {
    await this.actionSheetService.create(
      {
        actionSheetId: ActionSheetId.GroupAccountBy,
        title: 'Group by...',
        selectedValue: this.groupBy(),
        items: [
          {
            text: 'Type',
            textBottom: 'Spend and savings, Loans etc.',
            value: AccountListGroupBy.ACCOUNT,
          },
          { text: 'Bank', textBottom: 'Banks, Institutions', value: AccountListGroupBy.BANK },
        ],
      },
      { didDismiss: (result) => this.group(result?.item?.value as AccountListGroupBy) },
    );
  }

  /**
   * The text explains the figure held in totalCash, so a change to what selectTotalCash counts has
   * to be reflected here.
   */
  protected async showTotalCashInfo(event: MouseEvent): Promise<void> {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.accountsList,
      AccountsListAnalyticsAction.totalCashInfoTooltip,
      AnalyticsDefaultLabel,
    );
    await this.modalService.show({
      modalComponent: TooltipInfoPage,
      event,
      data: {
        heading: "What's total cash?",
        text: "It's the total available balance of the transaction and savings accounts shown, minus the current balance of any connected credit cards.",
      },
    });
  }

  protected navigateToOrderAccounts(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.accountsOrder,
      AccountsListAnalyticsAction.reorderAccounts,
      AccountsListAnalyticsLabel.accountOrder,
    );
    void this.routingService.navigateForward(PageKey.AccountOrderPage);
  }

  protected createNewAccount(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.accountsList,
      AccountsListAnalyticsAction.internalAccountTile,
      AccountsListAnalyticsLabel.addAccount,
    );
    void this.routingService.navigateForward(PageKey.AccountProductsListPage, {
      routeOptions: { animation: 'vertical' },
    });
  }

  /**
   * Opens the transactions of an account. For an account of a connected bank three selections are
   * dispatched in order: the account, its bank, then the external account. For the bank's own
   * account only the first is needed.
   */
  protected selectAccount(accountId: string): void {
    // One bank can have two log-ins: the account tells which.
    const bank = this.externalBanks().find(({ accounts }) =>
      accounts.some(({ id }) => id === accountId),
    );
    this.store.dispatch(AccountsActions.selectAccount({ accountId }));
    if (bank) {
      this.selectBank(bank);
      this.store.dispatch(AccountsActions.selectExternalAccount({ accountId }));
    }
    // Ferrow accounts are listed among the connected banks but open the same page as the bank's
    // own. Only accounts of other connected banks go to the external page; an id found in no bank
    // is treated as the bank's own.
    const page =
      bank && bank.providerId !== ferrow
        ? PageKey.ExternalBankAccountTransactionsPage
        : PageKey.AccountTransactionsPage;
    // The flag tells whether any bank is connected, not whether this account is external: it is
    // also true for an own account next to a connected one.
    void this.routingService.navigateForward(page, {
      routeOptions: { state: { isAggregatedView: this.externalBanks().length > 0 } },
    });
  }

  /**
   * The permission check comes first because it has effects of its own, so a refused tap leaves
   * the selected bank as it was.
   */
  protected manageBank(bank: ExternalAccountProvider): void {
    if (this.mayManageBanks('Add more accounts')) {
      this.selectBank(bank);
      void this.routingService.navigateForward(PageKey.ExternalBankManagePage);
    }
  }

  protected connectAccount(): void {
    if (!this.mayManageBanks('Onboarding')) {
      return;
    }
    // Whoever has a bank connected already goes straight to the selection of banks; the first
    // connection starts with the onboarding page.
    if (this.externalBanks().length) {
      void this.routingService.navigateForward(PageKey.SelectExternalBanksPage, {
        routeOptions: { state: { connectMoreAccounts: true } },
      });
    } else {
      void this.routingService.navigateForward(PageKey.ExternalBankOnboardingPage);
    }
  }

  /**
   * The externalId goes along with the provider, as the provider alone can't tell two log-ins at
   * one bank apart.
   */
  private selectBank({ externalInfo, providerId, shortBankName }: ExternalAccountProvider): void {
    this.store.dispatch(
      ExternalBanksActions.selectExternalBank({
        externalId: externalInfo.externalId,
        providerId,
        text: shortBankName,
      }),
    );
  }

  /**
   * Answers whether banks may be managed and deals with both cases itself: a refusal shows its
   * dialog here, so callers simply stop, and only a permitted tap is tracked. The details tell the
   * tracking which action was meant.
   */
  private mayManageBanks(details: string): boolean {
    if (!this.featureFlagService.isFeatureEnabled('manageExternalAccountsEnabled', true)) {
      void showFeatureUnavailable(this.dialogService);
      return false;
    }
    this.trackingService.trackButton('Connected accounts connect account action tile', details);
    return true;
  }

  private tellConnectionFailure(): void {
    const error = this.connectError();
    if (error) {
      // Cleared at once so that the next entry doesn't report the same failure again. The error
      // was read beforehand and is still at hand for the message.
      this.store.dispatch(ExternalBanksActions.connectExternalAccountsReset());
      void this.criticalErrorService.show({ error });
    }
  }

  private group(groupBy: AccountListGroupBy | undefined): void {
    // A missing choice or the grouping already in force is neither tracked nor saved. The
    // comparison is with the effective value, so choosing 'Bank' while that is merely the default
    // stores no preference.
    if (!groupBy || groupBy === this.groupBy()) {
      return;
    }
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.accountsList,
      AccountsListAnalyticsAction.groupByAccountType,
      groupBy === AccountListGroupBy.ACCOUNT
        ? AccountsListAnalyticsLabel.accountType
        : AccountsListAnalyticsLabel.bank,
    );
    // Nothing is set on the page itself: the list regroups once the preferences in the store have
    // changed. The payload names only groupBy, as the action takes partial preferences.
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { accountList: { groupBy } },
      }),
    );
  }
}
