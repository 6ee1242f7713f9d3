import { dateHelpers } from '../../core/helpers/date-helpers';
import type { ScheduledTransfer } from '../scheduled-payments/scheduled-transfer';
import type { InsightsDocument, PredictedPayment, ScheduledTransfers } from './insights';

/** The back end may still list what was paid yesterday. A day is a day in every time zone. */
const isToCome = (date: string | null | undefined) =>
  !!date && dateHelpers.getDifferenceInDaysFromToday(date.slice(0, 10)) >= 0;

/** Accounts go by the customer's own names. Null where the reply has no list. */
export function toScheduledTransfers(reply: InsightsDocument): ScheduledTransfers | null {
  const { receiptNumber = 0, scheduledTransferDetails: details } = reply.scheduledTransfers ?? {};
  return details
    ? {
        receiptNumber,
        scheduledTransferDetails: details
          .filter(({ nextTransferDate }) => isToCome(nextTransferDate))
          .map(withNicknames),
      }
    : null;
}

export function removePastUpcomingPayments(payments: PredictedPayment[]): PredictedPayment[] {
  return payments.filter(({ prediction }) => isToCome(prediction?.date));
}

function withNicknames(transfer: ScheduledTransfer): ScheduledTransfer {
  return {
    ...transfer,
    accountLabel: transfer.nickname || transfer.accountLabel,
    internalToAccountLabel: transfer.internalToNickname || transfer.internalToAccountLabel,
  };
}
