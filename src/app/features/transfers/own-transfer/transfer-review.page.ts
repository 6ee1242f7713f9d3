/*
 * Shows the transfer held in the store and sends it, at once or as a schedule, behind a loading
 * page. The schedule options decide which way it goes, and that decision is passed along from
 * submit to the end. Both ways yield an Outcome, which leads to succeed or fail; these either
 * leave the flow, which resets the transfer and schedule state, or come back here with an error
 * that can be retried. What needs the transfer must read it before that reset.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import type { ErrorText } from '../../../core/errors/error-code-message';
import { isSameJson } from '../../../core/helpers/with-changes';
import { DefaultCurrency } from '../../../core/model/money';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectOutcome } from '../../../core/store/outcome';
import { UiActions } from '../../../core/store/ui.slice';
import { AnalyticsCategory, AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { leaveReview } from '../../../data/payments/leave-review';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import {
  dialogIfMade,
  failureOf,
  type PaymentFailure,
} from '../../../data/payments/payment-failure';
import { getScheduleTrackingLabel } from '../../../data/payments/schedule-date-helpers';
import { SavingsGoalActionService } from '../../../data/savings-goals/savings-goal-action.service';
import { openScheduledPayments } from '../../../data/scheduled-payments/open-scheduled-payments';
import { scheduledPaymentRequestBuilders } from '../../../data/scheduled-payments/scheduled-payment-request-builders';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import { scheduledPaymentsSlice } from '../../../data/scheduled-payments/scheduled-payments.slice';
import type { ScheduledRecurringOptions } from '../../../data/scheduled-payments/scheduled-transfer';
import type { TransferRequest } from '../../../data/transfers/transfer';
import { TransfersActions } from '../../../data/transfers/transfers.actions';
import { transfersSelectors } from '../../../data/transfers/transfers.selectors';
import { AbbreviationComponent } from '../../../design-system/display/abbreviation/abbreviation.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { ReviewPaymentComponent } from '../../../design-system/display/review-payment/review-payment.component';
import { ScheduleRecurringButtonsComponent } from '../../../design-system/display/schedule/schedule-recurring-buttons.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ToggleTileComponent } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { TopUpService } from './top-up.service';
import { transferFlowTexts } from './transfer-flow-texts';

/**
 * The status tells success from failure once loading is over. An immediate transfer is sent
 * without an id.
 */
type Outcome =
  | PaymentFailure
  /** With the id of a schedule. */
  | { status: 'sent'; transferId?: string };

/** The last look at a transfer between own accounts before it goes out, now or on a date. */
@Component({
  selector: 'page-transfer-review',
  imports: [
    AbbreviationComponent,
    AccountNumberPipe,
    ActionPageComponent,
    ButtonComponent,
    IconComponent,
    ReadDigitsDirective,
    ReviewPaymentComponent,
    ScheduleRecurringButtonsComponent,
    ToggleTileComponent,
  ],
  templateUrl: './transfer-review.page.html',
  styleUrl: './transfer-review.page.scss',
})
export class TransferReviewPage {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly savingsGoalActionService = inject(SavingsGoalActionService);

  /**
   * Can be read only once the view has been rendered; before that Angular throws.
   */
  private readonly scheduleButtons = viewChild.required(ScheduleRecurringButtonsComponent);

  protected readonly transfer = this.store.selectSignal(transfersSelectors.selectTransfersState);
  protected readonly from = this.store.selectSignal(transfersSelectors.selectTransferFromAccount);
  protected readonly to = this.store.selectSignal(transfersSelectors.selectTransferToAccount);
  protected readonly options = this.store.selectSignal(
    scheduledPaymentsSlice.selectScheduledRecurringOptions,
  );
  protected readonly isScheduled = computed(() =>
    scheduledPaymentRequestBuilders.isScheduledPayment(this.options()),
  );
  protected readonly texts = computed(
    () => transferFlowTexts[this.isScheduled() ? 'scheduled' : 'immediate'],
  );
  protected readonly parties = computed(() => [
    { title: 'To', account: this.to() },
    { title: 'From', account: this.from() },
  ]);

  /** A top-up goes out at once, with no words of the customer's. */
  protected readonly isTopUp = !!inject(TopUpService).accountId();
  private readonly alerts = this.store.selectSignal(accountsFeature.selectMinimumBalanceAlerts);
  private readonly alert = computed(() =>
    this.alerts().find(({ accountId }) => accountId === this.to()?.id),
  );
  /**
   * Starts as true only if the alert already holds both a payer and an amount. It is a copy of
   * that moment: an alert that changes later doesn't move it. The fields it reads have to be
   * declared above it.
   */
  protected readonly remembersTopUp = signal(
    !!this.alert()?.preselectedFromAccountId && !!this.alert()?.preselectedAmount,
  );

