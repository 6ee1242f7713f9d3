/** How a pay is shared out. */
export const SetAsideAllocationType = { Fixed: 'Fixed', Percentage: 'Percentage' } as const;
export type SetAsideAllocationType =
  (typeof SetAsideAllocationType)[keyof typeof SetAsideAllocationType];

export interface SplitIncomeAllocation {
  /** Of the account that receives the share. */
  accountId: string;
  /** Dollars. */
  allocatedAmount?: number;
  allocatedPercentage?: number;
}

/** Which accounts get how much of a pay; the rest stays where it landed. */
export interface SetAsideAllocation {
  allocations: SplitIncomeAllocation[];
  selected: SetAsideAllocationType;
  /** Where the pay landed. */
  sourceAccountId: string;
  /** The pay. */
  totalAmount: number;
}

/** A split that the bank remembers. */
export interface SplitIncomePreference extends SetAsideAllocation {
  splitIncomePreferenceId: string;
}

export interface SplitIncomePayment {
  accountId: string;
  amount: number;
  /** The bank makes each payment once per id. */
  requestPaymentId: string;
}

export interface SplitIncomePaymentRequest {
  allocations: SplitIncomePayment[];
  batchId: string;
}

export interface SplitIncomePaymentResult {
  /** One entry for each payment that failed. */
  error?: unknown[] | null;
}
