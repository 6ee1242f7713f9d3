/*
 * Changes savings targets as work handed to a loading page, and tells the outcome in a dialog once
 * the customer is back on an earlier page. Creating and editing go through `save` and `finish`;
 * deleting and cancelling go through `run`, whose work resolves with the dialog to show. Both of
 * the latter use `stopTransfer`, which looks into the store first and asks the bank again if the
 * transfer isn't found there. The signals are read anew after such a wait, so that later steps
 * work with the reloaded lists and not with the goal that a page passed in.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import type { SavingsGoalFrequency } from '../../../core/model/dates';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectOutcome } from '../../../core/store/outcome';
import { UiActions } from '../../../core/store/ui.slice';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { selectScheduledTransfers } from '../../../data/insights/insights.selectors';
import type { EnteredSavingsGoal, SavingsGoal } from '../../../data/savings-goals/savings-goal';
import { SavingsGoalActionService } from '../../../data/savings-goals/savings-goal-action.service';
import { savingsGoalHelper } from '../../../data/savings-goals/savings-goal-helper';
import {
  cancellationOf,
  MbScheduledPaymentsService,
} from '../../../data/scheduled-payments/mb-scheduled-payments.service';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';

/** Saves and deletes savings targets behind the loading page, and stops the transfers that feed them. */
@Service()
export class SavingsTargetService {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly savingsGoalActionService = inject(SavingsGoalActionService);
  private readonly scheduledPaymentsService = inject(MbScheduledPaymentsService);

  /**
   * These signals give the store's state at the moment of the call. Read them after an await, not
   * before it, or a reload in between goes unnoticed.
   */
  private readonly goals = this.store.selectSignal(accountsFeature.selectSavingsGoals);
  private readonly goalId = this.store.selectSignal(accountsFeature.selectSavingsGoalId);
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly scheduledTransfers = this.store.selectSignal(selectScheduledTransfers);

  /** Puts the goal that is there into the pages, or nothing. */
  select(goal: SavingsGoal | undefined): void {
    this.store.dispatch(
      goal
        ? AccountsActions.setSelectedSavingsGoal({ payload: goal })
        : AccountsActions.resetSelectedSavingsGoal(),
    );
  }

  /** Asks for the amount first. A new target takes the place of the account's old one. */
  start(goal: SavingsGoal | undefined, isEditGoal = false): void {
    this.select(goal);
    if (isEditGoal) {
      this.track('Update savings target', 'Edit');
    } else {
      this.track('Start savings target flow', 'Set savings target button');
    }
    // `isEditGoal` travels in the navigation state, where the amount page can pick it up; it isn't
    // kept in this service.
    void this.routingService.navigateForward(PageKey.AccountSavingsGoalSetAmountAndDatePage, {
      routeOptions: { state: { isEditGoal } },
    });
  }

  createSavingsGoal(frequency: SavingsGoalFrequency): void {
    // What was entered may be null. The `&&` below hands that null on to `save`, which then shows
    // the error dialog and sends nothing.
    const goal = this.savingsGoalActionService.entered(frequency);
    // It takes the place of one that was reached.
    this.save(goal && { ...goal, goalId: null }, 'Target set', () =>
      this.track('Create savings target', 'Savings Goal created'),
    );
  }

  /** Without a frequency the one that is known stays. */
  editSavingsGoal(frequency?: SavingsGoalFrequency, message = 'Saved'): void {
    // Unlike `createSavingsGoal`, this leaves the `goalId` as `entered` returns it.
    this.save(this.savingsGoalActionService.entered(frequency), message, () =>
      this.track('Edit savings target', 'Completed edit'),
    );
  }

