import type { ScheduledFrequency } from '../../core/model/dates';
import type { ScheduledTransactionType } from '../payments/payments';

/**
 * One scheduled payment or transfer, as the insights list it. Amounts are dollars. Of a date only the first
 * ten characters count: it is a day at the bank, never a moment.
 */
export interface ScheduledTransfer {
  transferId: string;
  transactionType: ScheduledTransactionType;
  /** Of the own account that pays. */
  accountNumber: string;
  accountLabel: string;
  nickname?: string;
  transferAmount: number;
  /** "AUD" when absent. */
  transferCurrencyIsoCode?: string;
  nextTransferDate: string;
  /** The last day, when the schedule ends by date. */
  transferExpiryDate?: string | null;
  frequency: ScheduledFrequency;
  /** How many are left, when the schedule ends after a count. */
  numberOfTransfers?: number | null;
  description?: string | null;
  transferReference?: string | null;
  /** Whether the customer may cancel it or pay it from another account. */
  canCancel: boolean;

  /** Of the payee, or of the own account that the money goes to. */
  transferAccountNumber?: string;
  /** "123-456". */
  bsb?: string;
  toDescription?: string;
  transferAccountTitle?: string;
  transferAccountDescription?: string;
  /** "HomeLoan" for home loans, in any case. */
  transferAccountType?: string;
  internalToAccountLabel?: string;
  internalToNickname?: string;

  billerCode?: string;
  billerShortName?: string;
  customerReferenceNumber?: string;
}

/** When a payment goes out, and how it repeats. Dates are "yyyy-MM-dd". */
export interface ScheduledRecurringOptions {
  transferDate: string | null;
  frequency: ScheduledFrequency;
  /** The customer has settled how it repeats; "Never" counts. */
  isFrequencySelected: boolean;
  numberOfTransfers: number | null;
  endDate: string | null;
}

/** What creates or changes a schedule: fields without a value are left out. */
export interface ScheduledPaymentRequest {
  amount: number;
  transferDate?: string;
  frequency?: ScheduledFrequency;
  numberOfTransfers?: number;
  endDate?: string;
  description?: string;
  endToEndId?: string;
  toBsb?: string;
  toAccountNumber?: string;
  toAccountDescription?: string;
  billerCode?: string;
  billerCrn?: string;
}

/** Goes out as query parameters, beside the id in the path. */
export interface CancelScheduledRequest {
  amount: number;
  toAccountNumber?: string;
  toBsb?: string | null;
  billerCode?: string;
  billerCrn?: string;
  transferDate: string;
}