  protected cancel(): void {
    void leaveReview(this.routingService, this.transfer().repeatTransfer);
  }

  protected editDescription(): void {
    void this.routingService.navigateForward(PageKey.TransferDescriptionPage);
  }

  protected chooseDate(): void {
    // Without options there is no earlier choice of frequency to take back.
    const options = this.options();
    if (options) {
      // The way through the calendar also asks again how the transfer repeats.
      this.schedule({ ...options, isFrequencySelected: false });
    }
    void this.scheduleButtons().scheduleClicked();
  }

  protected schedule(payload: ScheduledRecurringOptions): void {
    this.store.dispatch(ScheduledPaymentsActions.setScheduledRecurringOptions({ payload }));
  }

  protected submit(): void {
    // The request builders below rely on both accounts being there, so this check has to come
    // first.
    if (!this.from() || !this.to()) {
      this.cancel(); // another phone has closed the account
      return;
    }
    // Fixed here for the whole attempt, so that request, messages and destination agree even if
    // the options in the store change meanwhile.
    const isScheduled = this.isScheduled();
    // Asked again at the moment of sending, as the page may have been open past the chosen day.
    // The customer stays here and can pick another.
    if (isScheduled && scheduledPaymentRequestBuilders.hasDayPassed(this.options())) {
      void this.dialogService.show(PaymentDialog.datePassedDialog);
      return;
    }
    this.trackingService.trackButton('Transfer Review Confirmed');
    void this.routingService.navigateToLoading<Outcome>({
      backgroundColor: 'color-purple-darker',
      loadingText: this.texts().loading,
      load: () => (isScheduled ? this.scheduleTransfer() : this.send()),
      // A failure can arrive as an outcome with another status or as a thrown error, which
      // failureOf turns into the same shape. Both end in fail.
      loadedAction: (outcome) =>
        outcome.status === 'sent'
          ? this.succeed(isScheduled, outcome.transferId)
          : this.fail(outcome, isScheduled),
      errorAction: (error) => this.fail(failureOf(error), isScheduled),
    });
  }

  private async send(): Promise<Outcome> {
    const outcome = await this.outcomeOf(
      TransfersActions.createTransfer({ payload: this.buildRequest() }),
      TransfersActions.createTransferSuccess,
      TransfersActions.createTransferError,
    );
    // Failures carry a status and are handed on as they are; an answer without one means the
    // transfer was created.
    return 'status' in outcome ? outcome : { status: 'sent' };
  }