  /** Its transfer is stopped first: while that runs, the target stays. */
  deleteSavingsGoal(goal: SavingsGoal, withTransfer: boolean): void {
    // A rejection inside this work ends it before the target is touched, while a dialog that is
    // returned, even one about an error, is shown after going back.
    this.run(async () => {
      // True just when a transfer was really cancelled: `stopTransfer` then resolves with null. A
      // reason such as an ended transfer gives false, and the deletion still goes on. With
      // `withTransfer` false nothing is asked or stopped. If `stopTransfer` rejects, the delete
      // request below is never sent.
      const hadTransfer = withTransfer && !(await this.stopTransfer(goal));
      const { type } = await this.outcomeOf(
        AccountsActions.deleteSavingsGoal({ goalId: goal.goalId }),
        AccountsActions.deleteSavingsGoalSuccess,
        AccountsActions.deleteSavingsGoalError,
      );
      // The cancellation can't be taken back at this point, so a failed deletion after it needs
      // its own text; otherwise the customer would believe that the transfer still runs.
      if (type !== AccountsActions.deleteSavingsGoalSuccess.type) {
        return hadTransfer
          ? {
              ...DefaultErrorDialog,
              message:
                "Your scheduled transfer is cancelled, but we couldn't delete your target. Please try again.",
            }
          : DefaultErrorDialog;
      }
      this.store.dispatch(UiActions.manageSavingsGoalsAchievedState({ payload: goal.goalId }));
      // The selection could still hold the goal that is now gone, so it is cleared before the
      // customer returns to the pages that read it.
      this.store.dispatch(AccountsActions.resetSelectedSavingsGoal());
      this.track('Delete savings target', 'Complete delete');
      return { message: 'Target deleted', withButtons: false };
    });
  }

  /** Stops the transfer that feeds the target, which stays. */
  cancelTransfer(goal: SavingsGoal): void {
    this.run(async () => {
      const reason = await this.stopTransfer(goal);
      // Reached after a cancellation and also when there was nothing to cancel, since in both
      // cases the target's link leads nowhere. If `stopTransfer` rejects, the id stays, because
      // the transfer may still run.
      this.savingsGoalActionService.removeTransferIdFromGoal(goal.goalId);
      return reason
        ? { type: 'info', title: 'Nothing to cancel', message: reason }
        : { message: 'Cancelled', withButtons: false };
    });
  }

  /** Takes the transfer off a target when the bank no longer has it. */
  async forgetEndedTransfer({ goalId }: SavingsGoal): Promise<void> {
    // This has to come before the goal is looked up: the caller's goal may carry an old transfer
    // id, so just its `goalId` is used.
    const isKnown = await this.loadAnew();
    const goal = this.goals().find((one) => one.goalId === goalId);
    // All three conditions matter. Without `isKnown`, a failed load would look like an ended
    // transfer. For example, a goal with `transferId` 'old' and a freshly loaded empty list loses
    // its id, but one whose id is now 'new', with 'new' in the list, keeps it.
    if (isKnown && goal?.transferId && !this.transferOf(goal)) {
      this.savingsGoalActionService.removeTransferIdFromGoal(goalId);
    }
  }

  /**
   * Null means there is nothing that can be saved: the error dialog comes up where the customer
   * is, without a loading page. `done` runs after the save, so a failed one isn't tracked as
   * completed.
   */
  private save(goal: EnteredSavingsGoal | null, message: string, done: () => void): void {
    if (!goal) {
      void this.dialogService.show(DefaultErrorDialog);
      return;
    }
    void this.routingService.navigateToLoading({
      load: () => this.savingsGoalActionService.save(goal),
      loadedAction: () => {
        done();
        return this.finish(message);
      },
    });
  }

  private async finish(message: string): Promise<void> {
    // One that was raised is no longer reached.
    this.store.dispatch(
      UiActions.manageSavingsGoalsAchievedState({ payload: this.goalId() ?? undefined }),
    );
    // Awaited before the dialog is shown, so that the message appears over the page the customer
    // lands on and not over the one being left.
    await this.routingService.navigateBackToPageInHistory(
      PageKey.AccountTransactionsPage,
      PageKey.AccountListPage,
    );
    await this.dialogService.show({ message, withButtons: false });
  }

