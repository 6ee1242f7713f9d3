/*
 * Supplies an account's page with its transactions, loading state and errors, and carries out what
 * the customer does there. Requests go out as store actions, and the results come back through
 * signals, with the lists kept per account id. The page calls willEnter() and then didEnter(),
 * which between them load the newest page once. Scrolling to the end appends the next page, and an
 * effect watches that append to release the scroll event or to offer a retry.
 */
import { computed, effect, inject, type Signal, untracked } from '@angular/core';
import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { ownBankId } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  MbAccountTransactionsService,
  transactionsPageSize,
} from '../../../data/transactions/mb-account-transactions.service';
import { transactionHelpers } from '../../../data/transactions/transaction-helpers';
import { selectAccountsOrTransactionsLoadError } from '../../../data/transactions/transactions.selectors';
import type { TransactionClick } from '../../../design-system/display/transaction-group/transaction-group.component';
import { AccountTransactionsStore } from './account-transactions.store';

/** What happened on an account, for the account's page: known at once if it was shown before, then loaded. */
export class AccountActivity {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly mbAccountTransactionsService = inject(MbAccountTransactionsService);
  private readonly transactionsStore = inject(AccountTransactionsStore);

  /**
   * Undefined until something is stored under the account's id, which is how the rest of the class
   * tells a known account from a new one.
   */
  readonly list = computed(() => this.transactionsStore.loaded()[this.account().id ?? '']);
  readonly hasMore = computed(() => !!this.list()?.nextPageId);

  private readonly appending = this.store.selectSignal(accountsFeature.selectTransactionsAppending);
  private readonly transactionsError = this.store.selectSignal(
    accountsFeature.selectTransactionsLoadError,
  );
  private readonly anyError = this.store.selectSignal(selectAccountsOrTransactionsLoadError);
  private readonly loading = this.store.selectSignal(accountsFeature.selectTransactionsLoading);
  private readonly refreshing = this.store.selectSignal(
    accountsFeature.selectTransactionsRefreshing,
  );
  readonly refreshing$ = this.store.select(accountsFeature.selectTransactionsRefreshing);
  /**
   * Covers the first load, a refresh and an append alike. While one of them runs, loadError stays
   * null, so a retry clears the old error from the page at once.
   */
  readonly isWaiting = computed(() => this.loading() || this.refreshing() || this.appending());
  /** Of the newest page. A later page that fails is told in a dialog. */
  readonly loadError = computed(() => (this.isWaiting() ? null : this.anyError()));

  /**
   * Kept because the append ends in the store and not in loadMore(); the effect then needs the
   * event to stop the spinner.
   */
  private scrolledToEnd: InfiniteScrollCustomEvent | undefined;
  /** Then the newest transactions are asked for when the page has opened, which would hold it up. */
  private opensWithKnownList = false;

  /**
   * Calls inject() and effect(), so an instance must be created in an injection context, such as a
   * field initialiser of a component.
   */
  constructor(private readonly account: Signal<Partial<Account>>) {
    effect(() => {
      // Read ahead of the branches so that the effect depends on the error in either case. An
      // error counts as a failed append only while the append still stands; otherwise the scroll
      // event, if there is one, is completed.
      const error = this.transactionsError();
      if (!this.appending()) {
        void this.scrolledToEnd?.target.complete();
      } else if (error) {
        // Whatever signals are read while the dialog is being set up must not become dependencies,
        // or the effect could run again and show it twice.
        untracked(() => this.offerToAppendAgain(error));
      }
    });
  }

  willEnter(): void {
    this.store.dispatch(AccountsActions.getTransactionsReset());
    // Remembered here because didEnter() must act on the state from before the page opened, even
    // if a list has arrived in the meantime. Otherwise a new account could be loaded twice.
    this.opensWithKnownList = !!this.list();
    if (!this.opensWithKnownList) {
      this.load();
    }
  }

  didEnter(): void {
    if (this.opensWithKnownList) {
      setTimeout(() => this.load()); // once the page has been drawn
    }
  }

  load(): void {
    this.mbAccountTransactionsService.dispatchGetAccountTransactions(this.account() as Account);
    if (this.account().bankId === ownBankId) {
      // What was paid since the log-in stands among the transactions: the balance must know of it.
      this.store.dispatch(AccountsActions.refreshInternalAccounts());
    }
  }

  refresh(): void {
    // The newest transactions are asked for together with insights and balances, so that the
    // figures around the list are renewed along with it.
    this.store.dispatch(AccountsActions.refreshTransactions({ payload: this.request() }));
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(InsightsActions.getInsightsInterest());
    this.store.dispatch(AccountsActions.refreshAllAccounts());
    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
  }

  loadMore(event: InfiniteScrollCustomEvent): void {
    this.scrolledToEnd = event;
    this.append();
  }

  openDetails(state: TransactionClick): void {
    void this.routingService.navigateForward(PageKey.AccountTransactionDetailsPage, {
      routeOptions: { state: { ...state } },
    });
  }

  openSearch(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.transactionsSearch,
      'Open search',
      'from account details',
    );
    const { id: accountId, bankId } = this.account();
    // The two search pages take different state: the smart search gets a list of ids and a flag
    // that is true for the bank's own accounts, the other one a single id with its bank.
    const [page, state] = this.featureFlagService.isFeatureEnabled('smartSearch', true)
      ? [PageKey.AccountSmartSearch, { accountIds: [accountId], initSearch: bankId === ownBankId }]
      : [PageKey.AccountTransactionSearch, { accountId, bankId }];
    void this.routingService.navigateForward(page, {
      routeOptions: { animation: 'search', state },
    });
  }

  private append(): void {
    // Read from the list at the moment of the call, so a retry asks for the same page again as
    // long as the list hasn't grown. After the last page there is no id and nothing is sent.
    const pageId = this.list()?.nextPageId;
    if (pageId) {
      this.store.dispatch(AccountsActions.appendTransactions({ payload: this.request(pageId) }));
    }
  }

  private offerToAppendAgain(error: string): void {
    void this.criticalErrorService.show({
      error,
      retryable: true,
      retry: () => this.append(),
      // Closing the dialog gives up on the append and resets the transaction state, while a retry
      // sends the request again.
      closed: () => this.store.dispatch(AccountsActions.getTransactionsReset()),
    });
  }

  private request(pageId = '') {
    // The cast holds only if bank and id are known, so requests must wait until the account signal
    // has a full account.
    const { bankId, id } = this.account() as Account;
    return transactionHelpers.formatGetTransactionPayload(bankId, id, transactionsPageSize, pageId);
  }
}
