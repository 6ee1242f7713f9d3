/*
 * Shows an account held at another bank, with a notice about its connection and its activity, and
 * lets the customer manage or remove it. The account is read from the store into a local signal
 * that survives a cleared selection. Removal runs through a chain: feature check, action sheet,
 * confirmation, then a loading page that sends the delete action and waits for its outcome. Only
 * after that does the customer land on the account list with a short message.
 */
import { Component, computed, inject, linkedSignal, OnDestroy } from '@angular/core';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { selectNavigationBarHidden, UiActions } from '../../../core/store/ui.slice';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectSelectedExternalAccount } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { externalAccountsNotice } from '../../../data/accounts/external-account-helpers';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { showFeatureUnavailable } from '../../../design-system/foundation/dialog/show-feature-unavailable';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { LastUpdatedPipe } from '../../../design-system/foundation/pipes/last-updated.pipe';
import { AccountActivity } from './account-activity';
import { AccountActivityComponent } from './account-activity.component';

/** An account at another bank. */
@Component({
  selector: 'page-external-bank-account-transactions',
  imports: [
    AccountActivityComponent,
    BalanceFormattedPipe,
    ButtonComponent,
    ElasticPageComponent,
    IconComponent,
    InfoBoxComponent,
    LastUpdatedPipe,
    LinkComponent,
  ],
  templateUrl: './external-bank-account-transactions.page.html',
  styleUrl: './account-transactions.page.scss',
})
export class ExternalBankAccountTransactionsPage implements ViewWillEnter, ViewDidEnter, OnDestroy {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);

  private readonly selectedAccount = this.store.selectSignal(selectSelectedExternalAccount);
  /** Stays while the page moves away and nothing is selected any more. */
  protected readonly account = linkedSignal<Account | null, Partial<Account>>({
    source: this.selectedAccount,
    // When the selection becomes null, the account shown last stays. Another account, unlike null,
    // replaces it at once. Before the first selection the value is an empty object, so readers
    // find undefined fields rather than null.
    computation: (selected, previous) => selected ?? previous?.value ?? {},
  });
  /**
   * The helper takes a list of accounts, so the one on this page is wrapped into a list of one.
   */
  protected readonly notice = computed(() => {
    const { externalInfo, shortBankName = '' } = this.account();
    return externalAccountsNotice([{ externalInfo }], shortBankName);
  });
  /**
   * Must be created after account, since fields are set in order and it is handed that signal to
   * follow.
   */
  protected readonly activity = new AccountActivity(this.account);
  protected readonly searchTransactionsEnabled = computed(() =>
    this.featureFlagService.isFeatureEnabled('searchTransactions', true),
  );
  protected readonly isNavbarHidden = this.store.selectSignal(selectNavigationBarHidden);

  ionViewWillEnter(): void {
    // The bar's state is shared through the store, so it is brought back each time the page is
    // entered, whatever was hidden before.
    this.store.dispatch(UiActions.showNavigationBar());
    this.activity.willEnter();
  }

  ionViewDidEnter(): void {
    this.activity.didEnter();
  }

  ngOnDestroy(): void {
    // By now the page may have been opened again, with an account of its own.
    if (!this.routingService.isOnStack(PageKey.ExternalBankAccountTransactionsPage)) {
      // The selection is not part of the page, so it would stay behind in the store. It is left
      // alone while another instance on the stack still needs it.
      this.store.dispatch(AccountsActions.resetSelectedAccount());
    }
  }

  protected hideNavBar(): void {
    this.store.dispatch(UiActions.hideNavigationBar());
  }

  protected showNavBar(): void {
    this.store.dispatch(UiActions.showNavigationBar());
  }

  protected navigateToManageExternalBank(): void {
    if (this.mayManage()) {
      void this.routingService.navigateForward(PageKey.ExternalBankManagePage);
    }
  }

  /**
   * Nothing is deleted from here: choosing the item only leads to the question in askToRemove.
   */
  protected async displayRemoveAccountActionSheet(): Promise<void> {
    if (!this.mayManage()) {
      return;
    }
    // A sheet that is closed without a choice has no item, and nothing follows. As there is just
    // one item, its value is not looked at; a second item would make that necessary.
    await this.actionSheetService.create(
      {
        actionSheetId: 'delete-external-account',
        items: [{ text: 'Remove account', value: 'removeAccount' }],
      },
      { didDismiss: (result) => result?.item && void this.askToRemove() },
    );
  }

  private async askToRemove(): Promise<void> {
    // The answer is compared with the button's own text, so one constant serves both. If the two
    // texts drifted apart, confirming would do nothing. Any other answer keeps the account.
    const remove = 'Yes, remove';
    const answer = await this.dialogService.query({
      type: 'error',
      message: 'Are you sure you want to remove this account and its transactions from this app?',
      buttonsStacked: true,
      buttons: [{ text: remove }, { text: 'No, keep', secondary: true }],
    });
    if (answer === remove) {
      this.remove();
    }
  }

  private remove(): void {
    // Looks for the provider entry that holds this account id. If one entry has accounts a and b
    // and a second entry of the same bank has c, then removing c must send the externalId of the
    // second. Matching by bank would find the first.
    const { id } = this.account();
    // One bank can have two log-ins: the account tells which.
    const bank = this.store
      .selectSignal(accountsFeature.selectExternalAccounts)()
      .find(({ accounts }) => accounts.some((account) => account.id === id));
    // Sent before the deletion is answered, so it counts confirmed removals, including those that
    // fail afterwards.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.externalAccount,
      'Deleted From',
      'Account details',
    );
    // Another device may have removed it: then it is in no list any more, and the bank says so.
    const payload = { accountId: id!, externalId: bank?.externalInfo.externalId ?? '' };
    // The action is dispatched inside load, so the deletion starts when the loading page calls it
    // and not before. The success and error actions are handed over along with it, to tell how it
    // ended.
    void this.routingService.navigateToLoading({
      load: () =>
        this.successOf(
          AccountsActions.deleteExternalAccount({ payload }),
          AccountsActions.deleteExternalAccountSuccess,
          AccountsActions.deleteExternalAccountError,
        ),
      loadedAction: () => this.backToAccountListPage(),
    });
  }

  private async backToAccountListPage(): Promise<void> {
    // The list becomes the new root, so going back does not lead to the page of a removed account.
    // The message waits for the navigation and so appears over the list.
    await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    await this.dialogService.show({ message: 'Removed', withButtons: false });
  }

  /**
   * This is more than a check: when the feature is off it also opens a dialog. Call it in answer
   * to a press, not from a computed signal or a template. The result does not wait for the dialog
   * to close.
   */
  private mayManage(): boolean {
    const isEnabled = this.featureFlagService.isFeatureEnabled(
      'manageExternalAccountsEnabled',
      true,
    );
    if (!isEnabled) {
      void showFeatureUnavailable(this.dialogService);
    }
    return isEnabled;
  }
}
