import type {
  PayToAgreementStatus,
  PayToPaymentType,
  PayToPendingActionStatus,
  PayToPendingActionType,
} from './pay-to';

export interface PayToMoney {
  /** Dollars. */
  amount?: number | null;
  currencyCode?: string | null;
}

export interface PayToAccount {
  accountNumber: string;
  name: string;
}

export interface PayToAlias {
  identifier: string;
  name: string;
}

/** What the customer and a merchant have agreed on. */
interface PayToTerms {
  amount?: PayToMoney | null;
  maximumAmount?: PayToMoney | null;
  firstPaymentAmount?: PayToMoney | null;
  lastPaymentAmount?: PayToMoney | null;
  firstPaymentDate?: string | null;
  lastPaymentDate?: string | null;
  startDate?: string | null;
  endDate?: string | null;
  description?: string | null;
  frequency?: string | null;
  isAutoRenew?: boolean | null;
  purpose?: string | null;
  reference?: string | null;
  shortDescription?: string | null;
  transferDetails?: string | null;
}

/** An agreement by which a merchant may take money from the customer's account or PayID. */
export interface PayToAgreement extends PayToTerms {
  id: string;
  initiatorName?: string | null;
  /** Anything but "Cancelled" counts as active. */
  status: string;
  displayStatus?: PayToAgreementStatus | null;
  paymentType?: PayToPaymentType | null;
  /** What is charged: an account, or the PayID in `debtorAlias`. */
  debtorAccount?: PayToAccount | null;
  debtorAlias?: { alias: PayToAlias } | null;
  /** Only the first counts. */
  pendingActions?: PayToPendingAction[] | null;
}

export interface PayToPendingAction {
  actionId: string;
  type: PayToPendingActionType;
  status: PayToPendingActionStatus;
  /** ISO time. */
  expiryTime?: string | null;
  /** The terms that the merchant wants to change. */
  amendmentDetails?: Partial<PayToTerms> | null;
}

export interface PayToAgreementsPage {
  agreements?: PayToAgreement[];
  /** On all pages. */
  totalAgreements?: number;
}

/** What can be charged: the PayID if there is an alias, else the account. */
export interface PayToEligibleAccount {
  account: PayToAccount;
  alias?: PayToAlias | null;
  /** Dollars. */
  balance?: number;
}

export const PayToActionType = {
  Authorise: 0,
  AuthoriseChanges: 1,
  Cancel: 2,
  Decline: 3,
  DeclineChanges: 4,
  Pause: 5,
  Resume: 6,
  Update: 7,
} as const;
export type PayToActionType = (typeof PayToActionType)[keyof typeof PayToActionType];

/** What the customer does with an agreement. */
export interface PayToActionRequest {
  /** The agreement's. */
  id: string;
  type: PayToActionType;
  /** Of the pending action that is answered. */
  actionId?: string;
  updateAgreement?: PayToAgreementUpdate;
}

/** Another account or PayID to charge. */
export type PayToAgreementUpdate = { alias: PayToAlias } | { account: PayToAccount };
