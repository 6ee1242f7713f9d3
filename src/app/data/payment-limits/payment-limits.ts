/** `ExternalTransfer` is what the customer reads as "Pay"; as texts they stand in addresses of pages. */
export const PaymentLimitType = { ExternalTransfer: 'external-transfer', Bpay: 'bpay' } as const;
export type PaymentLimitType = (typeof PaymentLimitType)[keyof typeof PaymentLimitType];

/** What may leave the customer's accounts in a day. All amounts are dollars. */
export interface PaymentLimits {
  externalTransfer: PaymentLimitDetails;
  bpay: PaymentLimitDetails;
  /** What the customer may choose, in the order to offer it. */
  limitSteps: Record<'externalTransfer' | 'bpay', PaymentLimitStep[]>;
}

interface DailyLimit {
  dailyAmount: number;
}

export interface PaymentLimitDetails {
  currentEffectiveLimit: DailyLimit;
  /** What holds again when a temporary limit has ended. */
  defaultLimit: DailyLimit;
  temporaryLimit?: DailyLimit & { expiryDate?: string };
  currentDailyUsage: number;
}

export interface PaymentLimitStep {
  amount: number;
  /** Offered as a temporary limit only. */
  stepUpRequired: boolean;
}

/** One of the two limits, for good or until midnight. */
export interface PaymentLimitsUpdate {
  externalTransferLimit?: number;
  bpayLimit?: number;
  type?: 'temporary';
}
