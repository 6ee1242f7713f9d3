/*
 * Lets the customer search past payments and start a bill from one of them, or start with an empty
 * form. Each request combines fixed filters with the current query, and the results live in the
 * store, where the results component on this page shows them. A new search clears those results
 * first, while loading more appends to them. Both ways of starting a bill set the prefill and then
 * open the same form page.
 */
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, subMonths } from 'date-fns';
import { ApiDateFormat } from '../../../core/model/dates';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { withoutTypedNumbers } from '../../../device/telemetry/typed-text';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { BillService } from '../../../data/bills/bill.service';
import { BillActions } from '../../../data/bills/bills.actions';
import type { Transaction, TransactionSearchRequest } from '../../../data/transactions/transaction';
import {
  ExcludedTransactionType,
  TransactionSearchDirection,
} from '../../../data/transactions/transactions';
import { SearchBarComponent } from '../../../design-system/display/search-bar/search-bar.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { BillsAnalyticsName } from '../bills-analytics';
import { AccountsSearchResultsComponent } from '../../transactions/public-widgets';

/** Recent payments: the one that the customer picks becomes a bill. */
@Component({
  selector: 'bill-transaction-search',
  imports: [
    AccountsSearchResultsComponent,
    ButtonComponent,
    IconComponent,
    PageComponent,
    SearchBarComponent,
  ],
  template: `
    <zt-page bigHeading heading="Track new bill">
      <p zt-intro-text>Pick a payment that comes again, or add the bill yourself.</p>
      <zt-search-bar
        allowEmpty
        placeholder="Search recent transactions"
        searchLabel="Search recent transactions"
        [autofocus]="false"
        [hasCancel]="false"
        (submitted)="search($event)"
      />
      <zt-button isTertiary iconLeft [isBlock]="false" (buttonClick)="addBillManually()">
        <zt-icon iconName="plus" />
        Add a bill manually
      </zt-button>
      <mb-accounts-search-results
        noResultText="Try different keywords or check for typos."
        [noResultHeading]="noResultHeading()"
        [choose]="prefillBill"
        (retry)="load()"
        (loadMore)="loadMore($event)"
      />
    </zt-page>
  `,
  styles: `
    zt-search-bar {
      display: block;
      margin-block: var(--zt-space-4) var(--zt-space-2);
    }
  `,
})
export class BillTransactionSearchPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly billService = inject(BillService);
  private readonly trackingService = inject(TrackingService);

  /** What the results are for. */
  private readonly query = signal('');
  protected readonly noResultHeading = computed(() =>
    this.query() ? `No results for "${this.query()}"` : 'No results',
  );

  /**
   * The filters are fixed when the page is created, so all pages of a result cover the same dates.
   * The range reaches 15 months back, and a day missing in the target month is clamped: opened on
   * 31 May, it starts on the last day of February in the year before. The lower limit of 0.01
   * leaves out payments of zero.
   */
  private readonly request: TransactionSearchRequest = {
    timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    direction: TransactionSearchDirection.Debit,
    limit: 50,
    excludeTransactionType: [
      ExcludedTransactionType.miscellaneousNarration,
      ExcludedTransactionType.pending,
    ],
    fromDate: format(subMonths(new Date(), 15), ApiDateFormat),
    toDate: format(new Date(), ApiDateFormat),
    fromAmount: 0.01,
  };

  /**
   * Loads straight away, so there are payments to pick before anything is searched. Field
   * initialisers have run by now, so request and query are ready to use.
   */
  constructor() {
    this.load();
    // The results are kept in the store and outlive the page, so they are cleared on leaving;
    // otherwise the next search screen could open with these.
    inject(DestroyRef).onDestroy(() =>
      this.store.dispatch(AccountsActions.searchAccountsTransactionsReset()),
    );
  }

  /**
   * Submitting the query already in force does nothing, neither a request nor an event. Loading
   * the same search again goes through load, which the retry output calls.
   */
  protected search(query: string): void {
    if (query !== this.query()) {
      // Must be set before load, because requestOf reads the query from the signal.
      this.query.set(query);
      this.load();
      this.trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
        moravel_name: BillsAnalyticsName.SearchSubmitButton,
        moravel_value: withoutTypedNumbers(query),
      });
    }
  }

  /**
   * The reset goes first, so results of an earlier query don't remain while the new ones are on
   * their way. The query is left alone, which means a retry repeats the same search.
   */
  protected load(): void {
    this.store.dispatch(AccountsActions.searchAccountsTransactionsReset());
    this.store.dispatch(
      AccountsActions.searchAccountsTransactions({ payload: this.requestOf({}) }),
    );
  }

  /**
   * There is no reset here, as the next page is added to what is already shown. The token
   * continues the earlier request, so the filters and query have to be the same ones.
   */
  protected loadMore(paginationToken: string): void {
    const payload = this.requestOf({ paginationToken });
    this.store.dispatch(AccountsActions.appendSearchAccountsTransactions({ payload }));
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
      moravel_name: BillsAnalyticsName.SearchLoadMore,
      moravel_value: `pageSize -${this.request.limit}`,
    });
  }

  /**
   * An arrow function in a field, because the template passes it to the results component as a
   * value. A normal method would lose its this when called from there.
   */
  protected readonly prefillBill = (transaction: Transaction): void => {
    // The prefill is handed over before navigation, so that the form can find it when it opens.
    this.billService.prefill(transaction);
    void this.routingService.navigateForward(PageKey.ManageBillPage);
    this.trackingService.trackButton(BillsAnalyticsName.SearchBill);
  };

  protected addBillManually(): void {
    // Sending null replaces any earlier prefill, so a payment picked before doesn't turn up in a
    // bill the customer wants to enter by hand.
    this.store.dispatch(BillActions.prefillBill({ payload: null }));
    void this.routingService.navigateForward(PageKey.ManageBillPage);
    this.trackingService.trackButton(BillsAnalyticsName.AddBillManually);
  }

  /**
   * Later spreads win, so more can override the fixed filters. An empty query is falsy and spreads
   * to nothing, which leaves the key out altogether. With the query "rent" and a token, the result
   * is the filters plus query and paginationToken. The shared request object itself is never
   * changed.
   */
  private requestOf(more: Partial<TransactionSearchRequest>): TransactionSearchRequest {
    return { ...this.request, ...(this.query() && { query: this.query() }), ...more };
  }
}
