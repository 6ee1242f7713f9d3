import type { BillPlannerTab } from '../customer/preference-values';
import type { PayCycle } from '../insights/pay-day';
import type { BillFrequency, BillType } from './bills';

/** A bill that the customer tracks. */
export interface Bill {
  /** Absent until it is saved. */
  billId?: string;
  /** Who is paid. */
  name: string;
  /** Dollars. */
  amount: number;
  /** A day on which it is due, ISO text: see `billDayOf`. */
  date: string | null;
  frequency: BillFrequency | null;
  type: BillType;
  description?: string;
  /** The customer wants to be reminded. */
  notify?: boolean;
  /** The payment from which the bill was made. */
  transactionId?: string;
  iconUrl?: string;
  accountId?: string;
  bankId: number;
  bankName: string;
  customerId: string;
  merchantUuid?: string;
}

/** Payments that look regular, on own accounts and those at other banks: a bill, if the customer says so. */
export interface SpottedBill {
  spottedBillId: string;
  displayName: string;
  maxAmount: number;
  /** A suggestion, which can be missing or unknown. */
  frequency?: string;
  iconUrl?: string;
  accountId: string;
  bankName: string;
  /** When it was last paid. */
  linkedTransactionDate: string;
  /** The customer's decision; null while there is none. */
  track?: boolean | null;
}

export interface SpottedBillDecisions {
  accept: SpottedBill[];
  reject: SpottedBill[];
}

/** From the start of the first day to the end of the last. */
export interface BillPeriod {
  startDate: Date;
  endDate: Date;
}

/** Which periods the planner shows. */
export interface BillsPreferences {
  selectedTab: BillPlannerTab;
  selectedPayCycle?: PayCycle;
}

/** One day on which a bill is due. */
export interface TimelineItem {
  id?: string;
  name: string;
  amount: number;
  nextDate: Date;
  billType: BillType;
  merchantUrl?: string;
}

/** What is due in a period, from today on. */
export interface TimelinePeriod extends BillPeriod {
  timelineItemCount: number;
  /** By "yyyy-MM-dd", the earliest first. */
  timelineItemGroup: Map<string, TimelineItem[]>;
  totalBillsAmount: number;
}
