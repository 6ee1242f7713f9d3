/*
 * Decides whether a payment may be shared and writes the text for it. The message is joined from
 * fragments, with amount, payee and date formatted by the other helpers. It doesn't ask `canShare`
 * itself, so that is up to the caller.
 */
import { format, parseISO } from 'date-fns';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import type { Transaction, TransactionParty } from '../../../data/transactions/transaction';
import { paymentHelpers } from '../../../data/earlier-payment/payment-helpers';
import { TransactionType } from '../../../data/transactions/transactions';

const shareable: readonly TransactionType[] = [
  TransactionType.OutgoingNPP,
  TransactionType.OutgoingDirectEntry,
];

/** What the payer may tell the payee. */
export const shareReceiptHelpers = {
  canShare: ({ type, to = {} }: Partial<Transaction>): boolean =>
    !!type && shareable.includes(type) && paymentHelpers.haveAllDetailsForNppPayment(to),

  // A missing amount becomes NaN, because null would count as 0. What isn't a finite number gives
  // an empty text.
  getCurrencyAmount(amount: string | undefined): string {
    const number = Number(amount ?? NaN);
    return Number.isFinite(number) ? currencyHelpers.formatToCurrency(Math.abs(number)) : '';
  },

  /** Of the account only the last digits: the text leaves the bank. */
  getPayeeDetails({ bsb, number, payId }: TransactionParty): string {
    // Bank details win over a PayID. Each character with at least four more after it is masked:
    // '12345678' becomes '****5678'.
    if (bsb && number) {
      return `BSB: ${bsb} ACC: ${number.replace(/.(?=.{4})/g, '*')}`;
    }
    return payId ? `PayID: ${payId}` : '';
  },

  // '2024-03-05T15:15:00' gives '03:15pm on 5 Mar 2024'. A time without an offset is read as
  // local.
  getFormattedDate: (completed: string): string =>
    format(parseISO(completed), "hh:mmaaa 'on' d MMM yyyy"),

  constructShareReceiptsMessage(transaction: Partial<Transaction>): string {
    const { value, to = {}, description, completed, receiptNumber } = transaction;
    // Each optional fragment brings its own space, so a missing one leaves no gap.
    return [
      `Hey! I’ve paid ${shareReceiptHelpers.getCurrencyAmount(value?.amount)} to `,
      to.legalName ? `${to.legalName} ` : '',
      `(${shareReceiptHelpers.getPayeeDetails(to)})`,
      description ? ` for ${description}` : '',
      completed ? ` at ${shareReceiptHelpers.getFormattedDate(completed)}` : '',
      receiptNumber ? ` Ref: ${receiptNumber}` : '',
      ' via Moravel 💸',
    ].join('');
  },
};
