/*
 * Shows one account with its balance, opens its transactions on a tap, and offers a sheet to
 * feature another account. The sheet's result is saved as `primaryAccountId` in client storage,
 * and `selectPrimaryAccount` looks for that id first, so the tile follows the choice through the
 * store. Without an account the template draws nothing.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { splitCents } from '../../../design-system/display/money';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';
import { ActionSheetItemHelpers } from '../../../design-system/foundation/action-sheet/account-items';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { HomeAnalyticsAction } from '../home-analytics';
import { selectPrimaryAccount } from './primary-account';

/**
 * The class needs the text of the balance in code, not in the template, so it calls the pipe's
 * `transform` itself. One instance serves all tiles.
 */
const balanceFormatted = new BalanceFormattedPipe();

/** The number that customers open the app for. It leads to the account's transactions. */
@Component({
  selector: 'zt-primary-account-tile',
  imports: [IconComponent],
  template: `
    @if (account(); as account) {
      <section class="zt-envelope--lit on-lit">
        <button
          type="button"
          role="link"
          class="account"
          zt-automation-id="zt-primary-account-tile-link"
          (click)="openTransactions(account.id)"
        >
          <span class="label" zt-automation-id="zt-primary-account-tile-title">
            {{ account.label }}
          </span>
          <span class="amount amount--hero" zt-automation-id="zt-primary-account-tile-amount">
            <span [textContent]="balance().dollars"></span>
            <small [textContent]="balance().cents"></small>
          </span>
        </button>
        @if (accounts().length > 1) {
          <button
            type="button"
            class="choose"
            aria-label="Select featured account"
            zt-automation-id="zt-primary-account-tile-edit-button"
            (click)="chooseAccount(account.id)"
          >
            <zt-icon iconName="dots" />
          </button>
        }
      </section>
    }
  `,
  styleUrl: './primary-account-tile.component.scss',
})
export class PrimaryAccountTileComponent {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Feeds the sheet, and its length decides whether the button for the sheet appears: with a
   * single account there is nothing to choose.
   */
  protected readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  /**
   * It need not be a saved choice. If no account has the saved id, the selector falls back to the
   * oldest transaction account, then to the oldest savings account.
   */
  protected readonly account = this.store.selectSignal(selectPrimaryAccount);
  /**
   * Split into dollars and cents, because the template sets the cents in smaller type. It is
   * computed lazily, and the template reads it only when there is an account.
   */
  protected readonly balance = computed(() =>
    splitCents(balanceFormatted.transform(this.account(), true, false)),
  );

  /**
   * The page key carries no account id, so the account is selected in the store before the
   * navigation starts.
   */
  protected openTransactions(accountId: string): void {
    this.store.dispatch(AccountsActions.selectAccount({ accountId }));
    void this.routingService.navigateForward(PageKey.AccountTransactionsPage);
  }

  /**
   * Takes the id of the account on show, so that the sheet opens with it marked. Unlike the sheet
   * of the list tile, this one allows a single choice and saves it when it closes.
   */
  protected async chooseAccount(shownId: string): Promise<void> {
    this.track(HomeAnalyticsAction.accountSheetOpened);
    // Read once, so the items in the sheet and the lookup after it closes work on the same
    // accounts, even if the store changes in between.
    const accounts = this.accounts();
    await this.actionSheetService.create(
      {
        actionSheetId: 'select-primary-account',
        title: 'Select account',
        selectedValue: shownId,
        items: ActionSheetItemHelpers.createActionSheetItemsForAllAccounts(
          accounts,
          [],
          [shownId],
          {
            types: accounts.map(({ type }) => type),
          },
        ),
      },
      {
        didDismiss: (result) => {
          // A sheet that closes without a choice gives no value. Then no account matches, and
          // nothing is saved or tracked.
          const chosen = accounts.find(({ id }) => id === result?.item?.value);
          if (chosen) {
            this.store.dispatch(
              ClientStorageActions.setClientStorageItems({
                payload: { primaryAccountId: chosen.id },
              }),
            );
            // Sends the type of the account as the label, not its id or its name.
            this.track(HomeAnalyticsAction.accountSelected, chosen.type);
          }
        },
      },
    );
  }

  /**
   * Opening the sheet passes no label and so gets the default one; a choice passes the account
   * type.
   */
  private track(action: string, label: string = AnalyticsDefaultLabel): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.primaryAccountTile, action, label);
  }
}
