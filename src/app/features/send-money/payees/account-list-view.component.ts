import { Component, inject, input } from '@angular/core';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { ContactTileComponent } from '../../../design-system/display/contact-tile/contact-tile.component';
import { SearchBarComponent } from '../../../design-system/display/search-bar/search-bar.component';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { type ListItem, SearchableAccountListProvider } from './account-list-providers';
import { AccountListComponent, type ItemOption } from './account-list.component';

/** The list of a searchable provider under its search field; each row chooses its item. */
@Component({
  selector: 'zt-send-money-account-list-view',
  imports: [AccountListComponent, ContactTileComponent, SearchBarComponent],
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
    <zt-account-list [itemOptions]="itemOptions()">
      <ng-template #listItem let-item>
        @let selected = !!selectedId() && getId()(item) === selectedId();
        <button
          type="button"
          class="zt-account-book__link"
          [class.has-more]="itemOptions().length"
          [attr.data-selected]="selected || null"
          [attr.aria-current]="selected || null"
          (click)="onSelect()(item)"
        >
          <zt-contact-tile [data]="item" [selected]="selected" />
        </button>
      </ng-template>
    </zt-account-list>
  `,
  styles: `
    zt-search-bar {
      display: block;
      margin-bottom: var(--zt-space-4);
    }

    .zt-account-book__link {
      flex: 1;
      min-width: 0;
      min-height: 64px;
      padding: var(--zt-space-3) var(--zt-space-4);
      border: 0;
      background: none;
      color: inherit;
      font: var(--zt-font-body);

      &.has-more {
        padding-inline-end: 0;
      }

      &:active {
        opacity: 0.6;
      }

      &:focus-visible {
        outline-offset: -4px;
      }
    }
  `,
})
export class AccountListViewComponent {
  private readonly provider = inject(SearchableAccountListProvider);
  private readonly trackingService = inject(TrackingService);

  readonly selectedId = input<string | null>();
  readonly onSelect = input<(item: ListItem) => void>(() => undefined);
  readonly getId = input<(item: ListItem) => string | undefined>(
    (item) => (item as { id?: string }).id,
  );
  readonly itemOptions = input<readonly ItemOption[]>([]);

  protected search(text: string | null): void {
    this.provider.searchTerm.set(text ?? '');
  }

  protected trackSearch(): void {
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
      [AnalyticsParameterKey.Name]: SendMoneyAnalyticsLabel.searched,
    });
  }
}
