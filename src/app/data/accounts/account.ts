import type {
  AccountStatus,
  AccountType,
  BankProviderId,
  ExternalAccountErrorCode,
} from './accounts';

/** Amounts in dollars. */
export interface AccountBalance {
  /** What the customer can spend. */
  available: number;
  /** The ledger balance. Of a loan or credit card: what is owed, above zero. */
  current: number;
  currency: string;
}

/**
 * An account of the customer, at this bank or at another one that is connected. Amounts are in
 * dollars, rates in percent per annum, dates ISO 8601 texts.
 */
export interface Account {
  id: string;
  type: AccountType;
  /** The name to show: the customer's own one where there is one. */
  label: string;
  /** `ownBankId` for accounts at this bank. */
  bankId: number;
  status?: AccountStatus;
  nickname?: string;
  /** The back end's label while a nickname stands in its place. Accounts at this bank only. */
  originalLabel?: string;
  /** Digits; leading zeros count. */
  number?: string;
  /** Six digits. */
  bsb?: string;
  balance?: AccountBalance;
  lastBalanceRefresh?: string;
  openDate?: string;
  closedDate?: string;
  isJointAccount?: boolean;
  /** The joint holders. */
  relatedMembers?: AccountHolder[];
  /** On accounts that moved from the earlier platform: what they were there. */
  metadata?: {
    moravelOne?: { bsb?: string; number?: string; productName?: string; closedDate?: string };
  };

  /** Accounts at other banks only, as the next three. */
  providerId?: BankProviderId | (string & {});
  /** Only on the copy that `getExternalAccountWithBankInfoById` returns. */
  shortBankName?: string;
  externalInfo?: ExternalAccountInfo;

  creditInterest?: CreditInterest;
  depositProductData?: DepositProductData;

  /** The `number` of the home loan that this account offsets. */
  offsetTo?: string;
  /** On a home loan: its offset accounts, those of other holders too. */
  offsetsCount?: number;
  /** On a home loan: it can have offset accounts. */
  canLinkOffsets?: boolean;
  debitInterest?: DebitInterest;
  /** Money can be redrawn from the loan: `available` is then the redraw amount. */
  hasRedrawEnabled?: boolean;
  contractAmount?: number;
  inAdvanceAmount?: number;
  lastRepaymentAmount?: number;
  lastRepaymentDate?: string;
  loanPurpose?: string;
  maturityDate?: string;
  nextRepaymentDate?: string;
  rateType?: 'VARIABLE' | 'FIXED';
  repaymentAmount?: number;
  /** With the period "Week(s)": 1 for weekly, 2 for fortnightly. */
  repaymentTerm?: number;
  repaymentPeriod?: 'Week(s)' | 'Month(s)';
  /** Owner-occupied or investment; principal and interest or interest only. */
  repaymentType?: 'OO P&I' | 'OO IO' | 'INV P&I' | 'INV IO';
  settlementDate?: string;
  term?: number;
  period?: 'Month(s)';
}

export interface AccountHolder {
  customerId: string;
  firstName: string;
  lastName: string;
}

export interface ExternalAccountInfo {
  /** The sister brand's home-loan id. */
  externalAccountId?: string;
  /** 0 when the account is up to date. */
  statusCode?: 0 | ExternalAccountErrorCode;
  statusMessage?: string;
  isUpdating?: boolean;
}

export interface CreditInterest {
  accountBaseRate?: number;
  bonusInterestRate?: number;
  activatedBonusRate?: number;
  interestAccrued?: number;
  /** This financial year. */
  interestPaidYtd?: number;
  interestPaidLastYear?: number;
}

export interface DebitInterest {
  currentRate?: number;
  fixedRateExpiryDate?: string;
  fixedRateTerm?: number;
  fixedRatePeriod?: 'Year(s)';
  interestAccrued?: number;
  interestPaidYtd?: number;
  interestPaidLastYear?: number;
}

export interface DepositProductData {
  /** The last tier has no maximum. */
  interestTiers?: { interestRate: number; minimumRange: number; maximumRange?: number }[];
  interestPaymentFrequency?: {
    interestPaymentCountPerPeriod: number;
    interestPaymentSchedule: 'Start' | 'End';
    interestPeriod: '1 Month' | 'Year';
  };
  promotion?: {
    promotionExpiryDate?: string;
    promotionPeriod?: number;
    promotionPeriodCalendarUnit?: string;
    promotionTiers?: {
      additionalPromotionalInterestRate: number;
      minimumRange: number;
      maximumRange?: number;
    }[];
  };
}

/** One connection to another bank. */
export interface ExternalAccountProvider {
  bankId: number;
  providerId: BankProviderId | (string & {});
  shortBankName?: string;
  externalInfo: ExternalProviderInfo;
  accounts: Account[];
}

export interface ExternalProviderInfo {
  /** Digits: the connection's id at the aggregator. */
  externalId: string;
  status?: string;
  /** 0 when connected and up to date. */
  statusCode: 0 | ExternalAccountErrorCode;
  statusMessage?: string;
  /** A refresh is running at the aggregator. */
  isUpdating: boolean;
}

/** An account before its bank entry's `bankId` and `providerId` are written into it. */
export type LinkedBankAccount = Omit<
  Account,
  'bankId' | 'providerId' | 'originalLabel' | 'shortBankName'
>;

/** The reply of "accounts" and "accounts/summary". */
export interface AccountListReply {
  linkedBanks?: LinkedBank[];
}

/** The bank's own entry has `ownBankId` and neither `providerId` nor `externalInfo`. */
export interface LinkedBank {
  bankId: number;
  providerId?: string;
  shortBankName?: string;
  externalInfo?: ExternalProviderInfo;
  accounts?: LinkedBankAccount[];
}

/** The reply sorted, labelled and split into the customer's accounts here and elsewhere. */
export interface AccountLists {
  internalAccounts: Account[];
  externalAccounts: ExternalAccountProvider[];
}
