/*
 * Puts validated payment data into the texts of a receipt and into a message that can be shared.
 * `getReceiptData` combines the amount, the payee, the time and either the repeats or the receipt
 * number; `constructShareMessage` then builds its sentence from that object and the payment
 * result. The store is read for the receipt number alone, while the rest comes from the arguments
 * and the clock.
 */
import { inject, Service } from '@angular/core';
import { format, isTomorrow, parseISO } from 'date-fns';
import { currencyFormatter } from '../../../core/helpers/currency-helpers';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { DefaultCurrency } from '../../../core/model/money';
import type { Account } from '../../../data/accounts/account';
import { getFrequencyLabel } from '../../../data/payments/schedule-date-helpers';
import { SendMoneyStore } from '../state/send-money.store';
import type { ValidatedReceiptData } from './validated-receipt-data';

export const ToAccountType = {
  BsbAccount: 'bsbAccount',
  Bpay: 'bpay',
  PayId: 'payid',
  Internal: 'internal',
} as const;
export type ToAccountType = (typeof ToAccountType)[keyof typeof ToAccountType];

export interface ReceiptToAccount {
  name: string;
  type: ToAccountType;
  /** Those that the type has. */
  details: {
    bsb?: string;
    accountNumber?: string;
    billerCode?: string;
    referenceNumber?: string;
    payIdIdentifier?: string;
  };
}

/** What the receipt shows. */
export interface ReceiptData extends Pick<
  ValidatedReceiptData,
  | 'description'
  | 'reference'
  | 'isDePayment'
  | 'isInternalTransfer'
  | 'isNppPayment'
  | 'isScheduled'
> {
  amount: string;
  isBpayPayment: boolean;
  toAccount: ReceiptToAccount;
  when: string;
  /** Of a scheduled payment. */
  repeats?: string;
  /** Of one that has gone out. */
  receiptNumber?: string;
}

export const ReceiptActionText = {
  Sent: 'sent',
  Scheduled: 'scheduled',
  Transferred: 'transferred',
} as const;

/** Puts a payment that is done into words. */
@Service()
export class PaymentReceiptService {
  private readonly sendMoneyStore = inject(SendMoneyStore);

  getReceiptData(payment: ValidatedReceiptData): ReceiptData {
    const { amount, description, fromInternalAccount, isScheduled, reference } = payment;
    const { isBpay, isDePayment, isInternalTransfer, isNppPayment } = payment;
    // The receipt number is undefined when the store holds no receipt yet; the other fields don't
    // depend on it.
    return {
      amount: this.getFormattedAmount(amount, fromInternalAccount),
      description,
      reference,
      isBpayPayment: isBpay,
      isDePayment,
      isInternalTransfer,
      isNppPayment,
      isScheduled,
      toAccount: this.getToAccountDetails(payment),
      when: this.getWhenDetails(payment),
      ...(isScheduled
        ? { repeats: this.getRepeatsDetails(payment) }
        : { receiptNumber: this.sendMoneyStore.paymentReceipt()?.receiptNumber }),
    };
  }

  /**
   * Tries the types in order: internal, BPAY, PayID, and a BSB account for what is left. BPAY and
   * PayID need both their flag and their payment method, so with `isBpay` set but no `biller` the
   * search goes on. Missing details become empty strings.
   */
  getToAccountDetails(payment: ValidatedReceiptData): ReceiptToAccount {
    const { isBpay, isPayId, toExternalContact, toInternalAccount } = payment;
    if (toInternalAccount) {
      const { bsb = '', label, number = '' } = toInternalAccount;
      const details = { bsb, accountNumber: number };
      return { name: label, type: ToAccountType.Internal, details };
    }
    const { biller, domestic } = toExternalContact?.paymentMethods[0] ?? {};
    const name = toExternalContact?.name ?? '';
    if (isBpay && biller) {
      const details = {
        billerCode: biller.bpayBillerCode,
        referenceNumber: biller.bpayCrn ?? '',
      };
      return { name, type: ToAccountType.Bpay, details };
    }
    if (isPayId && domestic) {
      const details = { payIdIdentifier: domestic.payIdIdentifier ?? '' };
      return { name, type: ToAccountType.PayId, details };
    }
    const details = {
      bsb: domestic?.accountBsb ?? '',
      accountNumber: domestic?.accountNumber ?? '',
    };
    return { name, type: ToAccountType.BsbAccount, details };
  }

