/*
 * Defines the shape that the tile displays and converts a customer's scheduled payment into it. A
 * record that already has that shape passes through as the same object. The two kinds are told
 * apart by the next transfer date alone.
 */
import { DefaultCurrency } from '../../../core/model/money';
import { isRecurringSchedule } from '../../../data/payments/schedule-date-helpers';
import {
  getTransactionDisplayName,
  scheduledPaymentFallbackName,
} from '../../../data/payments/upcoming-payments-helpers';
import { ScheduledTransactionType } from '../../../data/payments/payments';
import { MerchantLogoData } from '../merchant-logo/merchant-logo.component';

/** A payment to come: one that the bank predicts, or one that the customer has scheduled. */
export interface UpcomingPayment extends MerchantLogoData {
  accountLabel?: string;
  bankName?: string;
  frequency?: string;
  /**
   * Decides whether the frequency is shown as a label.
   */
  isRecurring?: boolean;
  /** Absent for a prediction. */
  isScheduledOrRecurring?: boolean;
  prediction?: { amountValue?: number; amountCurrency?: string; date?: string | Date };
}

/** What is read of a scheduled payment of the customer. */
export interface ScheduledPayment {
  /**
   * Must be filled: without it the record is taken for an already converted one and returned as it
   * is.
   */
  nextTransferDate: string;
  transactionType?: ScheduledTransactionType;
  billerShortName?: string;
  internalToAccountLabel?: string;
  transferAccountDescription?: string;
  toDescription?: string;
  accountLabel?: string;
  frequency?: string;
  numberOfTransfers?: number;
  transferAmount?: number;
  transferCurrencyIsoCode?: string;
}

export type PaymentToShow = UpcomingPayment | ScheduledPayment;

export function toUpcomingPayment(payment: PaymentToShow): UpcomingPayment {
  if (!('nextTransferDate' in payment) || !payment.nextTransferDate) {
    return payment as UpcomingPayment;
  }
  // Only this type gets the fallback name. Any other payment for which no name is found ends up
  // with an empty one.
  const mayBeNameless = payment.transactionType === ScheduledTransactionType.InternalInstitution;
  // An amount of 184.2 without a currency code becomes a prediction of 184.2 in the default
  // currency, dated with the next transfer. An amount of 0 is kept here; it is the tile that
  // leaves it out.
  return {
    merchantName:
      getTransactionDisplayName(payment) || (mayBeNameless ? scheduledPaymentFallbackName : ''),
    accountLabel: payment.accountLabel,
    frequency: payment.frequency,
    isRecurring: isRecurringSchedule(payment.frequency, payment.numberOfTransfers),
    isScheduledOrRecurring: true,
    prediction: {
      amountValue: payment.transferAmount,
      amountCurrency: payment.transferCurrencyIsoCode || DefaultCurrency,
      date: payment.nextTransferDate,
    },
  };
}
