import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { addDays, format } from 'date-fns';
import { take } from 'rxjs';
import { ApiDateFormat, SavingsGoalFrequency, ScheduledFrequency } from '../../core/model/dates';
import { CriticalErrorService } from '../../core/overlays/critical-error.service';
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
import type { SavingsGoal, ScheduledTransferFlow } from './savings-goal';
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
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly trackingService = inject(TrackingService);

  /** While it is set, the transfer pages work for a goal: they call `updateOrCreateGoal` and clear it. */
  readonly activeScheduledTransferFlow = this.store.selectSignal(
    accountsFeature.selectSavingsGoalTransferFlow,
  );
  private readonly account = this.store.selectSignal(selectSelectedInternalAccount);
  private readonly amount = this.store.selectSignal(accountsFeature.selectSavingsGoalAmount);
  private readonly dateToAchieve = this.store.selectSignal(
    accountsFeature.selectSavingsGoalDateToAchieve,
  );
  private readonly frequency = this.store.selectSignal(accountsFeature.selectSavingsGoalFrequency);
  private readonly goalId = this.store.selectSignal(accountsFeature.selectSavingsGoalId);
  private readonly transferId = this.store.selectSignal(
    accountsFeature.selectSavingsGoalTransferId,
  );

  setActiveScheduledTransferFlow(flow: ScheduledTransferFlow | null): void {
    this.store.dispatch(AccountsActions.setSavingsGoalTransferFlow({ flow }));
  }

  /** Without a frequency the one that is known stays. */
  sendCreateSavingsGoalRequest(frequency?: SavingsGoalFrequency): void {
    const accountId = this.account()?.id;
    const savingsGoal = this.takeEntered(frequency);
    if (accountId && savingsGoal) {
      this.store.dispatch(
        AccountsActions.createSavingsGoal({ payload: { accountId, ...savingsGoal } }),
      );
      this.track('Set savings target frequency', savingsGoal.frequency);
    }
  }

  sendUpdateSavingsGoalRequest(frequency?: SavingsGoalFrequency): void {
    const goalId = this.goalId();
    const savingsGoal = this.takeEntered(frequency);
    if (goalId && savingsGoal) {
      this.store.dispatch(AccountsActions.updateSavingsGoal({ payload: { goalId, savingsGoal } }));
    }
  }

  /** After its transfer was set up. That one stays when the goal cannot be saved: a new try saves only the goal. */
  updateOrCreateGoal(): void {
    this.actions$
      .pipe(
        ofType(
          AccountsActions.createSavingsGoalSuccess,
          AccountsActions.updateSavingsGoalSuccess,
          AccountsActions.createSavingsGoalError,
          AccountsActions.updateSavingsGoalError,
        ),
        take(1),
      )
      .subscribe((answer) => {
        if ('error' in answer) {
          void this.criticalErrorService.show({
            error: {
              header: "We couldn't save your savings target",
              message: 'Your recurring transfer is set up. Try again to save your target with it.',
            },
            retryable: true,
            retry: () => this.updateOrCreateGoal(),
          });
        }
      });
    if (this.goalId()) {
      this.sendUpdateSavingsGoalRequest();
    } else {
      this.sendCreateSavingsGoalRequest();
    }
  }

  /** Fills in the transfer pages: a recurring transfer into the goal's account, from tomorrow on. */
  setupPrefilledTransfer(frequency: SavingsGoalFrequency): void {
    const { id: accountId, number: accountNumber } = this.account() ?? {};
    const amount = this.depositOf(frequency);
    for (const action of [
      TransfersActions.resetTransferState(),
      TransfersActions.selectToAccount({ payload: { accountId, accountNumber } }),
      TransfersActions.setRepeatTransfer({ payload: true }),
      TransfersActions.confirmTransferDetails({ payload: { amount } }),
      ScheduledPaymentsActions.setScheduledRecurringOptions({
        payload: {
          endDate: null,
          frequency: scheduledFrequency[frequency],
          isFrequencySelected: true,
          numberOfTransfers: null,
          transferDate: format(addDays(new Date(), 1), ApiDateFormat),
        },
      }),
      AccountsActions.setSavingsGoalFrequency({ selectedFrequency: frequency }),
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
    this.store.dispatch(EditScheduledPaymentActions.editScheduledPaymentSetState({ payload }));
    this.store.dispatch(AccountsActions.setSavingsGoalNewSelectedFrequency({ selectedFrequency }));
  }

  /** The transfer is gone: the goal stays. */
  removeTransferIdFromGoal({ goalId, amount, dateToAchieve, frequency }: SavingsGoal): void {
    this.track('Cancel scheduled transfer', 'init');
    const savingsGoal = { amount, dateToAchieve, frequency };
    this.store.dispatch(AccountsActions.updateSavingsGoal({ payload: { goalId, savingsGoal } }));
  }

  private takeEntered(wanted?: SavingsGoalFrequency) {
    const amount = this.amount();
    const dateToAchieve = this.dateToAchieve();
    const frequency = wanted ?? this.frequency() ?? SavingsGoalFrequency.UNKNOWN;
    const transferId = this.transferId();
    if (!amount || !dateToAchieve) {
      return null;
    }
    this.store.dispatch(AccountsActions.setSavingsGoalFrequency({ selectedFrequency: frequency }));
    return { amount, dateToAchieve, frequency, ...(transferId && { transferId }) };
  }

  private depositOf(frequency: SavingsGoalFrequency): number | null {
    return savingsGoalHelper.calculateDepositsForSavingsGoal(
      this.amount() ?? 0,
      frequency,
      this.account()?.balance?.available ?? 0,
      this.dateToAchieve() ?? '',
    );
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.savingsGoal, action, label);
  }
}
