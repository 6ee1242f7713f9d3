import type { ScheduledFrequency } from '../../core/model/dates';
import type { ScheduledTransfer } from '../scheduled-payments/scheduled-transfer';
import type { MerchantLogoKind } from '../transactions/transactions';
import type { HomeToDo } from './home-to-dos';

/** What the home page is about, in one reply. A refresh brings neither to-dos nor predicted payments. */
export interface InsightsDocument {
  todos?: HomeToDo[];
  /** A code that the customer tells the bank on the phone. */
  oneTimePasscode?: string | null;
  scheduledTransfers?: ScheduledTransfers | null;
  upcomingPayments?: PredictedPayment[];
}

export interface ScheduledTransfers {
  receiptNumber: number | string;
  scheduledTransferDetails: ScheduledTransfer[];
}

/** A payment that the bank expects from what was paid before. */
export interface PredictedPayment extends Partial<Record<MerchantLogoKind, string>> {
  merchantName?: string;
  prediction: { amountValue: number; amountCurrency: string; date: string };
  bankName?: string;
  accountLabel?: string;
  accountNickname?: string;
  frequency?: ScheduledFrequency;
  isRecurring?: boolean;
  /** What was paid before. */
  transactions?: { date: string; amountValue: number }[];
}

/** What came in and went out in a period. Its last day counts. */
export interface InOutPeriodTotals {
  periodStart: string;
  periodEnd: string;
  in: number;
  out: number;
}

export const InOutPeriod = { week: 'week', fortnight: 'fortnight', month: 'month' } as const;
export type InOutPeriod = (typeof InOutPeriod)[keyof typeof InOutPeriod];

export interface InsightsInterest {
  /** This month's bonus interest is sure. */
  bonusInterestActivated?: boolean;
  /** Whole dollars to pay in each month for it. */
  activationAmount?: number;
  /** Dollars paid in so far this month. */
  monthTotalCredit?: number;
}

export interface PeriodicBalance {
  amount: number;
  date: string;
}

/** The oldest comes first. */
export interface BalanceHistory {
  periodicBalances: PeriodicBalance[];
}

export interface BalanceHistories {
  dailyBalances?: BalanceHistory | null;
  weeklyBalances?: BalanceHistory | null;
}
