/*
 * Searches transactions by text and filters, and lets the result be paged and exported. Text and
 * filters are gathered into one payload, which is kept as the active search and dispatched; the
 * results are read from the accounts slice, which other pages use as well. Paging and export start
 * from the kept payload. The filter sheet returns its changes through a callback, which merges
 * them and searches again. When the page is destroyed, it dispatches a reset of the search.
 */
import { Component, computed, DestroyRef, inject, linkedSignal, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { dateHelpers } from '../../../core/helpers/date-helpers';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { authSlice } from '../../../core/store/auth.slice';
import { injectSuccess } from '../../../core/store/outcome';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { FileService } from '../../../device/file.service';
import { KeyboardService } from '../../../device/keyboard.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { withoutTypedNumbers } from '../../../device/telemetry/typed-text';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectIsSelectedAccountExternal } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import {
  type SmartSearchFilters,
  smartSearchHelpers,
} from '../../../data/transactions/smart-search';
import type { TransactionSearch } from '../../../data/transactions/transaction-search.actions';
import { ExportFormat } from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { SearchBarComponent } from '../../../design-system/display/search-bar/search-bar.component';
import { ActionSheetId } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ScrollerComponent } from '../../../design-system/foundation/scroller/scroller.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { GrowingTransactionListComponent } from '../transaction-list/growing-transaction-list.component';
import { AccountSmartSearchSummaryComponent } from './account-smart-search-summary.component';
import type { SmartSearchFilterResult } from './smart-search-filter.page';

/**
 * Goes into the payload of each search and into the label of the "Load more" event.
 */
const pageSize = 50;
/** Milliseconds until the filter comes again, back at its beginning. */
const resetPause = 500;

