/*
 * Searches the customer's accounts for recent incoming payments and hands the chosen one to the
 * set-aside edit page. The component keeps just the query; searches are dispatched to the global
 * store, and the results component reports back through retry, loadMore and choose. A first search
 * runs on creation, and the results are reset when the page is destroyed. A chosen transaction has
 * to pass IncomeAvailabilityService before the customer can go on.
 */
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, subWeeks } from 'date-fns';
import { ApiDateFormat } from '../../core/model/dates';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { withoutTypedNumbers } from '../../device/telemetry/typed-text';
import { AccountType } from '../../data/accounts/accounts';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { accountsFeature } from '../../data/accounts/accounts.slice';
import type { Transaction } from '../../data/transactions/transaction';
import type { TransactionSearch } from '../../data/transactions/transaction-search.actions';
import {
  ExcludedTransactionType,
  TransactionSearchDirection,
} from '../../data/transactions/transactions';
import { SearchBarComponent } from '../../design-system/display/search-bar/search-bar.component';
import { PageComponent } from '../../design-system/foundation/page/page.component';
import { AccountsSearchResultsComponent } from '../transactions/public-widgets';
import { IncomeAvailabilityService } from './income-availability.service';

/**
 * Limits the first search and each further page alike, and is reported when more is loaded.
 */
const pageSize = 50;

/** What has come in lately: the customer picks the pay to split. */
@Component({
  selector: 'salary-finder-page',
  hostDirectives: [HideTabBarDirective],
  imports: [AccountsSearchResultsComponent, PageComponent, SearchBarComponent],
  template: `
    <zt-page bigHeading heading="Find your income">
      <p zt-intro-text>Select your salary or payment to split amongst your Moravel accounts</p>
      <zt-search-bar
        allowEmpty
        placeholder="Search Moravel transactions"
        searchLabel="Search Moravel transactions"
        [autofocus]="false"
        [hasCancel]="false"
        (submitted)="search($event)"
      />
      <mb-accounts-search-results
        [noResultHeading]="
          query() ? 'No results for &quot;' + query() + '&quot;' : 'No income found'
        "
        [noResultText]="noResultText()"
        [accountNames]="accountNames()"
        [choose]="setAsideSalary"
        (retry)="load()"
        (loadMore)="loadMore($event)"
      />
    </zt-page>
  `,
  styles: `
    mb-accounts-search-results {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class SalaryFinderPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly incomeAvailability = inject(IncomeAvailabilityService);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  /** What the results are for. */
  protected readonly query = signal('');
  protected readonly noResultText = computed(() =>
    this.query()
      ? 'Try different keywords or check for typos.'
      : "We couldn't find any recent payments for you to split. Get paid into Moravel to split your income.",
  );

  /**
   * Looks up names by account id: an account with id 'a1' and label 'Savings' gives { a1:
   * 'Savings' }.
   */
  protected readonly accountNames = computed(() =>
    Object.fromEntries(this.accounts().map(({ id, label }) => [id, label])),
  );

  /**
   * The results live in the global store and outlast this component, so without the reset the next
   * visitor of that state would find them.
   */
  constructor() {
    this.load();
    inject(DestroyRef).onDestroy(() =>
      this.store.dispatch(AccountsActions.searchAccountsTransactionsReset()),
    );
  }

  /**
   * Submitting the same words again does nothing; a retry goes to load() directly and isn't held
   * up by this. The query has to be set before load(), which reads it from the signal.
   */
  protected search(query: string): void {
    if (query !== this.query()) {
      this.query.set(query);
      this.load();
      this.track('search button', withoutTypedNumbers(query));
    }
  }

  protected load(): void {
    this.store.dispatch(
      AccountsActions.searchAccountsTransactions({ payload: this.collectSearchParams() }),
    );
  }

  /**
   * Repeats the current search with the token added, so the filters have to match those of the
   * page before.
   */
  protected loadMore(paginationToken: string): void {
    this.store.dispatch(
      AccountsActions.appendSearchAccountsTransactions({
        payload: { ...this.collectSearchParams(), paginationToken },
      }),
    );
    this.track('load more salaries', `pageSize -${pageSize}`);
  }

  /**
   * An arrow function, because the template passes it on as a value and it would lose its this as
   * a method. The check is tracked either way, but only a sufficient balance leads on, with the
   * transaction in the route's state.
   */
  protected readonly setAsideSalary = (transaction: Transaction): void => {
    const isThere = this.incomeAvailability.check(transaction);
    this.track(`search salary ${isThere ? 'sufficient' : 'insufficient'} funds`);
    if (isThere) {
      void this.routingService.navigateForward(PageKey.SetAsideEditPage, {
        routeOptions: { state: { transaction } },
      });
    }
  };

  /**
   * Builds the filters afresh on each call. The dates span five weeks up to today: on 15 May they
   * run from 10 April to 15 May. Loan accounts are left out.
   */
  private collectSearchParams(): TransactionSearch {
    const accountId = this.accounts()
      .filter(({ type }) => type !== AccountType.Loan)
      .map(({ id }) => id);
    // An empty list of accounts or an empty query is omitted altogether rather than sent as an
    // empty filter.
    return {
      direction: TransactionSearchDirection.Credit,
      excludeTransactionType: [
        ExcludedTransactionType.miscellaneousNarration,
        ExcludedTransactionType.pending,
      ],
      fromAmount: 5,
      fromDate: format(subWeeks(new Date(), 5), ApiDateFormat),
      toDate: format(new Date(), ApiDateFormat),
      limit: pageSize,
      ...(accountId.length > 0 && { accountId }),
      ...(this.query() && { query: this.query() }),
    };
  }

  /**
   * The value is left out of the event when it is missing or empty.
   */
  private track(what: string, value?: string): void {
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
      moravel_name: `Set aside salary finder page ${what}`,
      ...(value && { moravel_value: value }),
    });
  }
}
