/*
 * Sorts coming payments into periods and finds the name to show for a scheduled one. Days from
 * today are checked first, to take out what is soon; calendar months then divide the rest, so the
 * periods don't overlap.
 */
import { differenceInCalendarMonths, parseISO } from 'date-fns';
import { dateHelpers } from '../../core/helpers/date-helpers';
import { ScheduledTransactionType, UpcomingPaymentType } from './payments';

/** Predicted by the bank, or scheduled by the customer (then with `nextTransferDate`). */
interface PaymentToCome {
  nextTransferDate?: string;
  prediction?: { date?: string | Date };
}

const daysThatAreSoon = 15;

/**
 * Soon has no entry, since the day count settles it earlier. On 10 January, 28 February is 1 month
 * ahead and 1 March is 2, however few days lie between them.
 */
const monthsAhead: Partial<Record<UpcomingPaymentType, (months: number) => boolean>> = {
  [UpcomingPaymentType.ThisMonth]: (months) => months === 0,
  [UpcomingPaymentType.NextMonth]: (months) => months === 1,
  [UpcomingPaymentType.Later]: (months) => months >= 2,
};

export const upcomingPaymentsHelpers = {
  /** Each payment with a date belongs to one period; what is overdue is soon. */
  getFilteredUpcomingPayments<T extends PaymentToCome>(
    payments: readonly T[] | null | undefined,
    period: UpcomingPaymentType,
  ): T[] {
    return (payments ?? []).filter(({ nextTransferDate, prediction }) => {
      // The scheduled date wins over the predicted one, and an empty text counts as no date.
      const date = nextTransferDate || prediction?.date;
      if (!date) {
        return false;
      }
      const soon = dateHelpers.getDifferenceInDaysFromToday(date) < daysThatAreSoon;
      // Without this, a payment on 24 January would, on 10 January, show up under this month as
      // well as under soon.
      if (soon || period === UpcomingPaymentType.Soon) {
        return soon && period === UpcomingPaymentType.Soon;
      }
      // parseISO reads a plain date as local midnight. `new Date` would take it as UTC, which can
      // fall in the previous month west of Greenwich.
      const day = typeof date === 'string' ? parseISO(date) : date;
      return !!monthsAhead[period]?.(differenceInCalendarMonths(day, new Date()));
    });
  },
};

/** For a scheduled payment whose payee has no name. */
export const scheduledPaymentFallbackName = 'Scheduled payment';

/** Whom a scheduled payment goes to. */
export function getTransactionDisplayName(payment: {
  transactionType?: ScheduledTransactionType;
  billerShortName?: string;
  internalToAccountLabel?: string;
  transferAccountDescription?: string;
  toDescription?: string;
}): string {
  // The result can be an empty text; the fallback name is not applied here.
  const { transferAccountDescription = '', toDescription = '' } = payment;
  switch (payment.transactionType) {
    case ScheduledTransactionType.Bpay:
      return payment.billerShortName ?? '';
    case ScheduledTransactionType.InternalTransfer:
      return payment.internalToAccountLabel || transferAccountDescription;
    case ScheduledTransactionType.InternalInstitution:
      return transferAccountDescription || toDescription;
    default:
      return toDescription;
  }
}
