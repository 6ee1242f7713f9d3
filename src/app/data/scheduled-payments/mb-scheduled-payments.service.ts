import { inject, Service } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import { injectOutcome } from '../../core/store/outcome';
import type { Account } from '../accounts/account';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountsFeature } from '../accounts/accounts.slice';
import { InsightsActions } from '../insights/insights.actions';
import { ScheduledTransactionType } from '../payments/payments';
import { dayOf, getScheduledKindWord } from './scheduled-payment-helpers';
import { ScheduledPaymentsActions } from './scheduled-payments.actions';
import type { CancelScheduledRequest, ScheduledTransfer } from './scheduled-transfer';

type PayingAccount = Pick<Account, 'id'>;

/** Cancels what is scheduled, and tells whether it still is. */
@Service()
export class MbScheduledPaymentsService {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly savingsGoals = this.store.selectSignal(accountsFeature.selectSavingsGoals);

  /** Whether it is cancelled; for who keeps it, the promise never resolves. */
  showConfirmCancelPayment(account: PayingAccount, payment: ScheduledTransfer): Promise<boolean> {
    return new Promise((resolve) => {
      void this.dialogService.show({
        type: 'error',
        message: `Are you sure you want to cancel this scheduled ${getScheduledKindWord(payment)}?`,
        buttons: [
          { text: 'No', role: 'cancel', secondary: true },
          {
            text: 'Yes',
            role: 'cancel',
            handler: () => resolve(this.cancelScheduleRecurring(account, payment)),
          },
        ],
      });
    });
  }

  async cancelScheduleRecurring(
    account: PayingAccount,
    payment: ScheduledTransfer,
  ): Promise<boolean> {
    const { type } = await this.outcomeOf(
      cancellationOf(account, payment),
      ScheduledPaymentsActions.cancelScheduledPaymentSuccess,
      ScheduledPaymentsActions.cancelScheduledPaymentError,
    );
    return type === ScheduledPaymentsActions.cancelScheduledPaymentSuccess.type;
  }

  /** The list as the bank has brought it anew. Null where none came: then nobody knows. */
  async refresh(): Promise<ScheduledTransfer[] | null> {
    const { payload } = await this.outcomeOf(
      InsightsActions.refreshInsights(),
      InsightsActions.getInsightsSuccess,
      InsightsActions.refreshInsightsSuccess,
      InsightsActions.getInsightsError,
      InsightsActions.refreshInsightsError,
    );
    const isAnswer = typeof payload === 'object';
    return (isAnswer && payload.scheduledTransfers?.scheduledTransferDetails) || null;
  }

  /**
   * Whether it is gone, or stands under another id because its terms have changed: another device may have been
   * quicker. Or it has gone out, and is due on another day now. Null while nobody can tell.
   */
  async isOutdated({ nextTransferDate, transferId }: ScheduledTransfer): Promise<boolean | null> {
    const list = await this.refresh();
    return (
      list &&
      list.every(
        (payment) =>
          payment.transferId !== transferId ||
          dayOf(payment.nextTransferDate) !== dayOf(nextTransferDate),
      )
    );
  }

  /** A savings goal that a transfer feeds goes on with the one that took its place, before the old one is missed. */
  async keepSavingsGoal(transferId: string, newTransferId: string | undefined): Promise<void> {
    const goal = this.savingsGoals().find((candidate) => candidate.transferId === transferId);
    if (goal && newTransferId && newTransferId !== transferId) {
      const { amount, dateToAchieve, frequency, goalId } = goal;
      const savingsGoal = { amount, dateToAchieve, frequency, transferId: newTransferId };
      const save = () =>
        this.outcomeOf(
          AccountsActions.updateSavingsGoal({ payload: { goalId, savingsGoal } }),
          AccountsActions.updateSavingsGoalSuccess,
          AccountsActions.updateSavingsGoalError,
        );
      // The customer changes a payment and knows nothing of this: one bad moment shall not part it from the goal.
      if ((await save()).type === AccountsActions.updateSavingsGoalError.type) {
        await save();
      }
    }
  }
}

/** For whoever waits for its outcome. */
export function cancellationOf(account: PayingAccount, payment: ScheduledTransfer): Action {
  const cancel = {
    [ScheduledTransactionType.Bpay as string]: ScheduledPaymentsActions.cancelScheduledBpay,
    [ScheduledTransactionType.InternalTransfer]: ScheduledPaymentsActions.cancelScheduledTransfer,
  }[payment.transactionType];
  return (cancel ?? ScheduledPaymentsActions.cancelScheduledPayment)({
    payload: {
      accountId: account.id,
      transferId: payment.transferId,
      request: cancelRequest(payment),
    },
  });
}

/** What the bank compares before it cancels. */
export function cancelRequest(payment: ScheduledTransfer): CancelScheduledRequest {
  const { transferAmount: amount, transferAccountNumber: toAccountNumber } = payment;
  const transferDate = dayOf(payment.nextTransferDate) ?? '';
  switch (payment.transactionType) {
    case ScheduledTransactionType.Bpay: {
      const { billerCode, customerReferenceNumber: billerCrn } = payment;
      return { amount, billerCode, billerCrn, transferDate };
    }
    case ScheduledTransactionType.InternalTransfer:
      return { amount, toAccountNumber, transferDate };
    default:
      return { amount, toAccountNumber, toBsb: payment.bsb?.replace('-', ''), transferDate };
  }
}
