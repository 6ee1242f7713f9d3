/*
 * Manages the external bank that is selected in the store. Its handlers either pass the customer
 * on to ConnectBankService or ask for confirmation and then dispatch a removal. Removing one
 * account keeps the customer on this page, with a flag set while it runs; removing the whole bank
 * goes through the loading page and ends on the account list. An effect watches for the bank
 * vanishing from the store and leaves the page, except while this page is itself disconnecting it.
 */
import { Component, computed, effect, inject, signal } from '@angular/core';
import type { ViewDidEnter, ViewWillLeave } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { plainTextToHtml } from '../../core/helpers/plain-text';
import { CriticalErrorService } from '../../core/overlays/critical-error.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { InAppLoaderDirective } from '../../core/overlays/in-app-loader.directive';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { injectOutcome, injectSuccess } from '../../core/store/outcome';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { Account, ExternalAccountProvider } from '../../data/accounts/account';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { externalAccountsNotice } from '../../data/accounts/external-account-helpers';
import { selectSelectedExternalBank } from '../../data/external-banks/external-banks.slice';
import { InfoBoxComponent } from '../../design-system/display/info-box/info-box.component';
import { ListOptionsComponent } from '../../design-system/display/list-options/list-options.component';
import { AccountNumberMaskPipe } from '../../design-system/display/pipes/account-number-mask.pipe';
import { BalanceFormattedPipe } from '../../design-system/display/pipes/balance-formatted.pipe';
import { ActionSheetService } from '../../design-system/foundation/action-sheet/action-sheet.service';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../design-system/foundation/page/page.component';
import { LastUpdatedPipe } from '../../design-system/foundation/pipes/last-updated.pipe';
import { ConnectBankService } from './fastlink/connect-bank.service';

/**
 * Serves both as the button's text and as the value that the dialog's answer is compared with.
 * Using the constant in both places lets the wording change without breaking the comparison.
 */
const remove = 'Yes, remove';
const answers = [{ text: remove }, { text: 'No, keep', secondary: true }];

/** One log-in at another bank: renewed, joined by a second one, or taken away with all its accounts. */
@Component({
  selector: 'page-external-bank-manage',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountNumberMaskPipe,
    BalanceFormattedPipe,
    ButtonComponent,
    IconComponent,
    InAppLoaderDirective,
    InfoBoxComponent,
    LastUpdatedPipe,
    ListOptionsComponent,
    PageComponent,
  ],
  templateUrl: './external-bank-manage.page.html',
  styleUrl: './external-bank-manage.page.scss',
})
export class ExternalBankManagePage implements ViewDidEnter, ViewWillLeave {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly trackingService = inject(TrackingService);
  private readonly connectBankService = inject(ConnectBankService);

  protected readonly updateLoginDetailsOptions = [
    { id: 'update-login-details', text: 'Update login details' },
  ];
  protected readonly connectAnotherAccountOptions = [
    { id: 'connect-another-account', text: 'Connect another account' },
  ];

  protected readonly bank = this.store.selectSignal(selectSelectedExternalBank);
  /**
   * With no bank selected the defaults apply, so the helper gets an empty list and an empty name
   * instead of undefined.
   */
  protected readonly notice = computed(() => {
    const { accounts = [], shortBankName = '' } = this.bank() ?? {};
    return externalAccountsNotice(accounts, shortBankName);
  });
  protected readonly deleting = signal(false);
  /** Beneath the widget the bank can be missing for a moment. */
  private readonly isShown = signal(false);
  /**
   * A plain field, not a signal: changing it does not run the effect again. It therefore has to be
   * set before the store changes, as disconnect() does.
   */
  private isDisconnectingProvider = false;

  constructor() {
    // Runs again when the page is entered or left and, while it is shown, when the bank changes. A
    // bank that goes missing while the page is hidden causes no navigation at that moment, but the
    // check is made on the next entry, when isShown turns true.
    effect(() => {
      if (this.isShown() && !this.bank() && !this.isDisconnectingProvider) {
        void this.routingService.navigateBackward();
      }
    });
  }

  ionViewDidEnter(): void {
    this.isShown.set(true);
  }

  ionViewWillLeave(): void {
    this.isShown.set(false);
  }

  protected updateLoginDetails(): void {
    const bank = this.bank();
    this.track('Connected accounts settings page', 'Update Login Details');
    if (bank) {
      // Renewing names the existing log-in, adding a new one names the bank: 'edit' carries
      // providerAccountId, 'add' carries providerId. The stored id is converted to a number, so
      // '512' is sent as 512. The flow also decides later, on the widget's page, whether an
      // existing log-in is passed along when the accounts are connected.
      this.connectBankService.connect({
        flow: 'edit',
        providerAccountId: Number(bank.externalInfo.externalId),
      });
    }
  }