/** Finds transactions in all accounts, those at other banks among them. */
@Component({
  selector: 'page-account-smart-search',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountSmartSearchSummaryComponent,
    AlertTileComponent,
    ButtonComponent,
    GrowingTransactionListComponent,
    IconComponent,
    PageComponent,
    ScrollerComponent,
    SearchBarComponent,
    SkeletonComponent,
  ],
  templateUrl: './account-smart-search.page.html',
  styleUrl: './account-smart-search.page.scss',
})
export class AccountSmartSearchPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly actionSheetV2Service = inject(ActionSheetV2Service);
  private readonly dialogService = inject(DialogService);
  private readonly fileService = inject(FileService);
  private readonly trackingService = inject(TrackingService);
  protected readonly keyboardService = inject(KeyboardService);
  private readonly authenticated = this.store.selectSignal(authSlice.selectAuthenticated);
  protected readonly smartSearchLatestTransactionsEnabled = inject(
    FeatureFlagService,
  ).isFeatureEnabled('smartSearchLatestTransactions', true);

  /**
   * Decides two things: whether the constructor searches at once, and whether a reset of the
   * filter is followed by a new search.
   */
  protected readonly startsWithSearch = this.routingService.getCurrentNavigationStateValue(
    'initSearch',
    false,
  );
  /**
   * Has to stand below routingService, which readInitialFilters uses while the fields are being
   * set. It is kept for resets, which return to what the page was opened with, such as accounts
   * named by the navigation, and not to an empty filter.
   */
  private readonly initialFilters = this.readInitialFilters();
  /**
   * Replaced as a whole and never changed in place, because at first it is the same object as
   * initialFilters.
   */
  private filters = this.initialFilters;
  /**
   * Text for the next payload; activeQuery is the text that the last payload carried.
   */
  protected readonly query = signal('');
  /** What was searched last: its next pages and its export don't depend on what was typed since. */
  private readonly activeSearch = signal<TransactionSearch | null>(null);
  protected readonly activeQuery = computed(() => this.activeSearch()?.query ?? '');
  /** What "Spending footprint" opened: the field is empty, so nothing else says what was found. */
  protected readonly category = computed(() =>
    this.activeSearch()?.spendingFootprintSubCategory?.join(', '),
  );
  /** The sum of money in and money out alone says little. */
  protected readonly showAmount = computed(
    () => !!this.activeSearch()?.query || !!this.activeSearch()?.direction,
  );

  /**
   * The whole slice state, because two parts are needed here: the request that the results belong
   * to, and the external accounts.
   */
  protected readonly search = this.store.selectSignal(accountsFeature.selectAccountsState);
  private readonly isSelectedAccountExternal = this.store.selectSignal(
    selectIsSelectedAccountExternal,
  );
  /** The bank prints its own accounts only. */
  private readonly canExportPdf = linkedSignal(() => !this.isSelectedAccountExternal());

  constructor() {
    // Ionic keeps a page alive while others lie on top of it, so this runs when the page is really
    // removed and not each time it is covered.
    inject(DestroyRef).onDestroy(() =>
      this.store.dispatch(AccountsActions.searchAccountsTransactionsReset()),
    );
    // By now all fields are set, which searchTransactions relies on: it reads the filters, the
    // query and the store.
    if (this.startsWithSearch) {
      this.searchTransactions();
    }
  }

  /** Other pages search too, and the results lie in one place: they may have taken it. */
  ionViewWillEnter(): void {
    // Compared by identity, so another page's search counts as foreign even if its fields are
    // equal. In that case the kept payload is dispatched once more. Before the first search there
    // is no payload and nothing happens.
    const payload = this.activeSearch();
    if (payload && payload !== this.search().accountsTransactionsSearchRequest) {
      this.store.dispatch(AccountsActions.searchAccountsTransactions({ payload }));
    }
  }

  protected onInputSubmit(query: string): void {
    // Set before the search, because the payload takes its text from this signal.
    this.query.set(query);
    // The same text submitted twice searches once. The second condition is for the first submit of
    // an empty field: '' equals the empty activeQuery, and without it nothing would be searched.
    if (query !== this.activeQuery() || !this.activeSearch()) {
      this.track('Search by text', withoutTypedNumbers(query));
      this.searchTransactions();
    }
  }

  protected searchTransactions(): void {
    const payload = this.collectSearchParams();
    // The very object that is dispatched below is kept, since ionViewWillEnter compares it by
    // identity with the request in the slice; a copy would look like another page's search.
    this.activeSearch.set(payload);
    const external = this.search().externalAccounts.flatMap(({ accounts }) => accounts);
    // PDF is withdrawn when the search names accounts and they are all external. A single own
    // account among them leaves the choice as it was, and so does a search that names no accounts.
    if (payload.accountId?.every((id) => external.some((account) => account.id === id))) {
      this.canExportPdf.set(false);
    }
    this.track('Search combination', describe(payload));
    this.store.dispatch(AccountsActions.searchAccountsTransactions({ payload }));
  }

  /**
   * The token goes into a copy, so the kept payload stays free of it and can be sent again as a
   * fresh search.
   */
  protected loadMoreTransactions(paginationToken: string | undefined): void {
    this.track('Load more', `pageSize -${pageSize}`);
    this.store.dispatch(
      AccountsActions.appendSearchAccountsTransactions({
        payload: { ...this.activeSearch(), paginationToken },
      }),
    );
  }

  protected async openFilters(): Promise<void> {
    // Loaded when the filter is first opened. The import at the top of the file is for types only
    // and leaves no code behind, so the filter page stays out of this page's bundle.
    const { SmartSearchFilterPage } = await import('./smart-search-filter.page');
    // Gets the filters in force, so the sheet opens on what the last search used or, after a
    // reset, on the initial ones.
    await this.actionSheetService.create(
      { page: SmartSearchFilterPage, title: 'Filter by', filters: this.filters },
      {
        // A session that ends closes the filter, too.
        didDismiss: (result) =>
          this.authenticated() && this.updateSmartSearchFilters(result as SmartSearchFilterResult),
      },
    );
  }

  protected async chooseExport(): Promise<void> {
    // Two steps: the outer call fixes the format while the items are built, the inner function
    // runs when an item is chosen.
    const handler = (format: ExportFormat) => () => this.getSearchTransactionsExport(format);
    await this.actionSheetV2Service.create({
      actionSheetId: ActionSheetId.ShowExportTransactionsOptions,
      title: 'Export Transactions',
      items: [
        ...(this.canExportPdf()
          ? [
              {
                text: 'PDF',
                textBottom: 'This includes Moravel account transactions',
                value: ExportFormat.PDF,
                handler: handler(ExportFormat.PDF),
              },
            ]
          : []),
        {
          text: 'CSV',
          textBottom: 'This includes Moravel and connected account transactions',
          value: ExportFormat.CSV,
          handler: handler(ExportFormat.CSV),
        },
      ],
    });
    this.trackingService.trackButton('Smart search transaction button');
  }

  protected cancel(): void {
    void this.routingService.navigateBackward();
  }

  /**
   * The default stands in for a sheet that was closed without a result: there are no changes to
   * merge then, but the search still runs.
   */
  private updateSmartSearchFilters({ changes, reset }: SmartSearchFilterResult = {}): void {
    if (reset) {
      // Put back before the sheet reopens, as openFilters passes on whatever is in this field at
      // that time.
      this.filters = this.initialFilters;
      setTimeout(() => void this.openFilters(), resetPause);
    } else {
      // A shallow merge: a key in changes replaces the old value entirely, lists included.
      // Categories [2, 3] with changes of { categories: [1] } become [1], not [1, 2, 3], and a key
      // that is present but undefined clears its filter.
      this.filters = { ...this.filters, ...changes };
    }
    // Changed filters are searched at once. After a reset only a page that opened with a search
    // runs one, as its initial filters stand for a search of their own; elsewhere the reopened
    // sheet leads to the next.
    if (!reset || this.startsWithSearch) {
      this.searchTransactions();
    }
  }

  private getSearchTransactionsExport(exportFormat: ExportFormat): void {
    // Checked first, so that neither an event is tracked nor a loading page opened when the file
    // could not be handled.
    if (!this.fileService.arePluginsInstalled()) {
      this.fileService.showMissingPackagesDialog();
      return;
    }
    // Before any search, the current filters and text are exported.
    const search = this.activeSearch() ?? this.collectSearchParams();
    // A missing date passes through the mapper unconverted and becomes '' by the default, so the
    // file name never reads "undefined"; that side of the dash just stays empty.
    const [from = '', to = ''] = [search.fromDate, search.toDate].map(
      (date) => date && dateHelpers.convertSimpleDateFnsFormatToAusDateFnsFormat(date),
    );
    const fileName = `Moravel transactions ${from} - ${to}.${exportFormat}`;
    this.track('Export', exportFormat);
    void this.routingService.navigateToLoading({
      loadingText: 'Creating your export...',
      // Handed over as a function, so the request is made when the loading page calls it and not
      // while the navigation is being prepared.
      load: () =>
        this.successOf(
          AccountsActions.getSearchTransactionsExport({
            payload: { ...search, exportFormat, fileName },
          }),
          AccountsActions.getSearchTransactionsExportSuccess,
          AccountsActions.getSearchTransactionsExportError,
        ),
      loadedAction: () => this.routingService.navigateBackward(),
      // The way back is awaited before the dialog is shown, so that the message appears over the
      // search page and not over a loading page that is about to go.
      errorAction: async () => {
        await this.routingService.navigateBackward();
        await this.dialogService.show({
          type: 'error',
          title: 'Oops!',
          message:
            "Sorry, we're unable to export your transactions right now. Please try again or call us to retrieve your transactions.",
          buttons: [{ text: 'OK' }],
        });
      },
    });
  }

  /**
   * Reads filters and query as they are at the moment of the call, so callers must have updated
   * both beforehand.
   */
  private collectSearchParams(): TransactionSearch {
    return smartSearchHelpers.formatSearchTransactionsParams(this.filters, this.query(), pageSize);
  }

  private readInitialFilters(): SmartSearchFilters {
    // Turns null into undefined, so that a missing value has one form only.
    const state = <T>(key: string) =>
      this.routingService.getCurrentNavigationStateValue<T>(key) ?? undefined;
    // Missing lists become empty ones, while a missing direction stays undefined. The dates go
    // through the helpers even when the navigation state has none.
    return {
      accountIds: state('accountIds') ?? [],
      categories: state('initialCategoriesSelected') ?? [],
      direction: state('direction'),
      excludeTransactionTypes: state('excludeTransactionTypes') ?? [],
      fromDate: smartSearchHelpers.getSmartSearchFromDate(state('fromDate')),
      spendingFootprintSubCategories: state('spendingFootprintSubCategories') ?? [],
      toDate: smartSearchHelpers.getSmartSearchToDate(state('toDate')),
    };
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.transactionsSearch, action, label);
  }
}

/** By what was searched, for the analytics. */
function describe(search: TransactionSearch): string {
  // The values are only tested for being there; the label is made of the keys, so neither the
  // typed text nor an account id gets into it.
  const kinds = {
    Query: search.query,
    Amount: search.direction,
    Accounts: search.accountId,
    Dates: search.fromDate || search.toDate,
    ExcludeTransactionTypes: search.excludeTransactionType,
    SpendingFootprintSubCategory: search.spendingFootprintSubCategory,
  };
  // Keeps the order of the keys above: a search with a text and a start date gives "Query -
  // Dates". An empty array drops out in flatMap, which is how unused kinds disappear.
  return Object.entries(kinds)
    .flatMap(([kind, value]) => (value ? kind : []))
    .join(' - ');
}
