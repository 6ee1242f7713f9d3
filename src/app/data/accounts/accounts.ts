export const AccountType = {
  /** Shown as "Spend". */
  Transaction: 'TRANSACTION',
  Savings: 'SAVINGS',
  Loan: 'LOAN',
  CreditCard: 'CREDIT CARD',
  Investment: 'INVESTMENT',
  Bills: 'BILLS',
} as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

/** Account types that hold the customer's own money at the bank. */
export const InternalBankAccountTypes: readonly AccountType[] = [
  AccountType.Transaction,
  AccountType.Savings,
  AccountType.Bills,
];

/** Account types that can pay other people. */
export const InternalTransactionAccountTypes: readonly AccountType[] = [
  AccountType.Transaction,
  AccountType.Bills,
];

export const AccountStatus = {
  ACTIVE: 'ACTIVE',
  CLOSED: 'CLOSED',
  LOCKED: 'LOCKED',
  RESTRICTED: 'RESTRICTED',
  DORMANT: 'DORMANT',
  NON_ACCRUAL: 'NONACCRUAL',
  UNKNOWN: 'UNKNOWN',
} as const;
export type AccountStatus = (typeof AccountStatus)[keyof typeof AccountStatus];

/** The `bankId` of the customer's accounts at this bank. */
export const ownBankId = 1;

/** The `bankId` of the sister brand's home loans, held on the earlier platform. */
export const Moravel1FerrowBankId = 264;

/**
 * Ids of the banks that have a logo of their own. Those of `Moravel1`, `Moravel1Ferrow` and `Quorrel`
 * are settings: they must be the ids by which the back end's account data names these brands.
 */
export const BankProviderId = {
  Moravel2: '1',
  Moravel1: '2',
  Moravel1Ferrow: '264',
  Quorrel: '3',
  ANZ: '3952',
  Bankwest: '4337',
  CBA: '3857',
  ING: '3873',
  MacquarieBank: '13116',
  StGeorge: '12099',
  Suncorp: '3880',
  Westpac: '3885',
  Zip: '27823',
} as const;
export type BankProviderId = (typeof BankProviderId)[keyof typeof BankProviderId];

/** Which accounts a list request asks for. */
export const AccountsType = { all: 'all', internal: 'internal' } as const;
export type AccountsType = (typeof AccountsType)[keyof typeof AccountsType];

/** Accounts with longer names are shown cut to this length. */
export const accountNicknameMaxChars = 50;

/** Letters, digits, typographic signs and emoji; neither a plain apostrophe nor an accented letter. */
export const AccountNicknamePattern = '[-A-Za-z0-9)( \\u2000-\\u3300|\\uD000-\\uDFFF]+';

/** `statusCode` of an external account or bank; 0 means connected and up to date. */
export const ExternalAccountErrorCode = {
  ACCOUNT_NOT_SYNCED_ERROR: 1001,
  ACCOUNT_API_ERROR: 1002,
  ACCOUNT_TRANSACTIONS_API_ERROR: 1003,
  ACCOUNT_LIST_GENERIC_ERROR: 1004,
  FI_UPDATE_IN_PROGRESS_PARTIAL_SUCCESS: 7001,
  FI_ADD_OR_UPDATE_IN_PROGRESS: 7002,
  FI_CANT_CONNECT_UPDATE_LOGIN_ERROR: 7003,
  FI_UPDATE_LOGIN_ERROR: 7004,
  FI_GENERIC_ERROR: 7005,
  FI_INCOMPLETE_DATA: 7006,
  FI_OPERATION_NOT_SUPPORTED: 7007,
  FI_DEFAULT_UNKNOWN_ERROR: 8000,
} as const;
export type ExternalAccountErrorCode =
  (typeof ExternalAccountErrorCode)[keyof typeof ExternalAccountErrorCode];

/** Chooses the wording for the app or for online banking. */
export const PlatformType = { APP: 'APP', OLB: 'OLB' } as const;
export type PlatformType = (typeof PlatformType)[keyof typeof PlatformType];

/** Interest of a home loan. */
export const RateType = { VARIABLE: 'VARIABLE', FIXED: 'FIXED' } as const;
export type RateType = (typeof RateType)[keyof typeof RateType];

/** Who lives in the house, and what the repayments of its loan cover. */
export const RepaymentType = {
  OwnerOccupiedPrincipalAndInterest: 'OO P&I',
  OwnerOccupiedInterestOnly: 'OO IO',
  InvestmentPrincipalAndInterest: 'INV P&I',
  InvestmentInterestOnly: 'INV IO',
} as const;
export type RepaymentType = (typeof RepaymentType)[keyof typeof RepaymentType];
