/*
 * Shows a choice of accounts with the sum of their balances, and lets the customer change that
 * choice in an action sheet. The ids are kept in client storage under `primaryAccountIds`: a tap
 * in the sheet saves them through the store, `shown` is computed from them, and `total` from
 * `shown`. The component therefore holds no selection of its own outside an open sheet. A tap on
 * an account leads to its transactions.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { calculateTotal } from '../../../core/helpers/exact-arithmetic';
import { DefaultCurrency } from '../../../core/model/money';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectOrderedInternalAccounts } from '../../../data/accounts/ordered-accounts';
import { AccountGroupComponent } from '../../../design-system/display/account-group/account-group.component';
import { money, splitCents } from '../../../design-system/display/money';
import { ActionSheetItemHelpers } from '../../../design-system/foundation/action-sheet/account-items';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { HomeAnalyticsAction } from '../home-analytics';
import { setupDragToTransfer } from '../../transfers/public-widgets';

/** Shown until the customer has chosen. */
const accountsToBeginWith = 3;

/** Several accounts with their sum, for banks that switch on the flag `insightsPrimaryAccountList`. */
@Component({
  selector: 'zt-primary-account-list-tile',
  imports: [AccountGroupComponent, IconComponent],
  template: `
    <button
      type="button"
      class="zt-envelope--lit on-lit"
      zt-automation-id="zt-primary-account-list-tile-edit-button"
      (click)="onEdit()"
    >
      <span class="label">
        Accounts {{ shown().length }} of {{ accounts().length }}
        <zt-icon iconName="chevron-down" />
      </span>
      <span class="amount amount--hero">
        <span [textContent]="total().dollars"></span>
        <small [textContent]="total().cents"></small>
      </span>
    </button>
    @if (shown().length) {
      <zt-account-group
        isVorneskBank
        [hasHeader]="false"
        [showPositiveSign]="false"
        [accounts]="shown()"
        [draggingFrom]="drag.fromTarget()"
        [draggingTo]="drag.toTarget()"
        (clickAccountItem)="openTransactions($event)"
      />
    }
  `,
  styles: `
    button {
      display: block;
      width: 100%;
      border: 0;
      text-align: start;
    }

    .label {
      display: flex;
      gap: 6px;
      align-items: center;
      min-height: 24px;
      margin-bottom: var(--zt-space-1);
      color: var(--zt-lit-text-secondary);
      font: 500 0.9375rem/1.4 var(--zt-font-family);
    }

    zt-account-group {
      margin-top: var(--zt-space-3);
    }
  `,
})
export class PrimaryAccountListTileComponent {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly trackingService = inject(TrackingService);

  protected readonly drag = setupDragToTransfer();

  protected readonly accounts = this.store.selectSignal(selectOrderedInternalAccounts);
  /**
   * Ids only. The accounts themselves come from `accounts`, so an id whose account is gone simply
   * matches nothing.
   */
  private readonly chosen = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('primaryAccountIds'),
  );
  /**
   * Filters `accounts` instead of walking through the ids, so the order on screen is that of the
   * accounts and not that of the taps. With no ids saved, or an empty list of them, the first
   * three accounts show, or fewer if there are not that many.
   */
  protected readonly shown = computed(() => {
    const chosen = this.chosen();
    return chosen?.length
      ? this.accounts().filter(({ id }) => chosen.includes(id))
      : this.accounts().slice(0, accountsToBeginWith);
  });
  /**
   * Adds up the accounts on show, not all of them. An account without an available balance counts
   * as 0, so it does not spoil the sum. The formatted text is then split, because the template
   * sets the cents in smaller type.
   */
  protected readonly total = computed(() => {
    const amounts = this.shown().map(({ balance }) => balance?.available ?? 0);
    return splitCents(money(calculateTotal(amounts), DefaultCurrency, 'none'));
  });

  /**
   * The page key carries no account id, so the account is selected in the store before the
   * navigation starts.
   */
  protected openTransactions(accountId: string): void {
    this.store.dispatch(AccountsActions.selectAccount({ accountId }));
    void this.routingService.navigateForward(PageKey.AccountTransactionsPage);
  }

  /** Each tap in the sheet counts at once. */
  protected async onEdit(): Promise<void> {
    this.track(HomeAnalyticsAction.accountSheetOpened);
    const accounts = this.accounts();
    // Starts from what is on show, which may be the first three accounts that nobody chose. The
    // first tap then saves them too: with a, b and c on show, ticking d saves all four, and
    // unticking b saves a and c. The variable lives as long as the sheet's handler and carries the
    // choice from one tap to the next.
    let chosen = this.shown().map(({ id }) => id);
    await this.actionSheetService.create({
      actionSheetId: 'select-primary-account',
      title: 'Select account',
      multiSelect: true,
      items: ActionSheetItemHelpers.createActionSheetItemsForAllAccounts(accounts, [], chosen, {
        types: accounts.map(({ type }) => type),
        allowEmpty: true,
        handler: ({ item }) => {
          // Looks among the accounts as they were when the sheet opened. It is undefined if the
          // item has no value or an unknown one; the choice then stays as it was.
          const tapped = accounts.find(({ id }) => id === item?.value);
          // Taking the id out first serves both cases: an unticked account is gone, and a ticked
          // one is added once, at the end, even if it was there already.
          chosen = chosen.filter((id) => id !== tapped?.id);
          chosen = tapped && item?.checked ? [...chosen, tapped.id] : chosen;
          this.save(chosen);
          this.track(HomeAnalyticsAction.accountSelected, tapped?.type);
        },
      }),
    });
  }

  /**
   * Replaces the whole list of ids, so callers pass the complete choice and not just the change.
   */
  private save(primaryAccountIds: string[]): void {
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({ payload: { primaryAccountIds } }),
    );
  }

  /**
   * The default label also steps in when a caller passes undefined, as `onEdit` does if no account
   * matches the tap.
   */
  private track(action: string, label: string = AnalyticsDefaultLabel): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.primaryAccountTile, action, label);
  }
}
