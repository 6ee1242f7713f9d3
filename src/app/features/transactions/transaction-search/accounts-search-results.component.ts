/*
 * Shows the search across accounts as a skeleton, an error, a list or a text for no results, tried
 * in that order, and as nothing before there is a summary. The order keeps an earlier error or
 * result hidden while a new search runs. The data comes from one slice of the store, and nothing
 * is dispatched here: what the customer asks for goes out through the outputs.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Transaction } from '../../../data/transactions/transaction';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { GrowingTransactionListComponent } from '../transaction-list/growing-transaction-list.component';

/** What the search across accounts has found. The page starts the search, and asks for its next pages. */
@Component({
  selector: 'mb-accounts-search-results',
  imports: [AlertTileComponent, GrowingTransactionListComponent, SkeletonComponent],
  template: `
    @if (searching() || waiting()) {
      <zt-skeleton type="TransactionItem" [repeat]="6" />
    } @else if (error()) {
      <zt-alert-tile retryable retryLink [description]="errorText()" (retry)="retry.emit()" />
    } @else if (summary()?.totalCount) {
      <mb-growing-transaction-list
        [transactions]="results()"
        [hasMore]="!!nextPageId()"
        [loadingMore]="appending()"
        [moreError]="appendError()"
        [accountNames]="accountNames()"
        [choose]="choose()"
        (loadMore)="loadMore.emit(nextPageId())"
        (opened)="opened.emit()"
      />
    } @else if (summary()) {
      <div role="status">
        @if (noResultHeading()) {
          <h2>{{ noResultHeading() }}</h2>
        }
        <p>{{ noResultText() }}</p>
      </div>
    }
  `,
  styles: `
    div {
      margin: var(--zt-space-10) 0;
      text-align: center;
    }

    p {
      margin: var(--zt-space-2) 0 0;
      color: var(--zt-text-secondary);
    }
  `,
})
export class AccountsSearchResultsComponent {
  private readonly store = inject(Store);

  readonly noResultHeading = input<string>();
  readonly noResultText = input.required<string>();
  readonly errorText = input("Sorry, we're unable to search transactions right now");
  /** What the search depends on is still on its way. */
  readonly waiting = input(false);

  /** By account id, where the account says more than its bank. */
  readonly accountNames = input<Readonly<Record<string, string>>>();

  /** What a tap does instead of opening the transaction. */
  readonly choose = input<(transaction: Transaction) => void>();

  readonly retry = output<void>();
  /** The page to append. */
  readonly loadMore = output<string>();
  readonly opened = output<void>();

  /**
   * The whole slice is one signal, so a change of another field runs the computed signals below
   * again. They pass on just a value that differs, which keeps such a change from going further.
   */
  private readonly state = this.store.selectSignal(accountsFeature.selectAccountsState);
  protected readonly searching = computed(() => this.state().accountsTransactionsSearching);
  protected readonly error = computed(() => this.state().accountsTransactionsSearchError);
  protected readonly results = computed(() => this.state().accountsTransactionsSearchResults);
  /**
   * Its presence tells "nothing found" from "not searched yet", which an empty list of results
   * could not: no summary shows nothing, a totalCount of 0 shows noResultText, and 12 shows the
   * list.
   */
  protected readonly summary = computed(
    () => this.state().accountsTransactionsSearchResultsSummary,
  );
  /**
   * Falls back to an empty string, which the template turns into `hasMore` false. That way
   * loadMore has a string to emit, with or without a summary.
   */
  protected readonly nextPageId = computed(() => this.summary()?.nextPageId ?? '');
  protected readonly appending = computed(() => this.state().accountsTransactionsSearchAppending);
  /**
   * Kept apart from the error above, which takes the place of the list. This one goes into the
   * list, so the pages already loaded stay on view.
   */
  protected readonly appendError = computed(
    () => this.state().accountsTransactionsSearchAppendingError,
  );
}
