/*
 * Turns a followed low balance alert into a prepared transfer in the store, or sends the customer
 * to the account's transactions when no top-up is needed. The account comes from the state of the
 * current navigation, the alert and the balances from store signals read at the time of the call.
 * So the answers about accounts and alerts must be in the store before prepare runs, which
 * topUpGuard waits for.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import { TransfersActions } from '../../../data/transfers/transfers.actions';

/** The transfer that a low balance alert offers to those who follow its link. */
@Service()
export class TopUpService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);

  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly alerts = this.store.selectSignal(accountsFeature.selectMinimumBalanceAlerts);

  /** The account with the alert; null when the page was opened in another way. */
  accountId(): string | null {
    return this.routingService.getCurrentNavigationStateValue('isDeeplink', false)
      ? this.routingService.getCurrentNavigationStateValue<string>('account_id')
      : null;
  }

  /** Fills in the transfer. An account that has enough again shows its transactions instead. */
  prepare(): boolean {
    const accountId = this.accountId();
    const isNeeded = this.fillIn(accountId);
    // Returning false makes the guard stop the navigation under way; this one puts the
    // transactions on top of the account list, so that going back leads there.
    if (!isNeeded) {
      void this.routingService.setNavigationStackAndNavigate([
        { url: PageKey.AccountListPage, isRoot: true },
        {
          url: PageKey.AccountTransactionsPage,
          isRoot: false,
          navigationOptions: { state: { account_id: accountId } },
        },
      ]);
    }
    return isNeeded;
  }

  private fillIn(accountId: string | null): boolean {
    const account = this.accounts().find(({ id }) => id === accountId);
    const alert = this.alerts().find((candidate) => candidate.accountId === accountId);
    // What is not known counts as 0. An alert of 100 with 20 available leaves 80 missing; with 400
    // available it is -300, and there is nothing to top up.
    const missing = (alert?.amount ?? 0) - (account?.balance?.available ?? 0);
    if (
      !account ||
      !alert ||
      missing <= 0 ||
      !this.featureFlagService.isFeatureEnabled('minimumBalanceAlertTopUp', true)
    ) {
      return false;
    }
    // Both resets come before the choices below, or they would wipe them out again.
    this.store.dispatch(TransfersActions.resetTransferState());
    this.store.dispatch(ScheduledPaymentsActions.resetScheduledPaymentState());
    this.store.dispatch(
      TransfersActions.selectToAccount({
        payload: { accountId: account.id, accountNumber: account.number },
      }),
    );
    // Payer and amount are filled in together or not at all. Without them the receiving account
    // stays chosen, and the customer picks the rest.
    const payer = this.accounts().find(({ id }) => id === alert.preselectedFromAccountId);
    if (payer && alert.preselectedAmount && (payer.balance?.available ?? 0) >= missing) {
      this.store.dispatch(TransfersActions.selectFromAccount({ payload: payer.id }));
      this.store.dispatch(TransfersActions.setTransferAmount({ payload: alert.preselectedAmount }));
    }
    return true;
  }
}
