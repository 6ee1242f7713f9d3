/*
 * Runs the two stages of closing, each behind a loading page, and turns the outcome into a next
 * page or a dialog. The check fetches fresh data and decides where the customer goes; the closing
 * sends the request together with the receiving account held in the store. Outcomes that end the
 * attempt go to the root page and reset the closing state, while the others go back one page, and
 * both show their dialog last. Whether a closing failed before is known to the caller, not kept
 * here.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom, forkJoin } from 'rxjs';
import type { CallError } from '../../../core/errors/call-error';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import type { Account } from '../../../data/accounts/account';
import { obstacleToClosing } from '../../../data/accounts/account-closing';
import { AccountOrderService } from '../../../data/accounts/account-order.service';
import { AccountService } from '../../../data/accounts/account.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { AccountType, ownBankId } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { CloseAccountErrorCode } from '../../../data/accounts/own-accounts';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { ChatService } from '../../../data/chat/chat.service';
import {
  MbAccountTransactionsService,
  transactionsPageSize,
} from '../../../data/transactions/mb-account-transactions.service';
import { DialogCallUsComponent } from '../../settings/public-widgets';
import { closeAccountResultDialogs, dialogOfCode } from './close-account-dialogs';

/** Closes an account: first the bank's newest word on it, then the closing itself. */
@Service()
export class CloseAccountService {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly accountService = inject(AccountService);
  private readonly accountOrder = inject(AccountOrderService);
  private readonly chatService = inject(ChatService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly transactionsService = inject(MbAccountTransactionsService);

  /**
   * Set on the outstanding balance page, which is skipped when nothing is left in the account.
   */
  private readonly receiver = this.store.selectSignal(
    accountsFeature.selectAccountToTransferOutstandingBalance,
  );

  /** Looks at balance and transactions as they are now, and leads on or says what stands in the way. */
  check(accountId: string): void {
    void this.routingService.navigateToLoading({
      load: () => this.loadAndCheck(accountId),
      loadedAction: (next) => {
        // A string is a page key, an object is a dialog; loadAndCheck returns nothing else.
        if (typeof next === 'string') {
          return this.routingService.navigateForward(next);
        }
        // noErrors means that the account is already gone, so there is no closing page worth going
        // back to.
        return next === closeAccountResultDialogs.noErrors
          ? this.leaveAndShow(next)
          : this.goBackAndShow(next);
      },
    });
  }

  /** `hasFailedBefore` is asked after a failure without a reason that we know. */
  close({ id: accountId, type }: Account, hasFailedBefore: () => boolean): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Closing your account...',
      // The closing runs through the store: one action asks for it, the other two report its end.
      // The receiver is read here, before leaveAndShow resets the closing state.
      load: () =>
        this.successOf(
          AccountsActions.closeAccount({
            payload: { accountId, accountIdToTransferOutstandingBalance: this.receiver() },
          }),
          AccountsActions.closeAccountSuccess,
          AccountsActions.closeAccountError,
        ),
      loadedAction: () => {
        // Drops the closed account from the order: [a, b, c] without b becomes [a, c]. Not
        // awaited, so the dialog doesn't wait for it.
        void this.accountOrder.change((order) => order.filter((id) => id !== accountId));
        const { noErrors, noErrorsSpend } = closeAccountResultDialogs;
        return this.leaveAndShow(type === AccountType.Transaction ? noErrorsSpend : noErrors);
      },
      errorAction: (error) => this.explain(error as CallError, hasFailedBefore),
    });
  }

  /** The next page, or why there is none. */
  private async loadAndCheck(accountId: string): Promise<string | DialogData> {
    const options = { limit: transactionsPageSize, pageId: '', query: '' };
    // Both requests run side by side and both must succeed: if either fails, the promise rejects
    // and no next page is chosen.
    const [{ internalAccounts }, { transactions }] = await firstValueFrom(
      forkJoin([
        this.accountService.getHeldAccounts(),
        this.transactionsService.getAccountTransactions(accountId, ownBankId, options),
      ]),
    );
    // Dispatched ahead of the decision, so the store hears of the fetched list whichever way the
    // check ends.
    this.store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: internalAccounts }));
    const account = internalAccounts.find(({ id }) => id === accountId);
    if (!account) {
      return closeAccountResultDialogs.noErrors; // another phone was quicker
    }
    const { errorAccountOverdrawn, errorPendingTransactions } = closeAccountResultDialogs;
    // Obstacles come before the balance: with pending transactions nobody is asked for a receiving
    // account, even if $50 is left.
    switch (obstacleToClosing(account, transactions)) {
      case 'pending':
        return errorPendingTransactions;
      case 'overdrawn':
        return errorAccountOverdrawn;
      default: {
        // Missing figures count as 0. Available 0 with current 20 still asks for a receiving
        // account; 0 and 0 goes straight to the reason.
        const { available = 0, current = 0 } = account.balance ?? {};
        return available > 0 || current > 0
          ? PageKey.AccountCloseOutstandingBalance
          : PageKey.AccountCloseOneLastThingPage;
      }
    }
  }

  private explain({ code }: CallError, hasFailedBefore: () => boolean): Promise<void> {
    const dialog = dialogOfCode[code];
    if (dialog) {
      return this.leaveAndShow(dialog);
    }
    // The order of the two tests matters: the page's callback also records the failure, so it is
    // asked only when the code doesn't settle the matter. The first unknown failure leads back for
    // another try, the second to the contact dialog.
    return code === CloseAccountErrorCode.CALL_CONTACT_CENTRE || hasFailedBefore()
      ? this.leaveAndShow(this.contactDialog())
      : this.goBackAndShow(closeAccountResultDialogs.catchAllError);
  }

  private contactDialog(): DialogData {
    const dialog = { icon: 'alert', type: 'error', message: '' } as const;
    const later = "I'll do it later";
    return this.featureFlagService.isFeatureEnabled('replaceCallUsWithChat')
      ? {
          ...dialog,
          title: "You'll need to chat with us to close this account",
          buttonsStacked: true,
          buttons: [
            {
              text: 'Chat with us',
              role: 'cancel',
              handler: () => this.chatService.openChat(ChatSourcePage.CloseAccountNotAllowed),
            },
            { text: later, role: 'cancel', secondary: true },
          ],
        }
      : {
          ...dialog,
          dialogComponent: DialogCallUsComponent,
          title: "You'll need to call us to close this account",
          secondaryButtonText: later,
        };
  }

  private async leaveAndShow(dialog: DialogData): Promise<void> {
    // Each step waits for the one before, so the dialog opens over the root page and not over a
    // closing step that is being left.
    await this.routingService.navigateToRoot();
    this.store.dispatch(AccountsActions.closeAccountReset());
    await this.dialogService.show(dialog);
  }

  /**
   * Unlike leaveAndShow it doesn't reset the closing state, so the chosen receiving account is
   * kept for another try.
   */
  private async goBackAndShow(dialog: DialogData): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(dialog);
  }
}
