/*
 * Shows how one pay will be shared out and, once confirmed, sends the transfers. The pay and its
 * split come from modal data or from navigation state, and the rows, the remainder and the notice
 * are computed from them together with the accounts in the store. makeTransfers checks the rows,
 * dismisses the sheet if there is one, and hands the request to the loading page. That page's
 * callbacks then remember the split where needed and leave for the account list, so they run after
 * the sheet has been dismissed.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { currencyHelpers } from '../../core/helpers/currency-helpers';
import { DialogService } from '../../core/overlays/dialog.service';
import { ModalService } from '../../core/overlays/modal.service';
import { MODAL_DATA } from '../../core/overlays/overlay-components';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { CommonActions } from '../../core/store/common.actions';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { accountsFeature } from '../../data/accounts/accounts.slice';
import { InsightsActions } from '../../data/insights/insights.actions';
import { percentageText, verifyExistingAllocation } from '../../data/set-aside/income-shares';
import {
  MoneySystemPreferencesStore,
  type SplitOutcome,
} from '../../data/set-aside/money-system-preferences.store';
import { type SetAsideAllocation, SetAsideAllocationType } from '../../data/set-aside/set-aside';
import type { Transaction } from '../../data/transactions/transaction';
import { transactionHelpers } from '../../data/transactions/transaction-helpers';
import { InfoBoxComponent } from '../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { remainder, splitRows } from './split-rows';

/** What the page is opened with: by the page before it, or as a sheet over a pay. */
export interface SplitToConfirm {
  setAsideAllocation: SetAsideAllocation;
  sourceTransaction: Transaction;
  /** The customer wants the same split to be offered for the next pay. */
  rememberSplit: boolean;
}

/** Closes the sheet when the customer wants another split. */
export const editSplit = 'edit';

/** The last look before the money moves. */
@Component({
  selector: 'page-set-aside-confirmation',
  imports: [ActionPageComponent, ButtonComponent, InfoBoxComponent],
  templateUrl: './set-aside-confirmation.page.html',
  styleUrl: './set-aside-confirmation.page.scss',
})
export class SetAsideConfirmationPage {
  static readonly modalName = 'SetAsideConfirmationPage';

  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  protected readonly splitStore = inject(MoneySystemPreferencesStore);

  /** Only a sheet brings data of its own. */
  private readonly sheet = inject<SplitToConfirm | null>(MODAL_DATA, { optional: true });
  /**
   * Decides how the page closes, whether an error notice blocks the transfers, and whether a
   * dismissal has to come before the loading page.
   */
  protected readonly isModal = !!this.sheet;
  /**
   * Field initialisers run from top to bottom, so this has to stay above the fields that read it,
   * starting with pay.
   */
  private readonly opened =
    this.sheet ??
    (this.routingService.getCurrentNavigationOptions()?.state as unknown as SplitToConfirm);

  private readonly pay = this.opened.sourceTransaction;
  /**
   * A missing amount counts as 0, and a split with positive dollars is then turned down in
   * makeTransfers.
   */
  protected readonly budget = Number(this.pay.value?.amount ?? 0);
  protected readonly payer = transactionHelpers.getTransactionGroupItemDescription(this.pay);
  protected readonly isPercentage =
    this.opened.setAsideAllocation.selected === SetAsideAllocationType.Percentage;

  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly closedAccounts = this.store.selectSignal(
    accountsFeature.selectClosedInternalAccounts,
  );
  /**
   * Follows the store: when the account list changes, the rows are worked out again. While that
   * list is empty there are no rows, and makeTransfers stops at its check for an empty list.
   */
  protected readonly rows = computed(() =>
    splitRows(this.opened.setAsideAllocation, this.budget, this.accounts()),
  );
  protected readonly rest = computed(() => remainder(this.rows(), this.budget));
  protected readonly sourceAccountName = computed(() => {
    const account = this.accounts().find(({ id }) => id === this.pay.accountId);
    return account?.label ?? '';
  });

  /**
   * A snapshot of the first saved split, taken when the page opens. remember() uses it to tell a
   * first save from a replacement.
   */
  private readonly saved = this.splitStore.moneySystemPreferences()[0];
  /**
   * Has two uses besides display: an error stops the transfers in the sheet, and a notice of
   * whatever kind makes remember() save the split even if the customer did not ask for it.
   */
  protected readonly notice = computed(() =>
    verifyExistingAllocation(this.saved, this.pay, this.closedAccounts()),
  );
  /** Why nothing was sent. */
  protected readonly error = signal<string | null>(null);

  protected readonly money = (amount: number) => currencyHelpers.formatToCurrency(amount);
  protected readonly percentageText = percentageText;

