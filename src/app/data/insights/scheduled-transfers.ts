import { dateHelpers } from '../../core/helpers/date-helpers';
import type {
  InsightsDocument,
  PredictedPayment,
  ScheduledTransfer,
  ScheduledTransfers,
} from './insights';

const isToCome = (date: string | null | undefined) =>
  !!date && dateHelpers.getDifferenceInDaysFromToday(date) >= 0;

export const insightsDataHelpers = {
  /** The back end may still list what was paid yesterday. */
  removePastScheduledTransfers<Transfers extends Partial<ScheduledTransfers>>(
    transfers: Transfers,
  ): Transfers {
    const details = transfers.scheduledTransferDetails;
    return details
      ? {
          ...transfers,
          scheduledTransferDetails: details.filter(({ nextTransferDate }) =>
            isToCome(nextTransferDate),
          ),
        }
      : transfers;
  },

  /** Accounts go by the customer's own names. Null without a list. */
  mapAccountLabelToNicknameScheduledTransfers(
    transfers: Partial<ScheduledTransfers> | null | undefined,
  ): ScheduledTransfers | null {
    const details = transfers?.scheduledTransferDetails;
    return details
      ? {
          receiptNumber: transfers.receiptNumber ?? 0,
          scheduledTransferDetails: details.map(withNicknames),
        }
      : null;
  },

  removePastUpcomingPayments(payments: PredictedPayment[]): PredictedPayment[] {
    return payments.filter(({ prediction }) => isToCome(prediction?.date));
  },
};

/** What a reply says of payments to come, as the app shows it. */
export function toScheduledTransfers({
  scheduledTransfers,
}: InsightsDocument): ScheduledTransfers | null {
  return insightsDataHelpers.mapAccountLabelToNicknameScheduledTransfers(
    insightsDataHelpers.removePastScheduledTransfers(scheduledTransfers ?? {}),
  );
}

function withNicknames(transfer: ScheduledTransfer): ScheduledTransfer {
  const { accountLabel, internalToAccountLabel, internalToNickname, nickname } = transfer;
  return {
    ...transfer,
    ...(nickname && { originalLabel: accountLabel, accountLabel: nickname }),
    ...(internalToNickname && {
      originalLabel: internalToAccountLabel,
      internalToAccountLabel: internalToNickname,
    }),
  };
}
