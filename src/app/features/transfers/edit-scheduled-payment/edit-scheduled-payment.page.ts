/*
 * Shows the selected scheduled payment with the edits made so far, and sends them when the
 * customer confirms. The edits live in the store, where this page and the pages it opens put them.
 * On update, a request built from the edits is compared with one built from the payment as it was:
 * if they are equal, a dialog asks whether to keep it. Otherwise send() runs behind a loading page
 * and gives an Outcome, and finish() decides from it where to go and what to show. A savings goal
 * in the edit state is saved along the way.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ScheduledFrequency } from '../../../core/model/dates';
import { AmountSign } from '../../../core/model/money';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectOutcome } from '../../../core/store/outcome';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectSavingsGoalsTransferIds } from '../../../data/accounts/accounts.selectors';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectSelectedScheduled,
  selectSelectedScheduledAccount,
} from '../../../data/insights/insights.selectors';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import { dialogIfMade } from '../../../data/payments/payment-failure';
import { ScheduledTransactionType } from '../../../data/payments/payments';
import { getScheduleTrackingLabel } from '../../../data/payments/schedule-date-helpers';
import { SavingsGoalActionService } from '../../../data/savings-goals/savings-goal-action.service';
import {
  EditScheduledPaymentActions,
  editScheduledPaymentSlice,
} from '../../../data/scheduled-payments/edit-scheduled-payment.slice';
import { MbScheduledPaymentsService } from '../../../data/scheduled-payments/mb-scheduled-payments.service';
import {
  getScheduledKindWord,
  scheduledPaymentHelpers,
} from '../../../data/scheduled-payments/scheduled-payment-helpers';
import type {
  ScheduledRecurringOptions,
  ScheduledTransfer,
} from '../../../data/scheduled-payments/scheduled-transfer';
import { money } from '../../../design-system/display/money';
import { ScheduleRecurringButtonsComponent } from '../../../design-system/display/schedule/schedule-recurring-buttons.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { TextButtonComponent } from '../../../design-system/foundation/button/text-button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

const { buildEditScheduledPaymentRequest, getScheduledPayeeLabel, toScheduledOptions } =
  scheduledPaymentHelpers;

/**
 * Told apart by which key is there, so no two kinds may share one. An undefined `payment` is still
 * a success: the edit went through, but the refreshed list has no payment with its id.
 */
type Outcome =
  | { error: string }
  /** Only the list has the payment as it is: it may have changed, and have another id. */
  | { listWith: DialogData }
  | { payment: ScheduledTransfer | undefined };

/** A scheduled payment in one sentence, each part of which can be changed. */
@Component({
  selector: 'app-edit-scheduled-payment',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    ButtonComponent,
    IconComponent,
    ScheduleRecurringButtonsComponent,
    TextButtonComponent,
  ],
  templateUrl: './edit-scheduled-payment.page.html',
  styleUrl: './edit-scheduled-payment.page.scss',
})
export class EditScheduledPaymentPage {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly scheduledPaymentsService = inject(MbScheduledPaymentsService);
  private readonly savingsGoalActionService = inject(SavingsGoalActionService);

  protected readonly payment = this.store.selectSignal(selectSelectedScheduled);
  protected readonly account = this.store.selectSignal(selectSelectedScheduledAccount);
  private readonly savingsGoalsTransferIds = this.store.selectSignal(selectSavingsGoalsTransferIds);
  private readonly changes = this.store.selectSignal(
    editScheduledPaymentSlice.selectEditScheduledPaymentState,
  );

  protected readonly heading = computed(() => {
    const payment = this.payment();
    return payment ? `Edit scheduled ${getScheduledKindWord(payment)}` : '';
  });
  protected readonly amount = computed(() =>
    money(this.changes().updatedPaymentAmount, this.account()?.balance?.currency, AmountSign.none),
  );
  /**
   * This and the computed values below that assert a payment run only when they are read, so a
   * payment has to be selected by then. The heading copes without one.
   */
  protected readonly payee = computed(() => getScheduledPayeeLabel(this.payment()!));
  /**
   * Empty parts are left out with their space: 'Rent' without a reference gives 'Rent', and
   * neither gives an empty string.
   */
  protected readonly purpose = computed(() => {
    const { updatedDescription, updatedReference } = this.changes();
    return [updatedDescription, updatedReference].filter(Boolean).join(' ');
  });
  protected readonly schedule = computed(() => this.changes().updatedRecurringOptions);
  /** A bill that is paid once has a reference for that bill alone. */
  protected readonly canRepeat = computed(() => {
    // A Bpay payment with no frequency, or with Never, gives false. A monthly one gives true, as
    // it repeats already, and so does any other type of payment.
    const { frequency, transactionType } = this.payment()!;
    const repeats = !!frequency && frequency !== ScheduledFrequency.Never;
    return repeats || transactionType !== ScheduledTransactionType.Bpay;
  });
  /**
   * Looked up once, when the page is created.
   */
  private readonly goalsCanBeFed = inject(FeatureFlagService).isFeatureEnabled(
    'savingsGoalsScheduledTransfers',
  );
  protected readonly feedsSavingsGoal = computed(
    () => this.goalsCanBeFed && this.savingsGoalsTransferIds().includes(this.payment()!.transferId),
  );