  protected async makeTransfers(): Promise<void> {
    // Only the sheet is held back by an error notice. On the routed page the customer can go
    // ahead, and the notice then leads to a new saved split.
    if (this.isModal && this.notice()?.infoType === 'error') {
      return;
    }
    const amounts = this.rows()
      .filter(({ accountId, allocatedAmount }) => {
        // A share of 0 needs no transfer, and a share for the account the pay landed in just stays
        // there. With the pay in A and shares of 200 for A, 300 for B and 0 for C, only the 300
        // for B is sent.
        return allocatedAmount > 0 && accountId !== this.pay.accountId;
      })
      .map(({ accountId, allocatedAmount }) => ({ accountId, amount: allocatedAmount }));
    if (amounts.length === 0) {
      this.error.set('Enter amount into at least one of your accounts.');
      return;
    }
    // The total is the larger of the summed shares and the pay, so it passes the budget only when
    // the shares are too high. For a pay of 1000, shares of 900 give 1000 and go through, while
    // shares of 1200 give 1200 and stop here. The sum covers the row of the source account too,
    // although that one was filtered out above.
    if (this.rest().total > this.budget) {
      this.error.set(
        'Income can’t cover your split. Edit your split to make sure your accounts are covered.',
      );
      return;
    }
    if (this.isModal) {
      // Or it would lie over the loading page, with its button.
      await this.modalService.dismiss();
    }
    const split = {
      transactionId: this.pay.id,
      // The saved split names the account of an earlier pay.
      sourceAccountId: this.pay.accountId,
      amounts,
    };
    // The split is remembered for each outcome that comes back, even one that reports failed
    // payments. If the request itself fails, leave() gets no outcome and nothing is remembered.
    void this.routingService.navigateToLoading({
      loadingText: 'Sorting money...',
      load: () => this.splitStore.splitIncomePayment(split),
      loadedAction: (outcome) => {
        this.remember();
        return this.leave(outcome);
      },
      errorAction: () => this.leave(),
    });
  }

  protected cancel(): void {
    this.track(AnalyticsEventType.buttonClick, 'cancel button');
    this.close();
  }

  protected editSetAside(): void {
    this.track(AnalyticsEventType.buttonClick, 'edit split button');
    this.close(editSplit);
  }

  /**
   * The result reaches whoever opened the sheet through its dismissal. On the routed page it is
   * dropped, because going back is already the way to another split.
   */
  private close(result?: string): void {
    if (this.isModal) {
      void this.modalService.dismiss(result);
    } else {
      void this.routingService.navigateBackward();
    }
  }

  /** Also after a failure: some of the payments may have been made. */
  private async leave(outcome?: SplitOutcome): Promise<void> {
    // The accounts and insights in the store date from before the transfers, so they are requested
    // again before the account list is shown.
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(AccountsActions.getInternalAccounts());
    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
    this.splitStore.resetIncomeSplitState();
    // Awaited so that the dialogs below open after the account list has been reached.
    await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    // A function, because the branches start the survey at different moments: after the success
    // dialog's show() has resolved, or when OK is pressed in the error dialog.
    const survey = () =>
      this.store.dispatch(
        CommonActions.triggerSurvey({ payload: { delay: 3000, event: 'SplitIncome' } }),
      );
    // Without an outcome the comparison is undefined === 0, which is false, so a failed request
    // ends in the same error dialog as an outcome with failed payments.
    if (outcome?.failed === 0) {
      const title = 'Income split';
      await this.dialogService.show(
        outcome.isRepeated
          ? { title, message: "We didn't resend what had already gone through." }
          : { title, withButtons: false },
      );
      survey();
    } else {
      await this.dialogService.show({
        type: 'error',
        title: 'There was an issue splitting your income',
        message: 'Check your transfers. Some or all may not have gone through.',
        buttons: [{ text: 'OK', role: 'cancel', handler: survey }],
      });
    }
  }

  /** A saved split that no longer fitted is replaced, too. */
  private remember(): void {
    // The split income tile opens the sheet with rememberSplit set to false, so from there only a
    // notice leads to a save.
    if (!this.opened.rememberSplit && !this.notice()) {
      return;
    }
    const { setAsideAllocation } = this.opened;
    const { selected } = setAsideAllocation;
    this.track(AnalyticsEventType.actionSuccess, 'remember split on save', selected);
    if (!this.saved) {
      this.splitStore.rememberSplit(setAsideAllocation);
      return;
    }
    // Built from the rows, so accounts that are gone drop out, and the source account and total
    // become those of this pay. A fixed split is saved without percentages because splitRows
    // prefers a stored percentage to a computed one, and would go on showing this pay's percentage
    // for a later pay of another size.
    this.splitStore.rememberSplit({
      allocations: this.rows()
        .filter(({ accountId }) => accountId !== this.pay.accountId)
        .map(({ accountId, allocatedAmount, allocatedPercentage }) => ({
          accountId,
          allocatedAmount,
          ...(this.isPercentage && { allocatedPercentage }),
        })),
      selected,
      sourceAccountId: this.pay.accountId,
      totalAmount: this.budget,
    });
  }

  private track(event: AnalyticsEventType, what: string, details?: string): void {
    this.trackingService.trackNamedEvent(event, `Set aside confirmation page ${what}`, details);
  }
}
