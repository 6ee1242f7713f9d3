/*
 * Shows the transactions behind one period's total, for money in or money out. The direction and
 * the first period come from the navigation state that the trend page sets. The totals are read
 * from the store, and the page itself requests them just on a retry. An effect follows the
 * selected period and the loading state: it starts a transaction search when both are ready and
 * resets the results before its next run. The first search and the further pages build their
 * filter with the same method, so they stay in step.
 */
import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import type { IonContent } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectInternalTransactionAndSavingAccountsIds } from '../../../data/accounts/accounts.selectors';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectInOut,
  selectInOutError,
  selectInOutGetting,
} from '../../../data/insights/insights.selectors';
import { PeriodHeadingHelper } from '../../../data/insights/period-headings';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import type { TransactionSearch } from '../../../data/transactions/transaction-search.actions';
import {
  AmountTransactionType,
  ExcludedTransactionType,
  TransactionSearchDirection,
} from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { AccountsSearchResultsComponent } from '../../transactions/public-widgets';
import { AccountPickerTitleComponent } from '../periods/account-picker-title.component';
import { InAndOutHeaderComponent } from '../periods/in-and-out-header.component';
import { PeriodPickerTitleComponent } from '../periods/period-picker-title.component';
import { type PeriodChoice, PeriodsChartComponent } from '../periods/periods-chart.component';
import { selectPeriod } from '../periods/selected-period';
import { InAndOutChoiceService } from './in-and-out-choice.service';

/**
 * The limit sent with the first search and with each further page.
 */
const pageSize = 50;

/** The money in or out of each period, and the transactions that it adds up from. */
@Component({
  selector: 'page-in-and-out-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountPickerTitleComponent,
    AccountsSearchResultsComponent,
    AlertTileComponent,
    InAndOutHeaderComponent,
    PageComponent,
    PeriodPickerTitleComponent,
    PeriodsChartComponent,
    SkeletonComponent,
  ],
  templateUrl: './in-and-out-details.page.html',
  styles: `
    mb-accounts-search-results {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class InAndOutDetailsPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  protected readonly trackingService = inject(TrackingService);
  protected readonly choice = inject(InAndOutChoiceService);
  private readonly payCycleStore = inject(PayCycleStore);
  private readonly ownAccounts = this.store.selectSignal(
    selectInternalTransactionAndSavingAccountsIds,
  );

  /**
   * Read once when the page is created, so the direction stays the same for the page's lifetime.
   * Without one in the navigation state, the page shows money out.
   */
  protected readonly direction = this.routingService.getCurrentNavigationStateValue(
    'direction',
    AmountTransactionType.outgoing as AmountTransactionType,
  );
  protected readonly isMoneyIn = this.direction === AmountTransactionType.incoming;
  protected readonly noResultText = `You haven't ${this.isMoneyIn ? 'received' : 'spent'} anything this time period`;

  protected readonly loading = this.store.selectSignal(selectInOutGetting);
  private readonly error = this.store.selectSignal(selectInOutError);
  /**
   * A failed load counts just while the customer's frequency is the pay cycle and no pay cycle is
   * set. In other cases the page can do without it, so no error is shown.
   */
  private readonly payCycleError = computed(
    () =>
      this.choice.preferences().frequencyPreferenceIsPayCycle &&
      this.payCycleStore.loadError() &&
      !this.payCycleStore.isPayCycleSet(),
  );
  /**
   * Names everything that failed in one sentence. If both did, it reads "Sorry, we're unable to
   * show In & Out and your pay cycle right now". If nothing failed, `names` is empty and so is the
   * result, which is falsy.
   */
  protected readonly errorText = computed(() => {
    const missing = [this.error() && 'In & Out', this.payCycleError() && 'your pay cycle'];
    const names = missing.filter(Boolean).join(' and ');
    return names && `Sorry, we're unable to show ${names} right now`;
  });
  private readonly inOut = this.store.selectSignal(selectInOut);
  /**
   * `toReversed` returns a new array, so the list held in the store is not changed. Before the
   * totals arrive, the list is empty.
   */
  protected readonly periods = computed(() => (this.inOut() ?? []).toReversed());
  /**
   * `fromDate` is the `periodStart` of the period that was shown on the trend page, so that the
   * details open on the same one.
   */
  protected readonly period = selectPeriod(
    this.periods,
    this.routingService.getCurrentNavigationStateValue('fromDate', ''),
  );
  /** "month" */
  protected readonly periodNoun = computed(() =>
    PeriodHeadingHelper.getMainHeading(this.choice.preferences(), 'month', true, '').trim(),
  );
  protected readonly content = signal<IonContent | null>(null);

  constructor() {
    // Runs again when the selected period or the loading state changes. While new totals load, it
    // does not search, because the period may still belong to the old ones.
    effect((onCleanup) => {
      if (this.period.value() && !this.loading()) {
        // The search reads the chosen and own accounts. Without `untracked` these would become
        // dependencies of the effect, and each change of them would start a search of its own.
        untracked(() => this.searchTransactions());
      }
      // Registered on every run, whether or not a search was started. Angular calls it before the
      // next run and when the page is destroyed, so results of one period don't linger under
      // another.
      onCleanup(() => this.store.dispatch(AccountsActions.searchAccountsTransactionsReset()));
    });
  }

  protected searchTransactions(): void {
    this.store.dispatch(
      AccountsActions.searchAccountsTransactions({ payload: this.collectSearchParams() }),
    );
  }

  /**
   * The token is added to the same parameters as in the first search, so the next page continues
   * that search. They are collected anew from the current signals.
   */
  protected loadMoreTransactions(paginationToken: string): void {
    this.store.dispatch(
      AccountsActions.appendSearchAccountsTransactions({
        payload: { ...this.collectSearchParams(), paginationToken },
      }),
    );
  }

  /**
   * Repeats just what failed: the pay cycles, the totals, or both. The checks are independent,
   * matching the two parts of `errorText`.
   */
  protected retry(): void {
    if (this.payCycleError()) {
      this.payCycleStore.getPayCycles();
    }
    if (this.error()) {
      this.store.dispatch(InsightsActions.getInOut(12));
    }
  }

  protected show({ period, by }: PeriodChoice): void {
    this.trackingService.trackButton(
      by === 'graph' ? 'In & Out Trend Graph' : 'In & Out Details Navigator',
    );
    // Skipped as long as `content` is null. The scrolling isn't awaited, so the period changes at
    // once.
    void this.content()?.scrollToTop();
    this.period.choose(period);
  }

  /** The same days, accounts and kinds as the sum above. */
  private collectSearchParams(): TransactionSearch {
    // A period must be selected before this is called, as the effect makes sure; otherwise the
    // destructuring throws. No chosen accounts means all, so the ids of the own accounts are sent
    // instead of an empty list. The dates are cut to their first ten characters:
    // "2024-03-01T00:00:00" becomes "2024-03-01".
    const { periodStart, periodEnd } = this.period.value()!;
    const chosen = this.choice.accountIds();
    return {
      accountId: chosen.length > 0 ? chosen : this.ownAccounts(),
      direction: this.isMoneyIn
        ? TransactionSearchDirection.Credit
        : TransactionSearchDirection.Debit,
      excludeTransactionType: [ExcludedTransactionType.pending, ExcludedTransactionType.internal],
      fromDate: periodStart.slice(0, 10),
      toDate: periodEnd.slice(0, 10),
      limit: pageSize,
    };
  }
}
