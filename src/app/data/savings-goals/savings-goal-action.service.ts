import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { addDays, format } from 'date-fns';
import { ApiDateFormat, SavingsGoalFrequency, ScheduledFrequency } from '../../core/model/dates';
import { CriticalErrorService } from '../../core/overlays/critical-error.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { injectSuccess } from '../../core/store/outcome';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AccountsActions } from '../accounts/accounts.actions';
import { selectSelectedInternalAccount } from '../accounts/accounts.selectors';
import { accountsFeature } from '../accounts/accounts.slice';
import { InsightsActions } from '../insights/insights.actions';
import { EditScheduledPaymentActions } from '../scheduled-payments/edit-scheduled-payment.slice';
import { ScheduledPaymentsActions } from '../scheduled-payments/scheduled-payments.actions';
import type { ScheduledTransfer } from '../scheduled-payments/scheduled-transfer';
import { TransfersActions } from '../transfers/transfers.actions';
import type { EnteredSavingsGoal } from './savings-goal';
import { savingsGoalHelper } from './savings-goal-helper';

const scheduledFrequency = {
  WEEKLY: ScheduledFrequency.Weekly,
  FORTNIGHTLY: ScheduledFrequency.Fortnightly,
  MONTHLY: ScheduledFrequency.Monthly,
  UNKNOWN: ScheduledFrequency.Never,
};

/** Saves the goal that the customer sets up or changes, and prepares the transfer that is to feed it. */
@Service()
export class SavingsGoalActionService {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly trackingService = inject(TrackingService);

  private readonly account = this.store.selectSignal(selectSelectedInternalAccount);
  private readonly state = this.store.selectSignal(accountsFeature.selectAccountsState);

  /** What the customer has entered, once it is complete. Without a frequency the one that is known stays. */
  entered(wanted?: SavingsGoalFrequency): EnteredSavingsGoal | null {
    const accountId = this.account()?.id;
    const {
      savingsGoalAmount: amount,
      savingsGoalDateToAchieve: dateToAchieve,
      savingsGoalFrequency,
      savingsGoalId: goalId,
      savingsGoalTransferId: transferId,
    } = this.state();
    if (!accountId || !amount || !dateToAchieve) {
      return null;
    }
    const frequency = wanted ?? savingsGoalFrequency ?? SavingsGoalFrequency.UNKNOWN;
    return {
      accountId,
      amount,
      dateToAchieve,
      frequency,
      goalId,
      ...(transferId && { transferId }),
    };
  }

  /** Rejects unless the bank has it. One that was deleted on another device is set anew. */
  save({ goalId, accountId, ...savingsGoal }: EnteredSavingsGoal): Promise<unknown> {
    if (goalId && this.state().savingsGoals.some((goal) => goal.goalId === goalId)) {
      return this.successOf(
        AccountsActions.updateSavingsGoal({ payload: { goalId, savingsGoal } }),
        AccountsActions.updateSavingsGoalSuccess,
        AccountsActions.updateSavingsGoalError,
      );
    }
    this.track('Set savings target frequency', savingsGoal.frequency);
    return this.successOf(
      AccountsActions.createSavingsGoal({ payload: { accountId, ...savingsGoal } }),
      AccountsActions.createSavingsGoalSuccess,
      AccountsActions.createSavingsGoalError,
    );
  }

  /**
   * After its transfer was set up or changed. That one stays when the goal cannot be saved: a new try saves only the
   * goal, and nothing holds the customer meanwhile. Resolves with whether the first try has.
   */
  async updateOrCreateGoal(goal: EnteredSavingsGoal, isStillHere = () => true): Promise<boolean> {
    try {
      await this.save(goal);
      return true;
    } catch {
      await (isStillHere() || this.whereabouts.atRest());
      void this.criticalErrorService.show({
        error: {
          header: "We couldn't save your savings target",
          message: goal.transferId
            ? 'Your recurring transfer is set up. Try again to save your target with it.'
            : 'Try again to save it.',
        },
        retryable: true,
        retry: () => void this.updateOrCreateGoal(goal, this.whereabouts.note()),
      });
      return false;
    }
  }

  /** The same when the transfer hasn't changed along with it: the goal keeps the one that the bank knows of. */
  async updateGoalAlone(goal: EnteredSavingsGoal): Promise<void> {
    await this.successOf(
      AccountsActions.getSavingsGoals(),
      AccountsActions.getSavingsGoalsSuccess,
      AccountsActions.getSavingsGoalsError,
    ).catch(() => undefined);
    const held = this.state().savingsGoals.find(({ goalId }) => goalId === goal.goalId);
    await this.updateOrCreateGoal({ ...goal, transferId: held?.transferId });
  }

  /** Fills in the transfer pages: a recurring transfer into the goal's account, from tomorrow on. */
  setupPrefilledTransfer(frequency: SavingsGoalFrequency): void {
    const { id: accountId, number: accountNumber } = this.account() ?? {};
    const amount = this.depositOf(frequency);
    for (const action of [
      TransfersActions.resetTransferState(),
      TransfersActions.selectToAccount({ payload: { accountId, accountNumber } }),
      TransfersActions.setRepeatTransfer({ payload: true }),
      TransfersActions.confirmTransferDetails({
        payload: { amount, savingsGoal: this.entered(frequency) },
      }),
      ScheduledPaymentsActions.setScheduledRecurringOptions({
        payload: {
          endDate: null,
          frequency: scheduledFrequency[frequency],
          isFrequencySelected: true,
          numberOfTransfers: null,
          transferDate: format(addDays(new Date(), 1), ApiDateFormat),
        },
      }),
    ]) {
      this.store.dispatch(action);
    }
  }

  /** Opens the goal's transfer for a change, with what the goal now asks for. */
  setupPrefilledScheduledTransfer(
    transfer: ScheduledTransfer,
    selectedFrequency: SavingsGoalFrequency,
  ): void {
    const payload = {
      ...transfer,
      frequency: scheduledFrequency[selectedFrequency],
      transferAmount: this.depositOf(selectedFrequency) ?? transfer.transferAmount,
    };
    this.store.dispatch(InsightsActions.selectedScheduled({ payload: transfer }));
    this.store.dispatch(EditScheduledPaymentActions.resetEditScheduledPaymentState());
    this.store.dispatch(
      EditScheduledPaymentActions.editScheduledPaymentSetState({
        payload,
        savingsGoal: this.entered(selectedFrequency),
      }),
    );
  }

  /** The transfer is gone: the goal stays, as it is known now. */
  removeTransferIdFromGoal(goalId: string): void {
    const goal = this.state().savingsGoals.find((one) => one.goalId === goalId);
    if (goal) {
      this.track('Cancel scheduled transfer', 'init');
      const { amount, dateToAchieve, frequency } = goal;
      const savingsGoal = { amount, dateToAchieve, frequency };
      this.store.dispatch(AccountsActions.updateSavingsGoal({ payload: { goalId, savingsGoal } }));
    }
  }

  private depositOf(frequency: SavingsGoalFrequency): number | null {
    return savingsGoalHelper.calculateDepositsForSavingsGoal(
      this.state().savingsGoalAmount ?? 0,
      frequency,
      this.account()?.balance?.available ?? 0,
      this.state().savingsGoalDateToAchieve ?? '',
    );
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.savingsGoal, action, label);
  }
}
