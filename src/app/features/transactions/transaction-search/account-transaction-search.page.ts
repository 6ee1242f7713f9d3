/*
 * Turns typed text into store actions and reads the outcome back from the store as signals; the
 * component itself holds just the query, the account and the last scroll event. A change of the
 * text resets the stored search and, if it is long enough, starts a new one. Reaching the end of
 * the list asks for the next page with the id from the store. First and later pages are requested
 * through the same method, so both carry the same bank, account and page size.
 */
import { Component, computed, effect, inject, signal } from '@angular/core';
import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { withoutTypedNumbers } from '../../../device/telemetry/typed-text';
import { ownBankId } from '../../../data/accounts/accounts';
import { transactionHelpers } from '../../../data/transactions/transaction-helpers';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import {
  selectNoMoreTransactionsResults,
  selectNoTransactionsResults,
} from '../../../data/transactions/transactions.selectors';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { LoadingSpinnerComponent } from '../../../design-system/foundation/animation/loading-spinner.component';
import type { TransactionClick } from '../../../design-system/display/transaction-group/transaction-group.component';
import { SearchBarComponent } from '../../../design-system/display/search-bar/search-bar.component';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { TransactionListComponent } from '../transaction-list/transaction-list.component';

const pageSize = 100;
/**
 * Counted on the text as typed, spaces included: "a" just resets the search, "ab" starts one.
 */
const searchTermMinlength = 2;

/** Finds transactions of one account by their text. */
@Component({
  selector: 'page-account-transaction-search',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AlertTileComponent,
    IonInfiniteScroll,
    LoadingSpinnerComponent,
    PageComponent,
    SearchBarComponent,
    TransactionListComponent,
  ],
  templateUrl: './account-transaction-search.page.html',
  styleUrl: './account-transaction-search.page.scss',
})
export class AccountTransactionSearchPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Read once, while the page is created, and used for the requests from then on.
   */
  private readonly accountId = this.routingService.getCurrentNavigationStateValue('accountId', '');
  private readonly bankId = this.routingService.getCurrentNavigationStateValue('bankId', ownBankId);

  protected readonly query = signal('');
  protected readonly results = this.store.selectSignal(
    accountsFeature.selectTransactionsSearchResult,
  );
  protected readonly searching = this.store.selectSignal(
    accountsFeature.selectTransactionsSearching,
  );
  protected readonly searchError = this.store.selectSignal(
    accountsFeature.selectTransactionsSearchError,
  );
  protected readonly noMoreResults = this.store.selectSignal(selectNoMoreTransactionsResults);
  protected readonly noResults = this.store.selectSignal(selectNoTransactionsResults);
  /**
   * Null means that there is no number to tell, as before a search: an empty list counts 0, and `0
   * || null` is null. Zero comes just from noResults, which wins over the count. Two days with 3
   * and 4 items give 7.
   */
  protected readonly found = computed(() => {
    const count = this.results().flatMap(({ items }) => items).length;
    return this.noResults() ? 0 : count || null;
  });
  private readonly nextPageId = this.store.selectSignal(
    accountsFeature.selectTransactionsSearchNextPageId,
  );
  private readonly appending = this.store.selectSignal(
    accountsFeature.selectTransactionsSearchAppending,
  );
  protected readonly hasMore = computed(() => !!this.nextPageId());
  /**
   * Kept because its target must hear when loading is over, which shows later, in the store. It is
   * no signal, so setting it doesn't run the effect.
   */
  private scrolledToEnd: InfiniteScrollCustomEvent | undefined;

  constructor() {
    // The last search may have been in another account.
    this.store.dispatch(AccountsActions.searchAccountTransactionsReset());
    // Also runs once at the start, when there is no event yet and `?.` skips the call. Without
    // complete() the infinite scroll would stay in its loading state and not fire again.
    effect(() => {
      if (!this.appending()) {
        void this.scrolledToEnd?.target.complete();
      }
    });
  }

  protected onInputChanged(text: string | null): void {
    // Comes before the length check, so that a text too short to search also drops the former
    // search.
    this.store.dispatch(AccountsActions.searchAccountTransactionsReset());
    // Has to be set before searchTransactions(), which takes the text from this signal and not
    // from an argument. Null counts as an empty text.
    this.query.set(text ?? '');
    if (this.query().length >= searchTermMinlength) {
      this.searchTransactions();
    }
  }

  /**
   * Sends the query as it stands; the minimum length is checked in onInputChanged, not here.
   */
  protected searchTransactions(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.transactionsSearch,
      'Search by text',
      withoutTypedNumbers(this.query()),
    );
    this.store.dispatch(AccountsActions.searchAccountTransactions({ payload: this.request() }));
  }

  protected onInfinite(event: InfiniteScrollCustomEvent): void {
    this.scrolledToEnd = event;
    this.store.dispatch(
      AccountsActions.appendSearchAccountTransactions({ payload: this.request(this.nextPageId()) }),
    );
  }

  protected goToTransactionDetails(state: TransactionClick): void {
    void this.routingService.navigateForward(PageKey.AccountTransactionDetailsPage, {
      routeOptions: { state: { ...state } },
    });
  }

  protected cancel(): void {
    this.store.dispatch(AccountsActions.searchAccountTransactionsReset());
    void this.routingService.navigateBackward();
  }

  /**
   * Without a pageId this asks for the first page; onInfinite passes the stored id to go on from
   * there. The query is read at the time of the call.
   */
  private request(pageId?: string | null) {
    return transactionHelpers.formatGetTransactionPayload(
      this.bankId,
      this.accountId,
      pageSize,
      pageId,
      this.query(),
    );
  }
}
