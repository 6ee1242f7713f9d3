/*
 * Moves a scheduled payment to another account by creating it there first and cancelling the old
 * one afterwards, so that a failure in between leaves it twice rather than not at all. The sheet
 * leads to a loading page, which runs the switch and hands its outcome on to be shown. A note with
 * the old payment's id is set before the first request and cleared once the end is known. Where
 * the answers leave the end open, the current list decides, and if that can't be had the note
 * stays.
 */
import { inject, Service } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { format } from 'date-fns';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { ApiDateFormat } from '../../../core/model/dates';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectOutcome } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import {
  InternalBankAccountTypes,
  InternalTransactionAccountTypes,
} from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { PaymentDialog, UnconfirmedScheduleMessage } from '../../../data/payments/payment-dialogs';
import type { PaymentFailure } from '../../../data/payments/payment-failure';
import { ScheduledTransactionType } from '../../../data/payments/payments';
import {
  getScheduleTrackingLabel,
  isRecurringSchedule,
} from '../../../data/payments/schedule-date-helpers';
import { getTransactionDisplayName } from '../../../data/payments/upcoming-payments-helpers';
import { SpendAccountOpener } from '../../../data/products/spend-account-opener.service';
import { MbScheduledPaymentsService } from '../../../data/scheduled-payments/mb-scheduled-payments.service';
import { scheduledPaymentHelpers } from '../../../data/scheduled-payments/scheduled-payment-helpers';
import { scheduledPaymentRequestBuilders } from '../../../data/scheduled-payments/scheduled-payment-request-builders';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import { UnfinishedSwitchService } from '../../../data/scheduled-payments/unfinished-switch.service';
import { money } from '../../../design-system/display/money';
import {
  type ActionSheetItem,
  ActionSheetButtonRole,
  ActionSheetId,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { transferFlowTexts } from '../own-transfer/transfer-flow-texts';

const { buildScheduledBpayRequest, buildScheduledExternalTransferRequest, cleanScheduledRequest } =
  scheduledPaymentRequestBuilders;

const failureTitle = "Sorry, we couldn't switch where you pay from";

/** How a switch ended, as the customer is told. */
const outcomes = {
  done: { title: 'Updated', withButtons: false },
  failed: {
    type: 'error',
    title: failureTitle,
    message: 'Please try again later',
    buttons: [{ text: 'OK' }],
  },
  unconfirmed: {
    type: 'error',
    title: failureTitle,
    message: UnconfirmedScheduleMessage,
    buttons: [{ text: 'OK' }],
  },
  outdated: PaymentDialog.scheduleChangedDialog,
  /** Sent anew it would leave at once, and the old one today as well. */
  dueToday: {
    type: 'info',
    title: failureTitle,
    message: 'This payment goes out today.',
    buttons: [{ text: 'OK' }],
  },
  both: {
    type: 'error',
    title: 'This payment is scheduled twice now',
    message:
      "We scheduled it from the account you chose, but couldn't cancel the earlier one. Please cancel that one, or it will be paid from both.",
    buttons: [{ text: 'OK' }],
  },
} satisfies Record<string, DialogData>;
/**
 * 'cancelled' has no dialog. It is the one outcome that must be dealt with before looking anything
 * up in outcomes, as finish does.
 */
type Outcome = keyof typeof outcomes | 'cancelled';

/** When the new schedule isn't known to be made. Null: the list has to tell. */
const endings: Record<PaymentFailure['status'], Outcome | null> = {
  cancelled: 'cancelled',
  onItsWay: null,
  refused: 'failed',
  unknown: null,
};

/** Pays a scheduled payment from another account: it is scheduled anew there, then the old one is cancelled. */
@Service()
export class ReschedulePaymentService {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly scheduledPaymentsService = inject(MbScheduledPaymentsService);
  private readonly spendAccountOpener = inject(SpendAccountOpener);
  private readonly unfinishedSwitch = inject(UnfinishedSwitchService);

  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  /**
   * The order decides which message is shown: no account to choose from comes first, then an
   * unknown payer, then a payment due today. For an own transfer the first case is passed over,
   * since opening a Spend account wouldn't help there.
   */
  showRescheduleScheduledPaymentSheet(payment: ScheduledTransfer): void {
    const payer = this.accounts().find(({ number }) => number === payment.accountNumber);
    const candidates = this.candidatesFor(payment);
    const isOwnTransfer = payment.transactionType === ScheduledTransactionType.InternalTransfer;
    if (candidates.length === 0 && !isOwnTransfer) {
      this.handleOnlySaveAccountsExists();
    } else if (!payer) {
      // The payer is looked up by account number. Without one there is nothing to mark as the
      // current choice and no account to cancel the old schedule from.
      void this.dialogService.show(outcomes.failed);
    } else if (isDueToday(payment)) {
      // Counts as due when it is a single payment to somebody else and its date begins with
      // today's. On 1 March 2027, '2027-03-01T00:00:00' with frequency 'Daily' and a count of 1 is
      // refused; with a count of 2 it is recurring and may be moved.
      void this.dialogService.show(outcomes.dueToday);
    } else {
      this.chooseAccount(payment, payer, candidates);
    }
  }

  /**
   * For an own transfer the receiving account is left out, as money can't be moved from an account
   * to itself. For anything else only the transaction account types qualify, whoever is paid.
   */
  private candidatesFor({ transactionType, transferAccountNumber }: ScheduledTransfer): Account[] {
    return transactionType === ScheduledTransactionType.InternalTransfer
      ? this.accounts().filter(
          ({ number, type }) =>
            number !== transferAccountNumber && InternalBankAccountTypes.includes(type),
        )
      : this.accounts().filter(({ type }) => InternalTransactionAccountTypes.includes(type));
  }

  private chooseAccount(payment: ScheduledTransfer, payer: Account, candidates: Account[]): void {
    const name = getTransactionDisplayName(payment);
    const amount = money(payment.transferAmount, payer.balance?.currency, AmountSign.none);
    // Payer and candidates come from the same list in the store, so comparing the objects is
    // enough to tick the current account. The array is kept, because the choice is read back from
    // it when the sheet closes.
    const items: ActionSheetItem[] = candidates.map((account) => ({
      text: account.label,
      textBottom: money(
        account.balance?.available,
        account.balance?.currency ?? DefaultCurrency,
        AmountSign.none,
      ),
      value: account.id,
      checked: account === payer,
    }));
    void this.actionSheetService.create(
      {
        actionSheetId: ActionSheetId.ScheduledTransfersAccountSelector,
        title: `Which account would you like to pay ${name} from?`,
        singleSelect: true,
        submitTitle: 'Save',
        headerTodo: {
          icon: 'calendar',
          title: plainTextToHtml(name),
          message: `${amount} · ${payment.frequency}`,
        },
        items,
      },
      {
        // The result tells only which button closed the sheet; the chosen account is found through
        // the item that is checked by then. Closing it in another way, or saving with the payer
        // still ticked, changes nothing and sends nothing.
        didDismiss: (result) => {
          const chosen = items.find(({ checked }) => checked);
          const account = candidates.find(({ id }) => id === chosen?.value);
          if (result?.buttonClicked === ActionSheetButtonRole.apply && account !== payer) {
            this.rescheduleScheduledPayment(payment, payer, account!);
          }
        },
      },
    );
  }

  private rescheduleScheduledPayment(payment: ScheduledTransfer, from: Account, to: Account): void {
    // The loading page gets the work and what follows it as two functions. What replace resolves
    // to is passed to finish, so each way out of replace has to be an Outcome.
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () => this.replace(payment, from, to),
      loadedAction: (outcome) => this.finish(outcome),
    });
  }

  private async replace(payment: ScheduledTransfer, from: Account, to: Account): Promise<Outcome> {
    // Scheduled anew, what another device has cancelled or changed would go out all the same.
    const isOutdated = await this.scheduledPaymentsService.isOutdated(payment);
    // Three answers are told apart: false goes on, true means the payment has changed, and
    // anything else means it couldn't be found out. In the last case nothing has been sent yet, so
    // "failed" with a later try is right.
    if (isOutdated !== false) {
      return isOutdated ? 'outdated' : 'failed';
    }
    if (isDueToday(payment)) {
      return 'dueToday'; // midnight has passed since the account was chosen
    }
    // Set before the first request: if the app is closed between creating and cancelling, the id
    // of the old payment is still noted. The earlier returns need no note, as nothing has been
    // created by then.
    this.unfinishedSwitch.note(payment.transferId);
    this.track(payment);
    // Success and error of both kinds are listed, because newSchedule gives a transfer action for
    // own accounts and a payment action for the rest. An action type added there needs its results
    // here, too.
    const outcome = await this.outcomeOf(
      this.newSchedule(payment, to),
      ScheduledPaymentsActions.createScheduledPaymentSuccess,
      ScheduledPaymentsActions.createScheduledPaymentError,
      ScheduledPaymentsActions.createScheduledTransferSuccess,
      ScheduledPaymentsActions.createScheduledTransferError,
    );
    // The error results carry a status and the successes a payload, which is how the two are told
    // apart.
    const isMade = !('status' in outcome);
    const ending = isMade ? null : endings[outcome.status];
    // Only 'refused' and 'cancelled' end it here: no new schedule exists, the old one is
    // untouched, and the note can go. With 'onItsWay' and 'unknown' the ending is null, since the
    // new one may exist after all.
    if (ending) {
      this.unfinishedSwitch.note(null);
      return ending;
    }
    // The old schedule is cancelled only if the new one is known to be made. Cancelling after an
    // unclear answer could leave the customer with neither.
    if (isMade && (await this.endOld(payment, from, outcome.payload.transferId))) {
      this.unfinishedSwitch.note(null);
      return 'done';
    }
    // Nobody may have answered. While the list doesn't come either, the note stays for the next log-in.
    const twice = await this.unfinishedSwitch.findTwice();
    // Undefined means that the list gave no answer, which is not the same as false. The note is
    // deliberately not cleared on this path.
    if (twice === undefined) {
      return 'unconfirmed';
    }
    this.unfinishedSwitch.note(null);
    // The list has the last word. Two found gives 'both'. One found after a confirmed creation
    // gives 'done', even though the cancellation wasn't confirmed. One found without that
    // confirmation stays 'unconfirmed', as it isn't known which of the two it is.
    return twice ? 'both' : isMade ? 'done' : 'unconfirmed';
  }

  /** As any payment to somebody else that is scheduled. */
  private track(payment: ScheduledTransfer): void {
    const { endDate, frequency, numberOfTransfers } =
      scheduledPaymentHelpers.toScheduledOptions(payment);
    if (payment.transactionType !== ScheduledTransactionType.InternalTransfer) {
      this.trackingService.trackAnonymousEvent(
        AnalyticsCategory.scheduledPayment,
        payment.transactionType === ScheduledTransactionType.Bpay ? 'BPay' : 'BSB and Acc no',
        getScheduleTrackingLabel(endDate, frequency, numberOfTransfers),
      );
    }
  }

  private async endOld(
    payment: ScheduledTransfer,
    from: Account,
    newId?: string,
  ): Promise<boolean> {
    // Done while the old schedule still exists, and awaited before it is cancelled. The new id may
    // be missing, so it is passed on as it came.
    await this.scheduledPaymentsService.keepSavingsGoal(payment.transferId, newId);
    // False covers whatever isn't a confirmed cancellation; replace then looks at the list instead
    // of reporting an error.
    return this.scheduledPaymentsService.cancelScheduleRecurring(from, payment);
  }

  /** The same payment once more. What is left of its count goes along, or else its last day. */
  private newSchedule(payment: ScheduledTransfer, account: Account): Action {
    // Worked out once and used by all three kinds, so frequency, count and end carry over alike
    // whichever request is built.
    const options = scheduledPaymentHelpers.toScheduledOptions(payment);
    const { description = null, transferAmount: amount, transferReference = null } = payment;
    switch (payment.transactionType) {
      case ScheduledTransactionType.InternalTransfer: {
        // The receiver is looked up only for its id. If it isn't among the internal accounts the
        // id is empty, while the request itself still names the account number.
        const to = this.accounts().find(({ number }) => number === payment.transferAccountNumber);
        const request = cleanScheduledRequest({
          amount,
          description: description || transferFlowTexts.defaultDescription,
          toAccountNumber: payment.transferAccountNumber,
          ...options,
        });
        const payload = { amount, fromAccountId: account.id, toAccountId: to?.id ?? '', request };
        return ScheduledPaymentsActions.createScheduledTransfer({ payload });
      }
      case ScheduledTransactionType.Bpay: {
        // Fields that the payment lacks become null rather than undefined before they reach the
        // builder.
        const { billerCode = null, customerReferenceNumber: crn = null } = payment;
        return ScheduledPaymentsActions.createScheduledBpayPayment({
          payload: buildScheduledBpayRequest(
            amount,
            billerCode,
            crn,
            description,
            null,
            options,
            account,
          ),
        });
      }
      // Any type that isn't an own transfer or BPAY is scheduled as a payment to an account. The
      // payee's name falls back to the account title when the description is empty, and the BSB is
      // reduced to its digits: '123-456' becomes '123456'.
      default: {
        const payee = {
          accountName: payment.toDescription || payment.transferAccountTitle,
          accountNumber: payment.transferAccountNumber,
          bsb: payment.bsb?.replace(/\D/g, ''),
        };
        return ScheduledPaymentsActions.createScheduledPayment({
          payload: buildScheduledExternalTransferRequest(
            amount,
            description,
            transferReference,
            options,
            payee,
            account,
          ),
        });
      }
    }
  }

  private async finish(outcome: Outcome): Promise<void> {
    // Nothing was changed, so the customer just goes back from the loading page, without a refresh
    // or a dialog.
    if (outcome === 'cancelled') {
      await this.routingService.navigateBackward();
      return;
    }
    // Asked for after failures as well, because an outcome such as 'outdated' or 'both' means that
    // the list shown before no longer fits.
    this.store.dispatch(InsightsActions.refreshInsights());
    // The stack is built anew so that the loading page and what lay before it are gone: going back
    // from the scheduled payments leads to the root page.
    await this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.NavigationRootPage, isRoot: true },
      { url: PageKey.AccountScheduledPayments, isRoot: false },
    ]);
    // Shown last, after the navigation has finished, so that it appears over the refreshed list
    // and not over the loading page.
    await this.dialogService.show(outcomes[outcome]);
  }

  /**
   * Reached only when no account qualifies for a payment to somebody else, so the way on is to
   * open one instead of choosing one.
   */
  private handleOnlySaveAccountsExists(): void {
    void this.dialogService.show({
      type: 'info',
      title: failureTitle,
      message: 'Open a Spend account to switch accounts and continue to make payments.',
      buttonsStacked: true,
      buttons: [
        {
          text: 'Open Spend account',
          role: 'cancel',
          handler: () => this.spendAccountOpener.open(),
        },
        { text: 'OK, got it', role: 'cancel', secondary: true },
      ],
    });
  }
}

/** For one payment to somebody else. */
const isDueToday = (payment: ScheduledTransfer) =>
  payment.transactionType !== ScheduledTransactionType.InternalTransfer &&
  !isRecurringSchedule(payment.frequency, payment.numberOfTransfers) &&
  payment.nextTransferDate.startsWith(format(new Date(), ApiDateFormat));