  protected connectAnotherAccount(): void {
    const bank = this.bank();
    this.track('Connected accounts settings page', 'Connect another account (page settings)');
    this.track('Connected accounts settings page', 'Update Login Details'); // counts both ways in
    if (bank) {
      this.connectBankService.connect({ flow: 'add', providerId: Number(bank.providerId) });
    }
  }

  protected async removeAccount({ id }: Account, bank: ExternalAccountProvider): Promise<void> {
    const answer = await this.dialogService.query({
      type: 'error',
      message: 'Are you sure you want to remove this account and its transactions from this app?',
      buttonsStacked: true,
      buttons: answers,
    });
    // Three cases: the confirming button tracks and deletes, 'No, keep' is tracked with its own
    // text as the label, and a dialog that yields no answer does neither.
    if (answer === remove) {
      this.track('Deleted From', 'Manage page');
      await this.delete({ accountId: id, externalId: bank.externalInfo.externalId });
    } else if (answer) {
      this.track('Click on delete account tile', answer);
    }
  }

  private async delete(payload: { accountId: string; externalId: string }): Promise<void> {
    this.deleting.set(true);
    // Has to be noted before the wait, so that the check afterwards compares with the place where
    // the deletion began. A customer who has moved on in the meantime is not interrupted by the
    // error.
    const isStillHere = this.whereabouts.note();
    const outcome = await this.outcomeOf(
      AccountsActions.deleteExternalAccount({ payload }),
      AccountsActions.deleteExternalAccountSuccess,
      AccountsActions.deleteExternalAccountError,
    );
    // Reset before the error is looked at, so the flag falls after success and failure alike and
    // does not stay up while the error is on show.
    this.deleting.set(false);
    if ('error' in outcome && isStillHere()) {
      await this.criticalErrorService.show({ error: outcome.error });
    }
  }

  protected async displayDisconnectProviderActionSheet(
    bank: ExternalAccountProvider,
  ): Promise<void> {
    // The sheet has a single item, so any chosen item means disconnecting and its value need not
    // be compared. Dismissing the sheet without a choice gives no item and ends here.
    await this.actionSheetService.create(
      {
        actionSheetId: 'disconnect-provider',
        items: [{ text: `Disconnect ${bank.shortBankName}`, value: 'disconnectProvider' }],
      },
      { didDismiss: (result) => result?.item && void this.askToDisconnect(bank) },
    );
  }

  private async askToDisconnect(bank: ExternalAccountProvider): Promise<void> {
    // Leaves before the question, so disconnect() is not reached with an empty list of account
    // ids.
    if (!bank.accounts.length) {
      // The other bank may share some later; until then there is nothing that could be removed.
      const name = plainTextToHtml(bank.shortBankName ?? 'This bank');
      const message = `${name} has no accounts in this app to remove.`;
      await this.dialogService.show({ type: 'info', message });
      return;
    }
    const answer = await this.dialogService.query({
      type: 'error',
      message: `Are you sure you want to remove all ${plainTextToHtml(bank.shortBankName ?? '')} accounts from this app?`,
      buttonsStacked: true,
      buttons: answers,
    });
    if (answer === remove) {
      this.disconnect(bank);
    }
  }

  private disconnect({ accounts, externalInfo, shortBankName = '' }: ExternalAccountProvider) {
    // Must come before the loading page is opened. Once the bank leaves the store, the effect
    // would otherwise navigate backward in the middle of this flow.
    this.isDisconnectingProvider = true;
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Sends the ids of all the accounts in one action. A bank with accounts 'a' and 'b' gives
      // accountIds ['a', 'b'] next to the one externalId of the log-in.
      load: () =>
        this.successOf(
          AccountsActions.disconnectExternalAccountProvider({
            payload: {
              accountIds: accounts.map(({ id }) => id),
              externalId: externalInfo.externalId,
              providerName: shortBankName,
            },
          }),
          AccountsActions.disconnectExternalAccountProviderSuccess,
          AccountsActions.disconnectExternalAccountProviderError,
        ),
      loadedAction: () => this.backToAccountListPage(),
      errorAction: () => this.handleDisconnectProviderError(),
    });
  }

  private async backToAccountListPage(): Promise<void> {
    // The account list becomes the root, and the message waits for that navigation so that it
    // appears over the list and not over the loading page.
    await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    await this.dialogService.show({ message: 'Removed', withButtons: false });
  }

  private async handleDisconnectProviderError(): Promise<void> {
    // The bank was not removed, so the guard in the effect applies again before the customer
    // returns from the loading page. The dialog follows once the way back is complete.
    this.isDisconnectingProvider = false;
    await this.routingService.navigateBackward();
    await this.dialogService.show(DefaultErrorDialog);
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.externalAccount, action, label);
  }
}
