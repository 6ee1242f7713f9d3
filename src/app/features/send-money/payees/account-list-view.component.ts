/*
 * Shows the items of the injected searchable provider under a search bar. Text from the bar goes
 * into the provider's `searchTerm` signal, and the template reads the list, loading and error
 * signals back from the same provider, so no copy of the results is kept here. Rows come first in
 * the template: a list with items stays on screen even while the provider is loading or has an
 * error. A chosen row goes to the function passed in as `onSelect`.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import {
  AccountListComponent,
  type ItemOption,
} from '../../../design-system/display/contact-tile/account-list.component';
import { SearchBarComponent } from '../../../design-system/display/search-bar/search-bar.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { type ListItem, SearchableAccountListProvider } from './account-list-providers';

/** The list of a searchable provider under its search field; each row chooses its item. */
@Component({
  selector: 'zt-send-money-account-list-view',
  imports: [AccountListComponent, AlertTileComponent, SearchBarComponent, SkeletonComponent],
  template: `
    <zt-search-bar
      placeholder="Search"
      zt-automation-id="zt-account-book-search-bar"
      [autofocus]="false"
      [hasCancel]="false"
      (changed)="search($event)"
      (cleared)="search('')"
      (click)="trackSearch()"
    />
    @if (provider.list().length) {
      <zt-account-list
        [items]="provider.list()"
        [itemOptions]="itemOptions()"
        [selectedId]="selectedId()"
        (choose)="onSelect()($any($event))"
      />
    } @else if (provider.loading()) {
      <zt-skeleton type="TransactionItem" />
    } @else if (provider.error()) {
      <zt-alert-tile
        retryable
        description="We couldn't load this list."
        (retry)="provider.reload()"
      />
    }
    <p role="status">{{ foundNothing() ? 'No results' : '' }}</p>
  `,
  styles: `
    zt-search-bar {
      display: block;
      margin-bottom: var(--zt-space-4);
    }
    p {
      color: var(--zt-text-secondary);
      text-align: center;
    }
  `,
})
export class AccountListViewComponent {
  protected readonly provider = inject(SearchableAccountListProvider);
  private readonly trackingService = inject(TrackingService);

  readonly selectedId = input<string | null>();
  /**
   * A function as an input, not an output: the template reads it with `onSelect()` and calls the
   * result with the item. The default ignores the choice.
   */
  readonly onSelect = input<(item: ListItem) => void>(() => undefined);
  readonly itemOptions = input<readonly ItemOption[]>([]);

  /**
   * An empty list without a search term stays silent, and loading and errors have their own
   * display. The status paragraph stays in the DOM while its text changes, which lets a screen
   * reader announce it.
   */
  protected readonly foundNothing = computed(
    () =>
      !!this.provider.searchTerm() &&
      !this.provider.list().length &&
      !this.provider.loading() &&
      !this.provider.error(),
  );

  protected search(text: string | null): void {
    // `null` becomes the same empty term that clearing the bar sets, so `foundNothing` sees no
    // search.
    this.provider.searchTerm.set(text ?? '');
  }

  protected trackSearch(): void {
    this.trackingService.trackButton(SendMoneyAnalyticsLabel.searched);
  }
}
