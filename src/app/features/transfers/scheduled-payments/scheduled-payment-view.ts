/*
 * Turns a scheduled payment into what the details page displays: a head in the shape of a made
 * transaction, and tiles for date, repetition, payer and texts. Both functions only read their
 * arguments. The tiles depend on how a schedule ends, which may be given by a last day, by a count
 * of payments left, by both or by neither.
 */
import { format, parseISO } from 'date-fns';
import { formatters } from '../../../core/helpers/formatters';
import { DefaultCurrency } from '../../../core/model/money';
import type { Account } from '../../../data/accounts/account';
import { ownBankId } from '../../../data/accounts/accounts';
import { ScheduledTransactionType } from '../../../data/payments/payments';
import {
  isRecurringSchedule,
  scheduleDateHelpers,
  scheduleRepeatLabel,
} from '../../../data/payments/schedule-date-helpers';
import {
  getTransactionDisplayName,
  scheduledPaymentFallbackName,
} from '../../../data/payments/upcoming-payments-helpers';
import {
  dayOf,
  getScheduledKindWord,
} from '../../../data/scheduled-payments/scheduled-payment-helpers';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import type {
  TransactionMeta,
  TransactionTileOption,
} from '../../../data/transactions/transaction-meta';
import { TransactionType } from '../../../data/transactions/transactions';

const { formatAccountNumber, formatBsbNumber } = formatters;

/**
 * A day without a time is parsed as local midnight, so the weekday doesn't shift with the time
 * zone: '2027-03-01' gives 'Mon, 1 Mar 2027'. An empty string would make format throw, so callers
 * check first.
 */
const readable = (day: string) => format(parseISO(day), 'EEE, d MMM y');

/** Whom it goes to and how much, as the head of the page shows payments that have been made. */
export function scheduledPaymentHead(payment: ScheduledTransfer): TransactionMeta {
  const isBpay = payment.transactionType === ScheduledTransactionType.Bpay;
  // The amount is negated because the money leaves the account: 20 becomes '-20'. The icon tells a
  // repeated schedule from a single one.
  return {
    type: TransactionType.Other,
    title: getTransactionDisplayName(payment) || scheduledPaymentFallbackName,
    description: '',
    hideDescription: true,
    amount: String(-payment.transferAmount),
    currency: payment.transferCurrencyIsoCode || DefaultCurrency,
    bankId: ownBankId,
    iconName: isRecurringSchedule(payment.frequency, payment.numberOfTransfers)
      ? 'calendar-time'
      : 'calendar',
    useInitials: false,
    bsb: payment.bsb && formatBsbNumber(payment.bsb),
    accountNumber:
      payment.transferAccountNumber && formatAccountNumber(payment.transferAccountNumber),
    isPayId: false,
    isBpay,
    billerCode: payment.billerCode,
    billerRef: payment.customerReferenceNumber,
    isPending: false,
    tilesGroups: [],
  };
}

/** When it goes out, how it repeats, and where the money comes from. */
export function buildScheduledPaymentTiles(
  payment: ScheduledTransfer,
  payingAccount: Account,
): TransactionTileOption[] {
  const { accountLabel, description, frequency, transferReference } = payment;
  // A missing count becomes 0, which from here on means that no number of payments is set.
  const count = payment.numberOfTransfers ?? 0;
  const [next, end] = [dayOf(payment.nextTransferDate) ?? '', dayOf(payment.transferExpiryDate)];
  const isEndless = !end && !count;
  // The line with the paying account's numbers appears only if both are there; otherwise the tile
  // shows just the label.
  const { bsb, number } = payingAccount;
  // "Payments left" needs a count above 1. The reference is dropped when the description already
  // begins with it: 'Rent' beside 'Rent March' would say the same twice.
  return [
    {
      title: `Next ${getScheduledKindWord(payment)}`,
      description: next && readable(next),
      subText: count > 1 ? `${count} payments left` : '',
    },
    {
      title: 'Repeats',
      description: scheduleRepeatLabel(frequency, count),
      subText: isRecurringSchedule(frequency, count) ? endOf() : '',
    },
    {
      title: 'From',
      accountDescription: accountLabel,
      ...(bsb &&
        number && {
          formattedBsb: `BSB ${formatBsbNumber(bsb)} |`,
          formattedAccountNumber: `Acc ${formatAccountNumber(number)}`,
        }),
    },
    ...(description ? [{ title: 'Description', description }] : []),
    ...(transferReference && !description?.startsWith(transferReference)
      ? [{ title: 'Reference', description: transferReference }]
      : []),
  ];

  // Called only for recurring schedules, and uses the values worked out above.
  function endOf(): string {
    if (isEndless) {
      return 'No end date';
    }
    if (end) {
      // With a count the given day is named as the end itself, "Ending on"; without one it is only
      // a limit, "Ending by".
      return `Ending ${count ? 'on' : 'by'} ${readable(end)}`;
    }
    // Reached only with a count and no last day, so the end is calculated from the next date, the
    // frequency and the payments left.
    const last = scheduleDateHelpers.calculateLastTransferDate(next, frequency, count);
    return `Ending on ${readable(last)}`;
  }
}
