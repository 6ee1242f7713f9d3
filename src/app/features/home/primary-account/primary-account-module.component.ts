/*
 * Decides what the place of the primary account shows: the account, an error with a retry, a
 * skeleton or nothing. The decision is computed from the loading flags, the load error and the
 * selected account in the store. An account that is already there wins over everything else, so a
 * failed or running update does not take it off the screen. The two retries differ: `load` serves
 * the error tile, `refresh` the warning beneath an account.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectAccountsLoadError } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { selectPrimaryAccount } from './primary-account';
import { PrimaryAccountListTileComponent } from './primary-account-list-tile.component';
import { PrimaryAccountTileComponent } from './primary-account-tile.component';

/** The account shows as soon as the quick summary is there. An old balance says that it is one. */
@Component({
  selector: 'mb-primary-account-module',
  imports: [
    AlertTileComponent,
    ButtonComponent,
    InfoBoxComponent,
    PrimaryAccountListTileComponent,
    PrimaryAccountTileComponent,
    SkeletonComponent,
  ],
  template: `
    @switch (content()) {
      @case ('account') {
        @if (showsList) {
          <zt-primary-account-list-tile />
        } @else {
          <zt-primary-account-tile />
        }
        @if (isOutdated()) {
          <zt-info-box
            type="warning"
            role="status"
            message="We couldn't update your accounts, so this balance may have changed."
          >
            <zt-button isLink noPadding [isBlock]="false" (buttonClick)="refresh()">
              Try again
            </zt-button>
          </zt-info-box>
        }
      }
      @case ('error') {
        <div class="zt-envelope--featured">
          <zt-alert-tile
            retryable
            retryLink
            description="Sorry, we're unable to display your accounts right now."
            (retry)="load()"
          />
        </div>
      }
      @case ('loading') {
        <zt-skeleton type="PrimaryAccount" />
      }
    }
  `,
  styles: `
    zt-info-box {
      margin-top: var(--zt-space-2);
    }
  `,
})
export class PrimaryAccountModuleComponent {
  private readonly store = inject(Store);

  /**
   * Set once when the component is created, and a plain value to the template, so it does not
   * change while the module is on screen.
   */
  protected readonly showsList = inject(FeatureFlagService).isFeatureEnabled(
    'insightsPrimaryAccountList',
  );
  private readonly account = this.store.selectSignal(selectPrimaryAccount);
  private readonly error = this.store.selectSignal(selectAccountsLoadError);
  private readonly summaryLoading = this.store.selectSignal(
    accountsFeature.selectAccountsSummaryLoading,
  );
  private readonly allLoading = this.store.selectSignal(accountsFeature.selectAllAccountsLoading);
  private readonly refreshing = this.store.selectSignal(
    accountsFeature.selectAllAccountsRefreshing,
  );
  private readonly allLoaded = this.store.selectSignal(accountsFeature.selectAllAccountsLoaded);

  /**
   * The order of the checks matters. The account comes first, so it stays visible during a load
   * and after an error.
   */
  protected readonly content = computed(() => {
    if (this.account()) {
      return 'account';
    }
    // Before the first request starts, no flag is set at all. The last condition counts that
    // moment as loading too, so neither the error nor an empty place flashes up.
    if (this.allLoading() || this.summaryLoading() || !(this.allLoaded() || this.error())) {
      return 'loading';
    }
    // 'none' has no case in the template, so nothing is drawn. It means that the accounts have
    // loaded without an error, but none of them qualifies as the primary account.
    return this.error() ? 'error' : 'none';
  });
  /**
   * The warning goes away while the accounts load or refresh, and comes back if an error is still
   * there afterwards. The template reads it only next to an account.
   */
  protected readonly isOutdated = computed(
    () => !!this.error() && !this.allLoading() && !this.refreshing(),
  );

  protected load(): void {
    this.store.dispatch(AccountsActions.getAllAccounts());
  }

  /**
   * Asks for the summary and for all accounts, the two sources that `content` also watches while
   * they load.
   */
  protected refresh(): void {
    this.store.dispatch(AccountsActions.getAccountsSummary());
    this.store.dispatch(AccountsActions.refreshAllAccounts());
  }
}
