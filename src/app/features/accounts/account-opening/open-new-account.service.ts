/*
 * Creates an account while the loading page is shown, then leads to the account list or back to
 * where the customer came from. The load step creates the account, reloads the list and corrects
 * the name, in that order, as each step needs the one before. Success goes to finish(), which may
 * offer a savings target, and failure to showError(). The request id ties repeated tries together,
 * so that a try without an answer can be repeated without opening a second account.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import type { CallError } from '../../../core/errors/call-error';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { injectSuccess } from '../../../core/store/outcome';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountOrderService } from '../../../data/accounts/account-order.service';
import { AccountService } from '../../../data/accounts/account.service';
import { AccountType } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { CreatedAccount } from '../../../data/accounts/own-accounts';

interface NewAccount {
  label: string;
  type: AccountType;
  /** The same for every try of one account, so that a lost answer opens no second one. */
  requestId: string;
  /**
   * The analytics action under which the click, the success and the error are tracked, each with
   * its own label.
   */
  trackingAction: string;
}

/** Opens an account behind the loading page and leads on to it. */
@Service()
export class OpenNewAccountService {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly accountService = inject(AccountService);
  private readonly accountOrder = inject(AccountOrderService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  private readonly state = this.store.selectSignal(accountsFeature.selectAccountsState);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);

  /** `refused` runs when the bank said no, and not when it said nothing. */
  open(account: NewAccount, refused: () => void): void {
    // The result of load is passed to loadedAction, and a rejection inside load goes to
    // errorAction instead.
    void this.routingService.navigateToLoading({
      loadingText: 'Opening your account...',
      load: async () => {
        const { payload } = await this.create(account);
        // Has to come before giveName(), which looks for the new account in the store. Without the
        // reload it might not be found there, and the name would be left as it is.
        await this.accountService.listReloaded();
        await this.giveName(payload.accountId, account.label);
        return payload;
      },
      loadedAction: (created) => this.finish(account, created),
      errorAction: (error) => {
        // A code means that the bank answered, so the next try is a new request and needs a new
        // id. Without a code the account may have been opened after all, so the id stays the same
        // for the next try.
        if ((error as CallError).code) {
          refused();
        }
        return this.showError(account);
      },
    });
  }

  private create({ label, type, requestId, trackingAction }: NewAccount) {
    // An example for the id sent below: a request for a savings account 'Holiday' went out with id
    // A and got no answer. The customer leaves and returns, and the new page brings id B. Type and
    // label match accountRequested, so A is sent again. Had the customer typed 'Car' this time, B
    // would be sent.
    const { accountActivity, accountRequested, sourceOfFunds } = this.state();
    // Whoever got no answer may begin anew, with another page and its id.
    const isRequested = accountRequested?.type === type && accountRequested.label === label;
    // Absent values become null here, so these fields are present in the payload even when nothing
    // is known.
    const { customerId = null, userId = null } = this.storage();
    const { moneyIn = null, moneyOut = null } = accountActivity ?? {};
    this.track(trackingAction, 'Click on open account');
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.internalAccount,
      'Expected account activity',
      `Money in: ${moneyIn}, Money out: ${moneyOut}`,
    );
    // Several sources are joined by commas into one label. An empty list joins to an empty string,
    // which is replaced by the default label.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.internalAccount,
      'Source of funds',
      sourceOfFunds.join() || AnalyticsDefaultLabel,
    );
    // Turns the pair of success and error actions into a promise that load can await. With no
    // source of funds the spread gets 0 and adds nothing, so the field is left out and not sent as
    // an empty list.
    return this.successOf(
      AccountsActions.createAccount({
        payload: {
          customerId,
          userId,
          label,
          type,
          requestId: isRequested ? accountRequested.requestId : requestId,
          ...(sourceOfFunds.length && { sourceOfFunds }),
          incomingExpectedAccountActivityId: moneyIn,
          outgoingExpectedAccountActivityId: moneyOut,
        },
      }),
      AccountsActions.createAccountSuccess,
      AccountsActions.createAccountError,
    );
  }

  /** After a lost answer the next try gets the account of the first, which may have another name. */
  private async giveName(accountId: string, nickName: string): Promise<void> {
    // Suppose 'Holiday' was opened but its answer got lost, and the customer tries again on the
    // same page with 'Car'. The id is unchanged, so the account that comes back is still called
    // 'Holiday' and is renamed to 'Car'. After an ordinary first try the labels are equal and no
    // call is made.
    const opened = this.state().internalAccounts.find(({ id }) => id === accountId);
    if (opened && opened.label !== nickName) {
      await this.successOf(
        AccountsActions.renameAccount({ payload: { accountId, nickName } }),
        AccountsActions.renameAccountSuccess,
        AccountsActions.renameAccountError,
      ).catch(() => undefined); // it is open all the same
    }
  }

  private async finish({ type, trackingAction }: NewAccount, { accountId }: CreatedAccount) {
    this.track(trackingAction, 'Account was successfully opened');
    // Puts the new account last: an order of a, b becomes a, b, c. It isn't awaited, so the
    // customer doesn't wait for the order to be saved.
    void this.accountOrder.change((order) => [...order, accountId]);
    // Awaited so that the dialogs below open over the account list and not over the loading page.
    await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });

    // Setting up a target means selecting this account in the store, so it is offered only for a
    // savings account that is in the list. In the other cases a short notice without buttons is
    // the end.
    const isListed = this.state().internalAccounts.some(({ id }) => id === accountId);
    if (type !== AccountType.Savings || !isListed) {
      await this.dialogService.show({ title: 'Account opened', withButtons: false });
      return;
    }
    const answer = await this.dialogService.query({
      icon: 'coin',
      title: 'Account created successfully',
      message:
        'Do you want to set up a savings target?<br><br> Reach your savings goals faster with a target to nudge you along.',
      buttonsStacked: true,
      buttons: [{ text: 'Yes, set up' }, { text: 'No thanks', secondary: true }],
    });
    // The answer is the text of the tapped button, so this string has to stay equal to the one in
    // the buttons above. Any other answer leaves the customer on the account list.
    if (answer === 'Yes, set up') {
      await this.setUpTarget(accountId);
    }
  }

  private async setUpTarget(accountId: string): Promise<void> {
    // The account is selected before the navigation, as the paths below carry no account id.
    this.store.dispatch(AccountsActions.selectAccount({ accountId }));
    // Another account's target may still be selected.
    this.store.dispatch(AccountsActions.resetSelectedSavingsGoal());
    // Builds the whole stack at once, so that going back from the amount page leads to the
    // transactions of the account and from there to the list, as if the customer had walked that
    // way.
    await this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.AccountListPage, isRoot: true },
      { url: PageKey.AccountTransactionsPage, isRoot: false },
      { url: PageKey.AccountSavingsGoalSetAmountAndDatePage, isRoot: false },
    ]);
  }

  private async showError({ trackingAction }: NewAccount): Promise<void> {
    this.track(trackingAction, 'Error opening account');
    // Leaves the loading page first, so that the message appears over the page where the customer
    // can try again.
    await this.routingService.navigateBackward();
    await this.dialogService.show({
      type: 'error',
      message: 'Sorry, we were unable to create your account. Please try again.',
      buttons: [{ text: 'OK' }],
    });
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.internalAccount, action, label);
  }
}
