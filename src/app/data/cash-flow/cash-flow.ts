/** How long a period of the cash flow is; the values are the texts of the choice. */
export const CashFlowFrequency = {
  Weekly: 'Weekly',
  Fortnightly: 'Fortnightly',
  Monthly: 'Monthly',
  PayCycle: 'Pay cycle',
} as const;
export type CashFlowFrequency = (typeof CashFlowFrequency)[keyof typeof CashFlowFrequency];

/** How the back end names the periods; the app asks for the first three. */
export const CashFlowPeriod = {
  Weekly: 'weekly',
  Fortnightly: 'fortnightly',
  Monthly: 'monthly',
  Daily: 'daily',
  FourWeekly: 'four_weekly',
  Bimonthly: 'bimonthly',
  Quarterly: 'quarterly',
  Biannually: 'biannually',
  Annually: 'annually',
} as const;
export type CashFlowPeriod = (typeof CashFlowPeriod)[keyof typeof CashFlowPeriod];

/** Whether totals are of money in or of money out. */
export const CashFlowBaseType = { Credit: 'credit', Debit: 'debit' } as const;
export type CashFlowBaseType = (typeof CashFlowBaseType)[keyof typeof CashFlowBaseType];

/** What a view of the cash flow shows, and so which figures it needs. */
export const CashFlowPageView = {
  Tile: 'tile',
  Trend: 'trend',
  DetailIn: 'detail_in',
  DetailOut: 'detail_out',
  MerchantDetails: 'merchant_details',
} as const;
export type CashFlowPageView = (typeof CashFlowPageView)[keyof typeof CashFlowPageView];

/** The tabs of the details. */
export const CashFlowToggle = { Categories: 'Categories', Merchants: 'Merchants' } as const;
export type CashFlowToggle = (typeof CashFlowToggle)[keyof typeof CashFlowToggle];

/** Money in and out of a period. */
export interface CashFlowItem {
  /** Its first day, "yyyy-MM-dd". */
  date: string;
  in: number;
  out: number;
}

export interface CashFlowCategory {
  categoryId: number;
  categoryName: string;
  amount: number;
  transactionCount: number;
}

export interface CashFlowCategoryGroup {
  categoryGroupId: number;
  categoryGroupName: string;
  amount: number;
  categories: CashFlowCategory[];
}

export interface CashFlowMerchant {
  merchantId: number;
  merchantName?: string;
  amount: number;
  imageUrl?: string;
  transactionCount: number;
}

// Of each period, in the order of the items.
export interface CashFlowCategoryTotals {
  categoryGroups: CashFlowCategoryGroup[];
}
export interface CashFlowMerchantTotals {
  merchants: CashFlowMerchant[];
}

export interface CashFlowMerchantStats {
  averageLastThreePeriods?: number;
  totalLastTwelveMonths?: number;
  transactionCountLastTwelveMonths?: number;
}

export interface CashFlowRequestParams {
  /** All accounts when empty. */
  accountIds: string[];
  /** As many periods before `toDate` as are wanted. */
  fromDate: string;
  /** The day after the last period; of pay cycles its last day. */
  toDate: string;
  period: CashFlowPeriod;
  baseType?: CashFlowBaseType;
}