  protected setSchedule(payload: ScheduledRecurringOptions): void {
    this.store.dispatch(EditScheduledPaymentActions.addUpdatedRecurringOptions({ payload }));
  }

  protected editAmount(): void {
    void this.routingService.navigateForward(PageKey.InsightsEditScheduledPaymentAmountAndFrom);
  }

  protected editDescription(): void {
    void this.routingService.navigateForward(PageKey.InsightsEditScheduledPaymentDescription);
  }

  /**
   * Needs the payment, its account and a schedule in the store. Sending starts only if the two
   * requests differ.
   */
  protected update(): void {
    const payment = this.payment()!;
    const { description, transferAmount, transferReference } = payment;
    const { updatedDescription, updatedPaymentAmount, updatedReference } = this.changes();
    // Account and transfer id are the same in both requests, so a difference can only come from
    // the four arguments. The amount is made a number, or '410.00' from the field would differ
    // from a stored 410.
    const build = (
      amount: string | number | null,
      description: string | null | undefined,
      reference: string | null | undefined,
      schedule: ScheduledRecurringOptions,
    ) =>
      buildEditScheduledPaymentRequest(
        this.account()!.id,
        Number(amount),
        description,
        reference,
        schedule,
        payment.transferId,
      );
    const edited = build(
      updatedPaymentAmount,
      updatedDescription,
      // The page leaves out a reference that the description repeats: the payee gets it as long as both are the same.
      updatedReference ?? (updatedDescription === description ? transferReference : null),
      this.schedule()!,
    );
    // The stored payment has its schedule in another form, and toScheduledOptions brings it into
    // the one that the edit state uses.
    const before = build(
      transferAmount,
      description,
      transferReference,
      toScheduledOptions(payment),
    );
    // The text depends on the order of keys and on the types of values, so both sides have to come
    // from the same builder. A key that is undefined counts as absent.
    if (JSON.stringify(edited) === JSON.stringify(before)) {
      this.askWhetherToKeep();
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText: 'Updating payment...',
      load: () => this.send(payment, edited),
      loadedAction: (outcome) => this.finish(outcome),
    });
  }

  /**
   * Does the work behind the loading page and leaves navigation to finish(). The order matters:
   * first the check that the payment is still current, then the edit, then the savings goal, which
   * may need the new transfer id, and last the refreshed list.
   */
  private async send(
    payment: ScheduledTransfer,
    payload: ReturnType<typeof buildEditScheduledPaymentRequest>,
  ): Promise<Outcome> {
    const { endDate, frequency, numberOfTransfers } = this.schedule()!;
    this.trackingService.trackAnonymousEvent(
      `Scheduled ${getScheduledKindWord(payment)}`,
      'edit',
      getScheduleTrackingLabel(endDate, frequency, numberOfTransfers),
    );
    // What has gone out since would go out again today, with the date that this phone still knows.
    if (await this.scheduledPaymentsService.isOutdated(payment)) {
      return this.leaveToList(PaymentDialog.scheduleChangedDialog);
    }
    const outcome = await this.outcomeOf(
      payment.transactionType === ScheduledTransactionType.Bpay
        ? EditScheduledPaymentActions.editScheduledBpay({ payload })
        : EditScheduledPaymentActions.editScheduledTransfer({ payload }),
      EditScheduledPaymentActions.editScheduledPaymentSuccess,
      EditScheduledPaymentActions.editScheduledPaymentError,
    );
    // Only the error has a status. Its payload is the message, while that of the success holds the
    // transfer id.
    if ('status' in outcome) {
      const { scheduleChangedDialog, scheduleUnconfirmedDialog } = PaymentDialog;
      // An error does not prove that nothing changed. dialogIfMade is asked first, and only if it
      // gives no dialog is the payment checked again, since it may have become outdated after the
      // first check. When neither gives a dialog, the customer gets the plain error and can stay
      // with the edit.
      const dialog =
        dialogIfMade(outcome, scheduleUnconfirmedDialog) ??
        ((await this.scheduledPaymentsService.isOutdated(payment)) ? scheduleChangedDialog : null);
      return dialog ? this.leaveToList(dialog) : { error: outcome.payload };
    }
    // May differ from the id that the payment had, so what refers to the payment has to be given
    // the new one. If it is empty, a goal in the edit state keeps the transfer id it has. Without
    // such a goal, keepSavingsGoal gets the old id and the new one.
    const { transferId } = outcome.payload;
    const { savingsGoal } = this.changes();
    if (savingsGoal) {
      // It changes along with the payment that feeds it.
      await this.savingsGoalActionService.updateOrCreateGoal({
        ...savingsGoal,
        ...(transferId && { transferId }),
      });
    } else {
      await this.scheduledPaymentsService.keepSavingsGoal(payment.transferId, transferId);
    }

    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
    // Looked up by the new id, as the selected payment in the store is still the one from before
    // the edit. Without a list the result is undefined, which finish() handles.
    const list = await this.scheduledPaymentsService.refresh();
    return { payment: list?.find((scheduled) => scheduled.transferId === transferId) };
  }

  /**
   * For the endings where it is unclear what the payment is now. The goal is saved without a new
   * transfer id, as none is known here.
   */
  private async leaveToList(listWith: DialogData): Promise<Outcome> {
    const { savingsGoal } = this.changes();
    if (savingsGoal) {
      // The customer has changed the target, whatever became of the transfer that feeds it.
      await this.savingsGoalActionService.updateGoalAlone(savingsGoal);
    }
    return { listWith };
  }

  /**
   * Runs once the loading is done. Each success ends with the same short message, whichever page
   * it leads to.
   */
  private async finish(outcome: Outcome): Promise<void> {
    if ('listWith' in outcome) {
      await this.showSchedules(outcome.listWith);
      return;
    }
    if ('error' in outcome) {
      // Awaited first, so that the error appears after the loading page has been left.
      await this.routingService.navigateBackward();
      await this.criticalErrorService.show({ error: outcome.error });
      return;
    }
    // The goal comes first, even if the payment was found: who changed a target returns to the
    // account and not to the payment.
    if (this.changes().savingsGoal) {
      await this.backToGoal();
    } else if (outcome.payment) {
      // Before going back, so that the details find the edited payment selected and not the old
      // one.
      this.store.dispatch(InsightsActions.selectedScheduled({ payload: outcome.payment }));
      await this.backToDetails();
    } else {
      // The details would show the payment as it was.
      await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    }
    await this.dialogService.show({ message: 'Updated', withButtons: false });
  }

  /**
   * Replaces the whole navigation stack, so that going back from the list leads to the root and
   * not to the edit page with its outdated payment. The dialog follows when the list is open.
   */
  private async showSchedules(dialog: DialogData): Promise<void> {
    this.store.dispatch(InsightsActions.refreshInsights());
    await this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.NavigationRootPage, isRoot: true },
      { url: PageKey.AccountScheduledPayments, isRoot: false },
    ]);
    await this.dialogService.show(dialog);
  }

  /**
   * Only the first button has a handler. The second just closes the dialog, and the edits stay in
   * the store.
   */
  private askWhetherToKeep(): void {
    void this.dialogService.show({
      type: 'none',
      title: 'No changes?',
      message: 'Looks like the transfer details are the same',
      buttonsStacked: true,
      buttons: [
        { text: 'Keep the same', role: 'cancel', handler: () => void this.keep() },
        { text: 'No, go back', role: 'cancel', secondary: true },
      ],
    });
  }

  /**
   * The payment itself is not sent. A changed goal still has to be saved, since the comparison in
   * update() covers the transfer alone.
   */
  private async keep(): Promise<void> {
    const { savingsGoal } = this.changes();
    if (!savingsGoal) {
      await this.backToDetails();
      return;
    }
    await this.routingService.navigateToLoading({
      load: () => this.savingsGoalActionService.updateOrCreateGoal(savingsGoal),
      // Goes back whether or not the goal was saved, but confirms it only if it was.
      loadedAction: async (isSaved) => {
        await this.backToGoal();
        if (isSaved) {
          await this.dialogService.show({ message: 'Target updated', withButtons: false });
        }
      },
    });
  }

  private async backToGoal(): Promise<void> {
    await this.routingService.navigateBackToPageInHistory(
      PageKey.AccountTransactionsPage,
      PageKey.AccountListPage,
    );
  }

  /**
   * Gives back the promise, so that finish() can wait for the navigation before it shows its
   * message.
   */
  private backToDetails(): Promise<unknown> {
    return this.routingService.navigateBackToPageInHistory(
      PageKey.InsightsScheduledPaymentDetails,
      PageKey.AccountListPage,
    );
  }
}