  private async scheduleTransfer(): Promise<Outcome> {
    const { amount, description, toAccountNumber } = this.transfer();
    // The options are there, since submit comes this way only when they make up a schedule.
    const { endDate, frequency, numberOfTransfers, transferDate } = this.options()!;
    const request = scheduledPaymentRequestBuilders.cleanScheduledRequest({
      amount,
      description: description || transferFlowTexts.defaultDescription,
      toAccountNumber: toAccountNumber ?? this.to()!.number,
      ...{ endDate, frequency, numberOfTransfers, transferDate },
    });
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.scheduledTransfer,
      'create',
      getScheduleTrackingLabel(endDate, frequency, numberOfTransfers),
    );
    // The request holds the account number of the receiver, while the ids of both accounts travel
    // beside it in the payload.
    const outcome = await this.outcomeOf(
      ScheduledPaymentsActions.createScheduledTransfer({
        payload: {
          amount: amount!,
          fromAccountId: this.from()!.id,
          toAccountId: this.to()!.id,
          request,
        },
      }),
      ScheduledPaymentsActions.createScheduledTransferSuccess,
      ScheduledPaymentsActions.createScheduledTransferError,
    );
    return 'status' in outcome
      ? outcome
      : { status: 'sent', transferId: outcome.payload.transferId };
  }

  /**
   * Builds the request for an immediate transfer; amount and both accounts must be set. An empty
   * description falls back to the default, like a missing one.
   */
  private buildRequest(): TransferRequest {
    const { amount, description } = this.transfer();
    return {
      amount: amount!,
      fromAccountId: this.from()!.id,
      toAccountId: this.to()!.id,
      currency: DefaultCurrency,
      description: description || transferFlowTexts.defaultDescription,
      paymentRequestId: crypto.randomUUID(),
      reference: Math.random().toFixed(5).slice(-5),
      resolved: { servicer: 'VORNESK1XXX', services: [] },
    };
  }

  /**
   * The top-up and the savings goals are looked after before leave, because both need the accounts
   * of the transfer and leave resets it. rememberTopUp is not awaited, but it has read what it
   * needs by its first pause.
   */
  private async succeed(isScheduled: boolean, transferId?: string): Promise<void> {
    const { done } = transferFlowTexts[isScheduled ? 'scheduled' : 'immediate'];
    void this.rememberTopUp();
    this.trackingService.trackButton(
      'Successful Transfer Completed',
      `${isScheduled ? 'Scheduled' : 'Immediate'} transfer completed`,
    );
    if (isScheduled) {
      this.followSavingsGoals();
    }
    await this.leave(isScheduled, done, transferId);
  }

  private async fail(
    failure: PaymentFailure<string | ErrorText>,
    isScheduled: boolean,
  ): Promise<void> {
    const { scheduleUnconfirmedDialog, transferUnconfirmedDialog } = PaymentDialog;
    // A dialog here means the customer leaves as after a success and is offered no retry, which
    // could send the money a second time. Without one, the error is shown on this page.
    const dialog = dialogIfMade(
      failure,
      isScheduled ? scheduleUnconfirmedDialog : transferUnconfirmedDialog,
    );
    if (dialog) {
      return this.leave(isScheduled, dialog);
    }
    // Back from the loading page first, so that the error appears over the review.
    await this.routingService.navigateBackward();
    await this.criticalErrorService.show({
      error: failure.payload,
      retryable: true,
      // Goes through submit again, so closed accounts and a passed day are checked anew.
      retry: () => this.submit(),
    });
  }

  /**
   * The order matters: the goal is read from the transfer, so it is saved before the resets, and
   * the resets wait until the navigation is over. The dialog comes last, over the page the
   * customer ends up on.
   */
  private async leave(
    toSchedules: boolean,
    dialog: DialogData,
    transferId?: string,
  ): Promise<void> {
    // The loading page is still there: whoever has gone on would be told over something else.
    await this.saveGoal(transferId);
    if (toSchedules) {
      await openScheduledPayments(this.routingService);
    } else {
      await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    }
    this.store.dispatch(TransfersActions.resetTransferState());
    this.store.dispatch(ScheduledPaymentsActions.resetScheduledPaymentState());
    await this.dialogService.show(dialog);
  }

  /** The customer has set the target, whatever became of the transfer that is to feed it. */
  private async saveGoal(transferId?: string): Promise<void> {
    const { savingsGoal } = this.transfer();
    if (!savingsGoal) {
      return;
    }
    if (transferId) {
      this.trackingService.trackAnonymousEvent(
        AnalyticsCategory.savingsGoal,
        'Set scheduled transfer',
        'init',
      );
    }
    // The id is added only if there is one. Otherwise nothing is spread, and an id the goal
    // already holds stays as it is.
    await this.savingsGoalActionService.updateOrCreateGoal({
      ...savingsGoal,
      ...(transferId && { transferId }),
    });
  }

  /** No page waits for it. The alert may have been changed or ended on another phone since the top-up began. */
  private async rememberTopUp(): Promise<void> {
    // Accounts and amount are read before the wait below; by the time the answer comes, leave may
    // have reset the transfer.
    const [accountId, preselectedFromAccountId] = [this.to()?.id, this.from()?.id];
    const preselectedAmount = this.transfer().amount!;
    if (!this.isTopUp || !this.remembersTopUp()) {
      return;
    }
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.actionSuccess,
      'Top up actioned for account',
    );
    await this.outcomeOf(
      AccountsActions.getMinimumBalanceAlerts(),
      AccountsActions.getMinimumBalanceAlertsSuccess,
      AccountsActions.getMinimumBalanceAlertsError,
    );
    // Looks again after the fresh answer. If the alert held 90 and the customer sent 100 from the
    // same account, it is updated to 100; if nothing differs or the alert is gone, no update goes
    // out.
    const alert = this.alerts().find((held) => held.accountId === accountId);
    const payload = { ...alert!, preselectedAmount, preselectedFromAccountId };
    if (alert && !isSameJson(alert, payload)) {
      this.store.dispatch(AccountsActions.updateMinimumBalanceAlert({ payload }));
    }
  }

  /**
   * Concerns the goal of the account that pays, not of the one that receives. Without a goal
   * nothing is dispatched.
   */
  private followSavingsGoals(): void {
    const goals = this.store.selectSignal(accountsFeature.selectSavingsGoals)();
    const goal = goals.find(({ accountId }) => accountId === this.from()?.id);
    if (goal) {
      this.store.dispatch(UiActions.manageSavingsGoalsAchievedState({ payload: goal.goalId }));
    }
  }
}