  /**
   * Common frame of deleting and cancelling. `work` must resolve with a dialog for anything the
   * customer should read after going back, and reject when the whole attempt failed.
   */
  private run(work: () => Promise<DialogData>): void {
    void this.routingService.navigateToLoading({
      // Why a transfer wasn't stopped is no mistake of ours.
      load: () =>
        work().catch(({ message }: { message: unknown }) => {
          // Passes on the bare message instead of the Error object. The promise still rejects, so
          // `loadedAction` doesn't run as if the work had succeeded.
          throw message;
        }),
      loadedAction: (dialog) => this.goBackAndShow(dialog),
    });
  }

  /** Resolves with why there was nothing to stop, or with null; rejects while the transfer may still run. */
  private async stopTransfer(goal: SavingsGoal): Promise<string | null> {
    // The reload happens just when the store has no such transfer. If it fails, nobody knows
    // whether the transfer exists, and that must not be mistaken for an ended one.
    if (!this.transferOf(goal) && !(await this.loadAnew())) {
      throw new Error('The scheduled transfers are not known');
    }
    // Looked up a second time, because the reload may have brought a new list and a new transfer
    // id.
    const transfer = this.transferOf(goal);
    if (!transfer) {
      return 'This transfer has already ended.';
    }
    // A cancellation is made out to the paying account, found by its number among the customer's
    // own accounts. Without it no request can be built, which counts as nothing to stop and not as
    // a failure.
    const payer = this.ownAccounts().find(({ number }) => number === transfer.accountNumber);
    if (!payer) {
      return 'This transfer came from an account that you no longer have.';
    }
    const { type } = await this.outcomeOf(
      cancellationOf(payer, transfer),
      ScheduledPaymentsActions.cancelScheduledPaymentSuccess,
      ScheduledPaymentsActions.cancelScheduledPaymentError,
    );
    // Sent before the outcome is checked, so the insights are refreshed after a failed
    // cancellation too.
    this.store.dispatch(InsightsActions.refreshInsights());
    if (type !== ScheduledPaymentsActions.cancelScheduledPaymentSuccess.type) {
      // Rejecting, instead of returning a reason, is what makes `deleteSavingsGoal` keep the
      // target and `cancelTransfer` keep the transfer id.
      throw new Error('The transfer may still run');
    }
    return null;
  }

  /** Another device may have changed the transfer: then both the list and the target have another id. */
  private async loadAnew(): Promise<boolean> {
    // The two requests run side by side, and both must have come back before a transfer can be
    // matched with its target. One fresh list next to an old one could pair 'old' with 'new' and
    // find nothing.
    const [list, { type }] = await Promise.all([
      this.scheduledPaymentsService.refresh(),
      this.outcomeOf(
        AccountsActions.getSavingsGoals(),
        AccountsActions.getSavingsGoalsSuccess,
        AccountsActions.getSavingsGoalsError,
      ),
    ]);
    // True just when both loads succeeded. A list without transfers still counts as known; a
    // missing one doesn't.
    return !!list && type === AccountsActions.getSavingsGoalsSuccess.type;
  }

  /** As it is known now, whatever the target was when the customer began. */
  private transferOf({ accountId, goalId }: SavingsGoal): ScheduledTransfer | undefined {
    // The goal is taken from the store by its id, so a changed `transferId` there wins over the
    // one in the argument. Of the argument, just the two ids are used.
    return savingsGoalHelper.findTransfer(
      this.goals().find((goal) => goal.goalId === goalId),
      this.ownAccounts().find(({ id }) => id === accountId),
      this.scheduledTransfers(),
    );
  }

  /**
   * The order matters: going back first keeps the dialog from opening on a page that is about to
   * close.
   */
  private async goBackAndShow(dialog: DialogData): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(dialog);
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.savingsGoal, action, label);
  }
}
