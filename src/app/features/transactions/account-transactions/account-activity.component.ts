/*
 * Draws the state of an AccountActivity and passes taps back to it, holding no data of its own.
 * The states have a fixed order: a reason hides everything else, a known list comes next, then a
 * load error, and what remains is the loading skeleton. An error alongside a known list doesn't
 * replace it but puts a warning with a retry link above it. Search is offered with a list and
 * while loading, but not when an error or a reason stands in place of the list.
 */
import { Component, input } from '@angular/core';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { SearchButtonComponent } from '../../../design-system/foundation/layout-helpers/search-button.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { TransactionListComponent } from '../transaction-list/transaction-list.component';
import type { AccountActivity } from './account-activity';

/** An account's transactions below its balance, or why there are none to see. */
@Component({
  selector: 'mb-account-activity',
  imports: [
    AlertTileComponent,
    ButtonComponent,
    EmptyTileComponent,
    InfoBoxComponent,
    SearchButtonComponent,
    SkeletonComponent,
    TransactionListComponent,
  ],
  template: `
    @let list = reason() ? null : activity().list();
    @if (list && activity().loadError()) {
      <zt-info-box
        type="warning"
        message="We couldn't update this account, so there may be newer transactions."
        role="status"
      >
        <zt-button isLink noPadding [isBlock]="false" (buttonClick)="activity().refresh()">
          Try again
        </zt-button>
      </zt-info-box>
    }
    @if (canSearch() && (list || !(activity().loadError() || reason()))) {
      <zt-search-button (showSearch)="activity().openSearch()" />
    }
    @if (list) {
      <mb-transaction-list
        [days]="list.days"
        [pendingRefunds]="list.pendingRefunds"
        (itemClicked)="activity().openDetails($event)"
      />
      @if (!list.days.length) {
        <zt-empty-tile>No more transactions</zt-empty-tile>
      } @else if (!list.nextPageId) {
        <p class="end">No more transactions</p>
      }
    } @else if (reason()) {
      <zt-info-box type="error" [message]="reason()" />
    } @else if (activity().loadError()) {
      <zt-alert-tile
        retryable
        isIconOutlined
        description="Sorry, we're unable to display your activity right now."
        (retry)="activity().refresh()"
      />
    } @else {
      <p class="sr-only" role="status">Loading your transactions</p>
      <zt-skeleton type="TransactionItem" displayHeader [repeat]="6" />
    }
  `,
  styles: `
    :host,
    zt-info-box,
    zt-search-button {
      display: block;
    }

    zt-info-box,
    zt-search-button {
      margin-bottom: var(--zt-space-4);
    }

    .end {
      padding: var(--zt-space-6) 0;
      color: var(--zt-text-secondary);
      text-align: center;
    }
  `,
})
export class AccountActivityComponent {
  /**
   * Created and driven by the parent, which must also call its enter methods and pass on the
   * scrolling; this component starts no loading by itself except when the customer retries.
   */
  readonly activity = input.required<AccountActivity>();
  /**
   * Turning this off hides the search button in every state. Turning it on doesn't force the
   * button to show, since an error without a list, or a reason, still hides it.
   */
  readonly canSearch = input(true);
  /** The bank's own word on why there are no transactions. */
  readonly reason = input<string | null>(null);
}