  /**
   * Without a schedule the text tells the time of this call, such as `4:05 pm, Thu, 31 Dec 2026`.
   */
  getWhenDetails({ isScheduled, scheduledTransferDate }: ValidatedReceiptData): string {
    if (!isScheduled || !scheduledTransferDate) {
      const now = new Date();
      return `${format(now, 'h:mm aaa')}, ${formatDate(now)}`;
    }
    // `parseISO` takes a date without a time as local midnight. `new Date` would take it as UTC
    // and could show the day before in zones behind it.
    const date = parseISO(scheduledTransferDate);
    // Measured against the clock: on 31 December 2026, `2027-01-01` gives `Tomorrow` and
    // `2027-01-15` gives `Fri, 15 Jan 2027`.
    return isTomorrow(date) ? 'Tomorrow' : formatDate(date);
  }

  getRepeatsDetails(payment: ValidatedReceiptData): string {
    const { scheduledEndDate, scheduledFrequency, scheduledNumberOfTransfers } = payment;
    const label = getFrequencyLabel(scheduledFrequency);
    // Without an end date the label stands alone, even if a count is given. Weekly with 5
    // transfers up to 12 February 2027 gives `Weekly, 5 payments ending Fri, 12 Feb 2027`.
    if (!scheduledEndDate) {
      return label;
    }
    const ending = `ending ${formatDate(parseISO(scheduledEndDate))}`;
    return scheduledNumberOfTransfers
      ? `${label}, ${scheduledNumberOfTransfers} payments ${ending}`
      : `${label}, ${ending}`;
  }

  getFormattedAmount(amount: number, { balance }: Account): string {
    // The currency is that of the paying account, or the default if its balance is missing.
    const currency = balance?.currency ?? DefaultCurrency;
    // `1.2-2` asks for at least one digit before the point and exactly two after it: 1234.5
    // becomes `$1,234.50`.
    return currencyFormatter.transform(amount, currency, 'symbol-narrow', '1.2-2') ?? '';
  }

  /** What the customer sends to the payee. */
  constructShareMessage(receipt: ReceiptData, paymentResult: object | null): string {
    const { amount, description, toAccount, when } = receipt;
    const purpose = description ? ` for ${description}` : '';
    // The payment's own reference wins over the transaction id of the result. With neither, the
    // `Ref` part is dropped.
    const reference =
      receipt.reference ?? (paymentResult as { transaction_id?: string } | null)?.transaction_id;
    // The optional parts bring their own leading space, so joining without a separator leaves no
    // double space where one is empty.
    return [
      `Hey! I've paid ${amount} to ${toAccount.name} (${getFormattedPayeeDetails(toAccount)})`,
      `${purpose} at ${when}`,
      reference ? ` Ref: ${reference}` : '',
      ' via Moravel \u{1F4B8}',
    ].join('');
  }
}

const formatDate = (date: Date) => format(date, 'EEE, d MMM yyyy');

function getFormattedPayeeDetails({ details, type }: ReceiptToAccount): string {
  const { accountNumber = '', bsb, payIdIdentifier } = details;
  switch (type) {
    case ToAccountType.BsbAccount:
      // The account number is masked, `12345678` to `****5678`, while the BSB is written in full.
      return `BSB: ${bsb} ACC: ${formatters.numberMaskFormatter(accountNumber, NumberMaskKind.AccountNumber)}`;
    case ToAccountType.PayId:
      return `PayID: ${payIdIdentifier}`;
    default:
      return '';
  }
}
